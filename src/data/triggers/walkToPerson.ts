import { TRIGGEREVENTTYPE } from '../types/TriggerEventType'
import { TriggerInfo } from './TriggerInfo'

const { walk, walkToNpc } = TRIGGEREVENTTYPE

/** Leads the player to somebody, who then speaks. */
export const walkToPerson = (npcId: number) => new TriggerInfo({ type: walk, eventType: walkToNpc, params: [npcId] })
