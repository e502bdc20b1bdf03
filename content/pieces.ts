import { CAREERSEXTYPE } from '../src/data/types/CareerSexType'
import { COMMONSTATICTYPE } from '../src/data/types/CommonStaticType'
import { FIGURETYPE } from '../src/data/types/FigureType'
import { sheetPictures } from './art/sheets'
import type { Piece } from './Backlog'
import { named, printSheet } from './printing'
import { figures, sheets } from './tables/figures'
import { monsters } from './tables/monsters'
import { npcs } from './tables/people'
import { places } from './tables/places'
import './tables/worldTables'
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

/** The names of all that a new player meets in the first minutes. */
function firstFigures() {
  const isNear = ({ mapId }: { mapId?: number }) => mapId === places.bamboo
  const wild = monsters.filter(({ homeMapId }) => homeMapId === places.bamboo)
  const { CAREER1, CAREER2, CAREER3, getDefaulFigureId } = CAREERSEXTYPE
  const own = [CAREER1, CAREER2, CAREER3].flatMap((career) => [
    getDefaulFigureId(career, COMMONSTATICTYPE.style_Fashion),
    getDefaulFigureId(career, COMMONSTATICTYPE.style_ShenBing),
    FIGURETYPE.getShadowId(career),
    FIGURETYPE.getWeaponId(career),
  ])
  const ids = new Set([...own, ...[...npcs.filter(isNear), ...wild].map(({ figureId }) => figureId)])
  return new Set(figures.flatMap(({ id, resName = '' }) => (ids.has(id ?? 0) ? resName : [])))
}

/** What is drawn only when somebody needs it, the first things first. */
export function pieces(): Piece[] {
  const sources = figureSources()
  const first = firstFigures()
  const all = Object.entries(sheets).sort(([a], [b]) => Number(first.has(b)) - Number(first.has(a)))
  return all.map(([name, drawing]) => {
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
