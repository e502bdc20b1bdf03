import { beforeEach, expect, it } from 'vitest'
import { TestClient } from '../../../test/client'
import { listen } from '../../../test/events'
import { gameData } from '../../core/app'
import {
  FriendAddAnswer,
  FriendApplyAnswer,
  FriendFindAnswer,
  FriendListAnswer,
  FriendOnlineAnswer,
  FriendRecommendAnswer,
} from '../../net/friend/friendMessages'
import { row } from '../tables/templateFile'
import { EVENTTYPE } from '../types/EventType'
import { FriendItemInfo } from './FriendItemInfo'

const { common_friendOnlineUpdate, common_friendApplyUpdate, common_friendRecommendUpdate } = EVENTTYPE

let client: TestClient
/** Events of the model. */
let announced: unknown[]

beforeEach(async () => {
  client = await TestClient.inGame()
  announced = []
  const events = [common_friendOnlineUpdate, common_friendApplyUpdate, common_friendRecommendUpdate]
  listen(announced, gameData.friendInfo, ...events)
})

const friend = (roleId: number, online: boolean, clubName = '') => row(FriendItemInfo, { roleId, online, clubName })

it('lists online players first and updates their state in every list', () => {
  const { friendInfo } = gameData
  const friends = [friend(1, false), friend(2, true, '青云阁'), friend(3, false), friend(4, true)]
  client.receive(FriendListAnswer, { lists: [[friend(3, false)], friends, [], [friend(5, true)]] })
  expect(friendInfo.friendLists[1]?.map(({ roleId }) => roleId)).toEqual([2, 4, 1, 3])
  expect(friendInfo.getOnlineFriends().map(({ clubName }) => clubName)).toEqual(['青云阁', '无'])
  expect([friendInfo.isMyFriend(3), friendInfo.isMyFriend(5), friendInfo.isInBlackList(5)]).toEqual([true, false, true])

  client.receive(FriendOnlineAnswer, { roleId: 3, online: true })
  expect([friendInfo.getTypeOnLineCount(0), friendInfo.getTypeOnLineCount(1)]).toEqual([1, 3])
  expect(announced).toEqual(Array(2).fill([common_friendOnlineUpdate, [3, true]]))
})

it('a player who applies again keeps the place in the list', () => {
  const ask = (roleId: number, level: number) =>
    client.receive(FriendApplyAnswer, row(FriendApplyAnswer, { roleId, level }))
  ask(1, 20)
  ask(2, 30)
  ask(1, 21)
  expect(gameData.friendInfo.applyList).toMatchObject([{ roleId: 1, level: 21 }, { roleId: 2 }])
  gameData.friendInfo.removeResponseInfo(9)
  expect(announced).toHaveLength(4)
})

it('a search result does not change the recommendations', () => {
  const stranger = { name: '石敢当', level: 9, touxian: 0, fightValue: 5, serverId: 1, career: 1, careerLv: 0 }
  client.receive(FriendRecommendAnswer, { players: [{ roleId: 3, ...stranger }] })
  client.receive(FriendFindAnswer, row(FriendFindAnswer, { roleId: 7, name: '阿青' }))
  expect(gameData.friendInfo).toMatchObject({ recommendList: [{ roleId: 3, applied: false }], hastjList: true })
  expect(announced).toMatchObject([common_friendRecommendUpdate, [common_friendRecommendUpdate, [{ roleId: 7 }]]])
})

it('shows the result of a friend request', () => {
  client.receive(FriendAddAnswer, { result: 1 })
  client.receive(FriendAddAnswer, { result: 9 })
  expect(client.texts).toContain('玩家当前不在线')
})
