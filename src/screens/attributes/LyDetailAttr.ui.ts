/*
 * Lays out the attribute sheet: a title, then four headed lists on one paper, over a cover. The
 * screen's code asks for heads and lists by the prefixes `group_head` and `list_attr` and pairs
 * them by position, so a further section needs both, in matching order. One line piece serves all
 * the lists, which lets a single renderer fill them.
 */
import { close, cover, frame, group, heading, layout, list, over, paper, picture, row, text, title } from '../../kit/pieces';
import { StrVal } from '../../vocabulary/StrVal';

const texts = StrVal.LYDETAILATTR;

/** Names and values of every length: two beside each other. */
const line = frame({ width: 304, height: 42 }, picture('divider', { at: 'bottom', width: 304, height: 6, keep: ['both', 'end'] }), {
  label_txt: text('', { size: 25, bold: true, at: 'fill', margin: [0, 8], sample: '暴击 46%' }),
});
/**
 * The sample is cut at each full-width comma, one cell for each piece. Four pieces in two columns
 * make two rows of 42, so 84 fits the height of 86.
 */
const lines = (words: string, height: number) =>
  list(line, { columns: 2, gap: [0, 18], height, pad: [0, 10], sample: words.split('，').map(label_txt => ({ label_txt })) });

/** Everything that counts in a fight. */
export default layout(
  'LyMainPage',
  'LyDetailAttr',
  over(
    { btn_close1: cover() },
    {
      group_main: paper(
        { gap: 10, pad: [58, 30, 36, 30] },
        { label_xxsx: title('', { size: 40, markup: true, sample: '[size=42]详[/size]细属性' }), btn_close: close() },
        group('group_head1', row({ label_jcsx: heading(texts.STR2, { width: 646 }) })),
        { list_attr1: lines('生命 48.20万，攻击 93100，防御 41200，敏捷 8650', 86) },
        group('group_head2', row({ label_zdsx: heading(texts.STR3, { width: 646 }) })),
        { list_attr2: lines('暴击 46%，击晕 12%，连击 38%，闪避 21%，反击 18%，吸血 9%', 128) },
        group('group_head3', row({ label_xxkx: heading(texts.STR4, { width: 646 }) })),
        { list_attr3: lines('抗暴击 22%，抗击晕 30%，抗连击 16%，抗闪避 14%，抗反击 11%，抗吸血 8%', 128) },
        group('group_head4', row({ label_zdkx: heading(texts.STR5, { width: 646 }) })),
        {
          list_attr4: lines(
            '无视战斗属性 3%，无视战斗抗性 2%，最终增伤 12%，最终减伤 10%，强化爆伤 25%，强化治疗 6%，强化侠侣 18%，强化绝学伤害 9%，弱化爆伤 7%，弱化治疗 4%，弱化侠侣 5%，弱化绝学伤害 3%',
            254,
          ),
        },
      ),
    },
  ),
);
