import type { AppContext } from '../app/AppContext'
import type { GameData } from '../app/GameData'

/** All managers and message senders. */
export let app: AppContext
/** The state of the session and of all features. */
export let gameData: GameData

// This file imports only types, so every module can import it without a cycle.
export function setGameData(data: GameData) {
  gameData = data
}
export function setApp(context: AppContext) {
  app = context
}
