/*
 * Runs the refining screen: it shows how far the slots are refined, what the next step brings and
 * costs, and sends that step to the server. refiningNow works out the current state, redraw keeps
 * it in #shown and spreads it over the parts, and the requests end in another redraw. A step is
 * either a level for one slot or, once the cap is reached, a breakthrough to the next phase;
 * isAtCap decides which. The static methods answer for the red points without needing the screen
 * to be open.
 */
import type { Equip } from '#generated/messages';
import { showMsgTip } from '../../foundation/flow';
import { nToFStr, stringFormat } from '../../foundation/helpers';
import { atOnce, open } from '../../foundation/views';
import { series } from '../../kit/series';
import { SpinePlayer } from '../../shared/SpinePlayer';
import { bringUp } from '../../shared/ui/animations';
import { getItemIconUrl, setNeedItemGroup, setUIGroupEquip } from '../../shared/ui/cells';
import { showSpine } from '../../shared/ui/effects';
import { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { PointRedData } from '../../state/PointRedData';
import { getBonuseItem } from '../../state/rewards';
import { single } from '../../tables/find';
import { bonusType } from '../../vocabulary/constants/items';
import { PErrCode } from '../../vocabulary/PErrCode';
import { PointRedType } from '../../vocabulary/PointRedType';
import { StrVal } from '../../vocabulary/StrVal';
import type ui from './LyEquipRefine.ui';
import { isRefiningOpen, type Refining, raisedSlots, refiningNow } from './refining';

const texts = StrVal.LYEQUIPREFINE;
/**
 * In the order attack, health, defense. bonusAt returns its values in the same order, and
 * #showStep pairs the two by index.
 */
const names = ['攻击', '生命', '防御'];
/**
 * Milliseconds between the flashes of slots raised by one blow: three slots light up at 0, 250 and
 * 500.
 */
const flashEvery = 250;

/** Refines the twelve places of equipment, one after the other. Whatever is worn there is the better for it. */
export class LyEquipRefine extends ViewLayer<typeof ui> {
  static isRedPointLevelUp(): boolean {
    if (!isRefiningOpen()) return false;
    const { isTop, isAtCap, hasItems, hasMoney } = refiningNow();
    // Needs isAtCap to be false, while the breakthrough check below needs it true, so these two
    // can't both light up.
    return !isTop && !isAtCap && hasItems && hasMoney;
  }
  static isRedPointBreak(): boolean {
    if (!isRefiningOpen()) return false;
    const { isTop, isAtCap, hasItems, hasMoney, playerLevel } = refiningNow();
    // A breakthrough also asks for a player level, which a plain level step does not.
    return !isTop && isAtCap && hasItems && hasMoney && GameServerData.getInstance().getPlayerFullInfo().base.level >= playerLevel;
  }
  static isRedPointBrokenLen(): boolean {
    if (!isRefiningOpen()) return false;
    const { phase, addId } = GameServerData.getInstance().getPlayerFullInfo().equipRefineInfo;
    // addId is the highest bonus already activated. At phase 3 with addId 1, a row with id 2 that
    // asks for phase 2 is waiting, so the answer is true.
    return LocaleData.getRows('EquipRefine.add').some(row => Number(row.phase) <= phase && Number(row.id) > addId);
  }

  readonly #smith = new SpinePlayer();
  /** What was worn when the screen opened, by slot. */
  #pieces: readonly Partial<Equip>[] = [];
  /**
   * The state last drawn. It stays behind the server's data until the next redraw, and #levelUp
   * relies on that gap to find which slots rose.
   */
  #shown = refiningNow();

  onViewCreate(): void {
    const { main } = this.parts;
    const { btn_point, btn_pojing, btn_hammer, btn_break, group_forge } = main.parts;
    const { loader_bg, loader_cz } = group_forge.parts;
    const slots = LocaleData.getRows('Equip.slot');
    // The place of a row in Equip.slot becomes the index into #pieces and into the cells we1 to
    // we12, so the three must keep the same order.
    this.#pieces = slots.map(({ id }) => GameServerData.getInstance().newEquipShowInst(id));
    bringUp(this, main);
    btn_point.onClick(() => open('LyGuideDetail', { title: texts.STR0, detail: LocaleData.getEquipRefineRoot()?.playGuide }));
    btn_pojing.onClick(() => open('LyEquipRefineBrokenLens'));
    btn_hammer.onClick(() => this.#levelUp());
    btn_break.onClick(() => this.#phaseUp());
    const dots = PointRedData.getInstance();
    dots.registerPoint(btn_pojing, PointRedType.LyEquipRefineBrokenLen);
    dots.registerPoint(btn_hammer, PointRedType.LyEquipRefineLevelUp);
    dots.registerPoint(btn_break, PointRedType.LyEquipRefineBreak);
    this.#smith.loadSpine(smith => smith.playAnimation('Stand', true), loader_cz, 'jm_qianchui_chuizi');
    showSpine(loader_bg, 'jm_qianchui_zjm');
    this.redraw();
  }

  override redraw(): void {
    const now = refiningNow();
    // Has to be stored before #showSlots runs, which reads the glowing slot from it.
    this.#shown = now;
    const { c1, label_nowPhase, label_nowPhaseAdd, label_des, group_needItem1, group_needItem2, btn_hammer, btn_break } =
      this.parts.main.parts;
    label_nowPhase.text = stringFormat(texts.STR2, [now.phase]);
    label_nowPhaseAdd.text = stringFormat(texts.STR3, [now.percent]);
    c1.selectedIndex = now.isTop ? 1 : 0;
    for (const part of [group_needItem1, group_needItem2]) part.visible = !now.isTop;
    // At the top neither button shows; below it isAtCap picks one of the two, which lie in the
    // same place.
    btn_hammer.visible = !now.isTop && !now.isAtCap;
    btn_break.visible = !now.isTop && now.isAtCap;
    label_des.text = now.isTop ? texts.STR10 : stringFormat(texts.STR5, [now.cap]);
    if (now.isTop) this.#showTop(now);
    else {
      this.#showStep(now);
      const model = GameServerData.getInstance();
      setNeedItemGroup(group_needItem1, getItemIconUrl(now.itemId), model.getItemCountByProtoId(now.itemId), now.itemCount);
      setNeedItemGroup(group_needItem2, getItemIconUrl(bonusType.money), model.getPlayerFullInfo().base.money, now.money);
    }
    this.#showSlots();
  }

  #showTop({ phase, percent }: Refining): void {
    const { main } = this.parts;
    main.parts.label_top.text = stringFormat(texts.STR2, [phase]);
    // A phase raises attack, health and defense by the same percent, so the three labels get one
    // text.
    for (const label of series(main, 'label_top')) label.text = `+${percent}%`;
  }

  #showStep(refining: Refining): void {
    const { main } = this.parts;
    const { from, to, now, next } = stepOf(refining);
    main.parts.label_from.text = from;
    main.parts.label_to.text = to;
    series(main, 'label_now').forEach((label, index) => {
      label.text = `${names[index]}+${now[index]}`;
    });
    series(main, 'label_next').forEach((label, index) => {
      label.text = `+${next[index]}`;
    });
  }

  #showSlots(): void {
    const { equipRefines } = GameServerData.getInstance().getPlayerFullInfo();
    // The slot counts from 0 like the cells. At the cap or the top no single slot is next, and -1
    // matches no index, so nothing glows.
    const next = this.#shown.isTop || this.#shown.isAtCap ? -1 : this.#shown.slot;
    const places = LocaleData.getRows('Equip.slot');
    series(this.parts.main, 'we').forEach(({ parts: { group_item, img_next, label_slot, label_count } }, index) => {
      img_next.visible = index === next;
      label_slot.text = places[index]?.name ?? '';
      // An empty slot has no quality. Its cell is hidden and the rest is skipped for that slot,
      // while the loop goes on with the next.
      const { quality, ...piece } = this.#pieces[index] ?? {};
      group_item.visible = quality !== undefined;
      if (quality === undefined) return;
      setUIGroupEquip({ quality, ...piece }, group_item);
      // A slot without an entry in equipRefines has not been refined yet and counts as level 0.
      label_count.text = `+ ${equipRefines.find(({ slot }) => slot === piece.slot)?.level ?? 0}`;
    });
  }

  #levelUp(): void {
    // The server answers first, then the hammer falls, and the new numbers appear when the blow
    // has ended.
    this.#send('equipRefineLevelUp', () =>
      this.#smith.playAnimation('Attack', false, 0, null, () => {
        this.#smith.playAnimation('Stand', true);
        // Compares the state before the step with the fresh data. It must come before the redraw
        // below, which overwrites #shown and would leave no difference to find.
        const raised = raisedSlots(this.#shown, GameServerData.getInstance().getPlayerFullInfo().equipRefineInfo);
        const slots = series(this.parts.main, 'we');
        raised.forEach((slot, order) => {
          const effect = slots[slot]?.parts.loader_effect;
          if (effect)
            this.setTimeout(() => showSpine(effect, 'jm_qianchui_shengji', { loop: false, animation: 'animation' }), flashEvery * order);
        });
        this.redraw();
      }),
    );
  }

  #phaseUp(): void {
    const { loader_effect } = this.parts.main.parts;
    // Unlike a level step, this one doesn't wait for the smith: the effect and the new numbers
    // start together.
    this.#send('equipRefinePhaseUp', () => {
      showSpine(loader_effect, 'jm_zjm_shengji_1', { loop: false, animation: 'jm_zjm_shengji_2' });
      this.redraw();
    });
  }

  /** A refusal leads to what is missing. */
  #send(name: 'equipRefineLevelUp' | 'equipRefinePhaseUp', done: () => void): void {
    this.ask(name, {}, done, errorcode => {
      const { level } = GameServerData.getInstance().getPlayerFullInfo().base;
      if (errorcode === PErrCode.level_not_enough) {
        // It says which level, in place of the tip.
        atOnce.close('FmMsgTip');
        showMsgTip(stringFormat(texts.STR11, [level, refiningNow().playerLevel]));
      }
      // Runs after a refusal for any reason, and opens nothing if items and money suffice.
      this.#offerMissing();
    });
  }

  #offerMissing(): void {
    const { hasItems, hasMoney, itemId } = refiningNow();
    if (hasItems && hasMoney) return;
    // Missing items come first; money is offered when the items are there. If both are short, the
    // player is led to the items.
    const bonuseItem = hasItems
      ? getBonuseItem(bonusType.money, undefined, undefined, 1)
      : getBonuseItem(bonusType.item, undefined, itemId, 1);
    open('LyGuideGetItem', { bonuseItem, buyCall: () => this.redraw() });
  }
}

/** What the next step changes: a level raises one slot, a breakthrough the bonus of all. */
const stepOf = ({ phase, level, slot, isAtCap, percent }: Refining) => {
  // A breakthrough leaves the level alone, so phase and percent are compared, with the same
  // percent under all three names.
  if (isAtCap) {
    return {
      from: stringFormat(texts.STR2, [phase]),
      to: stringFormat(texts.STR2, [phase + 1]),
      now: names.map(() => `${percent}%`),
      next: names.map(() => `${LocaleData.getEquipRefinePhase(phase + 1)?.percent}%`),
    };
  }
  // Slots count from 0 here and from 1 in the table, so slot 0 looks up 1. At level 3 the line
  // then leads from 3 to 4.
  const name = single(LocaleData.getSoltQualityProto(slot + 1))?.name;
  return {
    from: stringFormat(texts.STR4, [name, level]),
    to: stringFormat(texts.STR4, [name, level + 1]),
    now: bonusAt(level),
    next: bonusAt(level + 1),
  };
};

/**
 * A level without a row gives three zeros.
 */
const bonusAt = (level: number): readonly string[] => {
  const row = LocaleData.getEquipRefineLevel(level);
  return [row?.attack, row?.health, row?.defense].map(value => nToFStr(value ?? 0));
};
