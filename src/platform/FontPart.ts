/** What a page has of the font: first what the login view says, then what the game itself says, then all characters. */
export const fontParts = ['start', 'game', 'whole'] as const
export type FontPart = (typeof fontParts)[number]
