import { app } from '../core/app'

/**
 * Loads a file that the client cannot do without. Checks it with `preload` first, because a normal load would wait
 * forever for a lost download. `lost` is called instead.
 */
export function loadRequired(path: string, load: () => void, lost: () => void) {
  app.loadManager.preload(path, (_, success) => (success ? load() : lost()))
}
