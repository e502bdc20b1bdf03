import { sheetPictures } from './art/sheets'
import type { Piece } from './Backlog'
import { printSheet } from './printing'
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
    return {
      files: [`${path}.png`, `${path}.plist`],
      stamp: hashOf([sources, JSON.stringify(drawing)]),
      draw: (maker) => printSheet(maker, path, sheetPictures(name, drawing), { densities: [1], trimmed: true }),
    }
  })
}
