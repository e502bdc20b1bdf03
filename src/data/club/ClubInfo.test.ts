import { beforeEach, describe, expect, it } from 'vitest'
import { TestClient } from '../../../test/client'
import { app, gameData } from '../../core/app'
import type { GameEvent } from '../../core/GameEvent'
import {
  ClubGuessAnswer,
  ClubGuessRequest,
  ClubQuizResultAnswer,
  GongfaAnswer,
  HongbaoAnswer,
  WareHouseAnswer,
  WareHouseHistoryAnswer,
} from '../../net/club/clubGoodsMessages'
import {
  ClubInfoAnswer,
  ClubKickOutAnswer,
  ClubMemberAnswer,
  ClubMembersAnswer,
  ClubOwnDataAnswer,
  ClubPostAnswer,
  ClubResultAnswer,
  RoleClubAnswer,
} from '../../net/club/clubMessages'
import { ClubResult, UNFIT_LEVEL } from '../../net/club/clubResults'
import { fill, row } from '../tables/templateFile'
import { CHANNELTYPE } from '../types/ChannelType'
import { EVENTTYPE, type EventId } from '../types/EventType'
import { ClubHongbaoItemInfo } from './ClubHongbaoItemInfo'
import { ClubMemberInfo } from './ClubMemberInfo'

const OWN = 1
let client: TestClient
let announced: unknown[]
beforeEach(async () => {
  client = await TestClient.inGame({ roleId: OWN, roleName: '林小雨', clubId: 7 })
  announced = []
})

function listen(...ids: EventId<{ id?: number; roleId?: number } | undefined>[]) {
  const note = ({ type, data }: GameEvent<{ id?: number; roleId?: number } | undefined>) =>
    announced.push(data ? [type, data.id ?? data.roleId] : type)
  for (const id of ids) gameData.clubInfo.addEventListener(id, note, announced)
}

it('keeps the members sorted when they join, change or leave', () => {
  const { club_membersUpdate, club_memberListSingleUpdate, club_memberListSingleRemove } = EVENTTYPE
  const { clubInfo } = gameData
  const member = (roleId: number, values: Partial<ClubMemberInfo>) => row(ClubMemberInfo, { roleId, ...values })
  const order = () => clubInfo.memberList.map(({ roleId }) => roleId)
  client.receive(ClubMembersAnswer, {
    members: [
      member(1, { offlineTime: 100, job: 4 }),
      member(2, { offlineTime: 200 }),
      member(3, { online: true, job: 1, fightPower: 50 }),
      member(4, { online: true, job: 1, fightPower: 90 }),
      member(5, { online: true, job: 2 }),
    ],
  })
  expect(order()).toEqual([5, 4, 3, 2, 1])

  listen(club_membersUpdate, club_memberListSingleUpdate, club_memberListSingleRemove)
  client.receive(ClubPostAnswer, { roleId: 3, job: 4 })
  expect(order()).toEqual([5, 4, 3, 2, 1])
  client.receive(ClubMemberAnswer, { change: { operation: 0, changed: member(1, { online: true, job: 3 }) } })
  client.receive(ClubMemberAnswer, { change: { operation: 0, changed: member(6, {}) } })
  client.receive(ClubMemberAnswer, { change: { operation: -1, removed: 5 } })
  client.receive(ClubMemberAnswer, { change: { operation: -1, removed: 5 } })
  client.receive(ClubKickOutAnswer, { roleId: 5 })
  expect(order()).toEqual([3, 1, 4, 2, 6])
  expect(announced).toEqual([
    club_membersUpdate,
    [club_memberListSingleUpdate, 1],
    club_membersUpdate,
    [club_memberListSingleRemove, 5],
    club_membersUpdate,
  ])
})

describe('red packets', () => {
  const { club_hongbaoInfoUpdate, club_hongbaoItemUpdate, club_hongSceneIconRedDot } = EVENTTYPE
  const packet = (id: number, values: Partial<ClubHongbaoItemInfo> = {}) =>
    row(ClubHongbaoItemInfo, { id, roleId: 2, isPublish: true, totalNum: 3, ...values })
  const receive = (operation: number, ...changed: ReturnType<typeof packet>[]) =>
    client.receive(HongbaoAnswer, { change: { operation, changed } })
  const lists = () => gameData.clubInfo.clubHongBaoList.map((list) => list.map(({ id }) => id))

  it('are grouped by what the player can do with them, newest first', () => {
    listen(club_hongbaoInfoUpdate, club_hongbaoItemUpdate, club_hongSceneIconRedDot)
    receive(
      0,
      packet(10, { time: 100 }),
      packet(11, { time: 200 }),
      packet(12, { isPublish: false, roleId: OWN }),
      packet(13, { isPublish: false }),
      packet(14, { hasGetList: [...Array(150).keys(), OWN], totalNum: 200 }),
      packet(15, { hasGetList: [OWN], totalNum: 1 }),
    )
    expect(lists()).toEqual([[11, 10], [12], [13], [14], [15]])
    expect(announced.splice(0)).toEqual([club_hongbaoInfoUpdate, club_hongSceneIconRedDot])

    receive(1, packet(10, { hasGetList: [OWN] }))
    expect(announced.splice(0)).toEqual([[club_hongbaoItemUpdate, 10]])
    receive(1, packet(12, { roleId: OWN }))
    expect(announced.splice(0)).toEqual([[club_hongbaoItemUpdate, 12], club_hongSceneIconRedDot])
    expect(lists()).toEqual([[11, 12], [], [13], [10, 14], [15]])

    client.receive(HongbaoAnswer, { change: { operation: -1, removed: [13, 99] } })
    expect(announced.splice(0)).toEqual([club_hongbaoInfoUpdate])
    client.receive(HongbaoAnswer, { change: { operation: -1, removed: [11] } })
    expect(announced).toEqual([club_hongSceneIconRedDot, club_hongbaoInfoUpdate])
  })

  it.each([
    [10, 1, '天天首充精打细算'],
    [17, 2, '单日累充壕气侧漏'],
    [147, 6, '财大气粗壕情万丈'],
    [148, -1, ''],
  ])('of type %i are of kind %i', (type, keyType, title) => {
    receive(0, packet(1, { type }))
    expect(gameData.clubInfo.clubHongBaoList[0]).toMatchObject([{ keyType, title }])
  })
})

it('the warehouse holds each item once and lists its history newest first', () => {
  const { clubInfo } = gameData
  const item = (id: number, templateId: number) => ({ id, templateId, rollProperties: [] })
  client.receive(WareHouseAnswer, { change: { operation: 1, changed: [item(1, 10), item(2, 20)] } })
  client.receive(WareHouseAnswer, { change: { operation: 1, changed: [item(2, 21), item(3, 30)] } })
  client.receive(WareHouseAnswer, { change: { operation: 2, changed: [item(4, 40)] } })
  client.receive(WareHouseAnswer, { change: { operation: -1, removed: [1, 9] } })
  expect(clubInfo.wareHouseItemList.map(({ id, templateId }) => [id, templateId])).toEqual([
    [2, 21],
    [3, 30],
  ])
  const entry = (donateName: string) => ({
    ...{ templateId: 10, operation: 1, donateName, rollProperties: [], donateTime: 5 },
  })
  client.receive(WareHouseHistoryAnswer, { operation: 0, entries: [entry('甲'), entry('乙')] })
  client.receive(WareHouseHistoryAnswer, { operation: 1, entries: [entry('丙'), entry('丁')] })
  expect(clubInfo.warehouseHistory.map(({ donateName }) => donateName)).toEqual(['丁', '丙', '甲', '乙'])
  expect(clubInfo.warehouseHistory[0]).toMatchObject({ id: 1, templateId: 10, operation: 1, donateTime: 5 })
})

describe('the quiz', () => {
  const lines = () => gameData.chatInfo.getChannelList(CHANNELTYPE.club).map(({ message }) => message)

  it('praises the player with the right answer, whose name cannot contain a link', () => {
    client.receive(ClubGuessAnswer, { name: '林小雨' })
    client.receive(ClubGuessAnswer, { name: '{4$1$1$来$1$0$0$0}\n' })
    expect(lines()[0]).toBe('[0x04c416]林小雨[-]学识渊博，回答正确！')
    expect(lines()[1]).not.toMatch(/\{\d|\n/)
  })

  it.each([
    [[], undefined],
    [['甲'], '第一名 : [0xe62e2e]甲[-]'],
    [['甲', '乙', '丙'], '甲[-] ; 第二名 :  [0xe2b254]乙[-] ;  第三名: [0x04c416]丙[-]'],
  ])('names the three best players: %j', (names, ending) => {
    gameData.clubInfo.questionCount = 9
    client.receive(ClubQuizResultAnswer, { best: names.map((name, i) => ({ place: i + 1, name })).reverse() })
    const [closing, winners] = lines()
    expect(closing).toContain('一共答对8题')
    if (ending) expect(winners?.endsWith(ending)).toBe(true)
    else expect(winners).toBeUndefined()
  })

  it('sends the letters of an answer in reverse order', () => {
    const sent = () => [...(client.socket.sent.at(-1)?.subarray(4) ?? [])]
    app.clubMessageSender.sendAnswerClubQuestion('abc')
    expect(sent()).toEqual([3, 0, 0, 0, 99, 0, 0, 0, 98, 0, 0, 0, 97])
    app.clubMessageSender.sendAnswerClubQuestion('长'.repeat(300))
    expect(client.sent(ClubGuessRequest).at(-1)?.guess).toBe('长'.repeat(255))
  })
})

it('each skill unlocks at the level in its row of the table', () => {
  fill(gameData.templates.costTemplateList, [
    { id: 21, value: 10 },
    { id: 214, value: 35 },
  ])
  const { clubInfo } = gameData
  expect([3, 12].map((attribute) => clubInfo.getClubGongfaNeedLevel(attribute))).toEqual([10, 35])
  client.receive(GongfaAnswer, {
    levels: new Map([
      [3, 1],
      [12, 2],
    ]),
  })
  client.receive(GongfaAnswer, { levels: new Map([[3, 5]]) })
  expect(clubInfo.gongfaAttrList).toEqual(
    new Map([
      [3, 5],
      [12, 2],
    ]),
  )
})

it.each([
  ['恭喜您成功加入青云阁帮派', ClubResult.joined, '青云阁'],
  ['很遗憾，青云阁帮派拒绝了您的帮派申请', ClubResult.refused, '青云阁'],
  ['不满足等级要求', ClubResult.unfit, UNFIT_LEVEL],
  ['不满足战力要求', ClubResult.unfit, ''],
  ['单笔发放金额不得超过1000元宝', ClubResult.hongbaoLimit, ''],
])('shows the result of a request: %s', (text, type, clubName) => {
  client.receive(ClubResultAnswer, { type, clubName })
  client.tick()
  expect(client.texts).toContain(text)
})

it("keeps only the guild's header after the player has left it", () => {
  const { clubInfo } = gameData
  const levels = [
    { level: 1, maxMember: 30 },
    { level: 2, maxMember: 35 },
  ]
  fill(gameData.templates.clubLevelTemplateList, levels)
  client.receive(
    ClubInfoAnswer,
    row(ClubInfoAnswer, { id: 7, name: '青云阁', level: 2, wealth: 9, modifyNoticeNum: 3 }),
  )
  client.receive(ClubOwnDataAnswer, row(ClubOwnDataAnswer, { selfJob: 4, weekBanggong: 5 }))
  client.receive(ClubMembersAnswer, { members: [row(ClubMemberInfo, { roleId: 2 })] })
  expect([clubInfo.getMaxMemberCount(), clubInfo.getMaxMemberCount(99), clubInfo.canRename()]).toEqual([35, 30, true])
  app.eventBus.announce(EVENTTYPE.global_dayUpdate)
  expect(clubInfo.modifyNoticeNum).toBe(0)

  const gone = { clubId: 0, clubName: '', clubJob: 0, clubLevel: 0 }
  client.receive(RoleClubAnswer, { roleId: 2, ...gone })
  expect(clubInfo.name).toBe('青云阁')
  client.receive(RoleClubAnswer, { roleId: OWN, ...gone })
  const { id, name, selfJob, wealth, memberList, weekBanggong } = clubInfo
  expect([id, name, selfJob, wealth, memberList, weekBanggong]).toEqual([7, '青云阁', 4, 0, [], 0])
  expect(clubInfo.canRename()).toBe(false)
})
