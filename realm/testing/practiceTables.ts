import type { TemplateRegistry } from '../../src/data/tables/TemplateRegistry'
import { readTemplates } from '../readTemplates'

let tables: TemplateRegistry | undefined

/** Read once for all tests of a process. */
export function practiceTables() {
  tables ??= readTemplates()
  return tables
}
