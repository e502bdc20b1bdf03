import { app } from '../../core/app'
import { EVENTTYPE } from '../../data/types/EventType'
import { TRIGGEREVENTTYPE } from '../../data/types/TriggerEventType'
import type { TriggerActions } from './registerTriggers'

/** Payment is not checked here. The sender of the trigger has done that. */
export const flyTriggers: TriggerActions = {
  [TRIGGEREVENTTYPE.flyToNpc]: ({ params: [id = 0] }) => app.eventBus.announce(EVENTTYPE.trigger_flyToNpc, id),
  [TRIGGEREVENTTYPE.flyToMonster]: ({ params: [id = 0] }) => app.eventBus.announce(EVENTTYPE.trigger_flyToMonster, id),
  [TRIGGEREVENTTYPE.flyToPoint]: ({ params: [mapId = 0, x = 0, y = 0] }) =>
    app.eventBus.announce(EVENTTYPE.trigger_flyToPoint, [mapId, x, y]),
  [TRIGGEREVENTTYPE.flyToCollect]: ({ params: [id = 0] }) => app.eventBus.announce(EVENTTYPE.trigger_flyToCollect, id),
}
