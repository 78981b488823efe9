import { stringFormat } from '../../foundation/helpers';
import { type Anchor, placeBeside } from '../../shared/ui/places';
import { ViewLayer } from '../../shared/ViewLayer';
import { LocaleData } from '../../state/LocaleData';
import { single } from '../../tables/find';
import { StrVal } from '../../vocabulary/StrVal';
import type ui from './LyPetBuffTips.ui';

interface Params extends Anchor {
  readonly buffData: { readonly buffId: number; readonly buffLevel: number };
}

const texts = StrVal.LYPET;
/** The level's colour, by the quality of the passive. */
const colours: Readonly<Record<string, string>> = { 1: '#A4C2FF', 2: '#EE9AFF', 3: '#F6B768' };
/** So far the tip keeps off what it explains. */
const offset = 10;

/** Explains a passive of a pet beside the cell that was tapped. */
export class LyPetBuffTips extends ViewLayer<typeof ui> {
  onViewCreate({ buffData: { buffId, buffLevel }, ...anchor }: Params): void {
    const { btn_close, main } = this.parts;
    const { label_name, label_level, label_dec } = main.parts;
    const buff = single(LocaleData.getPetBuffById(buffId));
    const name = buff?.buffName ?? '';
    label_name.text = stringFormat(texts.STR18, [name, colours[buff?.buffQuality ?? ''], buffLevel]);
    label_level.text = stringFormat(texts.STR9, [buffLevel]);
    label_dec.text = stringFormat(texts.STR8, [name, buff?.buffParam.split(',')[buffLevel - 1]]);
    placeBeside(main, anchor);
    main.setPosition(main.x + offset, main.y + offset);
    btn_close.onClick(() => this.close());
  }
}
