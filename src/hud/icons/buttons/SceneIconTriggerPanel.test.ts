import { beforeEach, expect, test, vi } from 'vitest'
import { places } from '../../../../content/tables/places'
import { TestClient } from '../../../../test/client'
import { app, gameData } from '../../../core/app'
import { IconBaseItemInfo } from '../../../data/icons/IconBaseItemInfo'
import { ICONTYPE } from '../../../data/types/IconType'
import { PANELTABTYPE } from '../../../data/types/PanelTabType'
import { BaseIconView } from '../BaseIconView'
import { SceneIconTriggerPanel } from './SceneIconTriggerPanel'

const { dengJiChongBang, jysgFirstType, jysgFourthType, sevenDayPanel } = PANELTABTYPE
const entry = (text: string, tab: number) => `1$1500$0$${text}$${tab}$0$0$0`
const entries = [
  entry('冲 榜', dengJiChongBang),
  'cut$short',
  entry('七 日', sevenDayPanel),
  entry('神 功', jysgFirstType),
]

let client: TestClient
/** Tabs that were opened. */
let opened: unknown[]
beforeEach(async () => {
  client = await TestClient.onMap(places.town, { level: 80 })
  opened = []
  vi.spyOn(app.triggerDispatcher, 'handler').mockImplementation((trigger) => void opened.push(trigger?.params[0]))
})

function open(dots: number[] = [], shown = [true, true, true, true]) {
  const info = new IconBaseItemInfo(ICONTYPE.openActivity)
  Object.assign(info, { iconTemplate: { ...info.iconTemplate, dispatcherIdList: entries } })
  const panel = new SceneIconTriggerPanel(info, dots, shown)
  panel.setPosition(500, 500)
  app.layerManager.addPanel(panel, { center: false })
}
const captions = () => client.texts.filter((text) => ['冲 榜', '七 日', '神 功'].includes(text))

test('shows a button for each unlocked feature that has something to offer', () => {
  const { openLevelTemplateList } = gameData.templates
  const level = openLevelTemplateList.getOpenInfo(jysgFirstType)?.openLv ?? 0
  gameData.selfPlayerInfo.setLevel(level - 1)
  open([], [true, true, false, true])
  expect(captions()).toEqual(['冲 榜'])
  gameData.selfPlayerInfo.setLevel(level)
  expect(captions()).toEqual(['冲 榜', '神 功'])
})

test('keeps red dots at their features if an entry of the table is damaged', () => {
  open([0, 0, 3, 0])
  const hasDot = (caption: string) => client.findText(caption)?.getParent()?.children.length === 2
  expect(captions().filter(hasDot)).toEqual(['七 日'])
})

test.each([
  [0, jysgFirstType],
  [2, jysgFirstType],
  [5, jysgFourthType],
  [6, jysgFirstType],
])('at stage %s, the skill quest opens tab %s', (stage, tab) => {
  gameData.jysgInfo._curSkillId = stage
  open()
  client.tapText('神 功')
  expect([opened, captions()]).toEqual([[tab], []])
})

test('the icon unfolds the buttons again after one was tapped', () => {
  gameData.serverOpenTime = gameData.serverTime.getServerTimeSec() - 60
  gameData.iconInfo.updateAll()
  const icons = app.sceneModule?.panelController?.mainMenu2.localIconController
  icons?.toggleTopFold(false)
  client.tick(20)
  const icon = icons?.getIconViewByType(ICONTYPE.openActivity)
  if (!(icon instanceof BaseIconView)) throw new Error('The icon is missing')
  for (let time = 1; time <= 2; time++) {
    client.tapAt(icon)
    client.tapText('开服冲榜')
    expect(opened.length).toBe(time)
    expect(client.texts).not.toContain('开服冲榜')
  }
})
