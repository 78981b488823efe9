import type { DispatchSlot, DispatchTeam } from '#generated/messages';
import type { PetQualityAdd } from '../vocabulary/dynamicActivities';

// What pets gather in a minute while they are out, for client and server alike.

type Rows = readonly PetQualityAdd[];
type Quality = number | string | undefined;

const rowOf = (rows: Rows, quality: Quality): PetQualityAdd | undefined => rows.find(row => row.quality === Number(quality));
/** Without the last digits that sums of decimals bring along. */
const exact = (rate: number): number => Number(rate.toFixed(6));

/** Each other pet that it took in makes it quicker. */
export const petRate = (rows: Rows, quality: Quality, devourLevel: number): number => {
  const { baseValue = 0, devourLevelAdd = 0 } = rowOf(rows, quality) ?? {};
  return exact(baseValue + devourLevelAdd * devourLevel);
};

/** What a captain adds to the pace of all, in percent. */
export const captainPercent = (rows: Rows, quality: Quality): number => exact((rowOf(rows, quality)?.captainAddCoef ?? 0) / 100);

/** The captain has the first place. */
export const teamRate = (rows: Rows, slots: readonly DispatchSlot[], qualityOf: (protoId: number) => Quality): number => {
  const sum = slots.reduce(
    (rate, { petProtoId, petDevourLevel }) => rate + (petProtoId ? petRate(rows, qualityOf(petProtoId), petDevourLevel) : 0),
    0,
  );
  const captain = slots[0]?.petProtoId;
  return exact(sum * (1 + (captain ? captainPercent(rows, qualityOf(captain)) / 100 : 0)));
};

export const teamsRate = (rows: Rows, teams: readonly DispatchTeam[], qualityOf: (protoId: number) => Quality): number =>
  exact(teams.reduce((rate, { slotsInfo }) => rate + teamRate(rows, slotsInfo, qualityOf), 0));
