/*
 * Leads the player through three pages that swap fragments of one art for as many of another of
 * the same quality. The choice of stack, wish and count lives in one `FragmentExchange`, which the
 * pages read afresh whenever they are shown. Control runs from the first page to the second, from
 * there to the third for a wish and back again, and ends with a request to the server. The two
 * functions at the end only draw, and take a missing or random art as well as a known one.
 */
import type { GoldFingerAbility, TheurgyTheurgy } from '#generated/tables';
import { showMsgTip } from '../../foundation/flow';
import { stringFormat } from '../../foundation/helpers';
import { open } from '../../foundation/views';
import type { artCard } from '../../kit/common/arts.ui';
import type { GComponent } from '../../kit/GComponent';
import type { PartsOf } from '../../kit/parts';
import { getTheurgyIconUrl } from '../../shared/ui/cells';
import { setTheurgyNameColor } from '../../shared/ui/colours';
import { fitSheet } from '../../shared/ui/lists';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { StrVal } from '../../vocabulary/StrVal';
import { FragmentExchange, openPages, turnTo, UseView } from './exchange';
import type ui from './LyGoldFingerTheurgySel.ui';

/**
 * Taken from the left side only, yet the right side is drawn through it too, so both must keep the
 * same parts.
 */
type Big = PartsOf<typeof ui>['group_main2']['parts']['group_left']['parts'];
/**
 * `random` means that the server will choose, `undefined` that nothing is chosen yet. The drawing
 * functions tell them apart by `typeof`, because only a known art is an object.
 */
type Art = TheurgyTheurgy | 'random' | undefined;

const texts = StrVal.LYGOLDFINGER;
const artTexts = StrVal.LYTHEURGY;
/** When an art of each type works, from 1. */
const moments = [artTexts.STR7, artTexts.STR8, artTexts.STR9, artTexts.STR10];
/** Whose cards are shown: those that an exchange has brought. */
const fromExchange = 1;

/** Pages of one secret art become those of another. */
export class LyGoldFingerTheurgySel extends UseView<typeof ui> {
  /**
   * Set in `onViewCreate` and not in a constructor, since it needs the ability and the slider. The
   * click handlers read it only when they run.
   */
  #exchange!: FragmentExchange<TheurgyTheurgy>;

  onViewCreate({ levelItem }: { readonly levelItem: GoldFingerAbility }): void {
    openPages(this);
    const { group_main, group_main2 } = this.parts;
    group_main.parts.btn_comfirm.onClick(() => this.#showExchange());
    group_main2.parts.btn_comfirm.onClick(() => this.#trade());
    this.#exchange = new FragmentExchange(levelItem, group_main.parts);
    const owned = GameServerData.getInstance().getTheurgyFragInstsByQuality(this.#exchange.quality);
    // Chooses the first stack at once, so `own` is set before the second page can be reached. With
    // no stacks the confirm button is disabled instead.
    this.#exchange.offer(group_main.parts, owned, ({ parts }, own) => {
      showCard(parts.main, LocaleData.getTheurgyById(own.protoId), own.count);
      // The frame goes back to `offer`, which marks it as selected and listens to it; the card
      // itself takes no click here.
      return parts.btn_frame;
    });
  }

  #showExchange(): void {
    const { label_count, group_left, group_right } = this.parts.group_main2.parts;
    const { own, wish, isRandom, count, usesText } = this.#exchange;
    // Without a chosen stack there is nothing to draw on the left, and the first page stays.
    if (!own) return;
    turnTo(this.parts, 'group_main2');
    label_count.text = usesText;
    showBig(group_left, LocaleData.getTheurgyById(own.protoId), count);
    // The same count stands on both sides, as fragments are swapped one for one: 12 given are 12
    // received.
    showBig(group_right, isRandom ? 'random' : wish, count);
    // Going back keeps the wish, unless the player then picks the very art he wished for; the
    // setter of `own` drops it in that case.
    group_left.setClick(() => turnTo(this.parts, 'group_main'));
    // In random mode the third page has no way in, so `wish` stays undefined there.
    group_right.setClick(isRandom ? undefined : () => this.#showWishes());
  }

  #showWishes(): void {
    const { list_item } = this.parts.group_main3.parts;
    const arts = LocaleData.getTheurgFragProtosByQuality(this.#exchange.quality, this.#exchange.own?.protoId);
    turnTo(this.parts, 'group_main3');
    // The renderer closes over `arts` of this visit, so it is set again each time, before
    // `numItems` asks for the cells.
    list_item.itemRenderer = (index, cell) => {
      const art = arts[index];
      showCard(cell.parts.main, art);
      cell.setClick(() => {
        // The wish must be stored before the second page is drawn, because `#showExchange` reads
        // it from the exchange.
        this.#exchange.wish = art;
        this.#showExchange();
      });
    };
    list_item.numItems = arts.length;
    fitSheet(list_item);
  }

  #trade(): void {
    const { own, wish, isReady, count } = this.#exchange;
    // `isReady` already covers a missing stack; the test of `own` also tells the type checker that
    // `own.id` can be read below.
    if (!own || !isReady) {
      showMsgTip(texts.STR601);
      return;
    }
    // `count` was read before the request, so the reward shows the number that was sent, whatever
    // the slider says later. In random mode `bProtoId` is undefined.
    this.ask('replaceTheurgyFrag', { instId: own.id, bProtoId: wish?.id, count }, args => {
      open('LyTheurgyReward', { type: fromExchange, args, count });
      this.close();
    });
  }
}

/** Pages of an art, of whichever the server chooses, or of none yet. */
const showCard = ({ parts }: GComponent<PartsOf<typeof artCard>>, art: Art, count?: number): void => {
  const known = typeof art === 'object' ? art : undefined;
  // Gives an empty address for an art that is not known, so the "undefined" that the callers below
  // put into `part` never reaches a loader.
  const plate = (part: string): string => (known ? `ui://LyTheurgy/frame_${part}` : '');
  // A random art has no quality and borrows the name plate of quality 1; an empty place gets no
  // plate.
  parts.loader_dikuang.url = art ? `ui://LyTheurgy/frame_name${known?.quality ?? 1}` : '';
  parts.loader_sort.url = plate(`sort${known?.type}${known?.quality}`);
  // The empty string from `plate` is what lets `||` fall through to the card back: 4 for random, 3
  // for an empty place.
  parts.loader_qua.url = plate(`draw${known?.quality}`) || `ui://LyGoldFinger/frame_mijidi${art === 'random' ? 4 : 3}`;
  parts.loader_icon.url = known ? getTheurgyIconUrl(known, true) : '';
  parts.label_name.text = art === 'random' ? texts.STR302 : (known?.name ?? '');
  parts.label_grade.text = count ? `x ${count}` : '';
  parts.img_piece.visible = art !== undefined;
  // Both tests are needed: the list of wishes passes no count, while `showBig` passes one even for
  // an empty place.
  parts.n10.visible = count !== undefined && art !== undefined;
};

/**
 * The numbers are page indices of `c1` in the layout and must follow the order `empty`, `art`,
 * `random` there.
 */
const looks = { empty: 0, art: 1, random: 2 } as const;

/** An art with what it does in its first phase. */
const showBig = ({ parts }: GComponent<Big>, art: Art, count: number): void => {
  parts.c1.selectedIndex = looks[typeof art === 'object' ? 'art' : (art ?? 'empty')];
  showCard(parts.group_item.parts.main, art, count);
  // The layout shows a different card group on the random page, so that one has to be filled as
  // well.
  if (art === 'random') showCard(parts.group_item_rand.parts.main, art, count);
  // Cleared before the early return, or the ground of an art shown earlier would stay behind an
  // empty or random place. The labels need no such care, as they belong to the `art` page alone.
  parts.loader_bg.url = '';
  if (typeof art !== 'object') return;
  parts.loader_bg.url = `ui://LyTheurgy/frame_infoBg${art.quality}`;
  parts.label_name.text = art.name;
  setTheurgyNameColor(parts.label_name, art.quality);
  // Types count from 1 and the list from 0: type 2 takes the second text, `STR8`. A type outside
  // the list gives an empty line.
  parts.label_des1.text = stringFormat(moments[Number(art.type) - 1] ?? '', [1]);
  // The ids stand in one string, parted by commas, with the first phase in front: "501,502" gives
  // "501".
  parts.label_skillDes.text = LocaleData.getSkillProto(art.phaseSkillId.split(',')[0])?.desc ?? '';
  parts.label_stage.text = stringFormat(artTexts.STR28, [1]);
};
