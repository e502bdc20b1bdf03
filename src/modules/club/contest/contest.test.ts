import { beforeEach, describe, expect, it } from 'vitest'
import { places } from '../../../../content/tables/places'
import { TestClient } from '../../../../test/client'
import { app, gameData } from '../../../core/app'
import { SECONDS } from '../../../core/utils/times'
import { ClubJob } from '../../../data/club/ClubJob'
import { ClubMemberInfo } from '../../../data/club/ClubMemberInfo'
import { ClubResultRankInfoItem } from '../../../data/club/ClubResultRankInfoItem'
import { row } from '../../../data/tables/templateFile'
import { COPYTYPE } from '../../../data/types/CopyType'
import { MODULETYPE } from '../../../data/types/ModuleType'
import { PANELTABTYPE } from '../../../data/types/PanelTabType'
import {
  ContestAwardsAnswer,
  ContestAwardsRequest,
  ContestDailyAwardAnswer,
  ContestDailyAwardRequest,
  ContestRankingAnswer,
  ContestResultAnswer,
} from '../../../net/club/clubActivityMessages'
import {
  ClubMembersAnswer,
  ClubMembersRequest,
  ClubOwnDataAnswer,
  RoleClubAnswer,
} from '../../../net/club/clubMessages'
import { CopyEnterRequest } from '../../../net/copy/copyMessages'
import { ItemGrid } from '../../../ui/grids/ItemGrid'
import { ClubWarcraftResualtItem } from './ClubWarcraftResualtItem'
import { ClubZBRankView } from './ClubZBRankView'

const [OWN, CLUB] = [1, 7]

let client: TestClient
beforeEach(async () => {
  client = await TestClient.onMap(places.town, { roleId: OWN, roleName: '顾长风', level: 300 })
  become(ClubJob.leader)
})

function become(clubJob: number) {
  client.receive(RoleClubAnswer, { roleId: OWN, clubId: CLUB, clubName: '听雨楼', clubJob, clubLevel: 1 })
  client.receive(ClubOwnDataAnswer, row(ClubOwnDataAnswer, { selfJob: clubJob }))
}
/** Sends the ranking, the best guild first. Without guilds, there was no contest yet. */
function rank(winTimes: number, ...clubs: string[]) {
  const rows = clubs.map((clubName, i) => ({ clubId: CLUB + i, rank: i + 1, winTimes: i ? 0 : winTimes, clubName }))
  const leader = rows.length ? { roleName: '沈青梧', styles: new Map<number, number>(), touXian: 0 } : undefined
  client.receive(ContestRankingAnswer, { ranking: { rows, leader } })
  client.tick(5)
}
const allot = (places: number[], shutDownTimes = 0) => client.receive(ContestAwardsAnswer, { places, shutDownTimes })
const rankings = () => client.nodes.filter((node) => node instanceof ClubZBRankView).length

describe('the page', () => {
  const open = () => client.open(MODULETYPE.club, PANELTABTYPE.clubZhengba, PANELTABTYPE.clubActivity)

  it('shows the winner, or that there is none yet, and leads into the battle', () => {
    open()
    rank(0)
    expect([client.sees('首届争霸尚未开战'), rankings()]).toEqual([['首届争霸尚未开战'], 0])
    rank(2, '听雨楼', '铁剑门')
    expect(client.sees('首届争霸尚未开战', '听雨楼', '铁剑门', '(本周日)', '本周日19:00')).toHaveLength(4)
    rank(0)
    expect([client.sees('首届争霸尚未开战', '听雨楼'), rankings()]).toEqual([['首届争霸尚未开战'], 1])
    client.tapText('参 战')
    expect(client.sent(CopyEnterRequest)).toEqual([{ copyId: COPYTYPE.CLUB_ZHENGBA, mission: 1 }])
  })

  it('shows the day of the first contest, depending on the age of the server', () => {
    open()
    const now = gameData.serverTime.getServerTimeSec()
    for (const [openDay, text] of [
      [8, '本周六'],
      [1, '下周六'],
      [7, '本周日'],
      [9, '本周日'],
    ] as const) {
      gameData.serverOpenTime = now - openDay * SECONDS.day + 60
      rank(0)
      expect(client.textOf('timeLabel')).toBe(`${text}19:00`)
    }
  })
})

describe('the results', () => {
  const open = () => {
    app.eventBus.announce(gameData.eventTypes.showClubZBJZJGPanel)
    client.tick(5)
  }

  it('name the winning guild and its leader, and lead to the page', () => {
    open()
    expect(client.sees('无', '0次', '沈青梧')).toEqual(['无', '0次'])
    rank(5, '听雨楼')
    expect(client.sees('听雨楼', '5次', '沈青梧')).toHaveLength(3)
    client.tapText('查看争霸')
    client.tick(5)
    expect(client.sees('争霸结果', '参 战', '5次')).toEqual(['争霸结果', '参 战'])
  })

  it('let players claim the daily award once', () => {
    open()
    client.tapText('领取奖励')
    client.receive(ContestDailyAwardAnswer, { canGet: true })
    client.tapText('领取奖励', '领取奖励')
    client.receive(ContestDailyAwardAnswer, { canGet: false })
    client.tapText('领取奖励')
    expect(client.sent(ContestDailyAwardRequest)).toEqual([{}])
  })

  it('let the leader give each award of the current wins to one member', () => {
    open()
    rank(3, '听雨楼')
    client.tapText('连胜奖励')
    client.tick(5)
    client.tapText('分 配')
    expect(client.sent(ClubMembersRequest)).toEqual([{}])
    const members = ['沈青梧', '柳三更'].map((name, i) => row(ClubMemberInfo, { roleId: 2 + i, name }))
    client.receive(ClubMembersAnswer, { members })
    expect(client.textsAfter(() => client.tapText('确 定'), '请选择要分配的物品')).toHaveLength(1)
    const cells = () => client.nodes.filter((node) => node instanceof ItemGrid).slice(-2)
    const tapAward = (place: number) => client.tap(cells()[place]?.getIcon() ?? client.scene)
    const chosen = () => cells().map((cell) => cell.getSelectState())
    const give = (name: string) => {
      client.tapNamed('selectBg')
      client.tick(5)
      client.tapText(name, '确 定')
    }
    tapAward(1)
    expect(client.textsAfter(() => client.tapText('确 定'), '请选择要分配的玩家')).toHaveLength(1)
    give('柳三更')
    // Nothing more can be given before the answer.
    client.tapText('分 配')
    tapAward(1)
    give('沈青梧')
    const given = () => client.sent(ContestAwardsRequest).filter(({ roleId }) => roleId)
    expect([given(), chosen()]).toEqual([[{ roleId: 3, place: 1 }], [false, true]])

    allot([1])
    tapAward(1)
    expect(chosen()).toEqual([false, false])
    tapAward(0)
    expect(chosen()).toEqual([true, false])
    client.tapNamed('closeBtn')
    allot([0])
    expect(client.sees('分 配', '已分配')).toEqual(['已分配'])
    become(ClubJob.deputy)
    allot([])
    expect(client.sees('分 配', '已分配')).toEqual([])
  })

  it('let the guild that ended a streak distribute its awards', () => {
    open()
    rank(1, '听雨楼')
    allot([], 3)
    client.tapText('终结奖励')
    expect(client.sees('生命+10% 攻击+10% 防御+10% 破甲+10%', '分 配')).toHaveLength(2)
    allot([0], 3)
    expect(client.sees('分 配')).toHaveLength(1)
    allot([1], 3)
    expect(client.sees('分 配', '已分配')).toEqual(['已分配'])
  })
})

describe('the end of a battle', () => {
  const fighter = (roleId: number, rank: number) =>
    new ClubResultRankInfoItem(row(ClubResultRankInfoItem, { roleId, rank, roleName: `侠客${roleId}` }) as never)
  const ownRow = () => client.nodes.findLast((node) => node instanceof ClubWarcraftResualtItem)

  it('shows the own row below all others and closes after ten seconds', () => {
    client.receive(ContestResultAnswer, { isWin: true, rows: [fighter(3, 2), fighter(OWN, 4), fighter(2, 1)] })
    client.tick(5)
    expect(client.sees('侠客1', '侠客2', '侠客3', '退出(10)')).toHaveLength(4)
    expect(client.texts.filter((text) => text === '侠客1')).toHaveLength(2)
    client.seconds(11)
    expect(ownRow()).toBeUndefined()
  })

  it('closes on a tap and copes with a battle without fighters', () => {
    client.receive(ContestResultAnswer, { isWin: false, rows: [] })
    client.tick(5)
    expect(ownRow()).toBeUndefined()
    client.tapNamed('sureBtn')
    expect(client.texts.filter((text) => text.startsWith('退出('))).toEqual([])
  })
})
