/** The parts of the font in loading order: the characters of the login view, those of the game, all characters. */
export const fontParts = ['start', 'game', 'whole'] as const
export type FontPart = (typeof fontParts)[number]
