import type { NxNode } from '../../ui/display/NxNode'
import { CELL_SIZE } from '../../ui/grids/BaseGrid'
import { CellList } from '../../ui/grids/CellList'

const MAX_AWARDS = 4

/** Adds a row of rewards. The middle of its first cell is on the marker. */
export function awardRow(marker: NxNode, { showCount = true } = {}) {
  const row = marker.addChild(new CellList(MAX_AWARDS, { needBlank: false, showCount }))
  row.setPosition(-CELL_SIZE / 2, -CELL_SIZE / 2)
  return row
}
