import { gameData } from '../../core/app'
import type { TriggerInfo } from './TriggerInfo'

/** What the player has not asked for just now runs by itself. */
type TriggerHandler = (trigger: TriggerInfo, byItself: boolean) => void

/** Hands each trigger to the handler of its kind. Features register theirs. */
export class TriggerDispatcher {
  private readonly handlers = new Map<number, TriggerHandler>()

  registerHandler(type: number, handler: TriggerHandler) {
    this.handlers.set(type, handler)
  }

  /** A kind without a handler does nothing. */
  handler(trigger: TriggerInfo | undefined, byItself = false) {
    if (trigger) this.handlers.get(trigger.type)?.(trigger, byItself)
  }
  /** In order; what a handler adds to the list meanwhile waits for the next call. */
  doTriggers(triggers: readonly TriggerInfo[], byItself = false) {
    for (const trigger of [...triggers]) this.handler(trigger, byItself)
  }
  /** The id is a row of the triggers table; 0 or less does nothing. */
  doTriggerById(id: number) {
    if (id > 0) this.doTriggers(gameData.templates.triggersTemplateList.getInfo(id)?.triggers ?? [])
  }
}
