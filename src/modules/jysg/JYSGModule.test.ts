import { beforeEach, expect, it } from 'vitest'
import { places } from '../../../content/tables/places'
import { TestClient } from '../../../test/client'
import { app, gameData } from '../../core/app'
import { MODULETYPE } from '../../data/types/ModuleType'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { AchievementAwardRequest } from '../../net/achievement/achievementMessages'
import { JysgAnswer } from '../../net/juexue/juexueMessages'
import { BaseModule } from '../../ui/panels/BaseModule'
import { JYSGItemView } from './JYSGItemView'
import { JYSGModulePanel } from './JYSGModulePanel'

const { bossHome, bossWorld, bossXWJD, jysgFirstType, jysgFourthType, jysgSecondType, jysgthirdType } = PANELTABTYPE
const CLOSED = '前一招式激活后，才能激活'

let client: TestClient
beforeEach(async () => {
  client = await TestClient.onMap(places.town, { level: 60, attributes: [0, 0, 0, 300] })
})

const entriesOf = (stage: number) => gameData.jysgInfo.stageGroup?.getSmallType(stage)?.getList() ?? []
interface Progress {
  /** Indexes in the stage. The skill is first, then its tasks. */
  done?: readonly number[]
  claimable?: readonly number[]
  killed?: readonly number[]
}
function reach(stage: number, { done = [], claimable = [], killed = [] }: Progress = {}) {
  const ids = (places: readonly number[]) => places.map((place) => entriesOf(stage)[place]?.id ?? 0)
  client.receive(JysgAnswer, { stage, doneIds: ids(done), claimableIds: ids(claimable), killedBossIds: [...killed] })
  client.tick(2)
}
function open(...data: number[]) {
  app.moduleManager.openModule(MODULETYPE.jysg, data)
  client.tick(2)
}
const sees = (...texts: string[]) => client.sees(...texts)
const window = () => client.nodes.find((node) => node instanceof JYSGModulePanel)
const page = () => window()?.getCurrentTabPanel()?.tabId
const rows = () => client.nodes.filter((node) => node instanceof JYSGItemView).toSorted((a, b) => b.y - a.y)
const captions = () => rows().map((row) => row.getChildByName('name').getString())

it('opens the stages one after the other', () => {
  open()
  expect([page(), sees(CLOSED)]).toEqual([undefined, [CLOSED]])
  app.layerManager.closeAllPanels()
  reach(3)
  open(jysgFourthType)
  expect(page()).toBe(jysgFirstType)
  client.tapText('招式二')
  expect([page(), sees('九阳·炽盛 ：')]).toEqual([jysgSecondType, ['九阳·炽盛 ：']])
  client.tapText('招式三')
  expect(page()).toBe(jysgSecondType)
})

it('opens the stage in which something can be claimed', () => {
  app.createMainPopTester()
  reach(3, { claimable: [1] })
  open()
  expect(page()).toBe(jysgSecondType)
})

it('lists claimable rewards first, and grants the skill when all are claimed', () => {
  reach(2, { done: [1], claimable: [2] })
  open()
  expect(captions()).toEqual([
    '防御达到300可领取：4万',
    '防御达到600可领取：6万',
    '防御达到1000可领取：8万',
    '防御达到100可领取：2万',
  ])
  expect(sees('领取所有奖励(1/4)可获得技能', '(300/300)', '(300/600)')).toHaveLength(3)
  client.tapText('领 取')
  reach(2, { done: [1, 2, 3, 4], claimable: [0] })
  expect(sees('领取所有奖励(4/4)可获得技能')).toHaveLength(1)
  client.tapText('领 取')
  const [skill, , second] = entriesOf(2)
  expect(client.sent(AchievementAwardRequest).map(({ id }) => id)).toEqual([second?.id, skill?.id])
  reach(3)
  expect(sees('领 取')).toEqual([])
})

it.each([
  [10_000, '10000'],
  [10_001, '1万'],
  [150_000_000, '1亿'],
])('writes a reward of %s as %s', (amount, text) => {
  const [, task] = entriesOf(2)
  if (task) task.item_list = [[0, amount]]
  reach(2)
  open()
  expect(captions()[0]).toBe(`防御达到100可领取：${text}`)
})

it('leads to the remaining one of two bosses', () => {
  class BossModule extends BaseModule {}
  app.moduleManager.registerModule(MODULETYPE.boss, BossModule)
  const { bossTemplateList } = gameData.templates
  const [, task] = entriesOf(4)
  const [first = 0, second = 0] = task?.condition[0]?.slice(1) ?? []
  const boss = bossTemplateList.getTemplate(second)
  const opened: unknown[] = []
  BossModule.prototype.reopen = BossModule.prototype.setup = (data) => void opened.push(data)
  for (const bossType of [bossTemplateList.TYPE_WORLD, bossTemplateList.TYPE_XWJD, bossTemplateList.TYPE_HOME]) {
    if (boss) boss.bossType = bossType
    goAfter(first)
    expect(page()).toBeUndefined()
  }
  goAfter(second)
  expect([page(), sees('击杀BOSS已完成')]).toEqual([jysgthirdType, ['击杀BOSS已完成']])
  expect(opened).toEqual([[bossWorld], [bossXWJD], [bossHome]])
})
function goAfter(killed: number) {
  reach(4, { killed: [killed] })
  open(jysgthirdType)
  client.seconds(1)
  const link = rows()[0]?.getChildByName('bossLink')
  if (link) client.tap(link)
}
