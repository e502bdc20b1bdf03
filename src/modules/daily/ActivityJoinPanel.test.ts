import { beforeEach, expect, it } from 'vitest'
import { places } from '../../../content/tables/places'
import { TestClient } from '../../../test/client'
import { dataOf } from '../../../test/events'
import { app, gameData } from '../../core/app'
import { COPYTYPE } from '../../data/types/CopyType'
import { EVENTTYPE } from '../../data/types/EventType'
import { TIMINGACTIVITYTPYE } from '../../data/types/TimingActivityType'
import { ActivityIconAnswer } from '../../net/world/worldMessages'
import { ActivityJoinPanel } from './ActivityJoinPanel'

const { QUESTION, HUSONG, HUSONG2, WAR_JIANGE, CLUB_ZHENGBA } = TIMINGACTIVITYTPYE

let client: TestClient
beforeEach(async () => {
  client = await TestClient.onMap(places.town, { level: 300 })
})

const begin = (type: number) => client.receive(ActivityIconAnswer, { type, state: 1, startTime: 0, endTime: 900 })
const invited = () => client.sees('大话江湖', '藏剑阁')

it('invites to the newest activity, and again until the player has answered', () => {
  begin(QUESTION)
  begin(WAR_JIANGE)
  expect(invited()).toEqual(['藏剑阁'])
  client.tapNamed('closeBtn')
  begin(WAR_JIANGE)
  expect(invited()).toEqual([])
  begin(QUESTION)
  expect(invited()).toEqual(['大话江湖'])
  const asked = dataOf(app.eventBus, EVENTTYPE.showAnswerPanel)
  client.tapText('立即参加')
  begin(QUESTION)
  expect([asked.length, client.nodes.some((node) => node instanceof ActivityJoinPanel)]).toEqual([1, false])
})

it('removes invitations to activities that are over', () => {
  begin(QUESTION)
  client.receive(ActivityIconAnswer, { type: HUSONG, state: 2, startTime: 0, endTime: 900 })
  expect(invited()).toEqual(['大话江湖'])
  client.receive(ActivityIconAnswer, { type: QUESTION, state: 2, startTime: 0, endTime: 900 })
  expect(invited()).toEqual([])
})

it('waits until the player has left a dungeon', async () => {
  begin(QUESTION)
  gameData.copyInfo.copyId = COPYTYPE.COPY_EXP
  await client.enterMap(places.bamboo)
  begin(WAR_JIANGE)
  expect(invited()).toEqual([])
  gameData.copyInfo.copyId = 0
  await client.enterMap(places.town)
  expect(invited()).toEqual(['藏剑阁'])
})

it.each([HUSONG, HUSONG2])('walks to the NPC who offers escorts (%i)', (type) => {
  begin(type)
  const walks = dataOf(app.eventBus, EVENTTYPE.trigger_walkToNpc)
  client.tapText('立即参加')
  expect(walks).toEqual([gameData.templates.npcTemplateList.ESCORT_NPC_ID])
})

it('shows the guild contest in the guild window', () => {
  begin(CLUB_ZHENGBA)
  client.tapText('立即参加')
  client.tick(5)
  expect(client.sees('帮 派')).toEqual(['帮 派'])
})
