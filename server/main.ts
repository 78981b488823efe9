/**
 * The server to play against: node tools/run.mjs server/main.ts [--debug] [--save FOLDER [--new]] [--seed N]
 * PORT names the port, 8080 unless set.
 */
import { isatty } from 'node:tty';
import { parseArgs } from 'node:util';
import { hold, portTrouble } from './claims.mjs';
import { Budget } from './core/budget';
import { systemClock } from './core/clock';
import { hashAside } from './core/passwords';
import { DamagedGame } from './core/world';
import { startGame } from './game';
import { listen } from './listen';
import { loadBuild } from './load';
import { strangeActivities } from './player/festivals/course';
import { SavedGame } from './save';

/** Texts may quote what strangers sent: control signs in them would steer the terminal. */
const log = (text: string) => console.log(`${new Date().toLocaleTimeString('sv')} ${text.replace(/[^\P{Cc}\n]/gu, '')}`);
/** What strangers do is told of too, in lines of up to 25 kB: one in ten seconds, and so many after a pause, or they would fill the disk. */
const lines = new Budget(systemClock, 0.1, 1000);
const logBriefly = (text: string) => {
  if (lines.take()) log(text);
};

/** Ends a start that whoever began it can mend, in one sentence. */
const giveUp = (why: string): never => {
  console.error(why);
  process.exit(1);
};
const messageOf = (error: unknown) => (error instanceof Error ? error.message : String(error));

const readOptions = () => {
  try {
    const options = { debug: { type: 'boolean' }, save: { type: 'string' }, new: { type: 'boolean' }, seed: { type: 'string' } } as const;
    return parseArgs({ options }).values;
  } catch (error) {
    return giveUp(messageOf(error));
  }
};

/** The game from its folder, which must be there for this server alone, and take what is written. */
const openGame = async (options: ReturnType<typeof readOptions>) => {
  const game = options.save === undefined ? undefined : new SavedGame(options.save, log);
  if (game && !(await hold(game.folder))) {
    giveUp(`Another server plays the game in ${game.folder}. --save FOLDER names another one.`);
  }
  const build = loadBuild();
  try {
    if (options.new) game?.putAside();
    const server = startGame({
      ...build,
      clock: systemClock,
      seed: options.seed === undefined ? undefined : Number(options.seed),
      isDebug: options.debug ?? false,
      saved: await game?.read(),
      log: logBriefly,
      hash: hashAside,
    });
    await game?.keep(server.world);
    return { server, game };
  } catch (error) {
    if (!game) throw error;
    if (error instanceof DamagedGame)
      giveUp(`The game in ${game.folder} is damaged and was left as it is. --new puts it aside and begins anew.`);
    if (error instanceof Error && 'code' in error)
      giveUp(`The game cannot be kept in ${game.folder}: ${error.message}. --save FOLDER names another place.`);
    throw error;
  }
};

const port = Number(process.env.PORT || 8080);
const trouble = await portTrouble(port);
if (trouble) giveUp(trouble);
const { server, game } = await openGame(readOptions());
const { port: ownPort, close } = await listen(server, port);
const save = async () => (await game?.saveAll(server.world)) ?? true;
const stop = async () => {
  // Nobody plays on while the game is written, nor comes back meanwhile: that would be lost.
  void close();
  for (const session of server.sessions) session.close();
  process.exit((await save()) ? 0 : 1);
};
process.on('SIGINT', stop).on('SIGTERM', stop);
// A terminal that closes takes its server along; one that was started to outlive it has no terminal.
process.on('SIGHUP', isatty(0) ? stop : save);

for (const activity of strangeActivities(server)) log(`activity ${activity} of the calendar is left out: no feature holds it`);
log(`一竿江湖: http://localhost:${ownPort}/`);
