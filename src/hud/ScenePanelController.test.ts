import { expect, test } from 'vitest'
import { places } from '../../content/tables/places'
import { TestClient } from '../../test/client'
import { app, gameData } from '../core/app'
import { EventDispatcher, type EventListenerRecord } from '../core/EventDispatcher'
import { EngineNode } from '../platform/engine/EngineNode'

const nameOf = (object: object) => object.constructor.name

/** Returns the names of all objects that listen to the client's models or run on each frame. */
function listeners() {
  const members = [app.eventBus, ...Object.values(gameData)]
  const records: EventListenerRecord<unknown>[] = members.flatMap((member) =>
    member instanceof EventDispatcher ? [...member.records()] : [],
  )
  for (const list of ['logic', 'render']) records.push(...Reflect.get(Reflect.get(app.ticker, list), 'records'))
  return records.flatMap(({ live, target }) => (live ? [nameOf(target)] : []))
}
function shown() {
  const layers = Object.values(app.layerManager).filter((layer) => layer instanceof EngineNode)
  return layers.flatMap((layer) => layer.children.filter((child) => !layers.includes(child))).map(nameOf)
}

test('a restart of the client removes everything that lies over the map', async () => {
  const fresh = await TestClient.inGame()
  const atStart = listeners()
  fresh.dispose()
  const client = await TestClient.onMap(places.town)
  expect(listeners().length).toBeGreaterThan(atStart.length + 100)
  app.teardown()
  client.tick()
  expect(listeners().filter((name) => !atStart.includes(name))).toEqual([])
  expect(shown()).toEqual([])
})
