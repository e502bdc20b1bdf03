import { beforeEach, expect, it, vi } from 'vitest'
import { places } from '../../../../content/tables/places'
import { TestClient } from '../../../../test/client'
import { gameData } from '../../../core/app'
import { ClubHongbaoDetailInfo } from '../../../data/club/ClubHongbaoDetailInfo'
import { ClubHongbaoItemInfo } from '../../../data/club/ClubHongbaoItemInfo'
import { ClubHongbaoRecordInfo } from '../../../data/club/ClubHongbaoRecordInfo'
import { VIP_HONGBAO } from '../../../data/club/hongbaoKinds'
import { row } from '../../../data/tables/templateFile'
import { MODULETYPE } from '../../../data/types/ModuleType'
import { PANELTABTYPE } from '../../../data/types/PanelTabType'
import {
  HongbaoAnswer,
  HongbaoDetailAnswer,
  HongbaoDetailRequest,
  HongbaoGetAnswer,
  HongbaoGetRequest,
  HongbaoIssueRequest,
  HongbaoRecordAnswer,
  VipHongbaoCountAnswer,
} from '../../../net/club/clubGoodsMessages'
import { RoleClubAnswer } from '../../../net/club/clubMessages'
import { NxRichText } from '../../../ui/text/NxRichText'
import { ClubHongbaoItemPanel } from './ClubHongbaoItemPanel'

const [OWN, OTHER] = [1, 2]
const FIRST_RECHARGE = 10

let client: TestClient
beforeEach(async () => {
  client = await TestClient.onMap(places.town, { roleId: OWN, roleName: '顾长风', level: 300 })
  client.receive(RoleClubAnswer, { roleId: OWN, clubId: 7, clubName: '听雨楼', clubJob: 1, clubLevel: 1 })
})

type Packet = Partial<ClubHongbaoItemInfo>
const packet = (values: Packet) =>
  row(ClubHongbaoItemInfo, {
    roleId: OTHER,
    name: '沈青梧',
    type: FIRST_RECHARGE,
    isPublish: true,
    totalNum: 2,
    ...values,
  })
const bring = (...packets: Packet[]) =>
  client.receive(HongbaoAnswer, { change: { operation: 0, changed: packets.map(packet) } })
const change = (values: Packet) =>
  client.receive(HongbaoAnswer, { change: { operation: 1, changed: [packet(values)] } })
function open() {
  client.open(MODULETYPE.club, PANELTABTYPE.clubHongBaoView, PANELTABTYPE.clubInfo)
}

it('opens a packet once, then lists the shares', () => {
  bring({ id: 5 })
  open()
  client.tapText('开', '开')
  expect(client.sent(HongbaoGetRequest)).toEqual([{ roleId: OTHER, type: FIRST_RECHARGE, id: 5 }])
  change({ id: 5, hasGetList: [3, OWN] })
  client.receive(HongbaoGetAnswer, { id: 5, type: FIRST_RECHARGE, result: 1 })
  expect(client.sent(HongbaoDetailRequest)).toEqual([{ id: 5 }])
  const takers = [
    { nickName: '柳三更', career: 1, careerLv: 0, money: 44 },
    { nickName: '顾长风', career: 2, careerLv: 0, money: 44 },
  ]
  const detail = (id: number) =>
    client.receive(HongbaoDetailAnswer, {
      detail: row(ClubHongbaoDetailInfo, { id, roleId: OTHER, type: FIRST_RECHARGE, totalMoney: 88, takers }),
    })
  detail(4)
  expect(client.sees('柳三更')).toEqual([])
  detail(5)
  client.tick()
  expect(client.sees('沈青梧的红包', '已领取2/2个红包，共88绑定元宝', '柳三更', '手慢了，红包已派完')).toHaveLength(3)
  // Of equal shares, only the first one is marked as the largest.
  expect(client.nodes.filter(({ name }) => name === 'winnerIcon')).toHaveLength(1)
  client.tapAt({ x: 20, y: 20 })
  expect(client.sees('沈青梧的红包', '红包已派完')).toEqual(['红包已派完'])
})

it('lists 48 packets at most, closed ones first; each keeps its place when it changes', () => {
  const many = [...Array(49).keys()].map((i) => ({ id: i + 1, time: 100 - i }))
  bring(...many, { id: 50, roleId: OWN, isPublish: false })
  open()
  change({ id: 48, time: 53, hasGetList: [OWN] })
  const list = client.named('hbScrollView__1')
  for (let i = 0; i < 12; i++) client.drag(list, 0, 400)
  client.seconds(2)
  expect(client.sees('发', '开', '红包已领取')).toEqual(['开', '红包已领取'])
  bring()
  expect(client.sees('暂无红包')).toHaveLength(1)
})

it('records what packets are worth, except those that players pay for', () => {
  const write = vi.spyOn(NxRichText.prototype, 'pushBackElement')
  const records = [FIRST_RECHARGE, VIP_HONGBAO].map((type) => row(ClubHongbaoRecordInfo, { type, name: '沈青梧' }))
  client.receive(HongbaoRecordAnswer, { records })
  open()
  const text = write.mock.calls.map(([, , , words]) => words).join('')
  expect(text).toContain('沈青梧天天首充精打细算，获得价值88绑元的红包。')
  expect(text).toContain('沈青梧V6封红包，获得元宝红包。')
})

it('splits an earned packet into ten shares or more, up to one per member', () => {
  bring({ id: 6, roleId: OWN, isPublish: false })
  gameData.clubInfo.memberNum = 11
  open()
  client.tapText('发')
  expect(client.textsAfter(() => client.tapNamed('minusBtn'), '最少发10个红包')).toHaveLength(1)
  client.tapNamed('addBtn')
  expect(client.textsAfter(() => client.tapNamed('addBtn'), '最多只能发11个红包')).toHaveLength(1)
  client.tapNamed('sendBtn')
  expect(client.sent(HongbaoIssueRequest)).toEqual([{ id: 6, type: FIRST_RECHARGE, money: 88, count: 11 }])
  expect(client.sees('红包金额')).toEqual([])
})

it('lets players of VIP level 6 give their own ingots, within limits', () => {
  const { clubInfo, selfPlayerInfo } = gameData
  clubInfo.memberNum = 20
  selfPlayerInfo.moneyInfo.yb = 600
  open()
  expect(client.textsAfter(() => client.tapNamed('sendGiftBtn'), 'vip等级不足')).toHaveLength(1)
  selfPlayerInfo.vipLevel = 6
  client.tapNamed('sendGiftBtn')
  const type = (field: string, ...keys: string[]) => {
    client.tapNamed(field)
    client.tapText(...keys)
    client.tapAt({ x: 20, y: 20 })
  }
  const send = () => client.tapNamed('sendBtn')
  client.tapNamed('numAddBtn')
  expect(client.textsAfter(send, '发放金额不能低于红包个数')).toHaveLength(1)
  type('valueBg', '3', '0')
  expect(client.textsAfter(send, '红包个数最多只能发20个')).toHaveLength(1)
  client.tapNamed('numMinusBtn')
  for (const [digits, refusal] of [
    ['0', '发放金额不能少于1'],
    ['10011', '单笔发放金额不得超过1000元宝'],
    ['601', '元宝不足'],
  ] as const) {
    type('valueBg', ...digits)
    expect(client.textsAfter(send, refusal)).toEqual([refusal])
  }
  type('valueBg', '5', '0', '0')
  expect(client.textOf('yuanbaoLabel')).toBe('500')
  send()
  expect(client.sent(HongbaoIssueRequest)).toEqual([{ id: 0, type: VIP_HONGBAO, money: 500, count: 20 }])

  client.receive(VipHongbaoCountAnswer, { count: 10 })
  client.tapNamed('sendGiftBtn')
  expect(client.sees('今日可发红包次数（0/10）')).toHaveLength(1)
  expect(client.textsAfter(send, '每人每天最多可以发10次该红包')).toHaveLength(1)
  expect([client.sent(HongbaoIssueRequest).length, client.sees('花费')]).toEqual([1, []])
})

it('opens a single packet with its seal', () => {
  new ClubHongbaoItemPanel(new ClubHongbaoItemInfo(packet({ id: 8 }))).show()
  client.tapNamed('openBtn')
  expect([client.sent(HongbaoGetRequest), client.sees('沈青梧')]).toEqual([
    [{ roleId: OTHER, type: FIRST_RECHARGE, id: 8 }],
    [],
  ])
})
