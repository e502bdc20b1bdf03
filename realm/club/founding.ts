import { ClubJob } from '../../src/data/club/ClubJob'
import { FOUNDING_COST } from '../../src/data/club/clubCosts'
import { LONGEST_NOTICE } from '../../src/data/club/clubRules'
import { MONEYTYPE } from '../../src/data/types/MoneyType'
import { ClubCreateAnswer, ClubCreateRequest, ClubNameRequest, ClubPayment } from '../../src/net/club/clubMessages'
import { ClubResult } from '../../src/net/club/clubResults'
import { bagOf } from '../bag/bagOf'
import { isAlike, refuseName } from '../login/names'
import type { Player } from '../Player'
import { pay } from '../purse'
import type { Realm } from '../Realm'
import { sendClubs } from './applications'
import { Club, clubOf, clubsOf, FOUNDING_LEVEL, sendResult } from './Club'
import { govern, updateRecords } from './governance'
import { addMember } from './members'

/** Funds of a new guild if the realm's roles are grown. */
const GROWN_FUNDS = 50_000

/** Players found guilds and rename them. */
export function founding(realm: Realm) {
  realm.on(ClubCreateRequest, (player, request) => {
    const club = createClub(player, request)
    player.send(ClubCreateAnswer, { club: club?.listItem() })
    // The list shows its place among the other guilds.
    if (club) sendClubs(player)
  })
  realm.on(ClubNameRequest, (player, request) => {
    govern(player.role, ClubJob.leader, (club) => rename(player, club, request))
  })
}

/** Returns the new guild, or `undefined` if the player cannot found it. */
function createClub(player: Player, { payment, name, notice }: ClubCreateRequest) {
  const { role } = player
  const { realm } = role
  const { costTemplateList } = realm.templates
  if (role.club.clubId || role.level < costTemplateList.getValue(FOUNDING_LEVEL) || isRefused(player, name)) {
    return undefined
  }
  const { value: ingots = 0, value2: copper = 0 } = costTemplateList.getCostInfo(FOUNDING_COST) ?? {}
  const isPaid =
    payment === ClubPayment.ingots ? pay(player, MONEYTYPE.yb, ingots) : pay(player, MONEYTYPE.tongBi, copper)
  if (!isPaid) return undefined
  const clubs = clubsOf(realm)
  const club = new Club(realm, Math.max(0, ...clubs.keys()) + 1, name)
  club.notice = notice.slice(0, LONGEST_NOTICE)
  if (realm.isGrown) club.wealth = GROWN_FUNDS
  clubs.set(club.clubId, club)
  addMember(club, role, ClubJob.leader)
  return club
}

function rename(player: Player, club: Club, { templateId, name }: ClubNameRequest) {
  if (isRefused(player, name)) return
  const { itemTemplateList, shopTemplateList } = player.role.realm.templates
  const card = itemTemplateList.clubRenameCard
  const price = shopTemplateList.getLabaShopItemByTempId(card)?.price ?? 0
  const bag = bagOf(player.role)
  if (!(templateId === card ? bag.take(card, 1) : pay(player, MONEYTYPE.yb, price))) return
  bag.send(player)
  club.name = name
  updateRecords(club)
  sendResult(player.role, ClubResult.modified)
}

/** Tells the player if a guild cannot have this name. */
function isRefused({ role }: Player, name: string) {
  const own = clubOf(role)
  const isTaken = [...clubsOf(role.realm).values()].some((club) =>
    club === own ? club.name === name : isAlike(club.name, name),
  )
  const refusal = refuseName(name) ? ClubResult.nameForbidden : isTaken && ClubResult.nameTaken
  if (refusal) sendResult(role, refusal)
  return !!refusal
}
