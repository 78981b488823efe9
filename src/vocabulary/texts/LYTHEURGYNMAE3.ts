/** The same with a small second character, for labels that read markup. */
export const LYTHEURGYNMAE3: readonly string[] = [
  '绝[size=24]学[/size]',
  '内[size=24]功[/size]',
  '灵[size=24]犀[/size]',
  '外[size=24]功[/size]',
];
