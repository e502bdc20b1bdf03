import { app } from '../../core/app'
import type { TriggerInfo } from '../../data/triggers/TriggerInfo'
import { TRIGGEREVENTTYPE } from '../../data/types/TriggerEventType'
import { commonTriggers } from './commonTriggers'
import { flyTriggers } from './flyTriggers'
import { functionTriggers } from './functionTriggers'
import { guideTriggers } from './guideTriggers'
import { popupTriggers } from './popupTriggers'
import { taskTriggers } from './taskTriggers'
import { WalkTriggers } from './WalkTriggers'

/** The actions of one trigger type, by event. */
export type TriggerActions = Readonly<Record<number, (trigger: TriggerInfo) => void>>

const actions: Record<number, TriggerActions> = {
  [TRIGGEREVENTTYPE.guide]: guideTriggers,
  [TRIGGEREVENTTYPE.popup]: popupTriggers,
  [TRIGGEREVENTTYPE.fly]: flyTriggers,
  [TRIGGEREVENTTYPE.func]: functionTriggers,
  [TRIGGEREVENTTYPE.task]: taskTriggers,
  [TRIGGEREVENTTYPE.common]: commonTriggers,
}

/** Unknown events do nothing. */
export function registerTriggers() {
  for (const [type, byEvent] of Object.entries(actions)) {
    app.triggerDispatcher.registerHandler(Number(type), (trigger) => byEvent[trigger.eventType]?.(trigger))
  }
  const walks = new WalkTriggers()
  app.triggerDispatcher.registerHandler(TRIGGEREVENTTYPE.walk, (trigger) => walks.order(trigger))
}
