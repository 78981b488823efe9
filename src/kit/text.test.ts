/*
 * Checks how text fields break, measure, cut and shrink their text, and how rich fields and inputs
 * answer taps. The expected numbers rest on one made-up font, registered before each test, which
 * gives a Chinese character 20 and a Latin letter 10 at size 20. Layout tests set up a bare field
 * and read back its runs as lines; those that tap open a stage first and put the field below its
 * root.
 */
import { beforeEach, expect, test } from 'vitest';
import type { TextData } from './data';
import { GRichTextField } from './GRichTextField';
import { GTextField } from './GTextField';
import { GTextInput } from './GTextInput';
import { escapeMarkup } from './markup';
import { at, pack, part, stage, words } from './testing';
import { UIConfig } from './UIConfig';
import { UIPackage } from './UIPackage';

// Letters are half as wide as Chinese characters; at size 20 a line of 100 holds five characters.
beforeEach(() => {
  // Codes 0 to 127 advance 50 of 100 units; ascender and descender span 100, so a line at size 20
  // is 20 high.
  const latin = Object.fromEntries(Array.from({ length: 128 }, (_, code) => [code, 50]));
  UIConfig.registerFont('Even', { unitsPerEm: 100, ascender: 88, descender: -12, default: 100, advances: latin });
  UIConfig.defaultFont = 'Even';
});

const field = (data: Partial<TextData>, width = 100, height = 100): GTextField => {
  const text = new GTextField();
  text.setup({ ...at('text', 10, 10, width, height), ...words('', data) });
  return text;
};
/**
 * Runs that share a `y` form one line, in the order they come; a line without runs does not
 * appear.
 */
const linesOf = (text: GTextField): string[] => {
  const lines = new Map<number, string>();
  const content = text.node.content;
  if (content?.kind === 'text') for (const run of content.runs) lines.set(run.y, (lines.get(run.y) ?? '') + run.text);
  return [...lines.values()];
};

// Five wide characters would fill 100, but a comma may not begin a line, so 行 moves down with it,
// and an opening quote may not end one. `attack` moves down whole, since 40 + 10 + 60 is 110.
test.each([
  ['五个字一行，再来一行', ['五个字一', '行，再来一', '行']],
  ['他说了：“好的。”', ['他说了：', '“好的。”']],
  ['攻击 attack 加成', ['攻击', 'attack 加', '成']],
  ['战力1,234,567提升', ['战力', '1,234,567', '提升']],
  ['一\n二\n', ['一', '二']],
  ['abcdefghijklmn', ['abcdefghij', 'klmn']],
  ['四个字啊👨‍👩‍👧来👍🏽🇨🇳❤️走', ['四个字啊', '👨‍👩‍👧来👍🏽🇨🇳', '❤️走']],
  ['四个字啊Z\u0335\u0315\u0353\u0329五', ['四个字啊Z\u0335\u0315\u0353\u0329', '五']],
])('%s breaks as a reader expects', (text, lines) => {
  expect(linesOf(field({ text }))).toEqual(lines);
});

test('a text is measured in the same call, and grows away from the side it is aligned to', () => {
  const label = field({ autoSize: 'both' }, 0, 0);
  label.text = '六个字的标题';
  expect([label.x, label.width, label.height, label.textWidth]).toEqual([10, 120, 20, 120]);
  label.maxWidth = 100;
  expect([label.width, label.height]).toEqual([100, 40]);
  label.leading = 5;
  expect(label.height).toBe(60);
  // The centre stays at 10 + 100 / 2 = 60, so a text 40 wide begins at 40.
  const middle = field({ autoSize: 'both', align: 'center' }, 100, 20);
  middle.text = '两字';
  expect([middle.x, middle.width]).toEqual([40, 40]);
});

// A height of 45 holds two lines of 20. The ellipsis takes the place of a character, so the last
// line keeps four; ten characters fit exactly and get none.
test.each([
  ['正好放得下的十个字吧', ['正好放得下', '的十个字吧']],
  ['十个字放不下的话，后面就看不到了', ['十个字放不', '下的话，…']],
  ['[color=#ff0000]甲乙丙丁戊[/color]己庚辛壬癸子', ['甲乙丙丁戊', '己庚辛壬…']],
  ['上\n\n\n\n\n下', ['上', '…']],
])('%s: what has no room is left out', (text, lines) => {
  expect(linesOf(field({ text, autoSize: 'cut', markup: true }, 100, 45))).toEqual(lines);
});

// Spaces at the end of a line do not count, whether the text ends there, a line feed follows or
// the line wraps.
test.each(['五个字一行 ', '五个字一行  \n再来', '五个字一行 再来'])('%j is as wide as its letters', text => {
  expect(field({ text }).textWidth).toBe(100);
});

test('a text that has no room becomes smaller, and wraps where that keeps it larger', () => {
  const sizeOf = (text: GTextField): number => (text.node.content?.kind === 'text' ? (text.node.content.runs[0]?.size ?? 0) : 0);
  // At size 20 ten characters need 200, so a single line of 100 takes size 10; a height of 40 lets
  // two lines of five keep the 20.
  expect(sizeOf(field({ text: '十个字的标题放不下啊', autoSize: 'shrink' }, 100, 20))).toBe(10);
  expect(sizeOf(field({ text: '十个字的标题放不下啊', autoSize: 'shrink' }, 100, 40))).toBe(20);
  expect(sizeOf(field({ text: '十个字的标题放不下啊', autoSize: 'shrink', singleLine: true }, 100, 40))).toBe(10);
});

test('a tip shows the markup of the house and none from the name of a player', () => {
  const name = '[color=#ff0000]红[/color]<b>';
  const tip = field({ markup: true, autoSize: 'both' });
  tip.text = `[color=2B841C]${escapeMarkup(name)}[/color]来[size=40]了[/size][x]`;
  const content = tip.node.content;
  if (content?.kind !== 'text') throw new Error('nothing drawn');
  expect(content.runs.map(run => [run.text, run.color, run.size])).toEqual([
    [name, 0x2b841c, 20],
    ['来', 0, 20],
    ['了', 0, 40],
    ['[x]', 0, 20],
  ]);
  tip.markup = false;
  expect(linesOf(tip).join('')).toContain('[color=2B841C]');
});

test('pictures come from the own packages only, and links call the components of the field', () => {
  const { screen, root } = stage();
  pack({}, { atlases: ['ui/Test_0'], images: { 'item 1·a': { atlas: 0, area: [0, 0, 50, 50], size: [50, 50] } } });
  const rich = new GRichTextField();
  rich.setup({ ...at('rich', 0, 0, 300, 100), ...words(''), kind: 'rich' });
  root.addChild(rich);
  rich.text =
    "[img=30]ui://Test/item 1·a[/img][img]https://example.com/a.png[/img]字<u><on click='onClick' param='p 1'>协议</on></u><br/>完";
  // The picture is scaled from 50 to 30 with 2 on either side, and three characters add 60; the
  // one with a web address adds nothing.
  expect(rich.textWidth).toBe(2 + 30 + 2 + 60);
  expect(linesOf(rich)).toEqual(['字协议', '完']);
  const heard: unknown[] = [];
  rich.node.addComponent({ onDestroy() {}, onClick: (_event: unknown, param: string) => heard.push(param) });
  // 字 spans 34 to 54 and lies before the link; only the tap at 60 falls on 协.
  screen.tap(40, 10);
  screen.tap(60, 10);
  expect(heard).toEqual(['p 1']);
});

test('a bitmap font is measured before its pictures have come', () => {
  pack(
    {},
    {
      atlases: ['ui/Test_0'],
      images: { d1: { atlas: 0, area: [0, 0, 30, 40], size: [30, 40] } },
      fonts: { digits: { size: 40, lineHeight: 40, glyphs: { 1: { image: 'd1', advance: 28 } } } },
    },
  );
  // Three advances of 28 make 84; neither the picture's width of 30 nor the field's size of 20
  // counts.
  const number = field({ autoSize: 'both', font: 'ui://Test/digits', text: '111' });
  expect([number.width, number.height]).toEqual([84, 40]);
});

test('a tap opens an input, which takes what is typed up to its length, and goes with its view', () => {
  const { screen, root } = stage();
  pack({ form: part([{ ...at('name', 0, 0, 200, 40), ...words(), kind: 'input', prompt: '[color=#888888]名字[/color]', maxLength: 4 }]) });
  const input = root.addChild(UIPackage.createObject('Test', 'form')).getChild('name');
  if (!(input instanceof GTextInput)) throw new Error('no input');
  const log: string[] = [];
  input.on('fui_edit_end', () => log.push(input.text));
  expect(linesOf(input)).toEqual(['名字']);
  screen.tap(20, 20);
  screen.type('一竿江湖客');
  screen.endEdit();
  expect(log).toEqual(['一竿江湖']);
  expect(linesOf(input)).toEqual(['一竿江湖']);
  // The input is opened once more, so that removing its view has an open field to close.
  screen.tap(20, 20);
  root.removeChildren(true);
  expect(screen.field).toBeNull();
});
