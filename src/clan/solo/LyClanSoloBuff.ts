/*
 * Fills three offers from the clan solo buff table and sends the id of the one that is clicked.
 * The answer to that request updates LyClanSoloMain and then closes this view, so nothing closes
 * on the click itself.
 */
import { stringFormat } from '../../foundation/helpers';
import { update } from '../../foundation/views';
import { playCommonGroupAni } from '../../shared/ui/animations';
import { getEnoughColor } from '../../shared/ui/colours';
import { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import type ui from './LyClanSoloBuff.ui';
import { leaveLostRun, texts } from './solo';

/** A draught before the first fight: one has to be chosen, and one is free. */
export class LyClanSoloBuff extends ViewLayer<typeof ui> {
  onViewCreate(): void {
    const { main } = this.parts;
    playCommonGroupAni(main);
    // Read once, when the view is made: the amounts and colours below do not follow a later change
    // of stone.
    const { stone } = GameServerData.getInstance().getPlayerFullInfo().base;
    const { label_attr1, label_attr2, label_attr3, label_money1, label_money2, label_money3, btn_buy1, btn_buy2, btn_buy3 } = main.parts;
    const offers = [
      [label_attr1, label_money1, btn_buy1],
      [label_attr2, label_money2, btn_buy2],
      [label_attr3, label_money3, btn_buy3],
    ] as const;
    for (const [place, [gain, price, button]] of offers.entries()) {
      const draught = LocaleData.getClanSoloBuff('')[place];
      // Offers and table rows are matched by place. With fewer than three rows the offers left
      // over get neither text nor click.
      if (!draught) continue;
      const { id, value, cost } = draught;
      gain.text = stringFormat(texts.STR41, [value]);
      price.text = cost === '0' ? texts.STR40 : stringFormat(texts.STR48, [cost, stone]);
      // Cost is text and has to become a number to be compared: with 1280 stone a cost of '50'
      // counts as enough, with 30 it does not. The free offer keeps the colour of the layout.
      if (cost !== '0') price.color = getEnoughColor(stone >= Number(cost));
      button.onClick(() =>
        this.ask(
          'clanSoloBuyBuff',
          { buffId: id },
          () => {
            update('LyClanSoloMain', {});
            this.close();
          },
          leaveLostRun,
        ),
      );
    }
  }
}
