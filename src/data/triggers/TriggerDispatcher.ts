import { gameData } from '../../core/app'
import type { TriggerInfo } from './TriggerInfo'

type TriggerHandler = (trigger: TriggerInfo) => void

/** Passes each trigger to the handler of its type. Features register the handlers. */
export class TriggerDispatcher {
  private readonly handlers = new Map<number, TriggerHandler>()

  registerHandler(type: number, handler: TriggerHandler) {
    this.handlers.set(type, handler)
  }

  /** Ignores triggers of types without a handler. */
  handler(trigger: TriggerInfo | undefined) {
    if (trigger) this.handlers.get(trigger.type)?.(trigger)
  }
  /** Runs the triggers in order. Works on a copy, because handlers may change the list. */
  doTriggers(triggers: readonly TriggerInfo[]) {
    for (const trigger of [...triggers]) this.handler(trigger)
  }
  /** Runs the triggers of a row in the triggers table. Ignores ids below 1. */
  doTriggerById(id: number) {
    if (id > 0) this.doTriggers(gameData.templates.triggersTemplateList.getInfo(id)?.triggers ?? [])
  }
}
