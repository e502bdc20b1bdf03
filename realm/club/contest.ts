import { MS } from '../../src/core/utils/times'
import { CONTEST_AWARDS, CONTEST_DAILY_AWARD } from '../../src/data/club/ClubActivityInfo'
import { COMMONSTATICTYPE } from '../../src/data/types/CommonStaticType'
import { MAPTYPE } from '../../src/data/types/MapType'
import {
  ContestAwardsAnswer,
  ContestAwardsRequest,
  ContestDailyAwardAnswer,
  ContestDailyAwardRequest,
  ContestLeader,
  ContestRankingAnswer,
  ContestRankingRequest,
} from '../../src/net/club/clubActivityMessages'
import { CityKingAnswer } from '../../src/net/scene/roleMessages'
import { keepForToday, sendEveryDay } from '../daily/days'
import { looksOf } from '../fashion/looks'
import { sendMail } from '../mail/sendMail'
import type { Player } from '../Player'
import { rewardFromDropBag } from '../player/rewards'
import type { Realm } from '../Realm'
import type { Role } from '../Role'
import { onArrive } from '../scene/onArrive'
import { titlesOf } from '../title/titlesOf'
import { clubOf } from './Club'
import { contestantsOf, honoursOf, isSpecial } from './honours'

const { style_Fashion, style_ShenBing } = COMMONSTATICTYPE
/** Guilds in the ranking. */
const LIST_LENGTH = 50

const todayOf = keepForToday(() => ({ isClaimed: false }))

/** The leader of the winning guild has a statue in the main city. */
onArrive(({ scene, player }) => {
  const king = scene.mapId === MAPTYPE.CITY_MAP_ID ? honoursOf(scene.realm).winner?.leader : undefined
  if (!king) return
  const { roleId, roleName: name, club } = king
  const more = { titleId: titlesOf(king).wornId, immortalRank: 0, marryType: 0, unused: undefined }
  player?.send(CityKingAnswer, { ...king, ...more, roleId, name, clubName: club.clubName })
})

/** The same leader has a special effect on every map. */
onArrive((sceneRole) => {
  const { CLUB_ZHENGBA_WIN, records } = sceneRole.scene.realm.templates.buffTemplateList
  const { buffEffectId = 0 } = records.get(CLUB_ZHENGBA_WIN) ?? {}
  sceneRole.setBuff(buffEffectId, honoursOf(sceneRole.scene.realm).winner?.leader === sceneRole.role)
})

/** The ranking of the guild contest and its rewards. */
export function contest(realm: Realm) {
  realm.on(ContestRankingRequest, sendContest)
  sendEveryDay(realm, sendContest)
  // After a new victory, update all players, because the client marks waiting rewards with red dots.
  let sentHonours = honoursOf(realm)
  realm.every(MS.second, () => {
    const honours = honoursOf(realm)
    if (honours !== sentHonours) realm.playersInGame.forEach(sendContest)
    sentHonours = honours
  })
  realm.on(ContestDailyAwardRequest, claimDailyAward)
  realm.on(ContestAwardsRequest, (player, { roleId, place }) => {
    allotAward(player.role, roleId, place)
    sendAllotted(player)
  })
}

/** Sends the ranking, and which rewards the player can claim or give. */
export function sendContest(player: Player) {
  const { realm } = player.role
  const { winner, second, wins } = honoursOf(realm)
  const others = contestantsOf(realm)
    .filter((club) => club !== winner)
    .sort((a, b) => Number(b === second) - Number(a === second))
  const clubs = [...(winner ? [winner] : []), ...others].slice(0, LIST_LENGTH)
  const rows = clubs.map(({ clubId, name: clubName }, i) => {
    return { clubId, clubName, rank: i + 1, winTimes: i ? 0 : wins }
  })
  // Without a winner, the next guild moves up. Clients cannot read a ranking without the leader of the first one.
  const first = clubs[0]?.leader
  const leader = first && new ContestLeader({ ...first, styles: fullStylesOf(first) })
  player.send(ContestRankingAnswer, { ranking: { rows, leader } })
  player.send(ContestDailyAwardAnswer, { canGet: canClaimDailyAward(player.role) })
  sendAllotted(player)
}
function sendAllotted(player: Player) {
  const { allotted, endedWins } = honoursOf(player.role.realm)
  player.send(ContestAwardsAnswer, { places: [...allotted], shutDownTimes: endedWins })
}

/**
 * Returns what the role wears, with its first clothes and weapon if it has no others. Clients usually add these by
 * career, but do not know the career of the winner.
 */
function fullStylesOf(role: Role) {
  const firstLooks = [style_Fashion, style_ShenBing].map((slot) => {
    return [slot, looksOf(role).get(slot)?.fashionItems[0]?.templateId ?? 0] as const
  })
  return new Map([...firstLooks, ...[...role.styles].filter(([, look]) => look)])
}

/** Members of the winning guild get a reward every day. */
const canClaimDailyAward = (role: Role) => {
  const club = clubOf(role)
  return club !== undefined && club === honoursOf(role.realm).winner && !todayOf(role).isClaimed
}
function claimDailyAward(player: Player) {
  const { role } = player
  if (!canClaimDailyAward(role)) return
  todayOf(role).isClaimed = true
  const [award] = role.realm.templates.activityRankAwardTemplateList.getEntriesByType(CONTEST_DAILY_AWARD) ?? []
  rewardFromDropBag(player, award?.itemList[0]?.[0] ?? 0)
  player.send(ContestDailyAwardAnswer, { canGet: false })
}

/** The leader of the winning guild gives each award to a member. Place 1 is the special award. */
function allotAward(role: Role, memberId: number, place: number) {
  const { winner, wins, endedWins, allotted } = honoursOf(role.realm)
  const member = winner?.members.find(({ roleId }) => roleId === memberId)
  const isEarned = !place || [wins, endedWins].some(isSpecial)
  const award = role.realm.templates.activityRankAwardTemplateList.getEntriesByType(CONTEST_AWARDS)?.[place]
  const [templateId, count = 1] = award?.itemList[0] ?? []
  if (!member || winner?.leader !== role || !isEarned || templateId === undefined || allotted.has(place)) return
  allotted.add(place)
  const content = '帮主说，这一份是你的。'
  sendMail(member, { from: role, title: '帮派争霸奖励', content, items: [{ templateId, count }] })
}
