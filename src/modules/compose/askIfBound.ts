import { app, gameData } from '../../core/app'

/** What is made of something bound is bound too, so the player is asked first. */
export function askIfBound(isBound: boolean, question: string, okHandler: () => void) {
  if (!isBound) return okHandler()
  const remindKey = app.alertRemindKeys.COMPOSE_BIND
  gameData.ask(question, okHandler, { title: '提示', remindKey })
}
