import { beforeEach, expect, it } from 'vitest'
import { places } from '../../../content/tables/places'
import { TestClient } from '../../../test/client'
import { app, gameData } from '../../core/app'
import { FriendItemInfo } from '../../data/friend/FriendItemInfo'
import { row } from '../../data/tables/templateFile'
import { MODULETYPE } from '../../data/types/ModuleType'
import {
  FriendAddRequest,
  FriendApplyAnswer,
  FriendFindAnswer,
  FriendFindRequest,
  FriendListAnswer,
  FriendRecommendAnswer,
  FriendRecommendRequest,
  FriendRefreshAnswer,
  FriendRefreshRequest,
  FriendReplyRequest,
} from '../../net/friend/friendMessages'
import { FriendAddListItem } from './FriendAddListItem'

let client: TestClient
beforeEach(async () => {
  client = await TestClient.onMap(places.town, { level: 300 })
  gameData.selfPlayerInfo.serverId = 8
  client.open(MODULETYPE.shejiao)
})

const player = (roleId: number, level = 60) => ({
  ...{ roleId, name: `侠${roleId}`, level, touxian: 0, fightValue: 5, serverId: 1, career: 1, careerLv: 0 },
})
const cells = () => client.nodes.filter((node) => node instanceof FriendAddListItem).length

// Recommended players

const recommend = (count: number) => {
  client.receive(FriendRecommendAnswer, { players: Array.from({ length: count }, (_, i) => player(i + 2)) })
  client.tick(3)
}
const asked = () => client.sent(FriendAddRequest).map(({ serverId, name }) => `${name}@${serverId}`)

it('recommends players once, and asks them one by one or all together', () => {
  client.tapText('添加好友')
  expect([client.sent(FriendRecommendRequest).length, cells()]).toEqual([1, 0])
  recommend(8)
  expect(cells()).toBe(6)
  client.tapText('加好友')
  expect(asked()).toEqual(['侠7@8'])
  client.tapNamed('closeBtn')
  client.tapText('添加好友')
  client.tick(3)
  expect([client.sent(FriendRecommendRequest).length, client.texts.filter((text) => text === '已申请').length]).toEqual(
    [1, 1],
  )
  client.tapText('全部添加', '全部添加')
  expect([asked().length, client.texts.filter((text) => text === '已申请').length]).toEqual([7, 6])
})

it.each([
  ['该好友已存在', 60],
  ['该玩家等级不足', 0],
])('asks nobody: %s', (refusal, level) => {
  const friends = level > 0 ? [row(FriendItemInfo, player(2))] : []
  client.receive(FriendListAnswer, { lists: [[], friends, [], []] })
  client.tapText('添加好友')
  client.receive(FriendRecommendAnswer, { players: [player(2, level)] })
  client.tick(3)
  client.tapText('加好友')
  expect([client.sees(refusal).length, asked()]).toEqual([1, []])
})

it('finds a player by name, and recommends others three times', () => {
  client.tapText('添加好友')
  recommend(3)
  client.tapText('查 找')
  expect(client.sees('输入内容为空')).toHaveLength(1)
  client.type('labelLayer', '阿 青')
  client.tapText('查 找')
  expect(client.sent(FriendFindRequest)).toEqual([{ serverId: 8, name: '阿青' }])
  client.receive(FriendFindAnswer, { ...player(99), name: '阿青' })
  client.tick(3)
  expect([cells(), client.sees('阿青').length]).toEqual([1, 1])
  for (const count of [1, 2, 3, 3]) {
    client.tapText('换一批', '换一批')
    client.receive(FriendRefreshAnswer, { count })
  }
  client.tick(3)
  expect([client.sent(FriendRefreshRequest).length, cells()]).toEqual([3, 3])
})

// Applications

const apply = (...ids: number[]) => {
  for (const id of ids) client.receive(FriendApplyAnswer, player(id))
}
const answers = () => client.sent(FriendReplyRequest).map(({ roleId, accept }) => [roleId, accept])
const waiting = () => gameData.friendInfo.applyList.map(({ roleId }) => roleId)

it.each([
  ['同 意', true],
  ['拒 绝', false],
])('%s answers one application and closes the list', (text, accept) => {
  apply(2, 3, 4)
  client.tapText('好友申请')
  client.tick(3)
  expect(cells()).toBe(3)
  client.tapText(text)
  expect([answers(), waiting(), cells()]).toEqual([[[4, accept]], [2, 3], 0])
  client.tapText('好友申请')
  client.tick(3)
  expect(cells()).toBe(2)
})

it('the button has a red dot until the list was opened, and again for new applications', () => {
  const hasDot = () => client.named('applyBtn').children.length > 1
  const seen = [hasDot()]
  const see = () => seen.push(hasDot())
  apply(2, 3)
  see()
  client.tapText('好友申请')
  see()
  client.tick(3)
  client.tapText('同 意')
  see()
  client.tapText('好友申请')
  client.tick(3)
  client.tapText('同 意')
  see()
  expect(seen).toEqual([false, true, false, true, false])
})

it.each([
  ['全部同意', [2, 3]],
  ['清空列表', []],
])('%s empties the list, which stays open', (text, accepted) => {
  apply(2, 3)
  client.tapText('好友申请')
  client.tapText(text)
  expect([answers(), waiting(), client.sees('暂无申请')]).toEqual([accepted.map((id) => [id, true]), [], ['暂无申请']])
})

it('a player who is blocked no longer waits for an answer', () => {
  apply(2, 3)
  app.selfDataMessageSender.sendAddBlackList(2)
  expect(waiting()).toEqual([3])
})
