import { beforeEach, describe, expect, it } from 'vitest'
import { places } from '../../../content/tables/places'
import { TestClient } from '../../../test/client'
import { visibleNodes } from '../../../test/visibleNodes'
import { app, gameData } from '../../core/app'
import { DailyTemplateInfo } from '../../data/tables/DailyTemplateInfo'
import { row } from '../../data/tables/templateFile'
import { COPYTYPE } from '../../data/types/CopyType'
import { DAILYTYPE } from '../../data/types/DailyType'
import { MODULETYPE } from '../../data/types/ModuleType'
import { MONEYTYPE } from '../../data/types/MoneyType'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { TASKTYPE } from '../../data/types/TaskType'
import { TIMINGACTIVITYTPYE } from '../../data/types/TimingActivityType'
import { ArenaAnswer, ArenaRequest } from '../../net/arena/arenaMessages'
import { CopyEnterCountAnswer } from '../../net/copy/copyMessages'
import {
  EnterOfflineRequest,
  LivenessAnswer,
  LivenessAwardRequest,
  RecoverAnswer,
  RecoverOffersAnswer,
  RecoverRequest,
} from '../../net/daily/dailyMessages'
import { TaskListAnswer } from '../../net/task/taskMessages'
import { ActivityIconAnswer } from '../../net/world/worldMessages'
import { NxLabel } from '../../ui/display/NxLabel'
import type { NxNode } from '../../ui/display/NxNode'
import { RichLabel } from '../../ui/text/RichLabel'
import { DailyItemView1 } from './DailyItemView1'
import { DailyModule } from './DailyModule'

const { dailyTab1, dailyTab2, dailyTab3 } = PANELTABTYPE
const { COPY_EXP } = COPYTYPE

let client: TestClient
beforeEach(async () => {
  client = await TestClient.onMap(places.town, { level: 300 })
})

const open = (tab: number) => client.open(MODULETYPE.daily, tab)
const isOpen = () => client.sees('日 常').length > 0
/** Taps the button of the first row. */
const go = () => {
  const [first] = client.nodes.filter((node) => node.name === 'btn_go')
  if (first) client.tap(first)
}
const textsOf = (node: NxNode) =>
  [...visibleNodes(node)].flatMap((part) => {
    const text = part instanceof NxLabel || part instanceof RichLabel ? part.getString() : ''
    return text || []
  })

describe('a task of the day', () => {
  const show = (values: Partial<DailyTemplateInfo>) => {
    const daily = Object.assign(new DailyTemplateInfo(), row(DailyTemplateInfo, { name: '晨练' }), values)
    return app.layerManager.panelLayer.addChild(new DailyItemView1(new DailyModule(), daily))
  }

  it.each([
    ['with a limit', { count: 5, doneCount: 2, livenessPerTime: 10 }, ['2/5', '活跃', '20/50', '前 往']],
    ['that is done', { count: 5, doneCount: 5, livenessPerTime: 10 }, ['5/5', '活跃', '50/50']],
    ['without points', { count: 5 }, ['0/5', '前 往']],
    ['without a limit', { count: 999, doneCount: 1, livenessPerTime: 10 }, ['不限', '前 往']],
    ['without any count', { count: 0 }, ['不限', '前 往']],
    ['for a higher level', { count: 5, level: 301 }, ['301级开启', '0/5', '前 往']],
  ])('%s shows the right texts', (_, values, texts) => {
    expect(textsOf(show(values)).filter((text) => !['晨练', '次数'].includes(text))).toEqual(texts)
  })

  it('a dungeon sells further entries if the VIP level allows it', () => {
    gameData.templates.vipTemplateList.getPrivilegeValue = () => 2
    const counts = { copyId: COPY_EXP, lastEnterTime: 0, userItemAddCount: 0 }
    const state = (enterCount: number, currentVipBuyCount: number) => {
      client.receive(CopyEnterCountAnswer, { ...counts, enterCount, currentVipBuyCount })
      const item = show({ dup_id: COPY_EXP, count: 2 })
      return textsOf(item).at(-1)
    }
    expect([state(1, 0), state(3, 1), state(4, 2)]).toEqual(['前 往', '次数购买', '0/2'])
    state(2, 0)
    client.tapText('次数购买')
    client.tick(5)
    expect(client.sees('购买次数')).toHaveLength(1)
  })

  it('a dungeon shows its waiting time', () => {
    const copy = COPYTYPE.getCopyTemplate(COPY_EXP)
    Object.assign(copy ?? {}, { cdRestMoney: 5, cdTotalTime: 65 })
    gameData.vipInfo.getCopyInfo(COPY_EXP).lastEnterTime = gameData.serverTime.getServerTimeSec()
    show({ dup_id: COPY_EXP, count: 2 })
    expect(client.sees('冷却中：01:05')).toHaveLength(1)
    client.seconds(5)
    expect(client.sees('冷却中：01:00')).toHaveLength(1)
    client.seconds(61)
    expect(client.texts.filter((text) => text.startsWith('冷却中'))).toEqual([])
  })

  it('the arena requests the remaining challenges', () => {
    const item = show({ dailyId: DAILYTYPE.arena, count: 10 })
    expect(client.sent(ArenaRequest)).toHaveLength(1)
    const state = (restJoinNum: number, addYBNum: number) => {
      client.receive(ArenaAnswer, { restJoinNum, addYBNum, players: [], myDuanWei: 1, myRank: 1, coolTime: 0 })
      return textsOf(item).at(-1)
    }
    expect([state(3, 0), state(0, 3), state(0, 99), state(1, 99)]).toEqual(['前 往', '次数购买', '0/10', '前 往'])
  })

  it.each([
    ['取 消', false],
    ['确 认', true],
  ])('"%s" takes the role to monsters, where it fights automatically: %s', async (answer, isTaken) => {
    show({ dailyId: DAILYTYPE.offline, count: 999 })
    client.tapText('前 往', answer)
    await client.enterMap(places.creek)
    const isFighting = client.sceneModule.sceneInfo.roleList.selfRole?.actionState.isAutoFighting()
    expect([client.sent(EnterOfflineRequest).length > 0, isFighting]).toEqual([isTaken, isTaken])
  })

  it('guild tasks need a guild', () => {
    show({ dailyId: DAILYTYPE.clubTasks, count: 10 })
    expect(client.textsAfter(() => client.tapText('前 往'), '请先加入帮派')).toHaveLength(1)
  })
})

it('leads to the person who rewards a finished task', () => {
  const stage = { isNewAccept: false, progress: [] }
  const task = { groupId: 0, taskId: TASKTYPE.DAILYTASK_PRE_ID, leftHuanNum: 10, stage }
  client.receive(TaskListAnswer, { tasks: [task] })
  open(dailyTab1)
  go()
  expect([isOpen(), gameData.selfPlayerInfo.isSentByPlayer]).toEqual([false, true])
})

it('activity points open boxes, which can be claimed once', () => {
  const { dailyActivityInfo } = gameData
  open(dailyTab1)
  client.receive(LivenessAnswer, { claimedPoints: [30], activity: 60 })
  const tapBox = (place: number) => client.tap(client.named(`rewardbg${place}`))
  tapBox(3)
  expect(client.sent(LivenessAwardRequest)).toMatchObject([{ points: 60 }])
  client.receive(LivenessAnswer, { claimedPoints: [30, 60], activity: 60 })
  for (const place of [2, 3, 4]) tapBox(place)
  expect(client.sent(LivenessAwardRequest)).toHaveLength(1)
  expect(dailyActivityInfo.claimedRewards.size).toBe(2)
})

it.each([
  [0, 0],
  [29, 7],
  [30, 13],
  [31, 26],
  [149, 86],
  [150, 100],
  [999, 100],
])('%i points fill %i percent of the bar', (activity, percent) => {
  client.receive(LivenessAnswer, { claimedPoints: [], activity })
  open(dailyTab1)
  expect(client.named('bar')).toMatchObject({ percent })
})

it('lets players join an activity while it lasts', () => {
  const setState = (state: number) => {
    client.receive(ActivityIconAnswer, { type: TIMINGACTIVITYTPYE.QUESTION, state, startTime: 0, endTime: 900 })
    app.panelManager.hidePanel('ActivityJoinPanel')
    client.tick(5)
  }
  open(dailyTab2)
  go()
  expect(isOpen()).toBe(true)
  setState(1)
  go()
  expect([isOpen(), app.panelManager.getPanelByType('AnswerPanel') !== undefined]).toEqual([false, true])
  open(dailyTab2)
  setState(2)
  go()
  expect(isOpen()).toBe(true)
})

it('recovers missed rewards for ingots or copper', () => {
  const { bindYb, tongBi } = MONEYTYPE
  const items = [{ templateId: 100_002, count: 15_000 }]
  const offer = (id: number, count: number, price: number) => ({
    id,
    count,
    prices: [
      { moneyType: bindYb, price, items },
      { moneyType: tongBi, price: 10_001, items },
    ],
  })
  Object.assign(gameData.selfPlayerInfo.moneyInfo, { bindYb: 1000, tb: 100_000 })
  client.receive(RecoverOffersAnswer, { offers: [offer(2, 3, 5), offer(98, 2, 7)] })
  open(dailyTab3)
  const { name } = gameData.templates.resCoverTemplateList.getTabListInfo(2) ?? {}
  expect(client.sees(`${name}(可找回3次，额外次数+2)`, '5', '1万')).toHaveLength(3)

  client.tapText('铜钱找回')
  client.tick(5)
  expect(client.sees(`${name}(可找回3次)`, '1.0001万')).toHaveLength(2)
  client.tapText('铜钱找回')
  client.tick(5)
  expect(client.sees('1.0001万')).toHaveLength(1)
  // First the button in the list, then the one in the popup.
  client.tapText('找 回', '找 回')
  expect(client.sent(RecoverRequest)).toMatchObject([{ purchases: [{ id: 2, count: 3, moneyType: tongBi }] }])
  client.receive(RecoverAnswer, { counts: [{ id: 2, count: 0 }] })
  client.tick(5)
  expect(client.sees('找 回')).toEqual([])
  client.tapText('绑元找回')
  client.tick(5)
  expect(client.sees('找 回')).toHaveLength(1)
  client.tapText('找 回')
  expect(client.sees('总价：14绑元(单价5绑元，额外单价7绑元)')).toHaveLength(1)
  client.tapNamed('resBtn')
  client.receive(RecoverAnswer, { counts: [{ id: 98, count: 0 }] })
  client.tick(5)
  // The recovered activity stays, marked as done.
  expect(client.sees(`${name}(可找回0次)`)).toHaveLength(1)
})
