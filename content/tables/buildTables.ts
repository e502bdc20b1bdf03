import { descriptionFile } from '../../src/core/DescriptionTable'
import { bytesOf } from '../../src/core/kinds'
import { templateFile } from '../../src/data/tables/templateFile'
import type { Workshop } from '../Workshop'
import { findFaults } from './references'
import { texts } from './texts'
import { worldTables } from './worldTables'

/** Builds the configuration tables of the practice world and the file with their texts. */
export async function makeTables(workshop: Workshop) {
  workshop.faults.push(...findFaults())
  const tables = templateFile(worldTables())
  await workshop.product('tables', [tables], async () => ({ 'res/data/nxvd.txt': tables }))

  const entries = [...texts].map(([key, text]) => ({ key, text: text.replaceAll('\n', '\\n') }))
  const descriptions = bytesOf(descriptionFile, entries)
  await workshop.product('descriptions', [descriptions], async () => ({ 'res/data/descriptC.txt': descriptions }))
}
