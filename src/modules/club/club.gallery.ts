import { app, gameData } from '../../core/app'
import { MS } from '../../core/utils/times'
import { ClubApplyInfo } from '../../data/club/ClubApplyInfo'
import { ClubJob } from '../../data/club/ClubJob'
import { ClubListItemInfo } from '../../data/club/ClubListItemInfo'
import { ClubMemberInfo } from '../../data/club/ClubMemberInfo'
import { row } from '../../data/tables/templateFile'
import { MODULETYPE } from '../../data/types/ModuleType'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { arrived } from '../../gallery/arrived'
import { becomePlayer } from '../../gallery/becomePlayer'
import { specimen } from '../../gallery/gallery'
import { openPage } from '../../gallery/openPage'
import {
  ClubApplyListAnswer,
  ClubInfoAnswer,
  ClubListAnswer,
  ClubMembersAnswer,
  ClubOwnDataAnswer,
} from '../../net/club/clubMessages'
import { ClubApplyListPanel } from './ClubApplyListPanel'
import { ClubCreationView } from './ClubCreationView'
import { ClubInfoView } from './ClubInfoView'
import { ClubListView } from './ClubListView'
import { ClubMembersView } from './ClubMembersView'
import { ClubNameModifyPanel } from './ClubNameModifyPanel'
import { ClubNoticeModifyPanel } from './ClubNoticeModifyPanel'

const OWN = 2
const NOTICE = '本帮招人，不看出身，只看饭量。\n每晚八点练功场集合，迟到的洗碗。'
const names = ['顾长风', '沈青梧', '柳三更', '叶孤鸿', '苏晚晴', '江上渔翁', '铁算盘', '小楼听雨', '欧阳惊鸿客']

type Club = Partial<Parameters<typeof ClubInfoAnswer.write>[1]>
/** Gives the player a post in a guild. */
function join(clubJob: number, club: Club = {}, welfareGot = 0) {
  becomePlayer({ roleId: OWN, roleName: '沈青梧', clubId: 1, clubLevel: 3, clubJob, level: 300 })
  const { clubInfo } = gameData
  const defaults = {
    id: 1,
    name: '听雨楼',
    level: 3,
    leaderName: '顾长风',
    notice: NOTICE,
    memberNum: 9,
    wealth: 50_000,
  }
  clubInfo.init(arrived(ClubInfoAnswer, row(ClubInfoAnswer, { ...defaults, fightPower: 8_412_300, ...club })))
  clubInfo.updateSelfClubData(arrived(ClubOwnDataAnswer, row(ClubOwnDataAnswer, { selfJob: clubJob, welfareGot })))
}

const page = (name: string, prepare: () => void) =>
  specimen('ClubInfoView', name, () => {
    prepare()
    openPage(ClubInfoView, MODULETYPE.club, PANELTABTYPE.clubInfoView, PANELTABTYPE.clubInfo)
    // The page opens when the player's data arrives.
    gameData.clubInfo.announce(gameData.eventTypes.club_selfDataUpdate)
  })
page('leader', () => join(ClubJob.leader, { wealth: 999_999 }))
page('member, welfare taken', () => join(ClubJob.member, {}, 1))
page('top level, long texts', () => {
  const name = '一二三四五'
  join(ClubJob.leader, { level: 10, name, leaderName: '欧阳惊鸿客', notice: '江湖夜雨'.repeat(25), fightPower: 2e9 })
})

const members = names.map((name, i) =>
  row(ClubMemberInfo, {
    roleId: i + 1,
    name,
    level: 376 - 9 * i,
    job: [ClubJob.leader, ClubJob.deputy, ClubJob.deputy, ClubJob.elder][i] ?? ClubJob.member,
    touXian: Math.max(0, 18 - 2 * i),
    weekBanggong: i ? 4860 - 397 * i : 99_999_999,
    fightPower: i ? 1_286_400 - 83_750 * i : 2_000_000_000,
    online: i < 5,
    offlineTime: Math.floor(Date.now() / MS.second) - 700 * i ** 3,
  }),
)
const applicants = names.slice(2).map((name, i) =>
  row(ClubApplyInfo, {
    roleId: 100 + i,
    name,
    career: 1 + (i % 3),
    careerLv: i % 6,
    level: 60 + i,
    fightPower: 32_000 * (i + 1) ** 4,
  }),
)
function gather(clubJob: number) {
  join(clubJob)
  gameData.clubInfo.initClubMembers(arrived(ClubMembersAnswer, { members }).members)
  gameData.clubInfo.initApplyList(arrived(ClubApplyListAnswer, { applications: applicants }).applications)
}
for (const [name, job] of [
  ['deputy', ClubJob.deputy],
  ['member', ClubJob.member],
] as const) {
  specimen('ClubMembersView', name, () => {
    gather(job)
    openPage(ClubMembersView, MODULETYPE.club, PANELTABTYPE.clubMembersView, PANELTABTYPE.clubInfo)
  })
}

const clubs = ['听雨楼', '一二三四五', '青竹帮', '铁剑门', '落霞山庄', '烟波渡', '七星会', '白鹭洲', '天下第一'].map(
  (clubName, i) =>
    row(ClubListItemInfo, {
      clubId: i + 1,
      clubName,
      clubLevel: 10 - i,
      rank: i + 1,
      fightPower: 2_000_000_000 / (i + 1) ** 3,
      memberNum: 40 - 3 * i,
      touxian: Math.max(0, 18 - 3 * i),
      leaderName: names[names.length - 1 - i] ?? '',
      matchLevel: i % 4,
    }),
)
function list() {
  openPage(ClubListView, MODULETYPE.club, PANELTABTYPE.clubListView, PANELTABTYPE.clubInfo)
  gameData.clubListInfo.init(arrived(ClubListAnswer, { clubs }).clubs)
}
specimen('ClubListView', 'without a guild', () => {
  becomePlayer({ clubId: 0 })
  gameData.clubInfo.updateAppliedClubs({ appliedClubIds: [2, 5], applyCount: 2 })
  list()
})
specimen('ClubListView', 'member', () => {
  join(ClubJob.member)
  list()
})

specimen('ClubCreationView', 'before it is filled in', () => {
  becomePlayer({ clubId: 0 })
  new ClubCreationView().show()
})
specimen('ClubNameModifyPanel', 'before it is filled in', () => {
  join(ClubJob.leader)
  new ClubNameModifyPanel().show()
})
specimen('ClubNoticeModifyPanel', 'with the present notice', () => {
  join(ClubJob.leader, { modifyNoticeNum: 1 })
  new ClubNoticeModifyPanel().show()
})
// The panel stays empty until the list arrives.
specimen('ClubApplyListPanel', 'some', () => {
  new ClubApplyListPanel().show()
  gather(ClubJob.leader)
})
specimen('ClubApplyListPanel', 'nobody', () => {
  join(ClubJob.leader)
  new ClubApplyListPanel().show()
  gameData.clubInfo.initApplyList([])
})
for (const [name, clubJob] of [
  ['leader', ClubJob.leader],
  ['deputy', ClubJob.deputy],
] as const) {
  specimen('ClubModifyPowerPanel', name, () => {
    join(clubJob)
    app.panelManager.showPanel('ClubModifyPowerPanel', { id: 3, name: '欧阳惊鸿客' })
  })
}
