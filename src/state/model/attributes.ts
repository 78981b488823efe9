/*
 * Applies pushes and replies about the player's character to the held state: base attributes,
 * level, combat power, entity attributes and looks. The on_ handlers take the reply first and then
 * the values of the request, which they use where the reply does not repeat them. Views and red
 * dots are told after the state has changed, so that they find the new values.
 */
import type { PlayerBase } from '#generated/messages';
import { AudioManager } from '../../foundation/AudioManager';
import { showMsgPower } from '../../foundation/flow';
import { update } from '../../foundation/views';
import { Personalization, wornAs } from '../../vocabulary/constants/items';
import { payOtherType } from '../../vocabulary/constants/payments';
import { AUDIO_SOURCE } from '../../vocabulary/constants/resources';
import { PayExquisitePage } from '../../vocabulary/enums';
import { showPack } from '../bought';
import { refreshDots, refreshFund, tellHub } from './effects';
import type { Group, Pushed } from './group';
import type { PlayerInfo } from './records';

/** Takes the new value as what the field already is; false when there is no such field, or when that cannot be. */
const setField = (base: PlayerBase, { key, value }: Pushed<'playerAttrChanged'>): boolean => {
  // Only the record's own keys count, so an inherited name such as "toString" is refused.
  if (!Object.hasOwn(base, key)) return false;
  const old: unknown = Reflect.get(base, key);
  if (typeof old === 'string') return Reflect.set(base, key, value);
  // Number('') is 0, so empty text has to be refused by name or it would wipe the field. "12" is
  // stored as 12, while "abc" leaves the old number. A field that is neither text nor number is
  // not touched.
  return typeof old === 'number' && value !== '' && Number.isFinite(Number(value)) && Reflect.set(base, key, Number(value));
};

export const attributes = {
  getEntityPlayerAttr(code: number): string | undefined {
    // Codes count from 1 and positions from 0: code 1 reads position 0. A code outside the list
    // gives undefined.
    return this.fullInfo.playerEntityAttr[code - 1];
  },
  /** The owned looks of these kinds, one kind after the other. */
  getPersonalization(types: readonly number[]): PlayerInfo['personalization'] {
    return types.flatMap(type => this.fullInfo.personalization.filter(look => look.type === type));
  },

  env_playerAttrChanged(push) {
    const { base } = this.fullInfo;
    const { key } = push;
    // Read before setField overwrites it, since both the comparison and the pack shown below need
    // the old value.
    const old: unknown = Reflect.get(base, key);
    if (!setField(base, push)) return;
    // Compared after conversion, so "500" arriving for a held 500 does not count as new.
    if (Reflect.get(base, key) !== old) push.isNewValue = true;
    if (key === 'chance' || key === 'stone') {
      if (this.fullInfo.IS_REFRESH_RECHARGE) {
        // The flag is used up at once. If chance and stone both change after one payment, the
        // sound and the pack come with the first push only.
        this.fullInfo.IS_REFRESH_RECHARGE = false;
        AudioManager.playEFT(AUDIO_SOURCE.EFT_PAY_RESULT);
        update('LyPayRecharge');
        update('LyPayExquisite', { page: PayExquisitePage.RECHARGE });
        // The last entry overrides the changed currency with its old value. When stone goes from
        // 100 to 160, showPack is given stone 100 and the current chance.
        showPack({ chance: base.chance, stone: base.stone, [key]: old });
      }
      update('LyActivityShop');
      update('LyActivityReincarnationHall');
      update('LyPayExquisite', { isCommonStoneChance: true });
    }
    tellHub({ isPlayerAttrChanged: true });
    if (key === 'money') {
      update('LyEvolution');
      refreshDots('LyEvolutionLevelUp', 'LyEquipRefine');
    }
  },
  env_playerLevelChanged({ newLevel }) {
    this.fullInfo.base.level = newLevel;
    tellHub({ isPlayerAttrChanged: true });
    refreshFund(payOtherType.fundxiuwei);
    this.submitSdkInfo('LEVEL_UP');
  },
  env_playerCombatPowerChanged({ combatPower }) {
    // Must run before the lines below, while lastCombatPower still holds the previous value to
    // compare with. That field is kept as text, apart from the number in base.
    showMsgPower(this.lastCombatPower, String(combatPower));
    this.fullInfo.base.combatPower = combatPower;
    this.lastCombatPower = String(combatPower);
    refreshDots('LyStageBattle');
    tellHub({ updatePlayerShow: true });
  },
  env_waitingPowerChanged({ equips, gems }) {
    const { forgeEquips, veinInfo } = this.fullInfo;
    for (const { id, diffCombatPower } of equips ?? []) {
      const piece = forgeEquips.find(({ eid }) => eid === id);
      // Equipment that is no longer waiting is skipped; the same goes for gems below.
      if (piece) piece.diffCombatPower = diffCombatPower;
    }
    for (const { id, diffCombatPower } of gems ?? []) {
      const gem = veinInfo.pendingGems.find(({ gid }) => gid === id);
      if (gem) gem.diffCombatPower = diffCombatPower;
    }
  },
  env_entityPlayerAttrChanged({ key, value }) {
    // Uses the same offset by one as getEntityPlayerAttr, so the two have to change together.
    this.fullInfo.playerEntityAttr[key - 1] = value;
  },
  env_playerAllEntityAttrChanged({ attrs }) {
    this.fullInfo.playerEntityAttr = attrs ?? [];
  },

  env_personalizationChange({ change, type, cfgId, value, expire }) {
    if (change === 1) {
      const { personalization } = this.fullInfo;
      // A look is identified by id and kind together. One that is already held is updated in
      // place, which avoids a second entry for it.
      const held = personalization.find(look => look.cfgId === cfgId && look.type === type);
      if (held) Object.assign(held, { value, expire });
      else personalization.push({ type, cfgId, value, expire });
    }
    refreshDots('LyCharacter');
  },
  on_editPersonalization(_reply, { type, cfgId }) {
    // Gives the base field in which a look of this kind is worn. A kind without such a field ends
    // the handler with nothing changed.
    const field = wornAs.get(Number(type));
    if (!field) return;
    this.fullInfo.base[field] = Number(cfgId);
    if (field === 'appearance') tellHub({ UpDataSkin: true });
  },
  on_unlockAvatarBorder({ expire }, { id }) {
    this.fullInfo.personalization.push({ type: Personalization.HEADK, cfgId: Number(id), value: '1', expire });
  },
  on_unlockChatBubble({ expire }, { id }) {
    this.fullInfo.personalization.push({ type: Personalization.BUBBLE, cfgId: Number(id), value: '1', expire });
  },
  on_changeCharacter(_reply, { character }) {
    this.fullInfo.base.character = Number(character);
    tellHub({ UpDataSkin: true });
  },
  on_rename(_reply, { name }) {
    const { base } = this.fullInfo;
    base.name = name;
    // The remaining renames are counted down here, once for each reply.
    base.renameNum -= 1;
    tellHub({ updatePlayerShow: true });
    update('LySetting', {});
  },
  on_takeCreateBonuses() {
    this.fullInfo.isTakeCreateBonuses = true;
  },
} satisfies Group;
