import { MS } from '../../src/core/utils/times'
import { CONTEST_AWARDS, CONTEST_DAILY_AWARD } from '../../src/data/club/ClubActivityInfo'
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
import { keepForToday, tellEveryDay } from '../daily/days'
import { sendMail } from '../mail/sendMail'
import type { Player } from '../Player'
import { rewardFromDropBag } from '../player/rewards'
import type { Realm } from '../Realm'
import type { Role } from '../Role'
import { onArrive } from '../scene/onArrive'
import { titlesOf } from '../title/titlesOf'
import { clubOf } from './Club'
import { contestantsOf, honoursOf, isSpecial } from './honours'

/** Guilds in the ranking. */
const SHOWN = 50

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
onArrive((one) => {
  const { CLUB_ZHENGBA_WIN, records } = one.scene.realm.templates.buffTemplateList
  const { buffEffectId = 0 } = records.get(CLUB_ZHENGBA_WIN) ?? {}
  one.setBuff(buffEffectId, honoursOf(one.scene.realm).winner?.leader === one.role)
})

/** The ranking of the guild contest and its rewards. */
export function contest(realm: Realm) {
  const { activityRankAwardTemplateList } = realm.templates
  const isWinner = (role: Role) => clubOf(role) !== undefined && clubOf(role) === honoursOf(realm).winner

  const tell = (player: Player) => {
    const { winner, wins, endedWins, allotted } = honoursOf(realm)
    const others = contestantsOf(realm).filter((club) => club !== winner)
    const rows = [...(winner ? [winner] : []), ...others].slice(0, SHOWN).map(({ clubId, name: clubName }, i) => {
      return { clubId, clubName, rank: i + 1, winTimes: i ? 0 : wins }
    })
    const leader = winner?.leader && new ContestLeader(winner.leader)
    player.send(ContestRankingAnswer, { ranking: { rows, leader } })
    player.send(ContestDailyAwardAnswer, { canGet: isWinner(player.role) && !todayOf(player.role).isClaimed })
    player.send(ContestAwardsAnswer, { places: [...allotted], shutDownTimes: endedWins })
  }
  realm.on(ContestRankingRequest, tell)
  tellEveryDay(realm, tell)
  // After a new victory, update all players, because the client marks waiting rewards with red dots.
  let told = honoursOf(realm)
  realm.every(MS.second, () => {
    const honours = honoursOf(realm)
    if (honours === told) return
    told = honours
    for (const player of realm.playersInGame) tell(player)
  })

  realm.on(ContestDailyAwardRequest, (player) => {
    const { role } = player
    const today = todayOf(role)
    if (!isWinner(role) || today.isClaimed) return
    today.isClaimed = true
    const [award] = activityRankAwardTemplateList.getEntriesByType(CONTEST_DAILY_AWARD) ?? []
    rewardFromDropBag(player, award?.itemList[0]?.[0] ?? 0)
    player.send(ContestDailyAwardAnswer, { canGet: false })
  })

  realm.on(ContestAwardsRequest, (player, { roleId, place }) => {
    const { winner, wins, endedWins, allotted } = honoursOf(realm)
    const member = winner?.members.find((one) => one.roleId === roleId)
    const mayAllot = winner?.leader === player.role && (!place || [wins, endedWins].some(isSpecial))
    const award = activityRankAwardTemplateList.getEntriesByType(CONTEST_AWARDS)?.[place]
    const [templateId, count = 1] = award?.itemList[0] ?? []
    if (member && mayAllot && templateId !== undefined && !allotted.has(place)) {
      allotted.add(place)
      const content = '帮主说，这一份是你的。'
      sendMail(member, { from: player.role, title: '帮派争霸奖励', content, items: [{ templateId, count }] })
    }
    player.send(ContestAwardsAnswer, { places: [...allotted], shutDownTimes: endedWins })
  })
}
