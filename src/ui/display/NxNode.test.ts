import { beforeEach, expect, test } from 'vitest'
import { TestClient } from '../../../test/client'
import { app, gameData } from '../../core/app'
import { NxNode } from './NxNode'

let client: TestClient
beforeEach(async () => {
  client = await TestClient.start()
})

/** Notes each event and each frame. */
class Listener extends NxNode {
  readonly label = this.keep(app.uiFactory.newNxLabel())
  readonly heard: string[] = []

  constructor() {
    super()
    this.listen(gameData.bagInfo, gameData.eventTypes.common_bagItemsChange, () => this.heard.push('event'))
    this.everyFrame(() => this.heard.push('frame'))
  }
}

test('with a node ends what hangs on it, however deep, and all that it hears and does', () => {
  const node = client.show(new NxNode())
  const { heard } = node.addChild(new NxNode()).addChild(new Listener())
  const live = () => {
    gameData.bagInfo.announce(gameData.eventTypes.common_bagItemsChange)
    client.tick()
    return heard.splice(0)
  }
  expect(live()).toEqual(['event', 'frame'])
  node.dispose()
  expect(live()).toEqual([])
})

test('what a node gave back early is left to whoever uses it by then', () => {
  const node = new Listener()
  node.label.dispose()
  const label = client.show(app.uiFactory.newNxLabel())
  expect(label).toBe(node.label)
  node.dispose()
  expect(label.isOnScreen).toBe(true)
})
