import { ClubJob } from '../../src/data/club/ClubJob'
import { NOTICE_COST } from '../../src/data/club/clubCosts'
import { LONGEST_NOTICE } from '../../src/data/club/clubRules'
import { MONEYTYPE } from '../../src/data/types/MoneyType'
import {
  ClubApplyLimitAnswer,
  ClubApplyLimitRequest,
  ClubAutoAcceptAnswer,
  ClubAutoAcceptRequest,
  ClubLevelUpAnswer,
  ClubLevelUpRequest,
  ClubNoticeRequest,
} from '../../src/net/club/clubMessages'
import { ClubResult } from '../../src/net/club/clubResults'
import { everyDay } from '../daily/days'
import type { Player } from '../Player'
import { pay } from '../purse'
import type { Realm } from '../Realm'
import type { Role } from '../Role'
import { type Club, clubOf, clubsOf, sendResult } from './Club'
import { sendClubOf } from './members'

/** Runs a change only if the role's post in the guild is high enough. */
export function govern(role: Role, job: number, change: (club: Club) => void) {
  const club = clubOf(role)
  if (club && role.club.clubJob >= job) change(club)
}

/** Leaders set the notice and raise the level. Deputies decide who can join. */
export function governance(realm: Realm) {
  realm.on(ClubNoticeRequest, (player, { notice }) => {
    govern(player.role, ClubJob.leader, (club) => changeNotice(player, club, notice))
  })
  everyDay(realm, () => {
    for (const club of clubsOf(realm).values()) club.modifyNoticeNum = 0
  })
  realm.on(ClubLevelUpRequest, ({ role }) => govern(role, ClubJob.leader, raiseLevel))
  realm.on(ClubAutoAcceptRequest, ({ role }, { autoInCondition }) => {
    govern(role, ClubJob.deputy, (club) => {
      club.autoInCondition = Number(autoInCondition !== 0)
      club.send(ClubAutoAcceptAnswer, { autoInCondition: club.autoInCondition })
    })
  })
  realm.on(ClubApplyLimitRequest, (player, { applyMinLevel, minFight }) => {
    if (applyMinLevel < 0 || minFight < 0) return
    govern(player.role, ClubJob.deputy, (club) => {
      Object.assign(club, { applyMinLevel, minFight })
      player.send(ClubApplyLimitAnswer, { applyMinLevel, minFight })
      club.sendInfo()
    })
  })
}

/** The first changes of a day are free. */
function changeNotice(player: Player, club: Club, notice: string) {
  const { value: free = 0, value2: price = 0 } =
    player.role.realm.templates.costTemplateList.getCostInfo(NOTICE_COST) ?? {}
  if (!notice || notice.length > LONGEST_NOTICE) return
  if (club.modifyNoticeNum > free && !pay(player, MONEYTYPE.bindYb, price)) return
  club.notice = notice
  club.modifyNoticeNum++
  club.sendInfo()
  sendResult(player.role, ClubResult.modified)
}

function raiseLevel(club: Club) {
  const next = club.realm.templates.clubLevelTemplateList.getLevelTemplate(club.level + 1)
  if (!next || club.wealth < next.needWealth) return
  club.level++
  club.wealth -= next.needWealth
  club.send(ClubLevelUpAnswer, { level: club.level, wealth: club.wealth })
  updateRecords(club)
}

/** Updates the members' records, which include the guild's name and level. */
export function updateRecords(club: Club) {
  for (const role of club.members) {
    Object.assign(role.club, { clubName: club.name, clubLevel: club.level })
    sendClubOf(role)
  }
  club.sendInfo()
}
