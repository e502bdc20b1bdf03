import { sheetPictures } from './art/sheets'
import type { Piece } from './Backlog'
import { named, printSheet } from './printing'
import { sheets } from './tables/figures'
import { hashOf, stampOf } from './Workshop'

const FIGURES = 'res/imgs/figures'
/** All that decides how a figure is drawn, besides its row. */
const figureSources = () =>
  stampOf([
    ['content', 'pages.ts', 'picture.ts', 'palette.ts', 'sheets.ts', 'printing.ts'],
    ['content/art/creatures'],
    ['content/art/effects'],
    ['content/art/figures'],
  ])

/** What is drawn only when somebody needs it. All tables must have been read: they name the figures. */
export function pieces(): Piece[] {
  const sources = figureSources()
  return Object.entries(sheets).map(([name, drawing]) => {
    const path = `${FIGURES}/${name}`
    // The map would take four times the memory; windows are as sharp as the screen.
    const densities = 'large' in drawing ? [1, 2] : [1]
    return {
      files: densities.flatMap((density) => [`${path}.png`, `${path}.plist`].map((file) => named(file, density))),
      stamp: hashOf([sources, JSON.stringify(drawing)]),
      draw: (maker) => printSheet(maker, path, sheetPictures(name, drawing), { densities, trimmed: true }),
    }
  })
}
