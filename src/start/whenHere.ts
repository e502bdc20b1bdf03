import { app } from '../core/app'

/**
 * For files without which the client cannot go on. Where resources are downloaded, a load that cannot be served goes on
 * waiting; here the player is to be told.
 */
export function whenHere(path: string, load: () => void, lost: () => void) {
  app.loadManager.preload(path, (_, success) => (success ? load() : lost()))
}
