import { beforeEach, expect, test } from 'vitest'
import { TestClient } from '../../../test/client'
import { app, gameData } from '../../core/app'
import { NxNode } from './NxNode'

let client: TestClient
beforeEach(async () => {
  client = await TestClient.start()
})

/** Records each event and each frame. */
class Listener extends NxNode {
  readonly label = this.keep(app.uiFactory.newNxLabel())
  readonly calls: string[] = []

  constructor() {
    super()
    this.listen(gameData.bagInfo, gameData.eventTypes.common_bagItemsChange, () => this.calls.push('event'))
    this.everyFrame(() => this.calls.push('frame'))
  }
}

test('disposing of a node ends the listeners and callbacks of all its children', () => {
  const node = client.show(new NxNode())
  const { calls } = node.addChild(new NxNode()).addChild(new Listener())
  const live = () => {
    gameData.bagInfo.announce(gameData.eventTypes.common_bagItemsChange)
    client.tick()
    return calls.splice(0)
  }
  expect(live()).toEqual(['event', 'frame'])
  node.dispose()
  expect(live()).toEqual([])
})

test('does not dispose of a pooled widget that has another owner by now', () => {
  const node = new Listener()
  node.label.dispose()
  const label = client.show(app.uiFactory.newNxLabel())
  expect(label).toBe(node.label)
  node.dispose()
  expect(label.isOnScreen).toBe(true)
})
