import { descriptionFile } from '../../src/core/DescriptionTable'
import { bytesOf } from '../../src/core/kinds'
import { templateFile } from '../../src/data/tables/templateFile'
import type { IncrementalBuild } from '../IncrementalBuild'
import { findFaults } from './references'
import { texts } from './texts'
import { worldTables } from './worldTables'

/** Builds the configuration tables of the practice world and the file with their texts. */
export async function makeTables(build: IncrementalBuild) {
  build.faults.push(...findFaults())
  const tables = templateFile(worldTables())
  await build.product('tables', [tables], async () => ({ 'res/data/nxvd.txt': tables }))

  // Sorted, because many files add texts, in the order of imports.
  const keys = [...texts.keys()].sort()
  const entries = keys.map((key) => ({ key, text: texts.get(key)?.replaceAll('\n', '\\n') ?? '' }))
  const descriptions = bytesOf(descriptionFile, entries)
  await build.product('descriptions', [descriptions], async () => ({ 'res/data/descriptC.txt': descriptions }))
}
