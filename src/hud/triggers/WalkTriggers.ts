import { app, gameData } from '../../core/app'
import { say } from '../../core/say'
import { TriggerInfo } from '../../data/triggers/TriggerInfo'
import { EVENTTYPE } from '../../data/types/EventType'
import { TRIGGEREVENTTYPE } from '../../data/types/TriggerEventType'
import { FreeMoment } from '../FreeMoment'
import type { TriggerActions } from './registerTriggers'

const walkTriggers: TriggerActions = {
  [TRIGGEREVENTTYPE.walkToNpc]: (trigger) => walkToNpc(trigger, EVENTTYPE.trigger_walkToNpc),
  [TRIGGEREVENTTYPE.walkToNpcNoPanel]: (trigger) => walkToNpc(trigger, EVENTTYPE.trigger_walkToNpcNoPanel),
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

type NpcWalk = typeof EVENTTYPE.trigger_walkToNpc | typeof EVENTTYPE.trigger_walkToNpcNoPanel

/** In a dungeon, saves the walk until the player has left. */
function walkToNpc({ type, eventType, params }: TriggerInfo, event: NpcWalk) {
  const { copyInfo, roleOrders, selfPlayerInfo } = gameData
  if (copyInfo.copyId <= 0) return app.eventBus.announce(event, params[0] ?? 0)
  selfPlayerInfo.pendingTrigger = new TriggerInfo({ type, eventType, params })
  if (!roleOrders.isByItself) say('离开副本后自动前往')
}

/** Sends the own role on its way. Walks that the game starts by itself wait until the player is free. */
export class WalkTriggers {
  private readonly freeMoment = new FreeMoment()

  order(trigger: TriggerInfo) {
    // Ignore walks during the login: the player decides where to go.
    const go = () => gameData.currentMapId >= 0 && walkTriggers[trigger.eventType]?.(trigger)
    if (gameData.roleOrders.isByItself) this.freeMoment.await(go)
    else go()
  }
}
