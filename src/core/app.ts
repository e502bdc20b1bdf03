import type { AppContext } from '../app/AppContext'
import type { GameData } from '../app/GameData'

/** Every manager and message sender. */
export let app: AppContext
/** The state of the session and of every feature. */
export let gameData: GameData

// Only types are imported here, so everything may use the two without an import cycle.
export function setGameData(data: GameData) {
  gameData = data
}
export function setApp(context: AppContext) {
  app = context
}
