// Stand-ins for what tables and red dots ask of the player, until it is there.
interface GiftRecord {
  readonly id: number;
  readonly count: number;
}
const player = {
  isActivationSys: (_id: number | string): boolean => false,
  getDynamicActivityParams: (): ReadonlyMap<string, { readonly id: number; readonly clasz: number }> => new Map(),
  getPlayerFullInfo: () => ({
    base: { character: 1, phase: 1, appearance: 0, avatar: 0 },
    xianyouGroup: [] as GiftRecord[],
    openGift: [] as GiftRecord[],
  }),
  getPayGiftGroupRecord: (_id: string): GiftRecord | undefined => undefined,
  getPaySevenGiftGroupRecord: (_id: string): GiftRecord | undefined => undefined,
  getServerCreateDay: () => 1,
};
export const GameServerData = { getInstance: () => player };
