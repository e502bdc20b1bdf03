import { TriggerInfo } from '../../src/data/triggers/TriggerInfo'
import { GUIDECLICKTYPE } from '../../src/data/types/GuideClickType'
import { PANELTABTYPE } from '../../src/data/types/PanelTabType'
import { TRIGGEREVENTTYPE } from '../../src/data/types/TriggerEventType'
import type { Spot } from '../art/picture'

const { popup, walk, func, guide, ...events } = TRIGGEREVENTTYPE
const trigger = (type: number, eventType: number, ...params: number[]) => new TriggerInfo({ type, eventType, params })

const t = PANELTABTYPE
/** Groups of tabs in a window: the first tab, the last tab, and the group. */
const groups = [
  [t.copyLongWen, t.copyHorse, t.copySingleGroup],
  [t.copyShiLian, t.copyJueXue, t.copyMultiGroup],
  [t.composeItem, t.composeSuit, t.composeItemGroup],
  [t.composeChangQiang, t.composeZhongPao, t.composeEquipGroup],
  [t.longwenTab0, t.longwenTab2, t.shenBingLongWen],
  [t.clubInfoView, t.clubListView, t.clubInfo],
  [t.clubZhengba, t.clubZhengba, t.clubActivity],
] as const
const groupOf = (tab: number) => groups.find(([first, last]) => tab >= first && tab <= last)?.[2] ?? 0

/**
 * Returns the window of a tab, which usually is its hundred. The skill quest shares its hundred with the guild, and
 * numbers from the VIP trial on are popups of their own.
 */
const windowOf = (tab: number) => {
  if (tab >= t.vipExperiencePanel) return tab
  return tab > t.jysgModule && tab < t.shejiaoModule ? t.jysgModule : Math.floor(tab / 100) * 100
}

/** Opens a window at a tab, or a popup. */
export const openTab = (tab: number) => trigger(popup, windowOf(tab), tab, groupOf(tab))
export const walkToNpc = (npcId: number) => trigger(walk, events.walkToNpc, npcId)
export const walkToMonster = (monsterId: number) => trigger(walk, events.walkToMonster, monsterId)
export const walkToCollect = (collectId: number) => trigger(walk, events.walkToCollect, collectId)
/** Leaps from a place to a find, across any obstacle, in this number of frames. */
export const leapToCollect = (collectId: number, frames: number, { x, y }: Spot) =>
  trigger(walk, events.rushToCollect, collectId, frames, x, y)
export const walkTo = (mapId: number, x: number, y: number) => trigger(walk, events.walkTo, mapId, x, y)
/** Flies to a place at once, and runs a row of the triggers table on arrival. */
export const flyInto = (mapId: number, { x, y }: Spot, rowId: number) =>
  trigger(walk, events.walkToPointDirect, mapId, x, y, rowId)
export const enterCopy = (copyId: number, missionId = 0) => trigger(func, events.enterCopy, copyId, missionId)
/** Starts the dialog with this number. */
export const converse = (text: number) => trigger(func, events.showDialogue, text)

// Guides. Their last parameter often is a row of the triggers table to run next

const step = (eventType: number, params: number[], text = '', step = 0) =>
  new TriggerInfo({ type: guide, eventType, step, text, params })
// Presents something new, which then flies to its place. Can run a row of the triggers table afterwards
export const showFunction = (icon: number, text: string, rowId = 0) =>
  step(events.guideNewFunOpen, [GUIDECLICKTYPE.FUN_ICON, icon, 0, rowId], text)
/** Presents a skill, by its place among the skills of the career. */
export const showSkill = (place: number) => step(events.guideNewFunOpen, [GUIDECLICKTYPE.SKILL_ICON, place])
/** Presents the first look of a style. The icon opens the window to change it. */
export const showLook = (icon: number, style: number, text: string, rowId = 0) =>
  step(events.guideNewFunOpen, [GUIDECLICKTYPE.FIGURE_ICON, icon, style, rowId], text)
/** Lets the player mount for the first time and ride to the groom. */
export const ride = step(events.guideRide, [])
export const pointAt = (guideStep: number) => step(events.newlyGuideEnter, [guideStep])
export const wait = (seconds: number, rowId: number) =>
  step(events.guideNewNextTrigger, [seconds, rowId], '', GUIDECLICKTYPE.DELAY_TIME)
export const resumeTask = (taskType: number, taskId: number) => step(events.guideClickTaskView, [taskType, taskId])
/** Presses a button of `GUIDECLICKTYPE`. */
export const press = (button: number) => step(events.guideClickBtn, [button])

// Cut-scenes

/** Closes all windows and stops the own role. */
export const clearStage = [trigger(func, events.closeAllPanels), step(events.guideStopAfkAndWalk, [])]
/** Shows a few words that float over the scene. */
export const remark = (text: string) => step(events.guideTips, [], text)

const START_FLAG = 1
export const lockScreen = (seconds: number) => step(events.guideMovieSceenLock, [START_FLAG, seconds])
export const darken = (milliseconds: number, text: string) =>
  step(events.guideMovieSceenBlack, [START_FLAG, milliseconds], text)
export const shake = (kind: number) => step(events.guideMovieShake, [START_FLAG, kind])
/** Moves the camera from one place to another, in this number of frames. */
export const pan = (from: Spot, to: Spot, frames: number) =>
  step(events.guideMovieCamera, [from.x, from.y, to.x, to.y], `${frames}`, 2)
export const bringMonster = (objectId: number, monsterId: number) =>
  step(events.guideMovieMonsterAdd, [START_FLAG, objectId, monsterId])
export const bringNpc = (npcId: number) => step(events.npcShowHideHandler, [START_FLAG, npcId])
export const giveState = (buffEffectId: number) => step(events.guideMoviceAddBuff, [START_FLAG, buffEffectId])
export const rideBoat = step(events.guideMovieBoatMove, [])

/** Returns a trigger in the form in which texts contain it. */
export const asText = ({ type, eventType, step, text, params }: Omit<TriggerInfo, 'initWithString'>) =>
  [type, eventType, step, text || 0, ...[0, 1, 2, 3].map((i) => params[i] ?? 0)].join('$')
