import { app, gameData } from '../../core/app'
import { say } from '../../core/say'
import { TriggerInfo } from '../../data/triggers/TriggerInfo'
import { EVENTTYPE } from '../../data/types/EventType'
import { TRIGGEREVENTTYPE } from '../../data/types/TriggerEventType'
import { FreeMoment } from '../FreeMoment'
import type { TriggerActions } from './registerTriggers'

const { walkToNpc, walkToNpcNoPanel } = TRIGGEREVENTTYPE
const walkTriggers: TriggerActions = {
  [walkToNpc]: ({ params: [id = 0] }) => app.eventBus.announce(EVENTTYPE.trigger_walkToNpc, id),
  [walkToNpcNoPanel]: ({ params: [id = 0] }) => app.eventBus.announce(EVENTTYPE.trigger_walkToNpcNoPanel, id),
  [TRIGGEREVENTTYPE.walkToMonster]: ({ params: [id = 0] }) =>
    app.eventBus.announce(EVENTTYPE.trigger_walkToMonster, id),
  [TRIGGEREVENTTYPE.walkTo]: ({ params: [mapId = 0, x = 0, y = 0] }) =>
    app.eventBus.announce(EVENTTYPE.trigger_walkToPoint, [mapId, x, y]),
  [TRIGGEREVENTTYPE.walkToCollect]: ({ params: [id = 0] }) =>
    app.eventBus.announce(EVENTTYPE.trigger_walkToCollect, id),
  [TRIGGEREVENTTYPE.rushToCollect]: (trigger) => app.eventBus.announce(EVENTTYPE.trigger_rushToCollect, trigger),
  [TRIGGEREVENTTYPE.walkToPointDirect]: ({ params: [mapId = 0, x = 0, y = 0, nextTriggerId = 0] }) =>
    app.eventBus.announce(EVENTTYPE.trigger_walkToPointDirect, [mapId, x, y, nextTriggerId]),
}

/** Sends the own role on its way. Walks that the game starts by itself wait until the player is free. */
export class WalkTriggers {
  private readonly freeMoment = new FreeMoment()

  order(trigger: TriggerInfo) {
    if (gameData.roleOrders.isByItself) this.freeMoment.whenFree(() => go(trigger))
    else go(trigger)
  }
}

/** In a dungeon, saves walks to characters and those that the game starts by itself until the player has left. */
function go(trigger: TriggerInfo) {
  const { copyInfo, currentMapId, roleOrders, selfPlayerInfo } = gameData
  const { type, eventType, params } = trigger
  // Ignore walks during the login: the player decides where to go.
  if (currentMapId < 0) return
  const isToNpc = eventType === walkToNpc || eventType === walkToNpcNoPanel
  if (copyInfo.copyId <= 0 || !(isToNpc || roleOrders.isByItself)) return walkTriggers[eventType]?.(trigger)
  selfPlayerInfo.pendingTrigger = new TriggerInfo({ type, eventType, params })
  if (!roleOrders.isByItself) say('离开副本后自动前往')
}
