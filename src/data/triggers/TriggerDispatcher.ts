import { gameData } from '../../core/app'
import type { TriggerInfo } from './TriggerInfo'

type TriggerHandler = (trigger: TriggerInfo) => void

/** Hands each trigger to the handler of its kind. Features register theirs. */
export class TriggerDispatcher {
  private readonly handlers = new Map<number, TriggerHandler>()

  registerHandler(type: number, handler: TriggerHandler) {
    this.handlers.set(type, handler)
  }

  /** A kind without a handler does nothing. */
  handler(trigger: TriggerInfo | undefined) {
    if (trigger) this.handlers.get(trigger.type)?.(trigger)
  }
  /** In order; what a handler adds to the list meanwhile waits for the next call. */
  doTriggers(triggers: readonly TriggerInfo[]) {
    for (const trigger of [...triggers]) this.handler(trigger)
  }
  /** The id is a row of the triggers table; 0 or less does nothing. */
  doTriggerById(id: number) {
    if (id > 0) this.doTriggers(gameData.templates.triggersTemplateList.getInfo(id)?.triggers ?? [])
  }
}
