/*
 * Describes the window about a place: a sheet over a cover, with one row for the things to be
 * found and one for the companions who live there. The cover and the cross on the sheet are
 * separate parts, btn_close and btn_close1.
 */
import { air } from '../../kit/common/air.ui';
import { itemCell } from '../../kit/common/cells.ui';
import { close, column, cover, haloed, heading, layout, list, loader, name, over, paper, title } from '../../kit/pieces';
import { StrVal } from '../../vocabulary/StrVal';

const texts = StrVal.LYCOMPANION;

/**
 * One companion in the row, a round picture above a name. LyCompanionTravel writes to both parts,
 * so their names must stay as they are. The size given after haloed wins over one that haloed may
 * bring.
 */
const beast = column(
  { width: 150, gap: 8, align: 'center' },
  { img_icon: loader({ size: 108, sample: 'round_yg_boar_1' }) },
  { label_name: name('', { ...haloed, size: 26, align: 'center', width: 150, sample: '拱拱' }) },
);

export default layout(
  'LyCompanion',
  'LyCompanionTravel',
  over({ btn_close: cover() }, air('petals'), {
    main: paper(
      { label_title: title('', { sample: '芦花荡' }), btn_close1: close() },
      { label_str46: heading(texts.STR46) },
      {
        list_bonuses: list(itemCell, {
          height: 112,
          arrange: 'row',
          align: 'center',
          gap: 22,
          sample: [
            { loader_icon: 'gifts_cake_3', loader_back: 'quality_3', label_count: '1' },
            { loader_icon: 'goods_berries_3', loader_back: 'quality_3', label_count: '5' },
            { loader_icon: 'goods_ginseng_4', loader_back: 'quality_4', label_count: '1' },
          ],
        }),
      },
      { label_str47: heading(texts.STR47) },
      {
        list_companion: list(beast, {
          height: 148,
          arrange: 'row',
          align: 'center',
          gap: 20,
          sample: [{}, { img_icon: 'round_cw_monkey_3', label_name: '未解锁' }],
        }),
      },
    ),
  }),
);
