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
import type { Player } from '../Player'
import { countsOf, tellCounts } from '../player/counts'
import type { Realm } from '../Realm'
import { keepForRoles, type Role } from '../Role'

interface Manual {
  juexueExp: number
  juexueStage: number
  /** Levels of the moves. */
  moves: Map<number, number>
}

/** What a breakthrough that fails is worth, of the progress that ends in one. */
const CONSOLATION = 0.2
/** The first stage of the quest for a skill. */
const FIRST_STAGE = 2

/** By manual. */
const manualsOf = keepForRoles(() => new Map<number, Manual>())
export const questOf = keepForRoles(() => ({
  stage: FIRST_STAGE,
  doneIds: [] as number[],
  claimableIds: [] as number[],
  killedBossIds: [] as number[],
}))

/** Manuals open with the level of the player; moves are learned for items, stages for experience and now and then an item. */
export function juexue(realm: Realm) {
  const { juexueTemplateList, xiulianTemplateList } = realm.templates

  const next = (id: number, { juexueStage }: Manual) => xiulianTemplateList.getTempInfo(id, juexueStage + 1)

  realm.onEnter((player) => {
    openAll(player.role)
    tell(player)
  })
  realm.on(JuexueOpenRequest, (player, { juexueId }) => {
    open(player.role, juexueId)
    tell(player)
  })

  const raiseMove = (player: Player, { juexueId, zhaoshi }: ZhaoshiActiveRequest) => {
    const manual = manualsOf(player.role).get(juexueId)
    const template = juexueTemplateList.getTempInfo(juexueId, zhaoshi)
    const level = (manual?.moves.get(zhaoshi) ?? 0) + 1
    const cost = template?._zsNeedItem[level]
    const bag = bagOf(player.role)
    if (!manual || !cost || level > template._maxLv || !bag.take(cost.propId, cost.needCount)) return
    bag.tell(player)
    manual.moves.set(zhaoshi, level)
    tell(player)
  }
  realm.on(ZhaoshiActiveRequest, raiseMove)
  realm.on(ZhaoshiUpdateRequest, raiseMove)

  realm.on(MeridianActiveRequest, (player, { juexueId }) => {
    const manual = manualsOf(player.role).get(juexueId)
    const [, cost = 0] = (manual && next(juexueId, manual)?.cost) ?? []
    const counts = countsOf(player.role)
    if (!manual || !cost || isBreakthrough(manual) || counts.yueliNum < cost) return
    counts.yueliNum -= cost
    tellCounts(player)
    manual.juexueStage++
    tell(player)
  })
  realm.on(MeridianBreachRequest, (player, { juexueId }) => {
    const manual = manualsOf(player.role).get(juexueId)
    const stage = manual && next(juexueId, manual)
    if (!stage || !isBreakthrough(manual) || !bagOf(player.role).takeAll([stage.cost])) return
    bagOf(player.role).tell(player)
    manual.juexueExp += Math.ceil(stage.processMax * CONSOLATION)
    if (manual.juexueExp >= stage.processMax || realm.random() * 100 < stage.succeedChannce) {
      manual.juexueExp = 0
      manual.juexueStage++
    }
    tell(player)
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
/** Returns whether one of them is new. */
const openAll = (role: Role) =>
  role.realm.templates.juexueTemplateList.groupIdList.filter((id) => open(role, id)).length > 0

/** To be called when the player has reached another level. */
export function tellNewManuals(player: Player) {
  if (openAll(player.role)) tell(player)
}

const isBreakthrough = ({ juexueStage }: Manual) => juexueStage % 10 === 9

function tell(player: Player) {
  const manuals = [...manualsOf(player.role)].map(([juexueId, { moves, ...manual }]) => ({
    ...manual,
    juexueId,
    zhaoshi: [...moves].map(([zhaoshi, level]) => ({ zhaoshi, level, count: 0 })),
  }))
  player.send(JuexueAnswer, { manuals })
}
