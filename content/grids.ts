import { bytesOf } from '../src/core/kinds'
import { gridFile } from '../src/data/world/gridFiles'
import type { IncrementalBuild } from './IncrementalBuild'
import { findArrivals } from './tables/arrivals'
import { grids } from './tables/grids'

/** Writes the grid of each map, and where roles arrive on it. */
export async function makeGrids(build: IncrementalBuild) {
  const all = grids()
  for (const [name, grid] of all) {
    const file = bytesOf(gridFile, grid)
    await build.product(`grid ${name}`, [file], async () => ({ [`res/imgs/map/${name}.txt`]: file }))
  }
  const arrivals = JSON.stringify(findArrivals(all))
  await build.product('arrivals', [arrivals], async () => ({ 'res/data/arrivals.json': arrivals }))
}
