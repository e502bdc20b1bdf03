import { places } from '../../../content/tables/placeIds'
import { app, gameData } from '../../core/app'
import { FriendItemInfo } from '../../data/friend/FriendItemInfo'
import { row } from '../../data/tables/templateFile'
import { NearbyPlayerInfo } from '../../data/team/NearbyPlayerInfo'
import { TeamApplyItemInfo } from '../../data/team/TeamApplyItemInfo'
import { TeamInviteInfo } from '../../data/team/TeamInviteInfo'
import { TeamItemInfo } from '../../data/team/TeamItemInfo'
import { TeamMemberInfo } from '../../data/team/TeamMemberInfo'
import { arrived } from '../../gallery/arrived'
import { becomePlayer } from '../../gallery/becomePlayer'
import { specimen } from '../../gallery/gallery'
import {
  NearbyPlayersAnswer,
  TeamAnswer,
  TeamApplicationsAnswer,
  TeamInvitationAnswer,
  TeamListAnswer,
  TeamStatusAnswer,
} from '../../net/team/teamMessages'
import { LevelModifyPanel } from './LevelModifyPanel'
import { TeamApplyListPanel } from './TeamApplyListPanel'
import { TeamInvitePanel } from './TeamInvitePanel'

const OWN = 2
const HERE = places.town
const names = ['顾长风', '沈青梧', '欧阳惊鸿客', '叶孤鸿', '苏晚晴', '江上渔翁', '铁算盘', '小楼听雨', '柳三更']

/** Creates a player for the lists. Some have a rank title. */
const person = (i: number) => ({
  roleId: i + 1,
  nickName: names[i] ?? '',
  level: 385 - 9 * i,
  touxian: i % 3 ? 18 - i : 0,
  career: 1 + (i % 3),
  careerLv: i % 6,
  fightValue: i ? 1_286_400 - 83_750 * i : 2_000_000_000,
})

function become(level = 300) {
  becomePlayer({ roleId: OWN, roleName: '沈青梧', level, touXian: 17, career: 2 })
  gameData.currentMapId = HERE
}
/** The last dungeon for teams. */
const dungeon = () => gameData.teamInfo.getTeamCopyList().at(-1) ?? { aimCopyId: 0, missionId: 0 }

function join(leaderId: number, count: number, more: Partial<Parameters<typeof TeamAnswer.write>[1]> = {}) {
  become()
  // The player is always a member.
  const members = [1, 0, 2]
    .slice(0, count)
    .map((i) => row(TeamMemberInfo, { ...person(i), joinTime: i, isOnline: i < 2, mapId: HERE }))
  const { aimCopyId, missionId } = dungeon()
  const team = { teamId: 7, leaderId, members, aimCopyId, missionId, lowLevel: 60, highLevel: 700, ...more }
  gameData.teamInfo.updateTeamInfo(arrived(TeamAnswer, row(TeamAnswer, team)))
}
const openManager = () => void app.panelManager.showPanel('TeamManagerPanel')

specimen('TeamManagerPanel', 'teams to join', () => {
  become()
  openManager()
  const teams = names.map((leaderName, i) =>
    row(TeamItemInfo, { ...person(i), teamId: i, leaderName, mapId: HERE, count: 1 + (i % 3) }),
  )
  gameData.teamInfo.updateAllTeamInfo(arrived(TeamListAnswer, { teams }).teams)
})
specimen('TeamManagerPanel', 'no teams', () => {
  become()
  openManager()
})
specimen('TeamManagerPanel', 'seeking alone', () => {
  become()
  gameData.teamInfo.updateTeamStatus(arrived(TeamStatusAnswer, { isMating: true, ...dungeon() }))
  openManager()
})
specimen('TeamManagerPanel', 'leader', () => {
  join(OWN, 2)
  gameData.teamInfo.bHasApplyed = true
  openManager()
})
specimen('TeamManagerPanel', 'member', () => {
  join(1, 3, { aimCopyId: 0, missionId: 0, lowLevel: 371 })
  openManager()
})

for (const [name, leaderId, count] of [
  ['asked', 1, 3],
  ['leader of two', OWN, 2],
] as const) {
  specimen('TeamSurePanel', name, () => {
    join(leaderId, count)
    app.panelManager.showPanel('TeamSurePanel')
  })
}

specimen('TeamApplyListPanel', 'some', () => {
  join(OWN, 1)
  const applications = names.map((_, i) => row(TeamApplyItemInfo, { ...person(i), playerJob: 1 + (i % 3) }))
  gameData.teamInfo.updateTeamApplyList(arrived(TeamApplicationsAnswer, { applications }).applications)
  new TeamApplyListPanel().show()
})
specimen('TeamInvitePanel', 'some', () => {
  join(OWN, 1)
  const friends = names.map((name, i) => new FriendItemInfo(row(FriendItemInfo, { ...person(i), name, online: true })))
  gameData.friendInfo.updateFriendList([[], friends])
  new TeamInvitePanel().show()
  const players = names.map((_, i) => row(NearbyPlayerInfo, person(i)))
  gameData.teamInfo.updateNearbyPlayer(arrived(NearbyPlayersAnswer, { players }).players)
})
specimen('TeamInviteSelfPanel', 'some', () => {
  become()
  for (let i = 2; i < names.length; i++) {
    const invitation = row(TeamInviteInfo, { ...person(i), leaderId: i + 1, ...(i % 2 ? dungeon() : {}) })
    gameData.teamInfo.updateTeamInviteList(arrived(TeamInvitationAnswer, { invitation }).invitation)
  }
  app.panelManager.showPanel('TeamInviteSelfPanel')
})
specimen('LevelModifyPanel', 'from 60', () => {
  new LevelModifyPanel(60, 700, () => {}).show()
})
