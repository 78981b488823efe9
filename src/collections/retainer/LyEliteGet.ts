/*
 * Presents one retainer after he has joined or risen, with his figure, quality, name and skill
 * text. A non-empty desArr selects the page for newcomers; otherwise the page with the old and the
 * new level appears. Texts are written first and the layout is measured afterwards, since the
 * sheet grows with the skill text and the closing tip hangs below the sheet.
 */
import { AudioManager } from '../../foundation/AudioManager';
import { stringFormat } from '../../foundation/helpers';
import { SpinePlayer } from '../../shared/SpinePlayer';
import { playCommonGroupAni } from '../../shared/ui/animations';
import { centre, stack } from '../../shared/ui/places';
import { ViewLayer } from '../../shared/ViewLayer';
import { LocaleData } from '../../state/LocaleData';
import { AUDIO_SOURCE } from '../../vocabulary/constants/resources';
import { StrVal } from '../../vocabulary/StrVal';
import type ui from './LyEliteGet.ui';
import { type Entry, levelRow } from './retainers';

interface Params {
  readonly inst: Entry;
  /** Of somebody new: the first thing that he brings, and how much of it. */
  readonly desArr?: readonly string[];
}

const texts = StrVal.LYELITEMONSTER;
const pages = { new: 0, raised: 1 } as const;
const tipBelow = 24;

/** A retainer shows himself: he has just come, or learnt more. */
export class LyEliteGet extends ViewLayer<typeof ui> {
  onViewCreate({ inst: { proto, own }, desArr }: Params): void {
    const { btn_close, group_main } = this.parts;
    const { c1, loader_spine, img_quality, label_name, label_sideAttr } = group_main.parts;
    const { label_mainDec, label_mainAttr, label_nowLaevel, label_nextevel, img_sheet, label_tip } = group_main.parts;
    // Somebody without an own record counts as level 1.
    const level = own?.level ?? 1;
    btn_close.onClick(() => this.close());
    playCommonGroupAni(group_main);
    AudioManager.playEFT(AUDIO_SOURCE.EFT_GETITEM);
    // The plates are numbered one lower than the qualities: quality 5 takes frame_quality4.
    img_quality.url = `ui://LyPet/frame_quality${Number(proto.quality) - 1}`;
    label_name.text = proto.name;
    new SpinePlayer().loadSpineByModelId(null, loader_spine, proto.modelId);
    label_sideAttr.text = LocaleData.getSkillProto(levelRow(proto.id, level)?.skill_id)?.desc2 ?? '';
    c1.selectedIndex = desArr?.length ? pages.new : pages.raised;
    // Writes the first two entries straight into the labels; a missing one becomes an empty text,
    // so nothing from the layout stays.
    [label_mainDec.text = '', label_mainAttr.text = ''] = desArr ?? [];
    centre([label_mainDec, label_mainAttr], 20);
    // The level is already the new one: at level 5 the labels show 4 and 5.
    label_nowLaevel.text = stringFormat(texts.STR37, [level - 1]);
    label_nextevel.text = stringFormat(texts.STR37, [level]);
    stack(img_sheet, label_sideAttr.y - img_sheet.y, [[label_sideAttr]], { gap: 0, bottom: 40, hangs: true });
    // Read after stack, when the sheet has its final height.
    label_tip.y = img_sheet.y + img_sheet.height + tipBelow;
  }
}
