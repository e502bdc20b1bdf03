import { readFileSync } from 'node:fs'
import { TILE } from '../src/data/world/MapGridData'
import { lands, openSea } from './art/lands/lands'
import { type Land, tile } from './art/lands/terrain'
import type { Picture } from './art/picture'
import type { Piece } from './Backlog'
import { filesIn, hashOf } from './IncrementalBuild'
import { printPicture } from './printing'
import { tileMaskOf } from './tables/grids'
import { mapRows, SEA } from './tables/places'

const MAPS = 'res/imgs/map'

/** Returns a hash of the code that draws all lands, without the lands themselves. */
function drawingCode() {
  const nature = /\/(arenas|towns|wilds|land|feet|footing|relief)\.ts$/
  const files = filesIn('content/art/lands').filter((file) => !nature.test(file))
  const tools = ['art/palette.ts', 'art/picture.ts', 'printing.ts'].map((file) => `content/${file}`)
  return hashOf([...files, ...tools].map((file) => readFileSync(file)))
}

/** Returns the tiles of all maps in the order in which players visit them, and the picture of the sea. */
export function tilePieces(): Piece[] {
  const code = drawingCode()
  const piece = (path: string, stamp: string, picture: () => Picture): Piece => ({
    files: [path],
    stamp,
    draw: (maker) => printPicture(maker, path, picture(), 1),
  })
  const folders = [...new Set(mapRows.map(({ tileFolder }) => tileFolder as keyof typeof lands))]
  const tiles = folders.flatMap((folder) => {
    const land: Land = lands[folder]
    const stamp = hashOf([code, JSON.stringify(land)])
    return tileMaskOf(land).flatMap((mask, row) =>
      mask.map((kind, column) => {
        const ending = kind === TILE.png ? 'png' : 'jpg'
        return piece(`${MAPS}/${folder}/${row}_${column}.${ending}`, stamp, () => tile(land, row, column))
      }),
    )
  })
  return [...tiles, piece(`${MAPS}/${SEA}.jpg`, code, openSea)]
}
