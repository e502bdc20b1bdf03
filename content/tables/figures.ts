import { ActionTemplateInfo } from '../../src/data/tables/ActionTemplateInfo'
import { ActionTemplateList } from '../../src/data/tables/ActionTemplateList'
import type { FigureTemplateInfo } from '../../src/data/tables/FigureTemplateInfo'
import { FIGURETYPE, LARGE_FIGURE, PANEL_FIGURE } from '../../src/data/types/FigureType'
import type { mounts } from '../art/creatures/mounts'
import { effects } from '../art/effects/effects'
import type { Layer, Look } from '../art/figures/figure'
import { type Action, actions, fighting, type View } from '../art/figures/pose'
import { dressed } from '../art/figures/wardrobe'
import { dropGlow, fallenGear } from './equipment'
import { type Row, rows, upTo } from './rows'

interface Worn {
  layer: Exclude<Layer, 'mount'>
  look: Look
}
export type Body =
  | Worn
  | { mount: keyof typeof mounts }
  | { creature: string }
  /** A person with everything that he or she wears. */
  | { person: Look }
/** An enlarged drawing, seen from one side. */
interface Large {
  large: Body
  size: number
  view: View
  /** If true, the figure also walks. */
  walks?: true
}
/** The content of a sheet. Sheets are drawn from this, and figures refer to them by name. */
export type Drawing =
  | Body
  | Large
  /** Several effects. Each has EFFECT_ROOM numbers for its pictures. */
  | { effects: readonly string[] }
export const sheets: Record<string, Drawing> = {}
export const EFFECT_ROOM = 20
/** Windows show people 320 points high, so they are drawn in that size. */
export const WINDOW_SIZE = 2.75

/** Returns the poses that a sheet contains. */
export function posesOf(drawing: Drawing): readonly Action[] {
  if ('effects' in drawing) return []
  if ('large' in drawing) return 'mount' in drawing.large || drawing.walks ? posesOf(drawing.large) : ['stand']
  if ('mount' in drawing) return ['rideStand', 'rideWalk']
  if ('creature' in drawing) return fighting
  if ('person' in drawing) return ['stand', 'walk']
  return Object.keys(poseOf) as Action[]
}

// Actions

const LOOP = 0
const ONCE = 1
const STAY = 999
const endings: Partial<Record<Action, number>> = {
  attack: ONCE,
  attack2: ONCE,
  attack3: ONCE,
  hurt: ONCE,
  jump: ONCE,
  die: STAY,
}
/** Actions that cannot be interrupted. */
const uninterrupted: Action[] = ['attack', 'attack2', 'attack3', 'hurt']

const poses = Object.keys(actions) as Action[]
/** Numbered from 1, in the order of the drawn poses. */
const poseId = (pose: Action) => poses.indexOf(pose) + 1
const poseAction = (pose: Action) => {
  const { first, count, hold } = actions[pose]
  return {
    id: poseId(pose),
    frameNumbers: upTo(first + count - 1, first),
    time: endings[pose] ?? LOOP,
    repeat: hold,
    holdFrames: uninterrupted.includes(pose) ? count * hold : 0,
  }
}
/** Endless attacks, for players who keep fighting while they are offline. */
const FIGHT_ON = poses.length + 1

const effectActions: Row<typeof ActionTemplateInfo>[] = []
/** Returns an action that shows the effect at this place of its sheet. */
function effectAction(name: string, place: number, time: number) {
  return pictureAction(
    (effects[name]?.ticks ?? []).map((picture) => place * EFFECT_ROOM + picture),
    time,
  )
}
function pictureAction(frameNumbers: number[], time: number) {
  const known = effectActions.find((row) => row.time === time && `${row.frameNumbers}` === `${frameNumbers}`)
  if (known?.id) return known.id
  const id = 100 + effectActions.length
  effectActions.push({ id, frameNumbers, time, repeat: 1 })
  return id
}

// The pose that each of the client's actions shows

const a = new ActionTemplateList()
const poseOf: Partial<Record<Action, number[]>> = {
  stand: [a.stand, a.monsterStand, a.petStand, a.petAttackStand],
  walk: [a.walk, a.monsterWalk, a.petWalk, a.petAttackWalk],
  attack: [a.attack1, a.skillAttack1, a.skillAttack4, a.attackAll, a.monsterAttack, a.petAttack],
  attack2: [a.attack2, a.skillAttack2],
  attack3: [a.attack3, a.skillAttack3],
  hurt: [a.monsterHurt, a.petBehit],
  die: [a.die, a.monsterDead, a.petDead],
  rideStand: [a.horseStand],
  rideWalk: [a.horseWalk],
  jump: [a.jump, a.jumpHorseOn, a.jumpHorseOff, a.monsterJump, a.petJump],
  swim: [a.swimWalk, a.swimStand],
}
const living = Object.entries(poseOf).flatMap(([pose, types]) => types.map((type) => [type, poseId(pose as Action)]))
function actionRowsOf(drawing: Drawing) {
  const drawn = posesOf(drawing).map(poseId)
  const shown = living.filter(([, id = 0]) => drawn.includes(id))
  // Windows also let mounts stand and walk with the actions of other figures.
  if (drawn[0] === poseId('rideStand')) shown.push([a.stand, poseId('rideStand')], [a.walk, poseId('rideWalk')])
  if (drawn.includes(poseId('attack'))) shown.push([a.attackAllNotStop, FIGHT_ON])
  return shown
}

// Figures

type Figure = Row<typeof FigureTemplateInfo>
/** Filled by all tables whose rows have a body or a look. */
export const figures: Figure[] = []
const plain = { figureScaleX: 1, figureScaleY: 1, panelScale: 1, bodyWidth: 70, bodyHeight: 120, hitOffsetY: 55 }

/** Adds a body, or something that is worn, and returns its id. */
export function figure(id: number, resName: string, drawing: Body | Large, more: Figure = {}) {
  sheets[resName] = drawing
  figures.push({ ...plain, id, resName, actionRows: actionRowsOf(drawing), ...more })
  return id
}

/** Windows place roles by the space above their heads, and all others by their feet. */
const ROLE_FEET = { panelOffsetX: -9, panelOffsetY: -297 }

/** Returns a person with only this item. Items for the back are seen from behind. */
function presented({ layer, look: { weapon, cloak, back, ...person } }: Worn): Large {
  const shown = { body: {}, weapon: { weapon }, cloak: { cloak }, back: { back } }[layer]
  const view = layer === 'cloak' || layer === 'back' ? 'back' : 'front'
  return { large: { person: { ...person, ...shown } }, size: WINDOW_SIZE, view }
}

/** Adds a figure that players can own, and its version for windows, which may need a different position. */
export function ownFigure(id: number, resName: string, body: Body, more: Figure = {}, place: Figure = {}) {
  const isWorn = 'layer' in body
  figure(
    id + PANEL_FIGURE,
    `${resName}Large`,
    { large: body, size: WINDOW_SIZE, view: 'front' },
    isWorn ? ROLE_FEET : place,
  )
  if (isWorn) figure(id + LARGE_FIGURE, `${resName}Presented`, presented(body))
  return figure(id, resName, body, more)
}

// Effects

/** Adds an effect, also for windows. By default, it loops if it was drawn as a loop. */
export function effect(id: number, name: string, size = 1, time = effects[name]?.loops ? LOOP : ONCE) {
  effectsByAction(id, `effect${name}`, [name], [[a.stand, 0]], { size, time })
}
/** Each row names an action and the place of the effect that it shows. */
function effectsByAction(
  id: number,
  resName: string,
  names: string[],
  shown: number[][],
  { size = 1, time, inWindows = {} }: { size?: number; time?: number; inWindows?: Figure } = {},
) {
  sheets[resName] = { effects: names }
  const actionRows = shown.map(([action = 0, place = 0]) => {
    const name = names[place] ?? ''
    return [action, effectAction(name, place, time ?? (effects[name]?.loops ? LOOP : ONCE))]
  })
  addEffect(id, resName, actionRows, size, inWindows)
}
function addEffect(id: number, resName: string, actionRows: number[][], size: number, inWindows: Figure = {}) {
  const figure = { ...plain, figureScaleX: size, figureScaleY: size, id, resName, actionRows }
  figures.push(figure, { ...figure, id: id + PANEL_FIGURE, ...inWindows })
}

const f = FIGURETYPE
// Effects that fly from a weapon: three for the normal attacks, then those of skills
const strokes = [
  [a.attack1, 0],
  [a.attack2, 1],
  [a.attack3, 2],
  [a.skillAttack1, 0],
  [a.skillAttack2, 1],
  [a.skillAttack3, 2],
  [a.skillAttack4, 0],
]
effectsByAction(f.WEAPON_EFFECT1, 'effectSpear', ['thrust', 'slash', 'smash'], strokes)
effectsByAction(f.WEAPON_EFFECT2, 'effectCannon', ['fireAhead', 'fireUp', 'pound'], strokes)
effectsByAction(f.WEAPON_EFFECT3, 'effectBow', ['shootAhead', 'shootUp', 'shootLow'], strokes)

const isRiding = (action = 0) => action === a.horseStand || action === a.horseWalk
const shadows = living.map(([action = 0]) => [action, Number(isRiding(action))])
for (const id of [f.SHADOW_CAREER1, f.SHADOW_CAREER2, f.SHADOW_CAREER3])
  effectsByAction(id, 'effectRoleShadow', ['shadow', 'broadShadow'], [...shadows, [a.attackAllNotStop, 0]], {
    inWindows: { panelScale: WINDOW_SIZE, ...ROLE_FEET },
  })

/** The ids of effects, by what they show. Plain numbers are parts of skill effects. */
const shownBy: Record<string, number[]> = {
  gate: [f.PORTAL],
  click: [f.MAP_CLICK],
  orb: [f.FLY_FIGURE_EFFECT],
  star: [
    f.FLY_FIGURE_BURST,
    f.SWARD_STAR_EFFECT,
    f.GRID_GET_GOODS_EFFECT,
    f.HONGBAO_CLICK_EFFECT,
    f.KILL_STREAK_EFFECT,
    f.WELFARE_SIGN_BOX,
  ],
  target: [f.FIRST_LOGIN_GUIDE_EFFECT],
  pointer: [f.GUIDE_ARROW],
  anger: [f.MAIN_ANGER],
  fire: [f.FIGHT_FIRE],
  taskDone: [f.TASK_SUBMIT_EFFECT],
  taskAccepted: [f.TASK_COMPLETE_EFFECT],
  levelUp: [f.ROLE_UPLEVEL_EFFECT],
  careerChanged: [f.ZHUANZHI_SUCCESS],
  autoFight: [f.AUTO_FIGHT],
  autoWalk: [f.AUTO_WALK],
  newRecord: [f.COPY_NEW_RECORD],
  petals: [f.COPY_FLOWER],
  lordRing: [f.LUCKY_RECHARGE_ZHENFA_EFFECT],
  buttonGlow: [f.CLAIM_BTN_EFFECT, f.BUTTON_GLOW_EFFECT, f.LUCKY_RECHARGE_BTN_EFFECT, f.BTN_MID_EFFECT],
  iconGlow: [f.GUIDE_ICON_OPEN_EFFECT],
  forged: [f.STRENGTH_ING, f.COMBINE_SUCCESS],
  blast: [f.BOOM_EFFECT, 2202],
  slash: [f.COMMON_ATTACK1, 1203],
  fireAhead: [f.COMMON_ATTACK2],
  shootAhead: [f.COMMON_ATTACK3],
  dice: [f.BOARD_DICE],
  dash: [336],
  pierce: [1301],
  sweep: [1302],
  blades: [1401],
  shock: [1402],
  whirl: [1501],
  mist: [1502, 1901],
  blossoms: [1601],
  lightning: [1702],
  flash: [f.LONG_WEN_RESLOVE, 1801],
  stormCloud: [1802],
  meteor: [2203],
  cannonade: [2204],
  muzzle: [2301],
  earthDragon: [2302],
  cracks: [2401],
  pyre: [2501],
  wildfire: [2502],
  ice: [3002],
  autumn: [3102],
  arrowRain: [3103],
  peacock: [3104],
  arrow: [3105],
  quill: [3106],
  willowShot: [3107],
}
for (const [name, ids] of Object.entries(shownBy)) for (const id of ids) effect(id, name)
// The stars of a victory stay on the screen.
effect(f.COPY_SUCCESS_STAR1, 'starWon', 0.5, STAY)
effect(f.MAIN_CDEFFECT, 'gleam', 0.5, ONCE)
effect(f.STRIP_HEAD, 'gleam', 0.4)
for (const id of [f.QIYUAN_COIN, f.QIYUAN_EXP]) effect(id, 'star', 2)
effect(f.SUIT_ACTIVE, 'suitWoken', 1.6)
effect(f.VIP_CARD_EFFECT, 'cardGlow')
effect(f.WELFARE_SIGN_EFFECT, 'cell7')
const SMALL_SCALE = 0.6
effect(f.DROP_ITEM, 'bag', SMALL_SCALE)
const pieces = [...fallenGear.keys()].map((action, i) => [action, pictureAction([i + 1], LOOP)])
addEffect(f.DROP_EQUIP, 'effectfallenPieces', [[a.stand, pictureAction([1], LOOP)], ...pieces], SMALL_SCALE)
effect(f.DROP_COIN, 'coins', SMALL_SCALE)
effect(f.DROP_YB, 'ingot', SMALL_SCALE)
for (const quality of upTo(7, 3)) effect(f.getItemEffectId(quality), `cell${quality}`)
for (const quality of [4, 5, 6]) effect(f.FUWEN_EFFECT_START + quality - 4, `cell${quality}`)
effect(f.LONGWEN_XUNBAO_EFFECT, 'cell6')
for (const quality of upTo(7)) effect(dropGlow(quality), `drop${quality}`)
ownFigure(f.ACTIVITY_SHOW_FIGURE, 'showFigure', { person: dressed(1, 5) })
/** All other effects are a quiet gleam. */
const shown = new Set(figures.map(({ id }) => id))
for (const id of Object.values(f)) if (typeof id === 'number' && !shown.has(id)) effect(id, 'gleam')

const sizes: Record<string, number> = { phoenix: 1.8 }
const FIRST_EFFECT = 700
/** The ids of effects for skills, buffs and places, by what they show. */
export const effectFigures = Object.fromEntries(
  Object.keys(effects).map((name, i) => {
    effect(FIRST_EFFECT + i, name, sizes[name])
    return [name, FIRST_EFFECT + i]
  }),
)

const FIRST_CAST = 850
/** States that are shown once when a skill causes them. */
export const castFigures = Object.fromEntries(
  ['shield', 'speed', 'heal'].map((name, i) => {
    effect(FIRST_CAST + i, name, 1, ONCE)
    return [name, FIRST_CAST + i]
  }),
)

export const actionRows = rows(ActionTemplateInfo, [
  ...poses.map(poseAction),
  { ...poseAction('attack'), id: FIGHT_ON, time: LOOP, holdFrames: 0 },
  ...effectActions,
])
