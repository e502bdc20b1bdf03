import { buildWholeContent } from '../../content/build'
import { buildTestedClient } from './testedClient'

/** Runs once before all browser tests, because drawing and building would take cores that the browsers need. */
export async function setup() {
  await buildWholeContent()
  await buildTestedClient()
}
