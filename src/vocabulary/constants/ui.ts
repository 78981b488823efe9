/** Styles of the message box; the box itself says which buttons each one has. */
export const LyMsgBox = {
  STYLE_ONE: 1,
  STYLE_TWO: 2,
  STYLE_THREE: 3,
  STYLE_TWO2: 4,
} as const;

/** Longest inputs: account, password and chat in characters, role names in width (a character outside ASCII counts 2). */
export const CHARLENGTH = {
  ACCOUNT: 24,
  PASSWORD: 16,
  CREATEROLE: 14,
  CHATROOM: 80,
} as const;

/** Icon of buttons that give something for watching an ad. */
export const BUTTON_ICON = {
  reward_ad: '100',
} as const;
