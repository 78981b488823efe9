import type { Arguments, Reply, RequestName } from '#generated/messages';
import type { LoginParams } from './platform/serverList';

interface Above {
  GameServer: {
    isGameEnter(): boolean;
    getLoginParams(): LoginParams | null;
    getInstance(): {
      send<N extends RequestName>(
        name: N,
        args: Arguments<N>,
        done?: (reply: Reply<N>) => void,
        failed?: (errorcode: number | string) => void,
      ): void;
      kickClose(): void;
    };
  };
  GameServerData: { getInstance(): { getServerTime(): number; getExceptionUserInfo(): object } };
  restartGame(): void;
}

/** Who is asked from below although he stands above. Each enters himself here when he is loaded. */
export const above = {} as Above;
