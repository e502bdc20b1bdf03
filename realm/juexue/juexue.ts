import { GIFTED_MANUAL, VIP_LEVEL, VIP_MOVE } from '../../src/data/juexue/giftedManual'
import { isMeridianLit } from '../../src/data/juexue/meridians'
import type { XiulianTemplateInfo } from '../../src/data/tables/XiulianTemplateInfo'
import {
  JuexueAnswer,
  JuexueOpenRequest,
  JysgAnswer,
  JysgRequest,
  MeridianActiveRequest,
  MeridianBreachRequest,
  ZhaoshiActiveRequest,
  ZhaoshiUpdateRequest,
} from '../../src/net/juexue/juexueMessages'
import { bagOf } from '../bag/bagOf'
import { inform } from '../chat/notices'
import type { Player } from '../Player'
import { countsOf, sendCounts } from '../player/counts'
import { onGrow, sendAttributes } from '../player/growth'
import { onRise } from '../player/onRise'
import type { Realm } from '../Realm'
import { keepForRoles, type Role } from '../Role'

interface Manual {
  juexueExp: number
  juexueStage: number
  moves: Map<number, Move>
}
interface Move {
  level: number
  /** Experience, in hundredths. */
  count: number
}

/** The share of the required progress that a failed breakthrough adds. */
const FAILURE_PROGRESS = 0.2
/** The first stage of the quest for a skill. */
const FIRST_STAGE = 2
/** Experience that a kill adds to the first move. */
const EXP_PER_KILL = 100

/** The manuals of a role by id. */
export const manualsOf = keepForRoles(() => new Map<number, Manual>())
export const questOf = keepForRoles(() => ({
  stage: FIRST_STAGE,
  doneIds: [] as number[],
  claimableIds: [] as number[],
  killedBossIds: [] as number[],
}))

onGrow((role) => {
  const { xiulianTemplateList, juexueTemplateList, skillTemplateList } = role.realm.templates
  const grownBy = (skillId = 0, level = 1) => skillTemplateList.getSkill(skillId)?.effectParams[level - 1] ?? []
  return [...manualsOf(role)].flatMap(([id, { juexueStage, moves }]) => {
    const { propertyList = [], activeSkillIds = [] } = xiulianTemplateList.getTempInfo(id, juexueStage) ?? {}
    return [
      ...propertyList,
      ...activeSkillIds.flatMap((skillId) => grownBy(skillId)),
      ...[...moves].flatMap(([move, { level }]) =>
        grownBy(juexueTemplateList.getTempInfo(id, move)?._skillGroupId, level),
      ),
    ]
  })
})

/**
 * Manuals open at certain levels. Players learn moves with items, and reach stages with experience and sometimes items.
 */
export function juexue(realm: Realm) {
  const { juexueTemplateList, xiulianTemplateList } = realm.templates

  const next = (id: number, { juexueStage }: Manual) => xiulianTemplateList.getTempInfo(id, juexueStage + 1)
  const succeeds = ({ succeedChannce }: XiulianTemplateInfo) => realm.random() * 100 < succeedChannce

  realm.onEnter((player) => {
    openAll(player.role)
    send(player)
  })
  realm.on(JuexueOpenRequest, (player, { juexueId }) => {
    open(player.role, juexueId)
    send(player, juexueId)
  })

  const raiseMove = (player: Player, { juexueId, zhaoshi }: ZhaoshiActiveRequest) => {
    const manual = manualsOf(player.role).get(juexueId)
    const template = juexueTemplateList.getTempInfo(juexueId, zhaoshi)
    const level = (manual?.moves.get(zhaoshi)?.level ?? 0) + 1
    const cost = template?._zsNeedItem[level]
    const bag = bagOf(player.role)
    if (!manual || juexueId === GIFTED_MANUAL || !cost || level > template._maxLv) return
    if (!bag.take(cost.propId, cost.needCount)) return
    bag.send(player)
    manual.moves.set(zhaoshi, { level, count: 0 })
    send(player, juexueId)
    sendAttributes(player)
  }
  realm.on(ZhaoshiActiveRequest, raiseMove)
  realm.on(ZhaoshiUpdateRequest, raiseMove)

  realm.on(MeridianActiveRequest, (player, { juexueId }) => {
    const manual = manualsOf(player.role).get(juexueId)
    const stage = manual && next(juexueId, manual)
    const [, cost = 0] = stage?.cost ?? []
    const counts = countsOf(player.role)
    if (!stage || !cost || isMeridianLit(manual.juexueStage) || counts.yueliNum < cost) return
    counts.yueliNum -= cost
    sendCounts(player)
    if (succeeds(stage)) manual.juexueStage++
    else inform(player, '真气走岔了路，穴位没有打通')
    send(player, juexueId)
    sendAttributes(player)
  })
  realm.on(MeridianBreachRequest, (player, { juexueId }) => {
    const manual = manualsOf(player.role).get(juexueId)
    const stage = manual && next(juexueId, manual)
    if (!stage || !isMeridianLit(manual.juexueStage) || !bagOf(player.role).takeAll([stage.cost])) return
    bagOf(player.role).send(player)
    manual.juexueExp += Math.ceil(stage.processMax * FAILURE_PROGRESS)
    if (manual.juexueExp >= stage.processMax || succeeds(stage)) {
      manual.juexueExp = 0
      manual.juexueStage++
    }
    send(player, juexueId)
    sendAttributes(player)
  })

  realm.on(JysgRequest, (player) => player.send(JysgAnswer, questOf(player.role)))
}

function open(role: Role, id: number) {
  const manuals = manualsOf(role)
  const first = role.realm.templates.xiulianTemplateList.getTempInfo(id, 1)
  if (!first || role.level < first.openLv || manuals.has(id)) return false
  manuals.set(id, { juexueExp: 0, juexueStage: 0, moves: new Map() })
  return true
}
/** Returns the manuals that are new or have a new free move. */
function openAll(role: Role) {
  const opened = role.realm.templates.juexueTemplateList.groupIdList.filter((id) => open(role, id))
  return new Set([...opened, ...(takeGifts(role) ? [GIFTED_MANUAL] : [])])
}
function takeGifts(role: Role) {
  const moves = manualsOf(role).get(GIFTED_MANUAL)?.moves
  const { juexueTemplateList } = role.realm.templates
  const isEarned = (move: number) => (move === VIP_MOVE ? role.vipLevel >= VIP_LEVEL : questOf(role).stage > move)
  const before = moves?.size
  for (let move = 1; moves && juexueTemplateList.getTempInfo(GIFTED_MANUAL, move); move++)
    if (!moves.has(move) && isEarned(move)) moves.set(move, { level: 1, count: 0 })
  return moves?.size !== before
}

/** Call this when the player has reached a new level, VIP level or stage of the quest. */
export function sendNewManuals(player: Player) {
  const ids = openAll(player.role)
  for (const juexueId of ids) send(player, juexueId)
  if (ids.size) sendAttributes(player)
}

onRise(sendNewManuals)

/** Kills train the first free move. */
export function trainMove(player: Player) {
  const { role } = player
  const move = manualsOf(role).get(GIFTED_MANUAL)?.moves.get(VIP_MOVE)
  const { juexueTemplateList, skillTemplateList } = role.realm.templates
  const skillId = juexueTemplateList.getTempInfo(GIFTED_MANUAL, VIP_MOVE)?._skillGroupId ?? 0
  const [needed = 0] = skillTemplateList.getSkill(skillId)?.costItems[move?.level ?? 0]?.[0] ?? []
  if (!move || !needed) return
  move.count += EXP_PER_KILL
  const hasRisen = move.count >= needed
  if (hasRisen) Object.assign(move, { level: move.level + 1, count: 0 })
  send(player, GIFTED_MANUAL)
  if (hasRisen) sendAttributes(player)
}

/** Sends all manuals, or only the changed one. The window treats every manual that it receives as open. */
function send(player: Player, changedId?: number) {
  const changed = [...manualsOf(player.role)].filter(([id]) => id === (changedId ?? id))
  const manuals = changed.map(([juexueId, { moves, ...manual }]) => ({
    ...manual,
    juexueId,
    zhaoshi: [...moves].map(([zhaoshi, move]) => ({ zhaoshi, ...move })),
  }))
  player.send(JuexueAnswer, { manuals })
}
