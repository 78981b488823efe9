/*
 * Runs the showcase of recommended builds. Opening it stores the praise figures, hangs the
 * handlers, labels the seven buttons through `getStronger` and shows the first build through
 * `initialize`, which hands the build to one filler per block of the screen. Sorting stores a new
 * order, then labels the buttons again and returns to the first place. The order and the sorted
 * list are static and outlast a single opening, while the praise figures, the chosen build and its
 * team belong to the instance.
 */
import type { StrongerList } from '#generated/tables';
import { showMsgTip } from '../../foundation/flow';
import { stringFormat } from '../../foundation/helpers';
import { open } from '../../foundation/views';
import { series } from '../../kit/series';
import { SpinePlayer } from '../../shared/SpinePlayer';
import { bringUp } from '../../shared/ui/animations';
import { showArtSlot } from '../../shared/ui/arts';
import { getQualityColor1 } from '../../shared/ui/colours';
import { ViewLayer } from '../../shared/ViewLayer';
import { LocaleData } from '../../state/LocaleData';
import type { Reply } from '../../state/model/group';
import { single } from '../../tables/find';
import { StrVal } from '../../vocabulary/StrVal';
import type ui from './LyPlayerStronger.ui';
import { type Retainer, showFace } from './panels';

/**
 * The opening parameters and the reply to a praise share this shape, so a reply can replace the
 * stored value whole. Both arrays are read at the build's id minus 1.
 */
type Praise = Pick<Reply<'strongerPraise'>, 'praise' | 'data'>;
type Order = 'praised' | 'newest';

const texts = StrVal.LYPLAYERINFO;
/** By the quality of the pet; the others stand without light. */
const auras: Readonly<Record<string, string>> = { 3: 'zi', 4: 'hong+cheng', 5: 'hong+cheng' };
/** Beyond every level: finders answer with the last row. */
const top = 10_000;

const picture = (name: string | undefined): string => `ui://CCommon/${name}`;

/**
 * Both comparisons put the larger value first: with 128 and 40 praises, 40 - 128 is negative, so
 * the build with 128 leads.
 */
const orders: Readonly<Record<Order, (a: StrongerList, b: StrongerList, praised: (build: StrongerList) => number) => number>> = {
  praised: (a, b, praised) => praised(b) - praised(a),
  // Ids are compared as numbers, so 10 comes before 9; compared as text, 9 would lead.
  newest: (a, b) => Number(b.id) - Number(a.id),
};

/** Seven builds that others swear by, to be praised and copied. */
export class LyPlayerStronger extends ViewLayer<typeof ui> {
  /** As the player put them last. */
  static builds: readonly StrongerList[] | undefined;
  /**
   * Undefined until a first sort, and until then `#showOrder` marks neither tab.
   */
  static order: Order | undefined;

  /**
   * Both players belong to this view and are released in `onViewDispose`; a further one would have
   * to be released there as well.
   */
  readonly #figure = new SpinePlayer();
  readonly #aura = new SpinePlayer();
  #praise: Praise = { praise: [], data: [] };
  #build: StrongerList | undefined;
  #team: readonly Retainer[] = [];

  /**
   * The order matters. The praise figures must be stored before `initialize` reads them, and the
   * list needs its renderer before `onElitemonster` sets a count.
   */
  onViewCreate({ data }: { readonly data: Praise }): void {
    this.#praise = data;
    const { main } = this.parts;
    bringUp(this, main);
    this.#hangRetainers();
    this.#hangFoot();
    // The callback looks up the build chosen at the time it runs, so the light suits the current
    // pet even if the player has moved on while it was loading.
    this.#aura.loadSpine(() => this.#showAura(), main.parts.loader_quality, 'jm_xialv_mingpai');
    this.getStronger();
    this.initialize(1);
  }
  override onViewDispose(): void {
    this.#figure.disposePlayer();
    this.#aura.disposePlayer();
  }

  /**
   * Before the first sort this is the table's own order.
   */
  get #builds(): readonly StrongerList[] {
    return LyPlayerStronger.builds ?? LocaleData.getStronger();
  }

  #hangRetainers(): void {
    const { list_elite } = this.parts.main.parts;
    // Reads `#team` when a cell is drawn, so a new team needs no new renderer, just a new count.
    list_elite.itemRenderer = (index, cell) => {
      const retainer = this.#team[index];
      if (retainer) showFace(cell, retainer);
    };
    list_elite.onClickItem(index => {
      // Passes the whole team with the index, because the sheet lets the player switch between its
      // retainers.
      open('LyPlayerTisp', { type: 1, data: { data: this.#team, index } });
      list_elite.clearSelection();
    });
  }

  #hangFoot(): void {
    const { btn_zrm, btn_zx, group_bottom } = this.parts.main.parts;
    const { btn_tg, btn_syy, btn_xyy } = group_bottom.parts;
    this.#showOrder();
    btn_zrm.onClick(() => this.#sort('praised'));
    btn_zx.onClick(() => this.#sort('newest'));
    btn_tg.onClick(() => showMsgTip(texts.STR22));
    for (const button of [btn_syy, btn_xyy]) button.onClick(() => showMsgTip(texts.STR23));
  }

  #showOrder(): void {
    const { btn_zrm, btn_zx } = this.parts.main.parts;
    btn_zrm.selected = LyPlayerStronger.order === 'praised';
    btn_zx.selected = LyPlayerStronger.order === 'newest';
  }

  /** Equal ones stay as they stand. */
  #sort(order: Order): void {
    // Counts are kept by id, not by place on screen: build 3 reads index 2 wherever it stands. A
    // missing count is taken as 0.
    const praised = ({ id }: StrongerList): number => this.#praise.data[Number(id) - 1] ?? 0;
    LyPlayerStronger.order = order;
    // `toSorted` returns a new array, which leaves the table's list in its order. It starts from
    // the last order, so sorting by praise after `newest` keeps equal builds with the higher id
    // first.
    LyPlayerStronger.builds = this.#builds.toSorted((a, b) => orders[order](a, b, praised));
    this.#showOrder();
    // Places now mean other builds, so the buttons are labelled again before the first one is
    // shown.
    this.getStronger();
    this.initialize(1);
  }

  /** Writes on each button what its build aims at. */
  getStronger(): void {
    series(this.parts.main, 'btn_attr').forEach((button, place) => {
      // With fewer builds than buttons, `aimsOf` gets undefined and returns an empty list, which
      // hides both groups of that button.
      const aims = aimsOf(this.#builds[place]);
      const { group_1, group_2, label_name, label_name1, label_name2 } = button.parts;
      group_1.visible = aims.length === 1;
      group_2.visible = aims.length > 1;
      // The first aim goes into both layouts, as just one of the two groups is visible.
      label_name.text = label_name1.text = aims[0] ?? '';
      label_name2.text = aims[1] ?? '';
      button.setClick(() => this.initialize(place + 1));
    });
  }

  /** Shows a build by its place, from 1. */
  initialize(place: number): void {
    // A place outside the list, such as 0, finds nothing and leaves the current build on screen.
    const build = this.#builds[place - 1];
    if (!build) return;
    this.#build = build;
    series(this.parts.main, 'btn_attr').forEach((button, index) => {
      button.selected = index === place - 1;
    });
    this.#showAims(build);
    this.#showPraise(build);
    this.#showAuthor(build);
    this.#showPet(build);
    this.#showRetainers(build);
    this.#showGems(build);
    this.#showArts(build);
  }

  #showAims(build: StrongerList): void {
    const { label_attr, label_gameOptions, img_gameOptions } = this.parts.main.parts;
    const option = single(LocaleData.getStrongerGameOptions(build.gameOptions));
    label_attr.text = stringFormat(texts.STR11, [aimsOf(build).join('、')]);
    label_gameOptions.text = stringFormat(texts.STR12, [option?.name]);
    img_gameOptions.url = picture(option?.image);
  }

  #showPraise({ id }: StrongerList): void {
    const { btn_praise } = this.parts.main.parts;
    // This is the place in the praise arrays, which sorting does not change, unlike the place on
    // the buttons.
    const place = Number(id) - 1;
    btn_praise.title = this.#praise.data[place] ?? 0;
    btn_praise.setClick(() => {
      if (this.#praise.praise[place]) showMsgTip(texts.STR21);
      else this.ask('strongerPraise', { praise: id }, reply => this.#praised(reply));
    });
  }

  #praised(praise: Praise): void {
    this.#praise = praise;
    // Repaints the build chosen now, which may no longer be the one that was praised when the
    // request went out.
    if (this.#build) this.#showPraise(this.#build);
  }

  #showAuthor({ playerName, playerImage, desc, server }: StrongerList): void {
    const { group_head, label_name, label_desc, label_serverid } = this.parts.main.parts;
    group_head.parts.group_icon.parts.loader_icon.url = picture(LocaleData.getCharShowResInfo('', 1, 1, playerImage).icon);
    label_name.text = playerName;
    label_desc.text = desc;
    label_serverid.text = stringFormat(texts.STR15, [server]);
  }

  #showPet({ pet }: StrongerList): void {
    const { loader_spine_pet, btn_pet, img_quality, label_petName } = this.parts.main.parts;
    const proto = single(LocaleData.getPetProto(pet));
    this.#figure.loadSpineByModelId(null, loader_spine_pet, proto?.modelId ?? '');
    img_quality.url = picture(`frame_name${proto?.quality}`);
    label_petName.text = stringFormat('[color={0}]{1}[/color]', [getQualityColor1(proto?.quality ?? ''), proto?.name]);
    btn_pet.setClick(() => open('LyPlayerTisp', { type: 3, data: pet }));
    this.#showAura();
  }

  #showAura(): void {
    // Called both when the pet changes and when the animation has loaded, so it must cope with
    // having no build yet: the quality falls back to an empty key, finds no light, and the loader
    // is hidden.
    const aura = auras[single(LocaleData.getPetProto(this.#build?.pet ?? ''))?.quality ?? ''];
    this.parts.main.parts.loader_quality.visible = aura !== undefined;
    if (aura) this.#aura.playAnimation(aura, true);
  }

  /** One team; the button turns to the next. */
  #showRetainers({ eliteMonsters }: StrongerList): void {
    // Teams are parted by `@` and the ids within one by `;`. From `11;12@13` the first team is 11
    // and 12; a press gives (0 + 1) % 2 = 1, which shows 13, and the next press returns to 0.
    const teams = eliteMonsters.split('@');
    let shown = 0;
    this.onElitemonster(teams[shown] ?? '');
    this.parts.main.parts.btn_elite.setClick(() => {
      shown = (shown + 1) % teams.length;
      this.onElitemonster(teams[shown] ?? '');
    });
  }

  /** Shows retainers by their ids, all fully grown. */
  onElitemonster(team: string): void {
    const { list_elite } = this.parts.main.parts;
    // The level is looked up with `top`, so what comes back is the level of the last row for that
    // id.
    this.#team = team.split(';').map(id => ({ protoId: Number(id), level: Number(LocaleData.getEliteMonsterLevel(id, top)?.level) }));
    list_elite.clearSelection();
    list_elite.numItems = this.#team.length;
  }

  #showGems({ vein }: StrongerList): void {
    const { img_veinIcon, label_veinName, label_veinDec, btn_vien } = this.parts.main.parts;
    const set = single(LocaleData.getStrongerAttrSet(vein));
    img_veinIcon.url = `ui://LyPlayerInfo/${set?.icon}`;
    label_veinName.text = set?.name ?? '';
    label_veinDec.text = set?.desc ?? '';
    btn_vien.setClick(() => open('LyPlayerTisp', { type: 2, data: set?.skillId ?? '' }));
  }

  #showArts({ theurgy }: StrongerList): void {
    // `top` again picks the last phase, and its cap serves as the level of every art. The empty
    // object keeps the destructuring from throwing when no phase is found.
    const { levelCap, phase } = LocaleData.getTheurgPhase(top) ?? {};
    const grown = { level: Number(levelCap), phase: Number(phase), frag: '', status: '', seal: '' };
    const ids = theurgy.split(';');
    series(this.parts.main, 'loader_use').forEach((slot, place) => {
      const cfgId = ids[place] ?? '';
      // The info view expects an art as a player would own it, so one is put together here. Slots
      // count from 0 but types from 1: `loader_use2` gets type 3.
      const theurgyInst = { ...grown, cfgId, type: place + 1 };
      showArtSlot(slot, place, { cfgId, level: grown.level });
      slot.setClick(() => open('LyTheurgyInfoStronger', { theurgyInst }));
    });
  }
}

/**
 * Turns ids parted by `;` into names. An id without a row becomes an empty array, which `flatMap`
 * drops, so the length counts the aims that can really be shown, and `getStronger` chooses its
 * layout by it.
 */
const aimsOf = (build: StrongerList | undefined): readonly string[] =>
  (build?.attr ?? '').split(';').flatMap(id => single(LocaleData.getStrongerAttr(id))?.name ?? []);
