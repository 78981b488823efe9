/*
 * Lays out the clan ranking: the player's own clan in a highlighted row, a search field with its
 * button, and the list of clans. The own row and the `clan` cell both use `clanNames()` and the
 * names `label_flag`, `label_rank` and `label_combatPower`, one set under `group_clanRank` and one
 * inside each cell. That lets `LyClanRank` hand either set to `showNames`. A part renamed in one
 * place must be renamed in the other as well.
 */
import {
  button,
  close,
  column,
  cover,
  field,
  frame,
  group,
  layout,
  list,
  loader,
  name,
  over,
  paper,
  picture,
  row,
  text,
  touch,
} from '../../kit/pieces';
import { StrVal } from '../../vocabulary/StrVal';
import { clanNames, crest, flag, heading, phase } from '../cells.ui';

const texts = StrVal.LYCLAN;

/**
 * The fixed width and right alignment let the figures of all rows end at one edge, whatever their
 * length.
 */
const strength = { size: 28, bold: true, color: 'gold', align: 'right', width: 120 } as const;

/**
 * The touch area comes before the contents and belongs to the whole row, so a tap need not hit a
 * certain label. Place is shown in one of two ways in the same 60 by 66 spot: a number on the
 * plain medal, or `loader_rank` in `group_top`, which fills the frame and covers both. The
 * number's bottom margin of 8 lifts it above the middle of the frame.
 */
const clan = frame(
  { height: 112 },
  picture('table_row', { at: 'fill' }),
  { btn_item: touch({ over: false }) },
  row(
    { at: 'fill', pad: [0, 14], gap: 12 },
    frame(
      { width: 60, height: 66 },
      picture('medal_plain', { at: 'fill' }),
      { label_rank: name('', { size: 28, align: 'center', at: 'fill', margin: [0, 0, 8, 0] }) },
      group('group_top', frame({ at: 'fill' }, { loader_rank: loader({ at: 'fill' }) })),
    ),
    crest({ label_flag: flag({ size: 66 }) }, 84),
    clanNames(),
    { img_phase: phase({ size: 72 }) },
    { label_combatPower: text('', { ...strength, sample: '1286万' }) },
  ),
);

/**
 * The samples show both kinds of place: the first three set `loader_rank`, the others a number in
 * `label_rank`. An entry that leaves out a part, as the last two do with `img_phase`, keeps what
 * the cell gives it. The list has a height of 784 and may grow; `LyClanRank` fits it after the
 * full ranking arrives, not after a search.
 */
export default layout(
  'LyClan',
  'LyClanRank',
  over(
    { btn_close: cover() },
    {
      group_clanRank: paper(
        { gap: 16, pad: [54, 30, 36, 30] },
        { label_bxl: heading(texts.STR112), btn_close1: close() },
        row(
          { width: 646, height: 132, back: 'row_on', pad: [0, 20], gap: 16 },
          crest({ label_flag: flag({ size: 84 }) }, 108),
          clanNames(),
          column(
            { width: 180, gap: 10 },
            { label_rank: name('', { size: 30, align: 'right', sample: '排名：12' }) },
            { label_combatPower: text('', { size: 28, bold: true, color: 'gold', align: 'right', sample: '642万' }) },
          ),
        ),
        row(
          { width: 646, gap: 14 },
          { label_searchClanInfo: field('输入帮派名或帮派编号') },
          { btn_searchClanInfo: button('paper', texts.STR83, { width: 130 }) },
        ),
        {
          list_clan: list(clan, {
            width: 646,
            height: 784,
            grow: 1,
            gap: 0,
            sample: [
              { loader_rank: 'medal_1', img_phase: 'icon_xiongbahuanyu' },
              {
                loader_rank: 'medal_2',
                label_name: '青崖书院',
                label_leaderName: '白鹿先生',
                label_flag: 'icon_bangpaiqizhimu',
                img_phase: 'icon_mingdongtianxia',
                label_combatPower: '1104万',
              },
              {
                loader_rank: 'medal_3',
                label_name: '漠北商会',
                label_leaderName: '阿古拉',
                label_flag: 'icon_bangpaiqizhitu',
                img_phase: 'icon_mingdongtianxia',
                label_combatPower: '987万',
              },
              {
                label_rank: '4',
                label_name: '寒山寺',
                label_leaderName: '了尘',
                label_flag: 'icon_bangpaiqizhijin',
                img_phase: 'icon_shengweihaodang',
                label_combatPower: '904万',
              },
              {
                label_rank: '5',
                label_name: '赤焰堂',
                label_leaderName: '铁手阿三',
                label_flag: 'icon_bangpaiqizhihuo',
                img_phase: 'icon_shengweihaodang',
                label_combatPower: '861万',
              },
              {
                label_rank: '6',
                label_name: '八荒盟',
                label_leaderName: '飞鸿',
                label_flag: 'icon_bahuangqiz',
                label_combatPower: '790万',
              },
              {
                label_rank: '7',
                label_name: '听雨楼',
                label_leaderName: '小桥听雨',
                label_flag: 'icon_bangpaiqizhishui',
                label_combatPower: '755万',
              },
            ],
          }),
        },
      ),
    },
  ),
);
