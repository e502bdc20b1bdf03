import { readFileSync } from 'node:fs'
import { expect, it } from 'vitest'
import { places } from '../../../content/tables/places'
import { TestClient } from '../../../test/client'
import { dataOf } from '../../../test/events'
import { app, gameData } from '../../core/app'
import { EVENTTYPE } from '../../data/types/EventType'
import { SceneTaskAfkItem } from './SceneTaskAfkItem'
import { SceneTaskEscortItem } from './SceneTaskEscortItem'

let client: TestClient

it.each([
  [1, 200101],
  [15, 200301],
])('at level %i, leads to monsters like %i', async (level, expected) => {
  client = await TestClient.onMap(places.town, { level })
  app.descriptionTable.init(readFileSync('dist/content/res/data/descriptC.txt'))
  const walks = dataOf(app.eventBus, EVENTTYPE.trigger_walkToMonster)
  client.show(new SceneTaskAfkItem()).doClick()
  expect(walks).toEqual([expected])
})

it('offers escorts only from their level on', async () => {
  client = await TestClient.onMap(places.town, { level: 12 })
  const walks = dataOf(app.eventBus, EVENTTYPE.trigger_walkToNpc)
  const item = client.show(new SceneTaskEscortItem())
  item.doClick()
  client.tick()
  expect([walks, client.findText('等级不足') !== undefined]).toEqual([[], true])
  gameData.selfPlayerInfo.level = 13
  gameData.huSongInfo.readHuSongCounts({ completeNums: 2 })
  item.doClick()
  expect([walks, client.findText('(2/3)') !== undefined]).toEqual([[100510], true])
})
