import { ByteArray } from '../../core/ByteArray'
import { byte, int, type Kind, kind, mapped, short, times } from '../../core/kinds'
import { record } from '../../core/record'
import { inflate } from '../../core/utils/bytes'
import { type MapGrid, MapGridData } from './MapGridData'
import { TILE_SIZE } from './mapMeasures'
import { type MapCell, SceneMapValue } from './SceneMapValue'
import { SceneMapValueOld } from './SceneMapValueOld'

class GridHeader extends record({ id: int, width: int, height: int, columns: short, rows: short }) {}

/** The format of a map's grid file. */
export const gridFile = gridKind(SceneMapValue, (columns, rows) => times(rows, times(columns, byte)))

/** The format for older maps. They have other cells, list their tiles column by column, and are compressed. */
export const oldGridFile = gridKind(SceneMapValueOld, (columns, rows) =>
  mapped(times(columns, times(rows, byte)), turned, turned),
)

export function readGridFile(bytes: Uint8Array, isOldMap: boolean) {
  return isOldMap ? oldGridFile.read(new ByteArray().wrap(inflate(bytes))) : gridFile.read(new ByteArray().wrap(bytes))
}

function gridKind<Cell extends MapCell, Written>(
  cell: Kind<Cell, Written>,
  tilesOf: (columns: number, rows: number) => Kind<number[][]>,
) {
  const tilesFor = ({ width, height }: GridHeader) =>
    tilesOf(Math.ceil(width / TILE_SIZE), Math.ceil(height / TILE_SIZE))
  const cellsFor = ({ columns, rows }: GridHeader) => times(rows, times(columns, cell))
  return kind<MapGridData, MapGrid<Written>>(
    GridHeader.least + short.least,
    (from) => {
      const header = GridHeader.read(from)
      const { id, width, height } = header
      if (width <= 0 || height <= 0) throw new RangeError(`A map cannot have a size of ${width} × ${height} pixels`)
      const cells = cellsFor(header).read(from)
      short.read(from)
      return new MapGridData({ id, width, height, cells, tileMask: tilesFor(header).read(from) })
    },
    (to, { cells, tileMask, ...values }) => {
      const header = new GridHeader({ ...values, columns: cells[0]?.length ?? 0, rows: cells.length })
      GridHeader.write(to, header)
      cellsFor(header).write(to, cells)
      short.write(to, 0)
      tilesFor(header).write(to, tileMask)
    },
  )
}

/** Turns rows into columns. */
const turned = (lines: number[][]) => (lines[0] ?? []).map((_, i) => lines.map((line) => line[i] ?? 0))
