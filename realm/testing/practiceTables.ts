import type { TemplateRegistry } from '../../src/data/tables/TemplateRegistry'
import { readTemplates } from '../readTemplates'

let tables: TemplateRegistry | undefined

/** Returns the practice tables, read once for all tests of a process. */
export function practiceTables() {
  tables ??= readTemplates()
  return tables
}
