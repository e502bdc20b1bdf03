import { buildWholeContent } from '../../content/build'
import { buildTestedClient } from './testedClient'

/** Once before all browser tests. Drawing and building beside them would take the cores that the browsers need. */
export async function setup() {
  await buildWholeContent()
  await buildTestedClient()
}
