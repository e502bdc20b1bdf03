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

/** In a dungeon, it waits until the player is out again. */
function walkToNpc({ type, eventType, params }: TriggerInfo, event: NpcWalk) {
  const { copyInfo, roleOrders, selfPlayerInfo } = gameData
  if (copyInfo.copyId <= 0) return app.eventBus.announce(event, params[0] ?? 0)
  selfPlayerInfo.pendingTrigger = new TriggerInfo({ type, eventType, params })
  if (!roleOrders.isByItself) say('离开副本后自动前往')
}

/**
 * Sends the own role on its way. While it cannot walk, or is still coming to a map, the latest order waits, unless the
 * player sends it elsewhere by then; one that nobody gave waits for the player as well.
 */
export class WalkTriggers {
  private readonly freeMoment = new FreeMoment()
  private waiting: (() => void) | undefined

  constructor() {
    app.eventBus.addEventListener(EVENTTYPE.common_resetGame, this.forget, this)
  }

  order(trigger: TriggerInfo) {
    if (gameData.roleOrders.isByItself) this.freeMoment.awaitRole(() => this.run(trigger))
    else this.run(trigger)
  }
  private run(trigger: TriggerInfo) {
    const go = () => walkTriggers[trigger.eventType]?.(trigger)
    if (this.canWalk) return go()
    // At a login the player decides where to go.
    if (gameData.currentMapId < 0) return
    const { roleOrders } = gameData
    this.waiting = roleOrders.later(roleOrders.unlessSentElsewhere(go))
    app.ticker.addFrameCallback(this.runWaiting, this)
  }
  private runWaiting() {
    const { waiting } = this
    if (!waiting || !this.canWalk) return
    this.forget()
    waiting()
  }
  /** Another role does not take over the order. */
  private forget() {
    this.waiting = undefined
    app.ticker.removeFrameCallback(this.runWaiting, this)
  }

  private get canWalk() {
    const { viewController, walkController } = app.sceneModule ?? {}
    return !!viewController?.hasArrived && !!walkController?.canSelfWalk()
  }
}
