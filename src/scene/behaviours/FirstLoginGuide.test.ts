import { expect, it } from 'vitest'
import { places } from '../../../content/tables/places'
import { TestClient } from '../../../test/client'
import { TASKTYPE } from '../../data/types/TaskType'
import { TaskAcceptRequest } from '../../net/task/taskMessages'

let client: TestClient

it.each([
  ['is accepted for a new player', places.bamboo, { level: 1 }, true],
  ['is not accepted for a player who has fought already', places.bamboo, { level: 1, exp: 5 }, false],
  ['is not accepted on other maps', places.town, { level: 1 }, false],
])('the first task %s', async (_, place, player, isTaken) => {
  client = await TestClient.onMap(place, player)
  client.seconds(2)
  expect(client.sent(TaskAcceptRequest)).toEqual(isTaken ? [{ taskId: TASKTYPE.firstTaskId }] : [])
})
