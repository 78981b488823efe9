import type { Equip, EquipRefine } from '#generated/messages';

/** The slots with what the phase of refining adds to the pieces worn in them: health, attack, defense. */
export const withPhaseGains = (refines: readonly EquipRefine[], worn: readonly Equip[], percent: string | undefined): EquipRefine[] =>
  refines.map(refine => {
    const values = worn.find(({ slot }) => slot === refine.slot)?.attrs.split(',') ?? [];
    return { ...refine, phaseAttr: [0, 1, 2].map(place => String(Math.round((Number(values[place] ?? 0) * Number(percent ?? 0)) / 100))) };
  });
