import { beforeEach, expect, it } from 'vitest'
import { places } from '../../../content/tables/places'
import { TestClient } from '../../../test/client'
import { gameData } from '../../core/app'
import { row } from '../../data/tables/templateFile'
import { TeamInviteInfo } from '../../data/team/TeamInviteInfo'
import { AchievementReachedAnswer, AchievementsAnswer } from '../../net/achievement/achievementMessages'
import { FriendApplyAnswer } from '../../net/friend/friendMessages'
import { TeamInvitationAnswer } from '../../net/team/teamMessages'

let client: TestClient
beforeEach(async () => {
  client = await TestClient.onMap(places.town)
})

const reach = (bigtype: number) => {
  const [{ id, description } = { id: 0, description: '' }] =
    gameData.templates.achieveTemplateList.getGroupList()[bigtype - 1]?.[0] ?? []
  client.receive(AchievementReachedAnswer, { id })
  return description
}

const ask = () => gameData.ask('？', () => {})

it('replaces the notice when another achievement follows, and removes it seven seconds after the first', () => {
  const first = reach(2)
  expect(client.sees('成就达成', first)).toHaveLength(2)
  client.seconds(2)
  const second = reach(3)
  expect(client.sees(first, second)).toEqual([second])
  client.seconds(3.9)
  expect(client.sees('成就达成', second)).toHaveLength(2)
  client.seconds(1.2)
  expect(client.sees('成就达成', second)).toEqual([])
  client.seconds(1)
  const third = reach(4)
  expect(client.sees('成就达成', third)).toHaveLength(2)
})

it.each([
  ['waits until an earlier question is answered', [ask, () => reach(2)]],
  ['disappears while a later question covers it', [() => reach(2), ask]],
])('%s', (_, steps) => {
  for (const step of steps) step()
  client.tick(2)
  expect(client.sees('成就达成')).toEqual([])
  client.tapText('确 认')
  client.tick(2)
  expect(client.sees('成就达成')).toHaveLength(1)
})

it.each([
  ['returns if the player has hardly seen it', 1, 1],
  ['does not return if the player has had time to read it', 3, 0],
])('%s', (_, seconds, count) => {
  reach(2)
  client.seconds(seconds)
  ask()
  client.tick(2)
  client.tapText('确 认')
  client.tick(2)
  expect(client.sees('成就达成')).toHaveLength(count)
})

it('does not appear if the player has claimed the achievement meanwhile', () => {
  ask()
  reach(2)
  const claimedIds = Object.keys(gameData.achievementInfo.achievementInfoList).map(Number)
  client.receive(AchievementsAnswer, { points: 0, claimedIds, claimableIds: [] })
  client.tapText('确 认')
  client.tick(2)
  expect(client.sees('成就达成')).toEqual([])
})

it('does not cover the buttons for invitations', () => {
  client.receive(FriendApplyAnswer, row(FriendApplyAnswer, { roleId: 2 }))
  client.receive(TeamInvitationAnswer, { invitation: row(TeamInviteInfo, { leaderId: 2 }) })
  reach(2)
  client.tick(30)
  // The lower edge of the second button.
  client.tapAt({ x: 434, y: 230 })
  client.tick(5)
  expect(client.sees('组队邀请')).toHaveLength(1)
})

it('shows no notice for steps of a skill quest', () => {
  reach(8)
  expect(client.sees('成就达成')).toEqual([])
})
