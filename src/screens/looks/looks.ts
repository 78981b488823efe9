import { showMsgTip } from '../../foundation/flow';
import { stringFormat } from '../../foundation/helpers';
import { open, update } from '../../foundation/views';
import type { GButton } from '../../kit/GButton';
import type { GComponent } from '../../kit/GComponent';
import type { GTextField } from '../../kit/GTextField';
import { owned } from '../../shared/ui/bag';
import type { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { single } from '../../tables/find';
import { gainsOfLooks, lasts } from '../../tables/looks';
import { Personalization, wornAs } from '../../vocabulary/constants/items';
import { LyDetailAttrType } from '../../vocabulary/enums';
import { StrVal } from '../../vocabulary/StrVal';

export const texts = StrVal.LYCHARACTER;

const model = () => GameServerData.getInstance();
export const player = () => model().getPlayerFullInfo();

/** Nobody tells the client that a look has ended. */
const ownedLooks = () => player().personalization.filter(look => lasts(look, model().getServerTime()));

/** A look that there is, whether the player owns it or not. */
export interface PersonalizationEntry<Row extends { readonly id: string } = { readonly id: string }> {
  /** 1 when it is owned. */
  readonly state: 0 | 1;
  readonly data: Row;
  /** Of `Personalization`. */
  readonly type: number;
  /** The level of those that grow; 0 when it is not owned. */
  readonly value: number;
}

/** What is owned comes first, the latest on top. */
export const loadArrData = <Row extends { readonly id: string }>(rows: readonly Row[], type: number): PersonalizationEntry<Row>[] => {
  const owned = new Map(ownedLooks().flatMap(look => (look.type === type ? [[String(look.cfgId), look]] : [])));
  return rows
    .map(data => {
      const look = owned.get(data.id);
      return { state: look ? 1 : 0, data, type, value: Number(look?.value ?? 0) } as const;
    })
    .sort((one, other) => other.state - one.state || Number(other.data.id) - Number(one.data.id));
};

/** Only the first appearance that is still missing calls for the player. */
export const canUnlockNext = (): boolean => {
  const known = ownedLooks().flatMap(({ type, cfgId }) => (type === Personalization.MODEL_ACTIVITY ? [String(cfgId)] : []));
  const next = LocaleData.getCharacterActivity().find(({ id }) => !known.includes(id));
  return next !== undefined && owned(next.levelUpItemId) > 0;
};

export const isWorn = ({ type, data }: PersonalizationEntry): boolean => {
  const field = wornAs.get(type);
  return field !== undefined && player().base[field] === Number(data.id);
};

/** What makes people want a look, and for how long they have it. */
export const descOf = ({ desc, expire }: { readonly desc: string; readonly expire: string }): string =>
  stringFormat(texts.STR1, [desc, expire === '0' ? texts.STR2 : stringFormat(texts.STR3, [expire])]);

export const attrName = (attrId: string): string => single(LocaleData.getCharacterAttrById(attrId))?.name ?? '';

export const bonusOf = ({ attrId, attrValue }: { readonly attrId: string; readonly attrValue: string }): string =>
  attrId === '0' ? texts.STR6 : stringFormat(texts.STR7, [attrName(attrId), attrValue]);

export const showCount = (label: GTextField, entries: readonly PersonalizationEntry[]): void => {
  label.text = stringFormat(texts.STR8, [entries.filter(({ state }) => state === 1).length, entries.length]);
};

type Marked = GComponent<{ readonly img_suo: { readonly kind: 'image' }; readonly img_select: { readonly kind: 'image' } }>;

/** A lock on what is missing, a tick on what is worn. */
export const showMarks = ({ parts }: Marked, { state }: PersonalizationEntry, isMarked: boolean): void => {
  parts.img_suo.visible = state === 0;
  parts.img_select.visible = isMarked;
};

/** One of several buttons that stand for the lists of a page. */
export const chooseTab = (tabs: readonly GButton[], chosen: number): void => {
  for (const [index, tab] of tabs.entries()) tab.selected = index === chosen;
};

/** What all looks bring, whichever are worn. */
export const openBonuses = (): void =>
  open('LyDetailAttr', { type: LyDetailAttrType.CHARACTER, attr: gainsOfLooks(LocaleData.getRows, ownedLooks()).map(String) });

/** Puts something on, which everybody sees. */
export const editPersonalization = (view: Pick<ViewLayer, 'ask'>, { type, data }: PersonalizationEntry, redraw: () => void): void =>
  view.ask('editPersonalization', { type, cfgId: Number(data.id) }, () => {
    redraw();
    showMsgTip(texts.STR28);
    update('LyMainPage', { updatePlayerShow: true });
    update('LySetting');
  });
