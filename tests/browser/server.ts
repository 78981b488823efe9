import { listen } from '../../server/listen';
import { startServer } from '../../server/testing';

/** A server in the test's own process, with real sockets. Its clock runs like the real one, and can be turned ahead. */
export const openServer = async (options: Parameters<typeof startServer>[0] = {}) => {
  const started = startServer(options);
  const { server, clock } = started;
  const behind = Date.now() - clock.now();
  const running = setInterval(() => clock.turn(Math.max(0, Date.now() - behind - clock.now())), 20);
  const { port, close } = await listen(server, 0);
  const stop = async () => {
    clearInterval(running);
    await close();
  };
  return { ...started, address: `http://localhost:${port}/`, behind, stop };
};
