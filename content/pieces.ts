import { CAREERSEXTYPE } from '../src/data/types/CareerSexType'
import { COMMONSTATICTYPE } from '../src/data/types/CommonStaticType'
import { FIGURETYPE } from '../src/data/types/FigureType'
import { sheetPictures } from './art/sheets'
import type { Piece } from './Backlog'
import { loosePieces } from './pictures'
import { densities, named, printSheet } from './printing'
import { soundPieces } from './sounds'
import { figures, sheets } from './tables/figures'
import { npcs } from './tables/inhabitants'
import { monsters } from './tables/monsters'
import { landOf, places } from './tables/places'
// Loads all tables, which fills `figures` and `sheets`.
import './tables/worldTables'
import { hashOf, stampOf } from './IncrementalBuild'
import { tilePieces } from './tiles'

/** The page waits for these pictures, including those for sharp screens. */
const entrance = ['/loginView/ui_loginBg', '/loginView/']
/** The lands at the ends of the first roads. */
const neighbours = [landOf('town'), landOf('creek')]
/** Pictures that many windows share, and windows that new players open before they leave the first land. */
const firstWindows = /\/outPic\/((daily|welfare|worldMap)\/)?[^/]+$/
const FIGURES = 'res/imgs/figures'
/** The hash of all code that draws figures. */
const figureSources = () =>
  stampOf([
    ['content', 'pages.ts', 'picture.ts', 'palette.ts', 'sheets.ts', 'printing.ts'],
    ['content/art/creatures'],
    ['content/art/effects'],
    ['content/art/figures'],
  ])

/** Returns the names of all figures that new players meet in the first minutes. */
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

/** Returns everything that is only drawn on request, the most urgent first. */
export function pieces(): Piece[] {
  const first = firstFigures()
  const isEarly = (file: string) => file.includes(`/map/${landOf('bamboo')}/`) || first.has(nameOf(file))
  const isNear = (file: string) => file.includes('/map/') && neighbours.some((land) => file.includes(`/${land}/`))
  const rank = ({ files: [file = ''] }: Piece) => {
    const awaited = entrance.findIndex((part) => file.includes(part))
    if (awaited >= 0) return awaited - entrance.length
    return (isEarly(file) ? 0 : firstWindows.test(file) ? 1 : isNear(file) ? 2 : 3) + Number(file.includes('@2x'))
  }
  return [...tilePieces(), ...soundPieces(), ...loosePieces(), ...figurePieces()].sort((a, b) => rank(a) - rank(b))
}
const nameOf = (file: string) => file.replace(/^.*\/|\.\w+$/g, '')

function figurePieces(): Piece[] {
  const sources = figureSources()
  return Object.entries(sheets).flatMap(([name, drawing]) => {
    const path = `${FIGURES}/${name}`
    const stamp = hashOf([sources, JSON.stringify(drawing)])
    // Only figures in windows are drawn for sharp screens too. On the map, that would take four times the memory.
    return ('large' in drawing ? densities : [1]).map(
      (density): Piece => ({
        files: [`${path}.png`, `${path}.plist`].map((file) => named(file, density)),
        stamp,
        draw: (maker) => printSheet(maker, path, sheetPictures(name, drawing), { at: [density], trimmed: true }),
      }),
    )
  })
}
