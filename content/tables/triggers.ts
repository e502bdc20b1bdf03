import { TriggerInfo } from '../../src/data/triggers/TriggerInfo'
import { TRIGGEREVENTTYPE } from '../../src/data/types/TriggerEventType'
import type { Spot } from '../art/picture'

const { popup, walk, func, guide, ...events } = TRIGGEREVENTTYPE
const trigger = (type: number, eventType: number, ...params: number[]) => new TriggerInfo({ type, eventType, params })

/** Windows whose number is no full hundred. */
const SKILL_QUEST = 1520

/** Opens a window at a tab, which knows its window by its number. */
export const openTab = (tab: number, ...more: number[]) =>
  trigger(popup, tab > SKILL_QUEST && tab < 1600 ? SKILL_QUEST : Math.floor(tab / 100) * 100, tab, ...more)
export const walkToNpc = (npcId: number) => trigger(walk, events.walkToNpc, npcId)
export const walkToMonster = (monsterId: number) => trigger(walk, events.walkToMonster, monsterId)
export const walkToCollect = (collectId: number) => trigger(walk, events.walkToCollect, collectId)
export const walkTo = (mapId: number, x: number, y: number) => trigger(walk, events.walkTo, mapId, x, y)
/** Flies there at once; on arrival a row of the triggers table runs. */
export const flyInto = (mapId: number, { x, y }: Spot, rowId: number) =>
  trigger(walk, events.walkToPointDirect, mapId, x, y, rowId)
export const enterCopy = (copyId: number, missionId = 0) => trigger(func, events.enterCopy, copyId, missionId)
/** Announces a function, whose icon then flies to its place. */
export const showFunction = (icon: number, text: string) =>
  new TriggerInfo({ type: guide, eventType: events.guideNewFunOpen, text, params: [0, icon] })

// Cut-scenes

const scene = (eventType: number, params: number[], text = '', step = 0) =>
  new TriggerInfo({ type: guide, eventType, step, text, params })
const START = 1
export const lockScreen = (seconds: number) => scene(events.guideMovieSceenLock, [START, seconds])
export const darken = (milliseconds: number, text: string) =>
  scene(events.guideMovieSceenBlack, [START, milliseconds], text)
export const shake = (kind: number) => scene(events.guideMovieShake, [START, kind])
/** From one place to another, in so many frames. */
export const pan = (from: Spot, to: Spot, frames: number) =>
  scene(events.guideMovieCamera, [from.x, from.y, to.x, to.y], `${frames}`, 2)
export const bringMonster = (objectId: number, monsterId: number) =>
  scene(events.guideMovieMonsterAdd, [START, objectId, monsterId])
export const bringNpc = (npcId: number) => scene(events.npcShowHideHandler, [START, npcId])
export const giveState = (buffEffectId: number) => scene(events.guideMoviceAddBuff, [START, buffEffectId])
export const rideBoat = scene(events.guideMovieBoatMove, [])

/** As texts hold it. */
export const asText = ({ type, eventType, step, text, params }: Omit<TriggerInfo, 'initWithString'>) =>
  [type, eventType, step, text || 0, ...[0, 1, 2, 3].map((i) => params[i] ?? 0)].join('$')
