/** The parts of the font in loading order: the characters of the login view, those of the game, all characters. */
export const fontParts = ['start', 'game', 'whole'] as const
export type FontPart = (typeof fontParts)[number]

/** Whether a text has Chinese characters that are not among these. All others are in every part of the font. */
export const hasOtherCharacters = (text: string, characters: string) =>
  text.match(/[\u3000-\u9fff]/g)?.some((each) => !characters.includes(each)) ?? false
