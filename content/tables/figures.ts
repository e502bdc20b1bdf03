import { ActionTemplateInfo } from '../../src/data/tables/ActionTemplateInfo'
import { ActionTemplateList } from '../../src/data/tables/ActionTemplateList'
import type { FigureTemplateInfo } from '../../src/data/tables/FigureTemplateInfo'
import { FIGURETYPE } from '../../src/data/types/FigureType'
import type { mounts } from '../art/creatures'
import { effects } from '../art/effects'
import type { Layer, Look } from '../art/figure'
import { actions } from '../art/pose'
import { dropGlow } from './equipment'
import { type Row, rows, upTo } from './rows'

/** What the pictures of a sheet show. Sheets are drawn from this, and figures name them. */
export type Drawing =
  | { layer: Exclude<Layer, 'mount'>; look: Look }
  | { mount: keyof typeof mounts }
  | { creature: string }
  /** With all that it wears. */
  | { person: Look }
  | { effect: string }
export const sheets: Record<string, Drawing> = {}

// Actions

const LOOP = 0
const ONCE = 1
const STAY = 999
const poses = Object.entries(actions)
/** From 1 in the order of the drawn poses. */
const poseId = (pose: keyof typeof actions) => poses.findIndex(([name]) => name === pose) + 1
const endings: Record<string, number> = {
  attack: ONCE,
  attack2: ONCE,
  attack3: ONCE,
  hurt: ONCE,
  jump: ONCE,
  die: STAY,
}
const poseActions = poses.map(([name, { first, count, hold }], i) => ({
  id: i + 1,
  frameNumbers: upTo(first + count - 1, first),
  time: endings[name] ?? LOOP,
  repeat: hold,
}))

/** Each effect has an action that ends and one that does not. */
const drawnEffects = Object.entries(effects)
const effectActionId = (name: string, ending: number) =>
  100 + 2 * drawnEffects.findIndex(([drawn]) => drawn === name) + ending
const effectActions = drawnEffects.flatMap(([name, { count, hold }]) =>
  [LOOP, ONCE].map((time) => ({ id: effectActionId(name, time), frameNumbers: upTo(count), time, repeat: hold })),
)

export const actionRows = rows(ActionTemplateInfo, [...poseActions, ...effectActions])

// What each of the client's actions shows

const a = new ActionTemplateList()
const poseOf: Partial<Record<keyof typeof actions, number[]>> = {
  stand: [a.stand, a.monsterStand, a.petStand, a.petAttackStand],
  walk: [a.walk, a.monsterWalk, a.petWalk, a.petAttackWalk],
  attack: [a.attack1, a.skillAttack1, a.skillAttack4, a.attackAll, a.attackAllNotStop, a.monsterAttack, a.petAttack],
  attack2: [a.attack2, a.skillAttack2],
  attack3: [a.attack3, a.skillAttack3],
  hurt: [a.monsterHurt, a.petBehit],
  die: [a.die, a.monsterDead, a.petDead],
  rideStand: [a.horseStand],
  rideWalk: [a.horseWalk],
  jump: [a.jump, a.jumpHorseOn, a.jumpHorseOff, a.monsterJump, a.petJump],
  swim: [a.swimWalk, a.swimStand],
}
const living = Object.entries(poseOf).flatMap(([pose, types]) =>
  types.map((type) => [type, poseId(pose as keyof typeof actions)]),
)

// Figures

type Figure = Row<typeof FigureTemplateInfo>
/** Filled by every table whose rows have a body or a look. */
export const figures: Figure[] = []
const plain = { figureScaleX: 1, figureScaleY: 1, panelScale: 1, bodyWidth: 70, bodyHeight: 120, hitOffsetY: 55 }

/** Windows show a figure of their own, and present new looks with a large one. */
const PANEL = 1_000_000
const LARGE = 2_000_000

/** Adds a body, or something that is worn, and returns its id. */
export function figure(id: number, resName: string, drawing: Drawing, more: Figure = {}) {
  sheets[resName] = drawing
  const usual = { ...plain, id, resName, actionRows: living, ...more }
  const size = usual.panelScale
  figures.push(
    usual,
    { ...usual, id: id + PANEL, panelScale: size * 1.4 },
    { ...usual, id: id + LARGE, panelScale: size * 2 },
  )
  return id
}

function effect(id: number, name: string, ending: number, size = 1) {
  const resName = `effect${name}`
  sheets[resName] = { effect: name }
  const scale = { figureScaleX: size, figureScaleY: size }
  const usual = { ...plain, ...scale, id, resName, actionRows: [[a.stand, effectActionId(name, ending)]] }
  figures.push(usual, { ...usual, id: id + PANEL })
}

const f = FIGURETYPE
/** Effects that go on until somebody ends them. */
const endless: Record<string, number[]> = {
  gate: [f.PORTAL],
  target: [f.GUIDE_ARROW],
  fire: [f.FIGHT_FIRE],
  gather: [f.DROP_ITEM, f.DROP_EQUIP, f.DROP_COIN, f.DROP_YB, f.GRID_GET_GOODS_EFFECT, f.JIAN_GE_CANGET],
}
/** Effects that end by themselves. The bare numbers are what the effects of skills are made of. */
const passing: Record<string, number[]> = {
  click: [f.MAP_CLICK],
  hit: [f.FLY_FIGURE_BURST, f.STRENGTH_ING, f.COPY_SUCCESS_STAR1, 2401],
  teleport: [f.FLY_FIGURE_EFFECT, 60, 3104],
  thrust: [f.WEAPON_EFFECT1, 336, 1301],
  slash: [f.COMMON_ATTACK1, 1203, 1302, 1501],
  blades: [1401, 1601],
  lightning: [1502, 1702, 1801],
  dust: [1402, 1802, 1901],
  fire: [f.WEAPON_EFFECT2, f.COMMON_ATTACK2, f.BOOM_EFFECT, f.LONG_WEN_RESLOVE, 2202, 2204, 2301, 2302, 2501, 2502],
  arrow: [f.WEAPON_EFFECT3, f.COMMON_ATTACK3, 2203, 3103, 3105, 3106, 3107],
  ice: [3002, 3102],
  levelUp: [
    ...[f.TASK_SUBMIT_EFFECT, f.TASK_COMPLETE_EFFECT, f.KILL_STREAK_EFFECT, f.ROLE_UPLEVEL_EFFECT, f.SUIT_ACTIVE],
    ...[f.COPY_NEW_RECORD, f.GUIDE_FUNCTION_OPEN, f.COMBINE_SUCCESS, f.GUIDE_ICON_OPEN_EFFECT, f.ZHUANZHI_SUCCESS],
  ],
}
for (const [name, ids] of Object.entries(endless)) for (const id of ids) effect(id, name, LOOP)
for (const [name, ids] of Object.entries(passing)) for (const id of ids) effect(id, name, ONCE)
for (const quality of upTo(7, 3)) effect(f.getItemEffectId(quality), `drop${quality}`, LOOP, 0.5)
for (const quality of upTo(7)) effect(dropGlow(quality), `drop${quality}`, LOOP)
/** All others are a quiet glow. */
const shown = new Set(figures.map(({ id }) => id))
for (const id of Object.values(f)) if (typeof id === 'number' && !shown.has(id)) effect(id, 'buff', LOOP, 0.5)

/** Effects by what they show, for skills, buffs and places. */
export const effectFigures = Object.fromEntries(
  drawnEffects.map(([name], i) => {
    effect(700 + i, name, name in endless || name === 'buff' ? LOOP : ONCE)
    return [name, 700 + i]
  }),
)
