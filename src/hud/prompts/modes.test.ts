import { beforeEach, expect, it } from 'vitest'
import { places } from '../../../content/tables/places'
import { TestClient } from '../../../test/client'
import { app, gameData } from '../../core/app'
import { BuffsAnswer } from '../../net/player/playerMessages'
import { PkModeAnswer, PkModeRequest } from '../../net/scene/roleMessages'
import { NxNode } from '../../ui/display/NxNode'
import { BuffItemView } from './BuffItemView'

const RED_NAME_ID = 120001
const WORLD_LEVEL = 140001
const RELIVE_PILAO_ID = 761001
const DOUBLE_EXPERIENCE = 200101

let client: TestClient
beforeEach(async () => {
  client = await TestClient.onMap(places.town)
})

const panels = () => app.sceneModule?.panelController

function receiveBuffs(...buffs: [id: number, seconds: number][]) {
  const now = gameData.serverTime.getServerTimeSec()
  client.receive(BuffsAnswer, { buffs: buffs.map(([id, left]) => ({ id, endTime: now + left, level: 12 })) })
}

it('lists the buffs with their remaining time', () => {
  gameData.selfPlayerInfo.updateWorldLevelInfo(120, 50)
  receiveBuffs([RED_NAME_ID, 5400], [RELIVE_PILAO_ID, 0], [DOUBLE_EXPERIENCE, 200_000], [WORLD_LEVEL, 60])
  panels()?.showBuffPanel()
  client.tick()
  for (const text of ['红名   PK值:2', '01:30:00', '复活疲劳   疲劳值:12', '2天', '世界等级', '00:01:00']) {
    expect(client.texts).toContain(text)
  }
  client.seconds(2)
  expect(client.texts).toContain('01:29:58')
})

it('rebuilds the rows only for other buffs, and closes with a tap outside', () => {
  const rows = () => client.nodes.filter((node) => node instanceof BuffItemView)
  receiveBuffs([RED_NAME_ID, 60], [DOUBLE_EXPERIENCE, 60])
  panels()?.showBuffPanel()
  client.tick()
  const before = rows()
  receiveBuffs([RED_NAME_ID, 90], [DOUBLE_EXPERIENCE, 90])
  expect(rows()).toEqual(before)
  receiveBuffs([DOUBLE_EXPERIENCE, 90])
  client.tick()
  expect(rows()).toHaveLength(1)
  receiveBuffs()
  client.tick()
  expect(rows()).toHaveLength(0)
  client.tap(client.show(new NxNode(), 1000, 300))
  expect(app.panelManager.getPanelByType('BuffShowPanel')).toBeUndefined()
})

/** Opens the panel on a map that allows these modes. */
function openModes(...pkModes: number[]) {
  const map = gameData.templates.mapTemplateList.getMapTemplate(places.town)
  Object.assign(map ?? {}, { pkModes })
  panels()?.showPkModePanel()
  client.tick()
}

it('offers the modes of the map, and requests the chosen one', () => {
  openModes(0, 2, 3)
  expect(client.findText('不能攻击队友和盟友')).toBeUndefined()
  client.tapText('不能攻击任何人')
  expect([client.sent(PkModeRequest).length, !!client.findText('攻击模式')]).toEqual([0, true])
  client.tapText('可以攻击任何人')
  expect(client.findText('攻击模式')).toBeUndefined()
  expect(client.texts).toContain('已切到全体模式，此模式可攻击所有玩家')
  openModes(0, 2, 3)
  client.tapText('可攻击非本竞技方的玩家')
  expect(client.sent(PkModeRequest).map(({ mode }) => mode)).toEqual([2, 3])
})

it('lets the player change back, even if the answer to his first choice comes late', () => {
  openModes(0, 2)
  client.tapText('可以攻击任何人')
  openModes(0, 2)
  client.receive(PkModeAnswer, { mode: 2 })
  client.tapText('不能攻击任何人')
  expect(client.sent(PkModeRequest).map(({ mode }) => mode)).toEqual([2, 0])
})

it('closes the modes of the last map', async () => {
  panels()?.showPkModePanel()
  await client.enterMap(places.creek)
  expect(client.texts).not.toContain('攻击模式')
})
