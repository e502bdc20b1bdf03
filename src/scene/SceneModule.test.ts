import { afterEach, expect, it } from 'vitest'
import { TestClient } from '../../test/client'
import { app } from '../core/app'

let client: TestClient
afterEach(() => client.dispose())

it('takes the own role to a map, where it stands in the middle of the screen', async () => {
  client = await TestClient.onMap(9000)
  const { scenePos } = app.sceneModule?.sceneInfo.roleList.selfRole ?? {}
  const { x, y } = app.layerManager.mapLayer.toWorld(scenePos?.x, -(scenePos?.y ?? 0) + 60)
  expect([x, y].map(Math.round)).toEqual([640, 360])
})
