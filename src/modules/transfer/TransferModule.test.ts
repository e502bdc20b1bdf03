import { beforeEach, expect, it } from 'vitest'
import { places } from '../../../content/tables/places'
import { TestClient } from '../../../test/client'
import { FakeEffect } from '../../../test/FakeEffect'
import { app, gameData } from '../../core/app'
import { FIGURETYPE } from '../../data/types/FigureType'
import { MODULETYPE } from '../../data/types/ModuleType'
import { RoleCareerAnswer } from '../../net/player/playerMessages'
import { TaskListAnswer } from '../../net/task/taskMessages'
import { TransferRequest } from '../../net/world/worldMessages'

let client: TestClient
beforeEach(async () => {
  client = await TestClient.onMap(places.town, { level: 300, careerLevel: 0 })
})

/** Sends the state of a career task: its remaining count, or that it was handed in. */
function receive(level: number, stage: number, left?: number) {
  const task = gameData.zhuanZhiInfo.getZhuanInfoList(level)?.at(stage)
  if (!task) throw new Error(`Level ${level} has no task ${stage}`)
  const state = left === undefined ? { isSubmitted: true, unused: 0 } : { isNewAccept: false, progress: [left] }
  client.receive(TaskListAnswer, {
    tasks: [{ groupId: task.groupId, taskId: task.id, leftHuanNum: 0, stage: state }],
  })
}
const open = () => client.open(MODULETYPE.transfer)
const become = (careerLevel: number) => client.receive(RoleCareerAnswer, { roleId: 1, career: 1, careerLevel })

it('opens with the next level; later levels open one by one', () => {
  receive(1, 0, 12)
  open()
  expect(client.sees('阶段一：筋骨之试', '立即前往', '一键完成')).toHaveLength(2)
  client.tapText('二转')
  expect(client.sees('请完成上一级转职任务', '阶段一：筋骨之试')).toHaveLength(2)
  receive(1, -1)
  client.tapText('二转')
  expect(client.sees('阶段一：真气之试')).toHaveLength(1)
  client.tapText('一转')
  expect(client.sees('此转已成，江湖路更宽', '立即前往')).toHaveLength(1)
})

it('shows the last level when all are reached', () => {
  gameData.selfPlayerInfo.careerLevel = 3
  receive(3, -1)
  open()
  expect(client.sees('此转已成，江湖路更宽')).toHaveLength(1)
})

it('lets players pay for the last career level', () => {
  Object.assign(gameData.selfPlayerInfo, { careerLevel: 2 }).moneyInfo.yb = 999
  receive(3, 0, 3)
  open()
  client.tapText('一键完成', '确 认')
  expect([client.sees('您的元宝不足\n\n是否充值?').length, client.sent(TransferRequest)]).toEqual([1, []])
  client.tapText('取 消')
  gameData.selfPlayerInfo.moneyInfo.yb = 1000
  client.tapText('一键完成', '确 认')
  expect([client.sent(TransferRequest).length, client.sees('转 职')]).toEqual([1, []])
  // The answer has not arrived yet.
  open()
  client.tapText('一键完成', '确 认')
  expect(client.sent(TransferRequest)).toHaveLength(1)
})

it('lists the tasks of a level with their progress', () => {
  receive(1, 0, 12)
  open()
  client.tapText('阶 段')
  expect(client.sees('筋骨之试', '8/20')).toHaveLength(2)
  // The role continues to fight behind the panel.
  receive(1, 0, 5)
  expect(client.sees('15/20')).toHaveLength(1)
  client.tapText('阶段二')
  expect(client.sees('破军之令', '0/1')).toHaveLength(2)
})

it.each([false, true])('closes and celebrates a new career level, with light: %s', (hasLight) => {
  const effects: FakeEffect[] = []
  app.effectFactory.registerMaker((id) => {
    if (id !== FIGURETYPE.ZHUANZHI_SUCCESS || !hasLight) return undefined
    return effects[effects.push(new FakeEffect(id)) - 1]
  })
  open()
  // A dialog hides all windows.
  app.layerManager.panelLayer.setVisible(false)
  become(1)
  client.tick(200)
  app.layerManager.panelLayer.setVisible(true)
  expect(client.sees('转 职', '确 定')).toEqual([])
  client.tick(200)
  const [effect] = effects
  expect(client.sees('确 定')).toHaveLength(hasLight ? 0 : 1)
  effect?.ended?.({} as never)
  client.tick(200)
  expect(client.sees('恭喜大侠成功转职为')).toHaveLength(1)
  client.tapText('确 定')
  expect(client.sees('确 定')).toEqual([])
})
