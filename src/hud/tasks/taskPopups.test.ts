import { beforeEach, expect, it } from 'vitest'
import { places } from '../../../content/tables/places'
import { TestClient } from '../../../test/client'
import { app, gameData } from '../../core/app'
import { EVENTTYPE } from '../../data/types/EventType'
import { TASKTYPE } from '../../data/types/TaskType'
import { TaskSubmitRequest } from '../../net/task/taskMessages'
import { ItemGrid } from '../../ui/grids/ItemGrid'

const { DIANJIN_TASK1, DIANJIN_TASK2, DAILYTASK_PRE_ID, CLUBTASK_PRE_ID } = TASKTYPE
const BOUNTY = 150000

let client: TestClient
beforeEach(async () => {
  client = await TestClient.onMap(places.town, { level: 30 })
})

const money = (yb: number) => Object.assign(gameData.selfPlayerInfo.moneyInfo, { yb })
const buy = () => client.tapText('点金')

it.each([
  [DIANJIN_TASK1, 60],
  [DIANJIN_TASK2, 188],
])('task %i costs %i ingots to complete at once', (taskId, price) => {
  const offer = () => app.eventBus.announce(EVENTTYPE.common_showTaskDianJinView, taskId)
  offer()
  money(price - 1)
  buy()
  expect(client.findText('点金')).toBeUndefined()
  client.seconds(0.5)
  offer()
  money(price)
  buy()
  client.tapText('确 认')
  expect(client.sent(TaskSubmitRequest)).toEqual([{ taskId, payFlag: 1 }])
  expect(client.findText('点金')).toBeUndefined()
})

it('tells beginners the level that unlocks the gold task', () => {
  gameData.selfPlayerInfo.level = 19
  app.eventBus.announce(EVENTTYPE.common_showTaskDianJinView, DIANJIN_TASK1)
  money(1000)
  buy()
  expect(client.findText('20级可开启点金任务')).toBeDefined()
  expect(client.findText('点金')).toBeDefined()
})

it.each([
  [DAILYTASK_PRE_ID, '已完成今日所有江湖轶事任务！', TASKTYPE.DAILYTASK_REWARDID],
  [CLUBTASK_PRE_ID, '完成十环帮派建设获得额外奖励！', TASKTYPE.CLUBTASK_REWARDID],
  [BOUNTY, '已完成今日所有悬赏告示任务！', TASKTYPE.CLUBTASK_REWARDID],
])('shows the reward for the ring of task %i for three seconds', (taskId, text, bagId) => {
  app.eventBus.announce(EVENTTYPE.common_taskRewardPanel, taskId)
  client.seconds(2)
  expect(client.findText(text)).toBeDefined()
  expect(client.nodes.filter((node) => node instanceof ItemGrid).length).toBe(
    gameData.templates.dropBagTemplateList.getLst(bagId) ? 1 : 0,
  )
  client.seconds(2.1)
  expect(client.findText(text)).toBeUndefined()
})
