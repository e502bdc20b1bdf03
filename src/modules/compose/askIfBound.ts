import { app, gameData } from '../../core/app'

/** Asks for confirmation if the result would be bound because a material is. */
export function askIfBound(isBound: boolean, question: string, okHandler: () => void) {
  if (!isBound) return okHandler()
  const remindKey = app.alertRemindKeys.COMPOSE_BIND
  gameData.ask(question, okHandler, { title: '提示', remindKey })
}
