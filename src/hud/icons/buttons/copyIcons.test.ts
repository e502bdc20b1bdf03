import { beforeEach, describe, expect, test, vi } from 'vitest'
import { places } from '../../../../content/tables/places'
import { TestClient } from '../../../../test/client'
import { dataOf } from '../../../../test/events'
import { app, gameData } from '../../../core/app'
import { COPYTYPE } from '../../../data/types/CopyType'
import { ICONTYPE } from '../../../data/types/IconType'
import { CopyEnterAnswer, CopyExitAnswer, CopyExitRequest, MapReturnRequest } from '../../../net/copy/copyMessages'
import { RichLabel } from '../../../ui/text/RichLabel'

const { drug, exitBtn, inspire, jiange_fly, jiange_rank } = ICONTYPE
const { COPY_EXP, COPY_WYMS, WARJIANGE_ID } = COPYTYPE

let client: TestClient
beforeEach(async () => {
  client = await TestClient.onMap(places.town, { level: 200 })
})

async function enter(copyId: number, mapId: number = places.tower) {
  client.receive(CopyEnterAnswer, { copyId, entries: 1, missionId: 0, needCountDown: false })
  await client.enterMap(mapId)
  client.tick(20)
}
const row = () => [
  ...(app.sceneModule?.panelController?.mainMenu2.localIconController.copyBaseIconController.copyIconList ?? []),
]
function tap(type: number) {
  const icon = row().find(([one]) => one === type)?.[1]
  if (!icon) throw new Error(`There is no icon ${type}`)
  client.tapAt(icon)
}
const questions = () => client.nodes.flatMap((node) => (node instanceof RichLabel ? [node.getString()] : []))
const flags = () => client.nodes.filter(({ y, z }) => y === 705 && z === 1005).map(({ x }) => x - 25)

test.each([
  [COPY_EXP, [exitBtn, drug, inspire]],
  [WARJIANGE_ID, [exitBtn, jiange_rank, jiange_fly]],
  [COPY_WYMS, [exitBtn]],
])('dungeon %s has its own row of icons, from right to left', async (copyId, types) => {
  await enter(copyId)
  expect(row().map(([type, { x, y }]) => [type, x, y])).toEqual(types.map((type, i) => [type, 1094 - 70 * i, 680]))
})

test('outside dungeons, only the maps of bosses have an exit', async () => {
  expect(row()).toEqual([])
  await client.enterMap(places.bossHome)
  client.tick(20)
  expect(row().map(([type]) => type)).toEqual([exitBtn])
  tap(exitBtn)
  expect(questions()).toContain('确定要离开本地图吗？')
  client.tapText('确 认')
  expect(client.sent(MapReturnRequest).length).toBe(1)
  await client.enterMap(places.town)
  expect(row()).toEqual([])
})

test('the question before leaving a dungeon stays open on the next floor', async () => {
  await enter(COPY_WYMS)
  tap(exitBtn)
  await enter(COPY_WYMS)
  const isKept = client.sees('确 认').length > 0
  client.receive(CopyExitAnswer, { copyId: COPY_WYMS })
  expect([isKept, client.sees('确 认')]).toEqual([true, []])
})

test('the shops of the experience dungeon have a red dot until the first tap', async () => {
  await enter(COPY_EXP)
  expect(flags()).toEqual([1024, 954])
  const asked = dataOf(app.eventBus, gameData.eventTypes.common_copy_exp_drug)
  tap(drug)
  expect([asked.length, flags()]).toEqual([1, [954]])
})

describe('in the sword pavilion', () => {
  beforeEach(() => enter(WARJIANGE_ID, places.pavilion))

  test('offers a ranking for each layer but the lowest', () => {
    const said = vi.spyOn(app.tipManager.floatMessages, 'show')
    const asked = dataOf(app.eventBus, gameData.eventTypes.war_jiange_rank_panel_show)
    gameData.warInfo.warJianGeInfo.index = 0
    tap(jiange_rank)
    expect(said).toHaveBeenCalledWith('初始层没有排行榜')
    gameData.warInfo.warJianGeInfo.index = 3
    tap(jiange_rank)
    expect(asked).toEqual([3])
  })

  test('asks players who hold swords before they leave', () => {
    gameData.warInfo.warJianGeInfo.selfShengJian = 2
    tap(exitBtn)
    expect(questions()).toContain('离开后您将失去所有圣剑，是否继续?')
    client.doubleTap(client.findText('确 认') ?? client.scene)
    expect(client.sent(CopyExitRequest)).toEqual([])
    client.tapText('确 认')
    expect(client.sent(CopyExitRequest).length).toBe(1)
  })
})
