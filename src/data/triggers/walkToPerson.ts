import { TRIGGEREVENTTYPE } from '../types/TriggerEventType'
import { TriggerInfo } from './TriggerInfo'

const { walk, walkToNpc } = TRIGGEREVENTTYPE

/** Creates a trigger that leads the player to an NPC and starts the conversation. */
export const walkToPerson = (npcId: number) => new TriggerInfo({ type: walk, eventType: walkToNpc, params: [npcId] })
