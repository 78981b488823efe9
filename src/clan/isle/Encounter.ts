/*
 * Draws what the player meets on the isle: a monster, another player, a special event or a camp.
 * `show` picks the page from the first event in the list and fills either the slots of a foe or
 * those of a thing. `wound` and `strike` then play out a fight against the foe shown last, so they
 * need a `show` before them. What ties them together is the loaded figure and the foe's greatest
 * health, both kept here between calls.
 */
import type { ActivityDomainMonster, PlayerCard, ZoneEvent } from '#generated/messages';
import { stringFormat } from '../../foundation/helpers';
import { open } from '../../foundation/views';
import type { GComponent } from '../../kit/GComponent';
import type { PartsOf } from '../../kit/parts';
import { SpinePlayer } from '../../shared/SpinePlayer';
import { getItemIconUrl } from '../../shared/ui/cells';
import { getSkeAniBonePos } from '../../shared/ui/effects';
import { onShowPlayerInfo } from '../../shared/ui/notices';
import { LocaleData } from '../../state/LocaleData';
import { SPINE_ANI_NAME } from '../../vocabulary/constants/resources';
import { BodyPointType, LyDetailAttrType } from '../../vocabulary/enums';
import { monsterOf, texts } from './isle';
import type ui from './LyBrumeIsleLand.ui';

type Main = GComponent<PartsOf<typeof ui>['main']['parts']>;

/** What may stand in front of the player; a page of the layout each. 0 is nothing. */
export const encounters = { monster: 1, special: 2, player: 3, camp: 4 } as const;
/** Kinds of special events. */
export const specials = { soul: '1', merchant: '2', relics: '3' } as const;

/**
 * Keyed by the type in the event's row. A soul has no fixed picture because it takes the icon of
 * the item that the row names.
 */
const looks: Readonly<Record<string, { readonly picture: string; readonly word: string } | undefined>> = {
  [specials.soul]: { picture: '', word: 'word_shouna' },
  [specials.merchant]: { picture: 'frame_zhaomin', word: 'word_jiaoliu' },
  [specials.relics]: { picture: 'frame_qianrenyiwu', word: 'word_sougua' },
};

const isleIcon = (name: string): string => `ui://LyBrumeIsle/${name}`;

/** Whoever or whatever stands in front of the player on the isle. */
export class Encounter {
  readonly #main: Main;
  readonly #figure = new SpinePlayer();
  /**
   * A second player, so that the blow can run over the figure without replacing its animation.
   */
  readonly #blow = new SpinePlayer();
  /** A row of the isle's monsters. */
  monsterId = 0;
  name: string = texts.STR57;
  /**
   * The foe's full health, kept because `wound` is told only what is left. It is 0 when no foe
   * stands there, and the bar then shows 0 instead of dividing by it.
   */
  #most = 0;

  constructor(main: Main) {
    this.#main = main;
  }

  show(isle: ActivityDomainMonster): void {
    const { parts } = this.#main;
    const [event] = isle.eventList ?? [];
    // Taken away first because things, camps and monsters without a proto set no click of their
    // own; the details of the previous foe would otherwise still open.
    parts.btn_monsterPoint.setClick(undefined);
    // The event's type is also the number of the layout's page, so `encounters` and the pages must
    // keep the same order.
    parts.event.selectedIndex = event?.type ?? 0;
    if (event?.type === encounters.monster) this.#showMonster(event, isle);
    else if (event?.type === encounters.player && isle.matchingPlayerInfo) this.#showPlayer(isle.matchingPlayerInfo);
    else this.#clear();
    if (event?.type === encounters.special) this.#showSpecial(event);
    if (event?.type === encounters.camp) this.#showThing(isleIcon('frame_gouhuo'), texts.STR32, texts.STR33);
  }

  #clear(): void {
    // monsterId and name are not reset, so they go on naming the last foe.
    this.#most = 0;
    this.#figure.clearPlayer();
  }

  #showMonster({ id }: ZoneEvent, { curMonsterHP, curMonsterMaxHP, isMarkMonster }: ActivityDomainMonster): void {
    const { btn_attack, btn_monsterPoint, img_alardyMark, btn_mark } = this.#main.parts;
    const { proto, model } = monsterOf(id);
    this.monsterId = id;
    this.#showFoe(model.name, model.spine, curMonsterHP, curMonsterMaxHP);
    btn_attack.icon = isleIcon('btn_gongji');
    // 1 shows the sign that the monster is marked, 2 the button for marking it; with other values
    // both stay hidden.
    img_alardyMark.visible = isMarkMonster === 1;
    btn_mark.visible = isMarkMonster === 2;
    if (proto) btn_monsterPoint.setClick(() => open('LyDetailAttr', { type: LyDetailAttrType.STAGEMONSTER, monsterProto: proto }));
  }

  #showPlayer({ id = '', name = '', character = 0, phase = 0, appearance, avatar, hp = 0, maxHP = 0 }: PlayerCard): void {
    const { btn_attack, btn_monsterPoint, img_alardyMark } = this.#main.parts;
    // Only the second and third pieces of the spine's name are used: "a_3_1" gives who 3 and look
    // 1, and so "js_3_1".
    const [, who, look] = LocaleData.getCharShowResInfo(character, phase, appearance, avatar).spine.split('_');
    this.#showFoe(name, `js_${who}_${look}`, hp, maxHP);
    btn_attack.icon = isleIcon('btn_gongji');
    img_alardyMark.visible = false;
    btn_monsterPoint.setClick(() => onShowPlayerInfo(id));
  }

  #showFoe(name: string, spine: string, health: number, most: number): void {
    const { loader_monster, label_monStername, bar_hp, label_hp } = this.#main.parts;
    this.name = name;
    this.#most = most;
    label_monStername.text = name;
    // The bar works in percent: 30 of 120 health gives 25.
    bar_hp.value = most ? (100 * health) / most : 0;
    label_hp.text = stringFormat(texts.STR1, [health, most]);
    // A snapshot with the same foe keeps the running figure; loading it again would restart its
    // animation with every update.
    if (this.#figure.last_spine_name !== spine)
      this.#figure.loadSpine(() => this.#figure.playAnimation(SPINE_ANI_NAME.stand, true), loader_monster, spine);
  }

  #showSpecial({ id }: ZoneEvent): void {
    const { btn_attack } = this.#main.parts;
    const row = LocaleData.getBrumeIsleSpecialEvent(id);
    if (!row) return;
    const look = looks[row.type];
    // The value of a soul's row is an item; for the other types the picture comes from `looks`,
    // and an unknown type yields an icon path without a name.
    const picture = row.type === specials.soul ? getItemIconUrl(row.value) : isleIcon(look?.picture ?? '');
    this.#showThing(picture, row.name, LocaleData.getBrumeIsleText(row.descText)?.descText ?? '');
    btn_attack.icon = isleIcon(look?.word ?? '');
  }

  #showThing(picture: string, name: string, words: string): void {
    const { loader_other, label_otherName, label_otherDes } = this.#main.parts;
    loader_other.url = picture;
    label_otherName.text = name;
    label_otherDes.text = words;
  }

  /** What a fight has left of it. */
  wound(health: number): void {
    const { bar_hp, label_hp } = this.#main.parts;
    bar_hp.tweenValue(this.#most ? (100 * health) / this.#most : 0, 0.4);
    label_hp.text = stringFormat(texts.STR1, [health, this.#most]);
  }

  /** A blow lands in place of the whole fight; `done` hears when the opponent has fallen or stands again. */
  strike(isWin: boolean, done: () => void): void {
    const { loader_attack, loader_monster } = this.#main.parts;
    const { x, y } = getSkeAniBonePos(loader_monster, BodyPointType.center);
    // The bone's position counts from the middle of the loader's lower edge, with y upwards, while
    // the layout's y runs downwards. A loader at 100, 50 of size 200 by 300 and a bone at 10, 120
    // put the blow at 210, 230.
    loader_attack.setPosition(loader_monster.x + loader_monster.width / 2 + x, loader_monster.y + loader_monster.height - y);
    // `hit` is handed over twice below, as a callback of the animation and again from its last
    // one. The flag lets the first call win, so the foe reacts once and `done` is called once.
    let isHit = false;
    const hit = () => {
      if (isHit) return;
      isHit = true;
      // `done` waits for the end of the foe's own animation. By then a beaten figure has been
      // cleared and a surviving one is standing again, so the caller may show the next encounter.
      this.#figure.playAnimation(isWin ? SPINE_ANI_NAME.death : SPINE_ANI_NAME.hurt, false, 0, null, () => {
        if (isWin) this.#figure.clearPlayer();
        else this.#figure.playAnimation(SPINE_ANI_NAME.stand, true);
        done();
      });
    };
    this.#blow.loadSpine(
      blow =>
        blow.playAnimation(SPINE_ANI_NAME.stand, false, 0, hit, () => {
          blow.clearPlayer();
          hit();
        }),
      loader_attack,
      'jm_miwudao_shouji',
    );
  }
}
