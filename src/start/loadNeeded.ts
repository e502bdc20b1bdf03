import { after } from '../core/after'
import { app } from '../core/app'
import type { ResourceEntry } from '../core/loading/ResourceEntry'
import type { ResourceLoader } from '../core/loading/ResourceLoader'
import { COMMONSTATICTYPE } from '../data/types/CommonStaticType'

const TRIES = 4
/** Milliseconds before the second try; twice as long before each further one. */
const FIRST_PAUSE = 500

/**
 * Loads a file that the client cannot do without. A connection may have gaps, so it is tried again a few times before the
 * failure is told. The owner holds the file until it lets go.
 */
export function loadNeeded<T = unknown>(
  kind: 'loadBinary' | 'loadPlist',
  path: string,
  owner: object,
  done: (entry: ResourceEntry<T>) => void,
) {
  const request = app.loadManager[kind].bind(app.loadManager) as ResourceLoader['loadPlist']
  const load = (tries: number, pause: number) => {
    const arrived = (entry: ResourceEntry) => {
      if (!entry.error || tries <= 1) return done(entry as ResourceEntry<T>)
      app.loadManager.releaseQuote(path, owner)
      after(pause, () => load(tries - 1, pause * 2))
    }
    request(path, arrived, owner, COMMONSTATICTYPE.releaseAtOnce)
  }
  load(TRIES, FIRST_PAUSE)
}
