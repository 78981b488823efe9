/** What the screens of companions ask of the player's record and the tables. */
import type { Companion, CompanionCounter } from '#generated/messages';
import type { CompanionCompanion, CompanionLikingLevel } from '#generated/tables';
import { AudioManager } from '../../foundation/AudioManager';
import { stringFormat } from '../../foundation/helpers';
import type { GComponent } from '../../kit/GComponent';
import { SpinePlayer } from '../../shared/SpinePlayer';
import { getQualityColor1 } from '../../shared/ui/colours';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { countedThing, valueAt } from '../../tables/companions';
import { single } from '../../tables/find';
import { AUDIO_SOURCE } from '../../vocabulary/constants/resources';
import { StrVal } from '../../vocabulary/StrVal';

const texts = StrVal.LYCOMPANION;

export const model = (): GameServerData => GameServerData.getInstance();
/** The live record: read anew for everything that is drawn. */
export const player = () => model().getPlayerFullInfo();

/** A friend, or somebody who still waits for something. */
export type Entry = Companion | CompanionCounter;
export const isFriend = (entry: Entry): entry is Companion => 'companionId' in entry;
export const idOf = (entry: Entry): number => (isFriend(entry) ? entry.companionId : entry.id);

/** Who waits for nothing more. */
export const isReady = ({ counterKey, nowValue, targetValue }: CompanionCounter): boolean => !counterKey || nowValue >= targetValue;

/** The thing that somebody has lost; undefined for who waits for something else. */
export const keepsakeOf = ({ counterKey }: CompanionCounter): string | undefined => countedThing(LocaleData.getCounterByKey(counterKey));

const qualityOf = (entry: Entry): number => Number(LocaleData.getCompanionById(idOf(entry))?.quality);
const byQuality = (a: Entry, b: Entry): number => qualityOf(a) - qualityOf(b);

/** Friends first, then who can become one now, then all others. */
export const everybody = (): Entry[] => {
  const { companions, companionCounter } = player().companionData;
  const ready = companionCounter.filter(isReady);
  const waiting = companionCounter.filter(counter => !isReady(counter));
  return [[...companions].sort(byQuality), ready.sort(byQuality), waiting.sort(byQuality)].flat();
};

/** Whether the player may measure himself against a friend again. */
export const canDuel = ({ companionId, level, duelPhase }: Companion): boolean =>
  Number(LocaleData.getCompanionDuelByPlayer(player().base.level, level, companionId)?.phase) > duelPhase;

export const attrName = (id: string): string => single(LocaleData.getCompanionAttrById(id))?.name ?? '';
/** The first four attributes are amounts, all others percentages. */
export const isAmount = (attr: string | number): boolean => Number(attr) <= 4;

/** What a companion brings in a phase: its own attribute, and another one or its help elsewhere. */
export const mainLine = ({ mainAttr, mainAttrValue }: CompanionCompanion, phase: number): string =>
  stringFormat(texts.STR3, [attrName(mainAttr), valueAt(mainAttrValue, phase)]);
export const sideLine = ({ subAttr, subAttrValue, boostId, boostValue }: CompanionCompanion, phase: number): string =>
  subAttr === '0'
    ? stringFormat(LocaleData.getBoostById(boostId)?.desc ?? '', [valueAt(boostValue, phase)])
    : stringFormat(texts.STR3, [attrName(subAttr), valueAt(subAttrValue, phase)]);

/** What a level of liking gives. */
export const levelLine = ({ attr, value }: CompanionLikingLevel): string =>
  stringFormat(isAmount(attr) ? texts.STR52 : texts.STR3, [attrName(attr), value]);

/** The level of liking that leads to a phase; nothing beyond the last. */
export const thresholdLine = (phase: number): string => {
  const row = LocaleData.getCompanionLikingByPhase(phase);
  return row ? stringFormat(texts.STR1, [row.likingLevel]) : '';
};

/** A name in the colour of its quality. */
export const colouredName = ({ quality, name }: CompanionCompanion): string =>
  stringFormat('[color={0}]{1}[/color]', [getQualityColor1(quality), name]);

type Text = { readonly kind: 'text' };
type Introduction = {
  readonly loader_spine: { readonly kind: 'skeleton' };
  readonly label_name: Text;
  readonly label_mainDec: Text;
  readonly label_mainAttr: Text;
  readonly label_sideAttr: Text;
};

/** Somebody steps into the light, with what the friendship brings in a phase. */
export const introduce = ({ parts }: GComponent<Introduction>, row: CompanionCompanion, phase: number): void => {
  AudioManager.playEFT(AUDIO_SOURCE.EFT_GETITEM);
  parts.label_name.text = colouredName(row);
  new SpinePlayer().loadSpineByModelId(null, parts.loader_spine, row.modelId);
  parts.label_mainDec.text = attrName(row.mainAttr);
  parts.label_mainAttr.text = stringFormat(texts.STR34, [valueAt(row.mainAttrValue, phase)]);
  parts.label_sideAttr.text = sideLine(row, phase);
};
