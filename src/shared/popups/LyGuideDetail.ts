/*
 * Shows an explanation on a sheet that is only as high as its words. The detail string decides the
 * form: split at "@", it becomes a list of headings and rules if its first piece holds a "-", and
 * otherwise one plain text. The static method builds such a string from the palace blessings, for
 * a caller to pass in as the detail.
 */
import { stringFormat } from '../../foundation/helpers/text';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { StrVal } from '../../vocabulary/StrVal';
import { playCommonGroupAni } from '../ui/animations';
import { getEnoughColorToHEX } from '../ui/colours';
import { stack } from '../ui/places';
import { ViewLayer } from '../ViewLayer';
import type ui from './LyGuideDetail.ui';

/** Explains something: one text, or headings with their rules ("heading-rule@heading-rule"). */
export class LyGuideDetail extends ViewLayer<typeof ui> {
  /** The blessings of the palace; the one in force says how often it still helps. */
  static getTiandaoDesc(): string {
    const hall = GameServerData.getInstance().getPalaceHallData();
    return LocaleData.getPalaceBuffItems()
      .map(({ id, name, desc, limit }) => {
        // Table ids are strings and the hall's is a number, hence the conversion.
        const isInForce = Number(id) === hall?.buffId;
        // With a limit of 5 and 2 uses counted, 3 are left. The number is shown only for the
        // blessing in force, as the count belongs to that one.
        const left = Number(limit) - (hall?.buffCount ?? 0);
        const count = isInForce ? stringFormat(StrVal.LYPALACE.STR13, [getEnoughColorToHEX(left > 0), left, limit]) : '';
        // The "-" stands outside the colour tags, so that splitting there leaves both halves with
        // their tags closed. {3}, the count, follows the name and is empty for blessings not in
        // force.
        return stringFormat('[color=#{0}]{1}[/color]{3}-[color=#{0}]{2}[/color]', [isInForce ? '000000' : '808080', name, desc, count]);
      })
      .join('@');
  }

  onViewCreate({ title, detail = '' }: { readonly title: string; readonly detail?: string | undefined }): void {
    const { group_main } = this.parts;
    const { label_title, btn_close, img_well, group_content, list_allDes } = group_main.parts;
    // Read before the well is resized below: the height from the layout is the ceiling.
    const most = img_well.height;
    const rules = detail.split('@');
    const isList = rules[0]?.includes('-') ?? false;
    label_title.text = title;
    group_content.visible = !isList;
    list_allDes.visible = isList;
    list_allDes.itemRenderer = (index, row) => {
      // Only the first "-" parts heading and rule: "10-20级" stays whole.
      const [heading = '', ...rule] = rules[index]?.split('-') ?? [];
      const { label_name, label_content } = row.parts;
      label_name.text = heading;
      label_content.text = rule.join('-');
      row.height = label_content.y + label_content.height + 16;
    };
    list_allDes.numItems = isList ? rules.length : 0;
    list_allDes.resizeToFit();
    const { label_text } = group_content.parts;
    label_text.text = isList ? '' : detail;
    // The sheet is as high as its words, up to where they are scrolled.
    const height = Math.min(most, isList ? list_allDes.height : label_text.height + 2 * label_text.y);
    // The three lie over each other and must agree in height. A text 300 high that starts at 24
    // gives 348; one of 900 stops at the layout's 760 and is scrolled.
    for (const part of [img_well, group_content, list_allDes]) part.height = height;
    stack(group_main, img_well.y, [[img_well, group_content, list_allDes]], { gap: 0, bottom: 36 });
    btn_close.onClick(() => this.close());
    playCommonGroupAni(group_main);
  }
}
