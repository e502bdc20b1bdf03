import { voidRealmCost } from '../../src/data/boss/bossRules'
import type { CopyMissionTemplateInfo } from '../../src/data/tables/CopyMissionTemplateInfo'
import type { CopyTemplateInfo } from '../../src/data/tables/CopyTemplateInfo'
import { COPYTYPE } from '../../src/data/types/CopyType'
import { bagOf } from '../bag/bagOf'
import { takeOrBuy } from '../bag/takeOrBuy'
import { isPresent, neighbourOf } from '../neighbours/neighbours'
import type { Player } from '../Player'
import type { Role } from '../Role'
import { copyCountOf, entriesLeft } from './counts'
import { isIdle } from './isIdle'

/** The dungeon or battle that a role or a team wants to enter. */
export interface Destination {
  readonly copy: CopyTemplateInfo
  readonly mission: CopyMissionTemplateInfo
}

/**
 * Returns the stage that the role may enter. Towers begin with the first or the next open stage, whatever the client
 * requests.
 */
export function stageFor(role: Role, { id, missions }: CopyTemplateInfo, mission: number) {
  if (id === COPYTYPE.COPY_WYMS) return missions[0]
  if (id !== COPYTYPE.COPY_LONG_WEN) return missions[mission - 1]
  return missions[missions.findIndex((mission) => mission.id === copyCountOf(role, id).maxMissionId) + 1]
}

/** Returns who may enter. Roles without entries come along as helpers if somebody else has one. */
export function selectGuests(group: Iterable<Role>, destination: Destination) {
  const fit = [...group].filter((role) => isIdle(role) && role.level >= levelFor(destination))
  const guests = fit.filter((role) => hasEntry(role, destination) && !findMissing(role, destination))
  return guests.length ? [...guests, ...fit.filter((role) => !hasEntry(role, destination))] : []
}

/** Returns why the role cannot enter. */
export function findObstacle(role: Role, destination: Destination) {
  if (!isPresent(role)) return '不在线'
  if (!isIdle(role)) return '正忙着'
  if (role.level < levelFor(destination)) return `${levelFor(destination)}级才能进入`
  return hasEntry(role, destination) ? findMissing(role, destination) : '副本次数不足'
}

const levelFor = ({ mission }: Destination) => mission.getNeedLevel() ?? 0
const hasEntry = (role: Role, { copy }: Destination) => entriesLeft(role, copy) > 0

/** Returns what a role with an entry lacks, if anything. */
function findMissing(role: Role, { copy, mission }: Destination) {
  const ticket = mission.getTicket()
  if (role.realm.seconds - copyCountOf(role, copy.id).lastEnterTime < copy.cdTotalTime) return '刚出来，歇口气再进去'
  return ticket && !neighbourOf(role) && !bagOf(role).count(ticket) ? '门票不足' : undefined
}

/** Takes the ticket. Only tickets for the void realm can be bought on entry. */
export function payTicket(player: Player, { copy: { id }, mission }: Destination) {
  const { role } = player
  const { costTemplateList, shopTemplateList } = role.realm.templates
  const ticket = mission.getTicket()
  if (id !== COPYTYPE.COPY_XWJD) return !ticket || bagOf(role).take(ticket, 1)
  const cost = costTemplateList.getCostInfo(voidRealmCost(copyCountOf(role, id).enterCount + 1))
  if (!cost) return false
  const { value2: item, value: count } = cost
  return takeOrBuy(player, shopTemplateList.shopType_4, item, count)
}
