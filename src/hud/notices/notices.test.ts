import { beforeEach, expect, test } from 'vitest'
import { places } from '../../../content/tables/places'
import { TestClient } from '../../../test/client'
import { app } from '../../core/app'
import { EVENTTYPE } from '../../data/types/EventType'
import { KillStreakAnswer } from '../../net/scene/fightMessages'
import { ImageNumberLabel } from '../../ui/number/ImageNumberLabel'
import { CountDownNumberPanel } from './CountDownNumberPanel'
import { KillStreakFlagView } from './KillStreakFlagView'

let client: TestClient
beforeEach(async () => {
  client = await TestClient.onMap(places.town)
})

test('shows winning streaks from the second kill on, with one beat for each new kill', () => {
  const count = (kills: number) => {
    client.receive(KillStreakAnswer, { kills })
    const flag = client.nodes.find((node) => node instanceof KillStreakFlagView)
    const number = flag?.children.find((node) => node instanceof ImageNumberLabel)
    client.tick(5)
    const largest = number?.scaleX
    client.tick(5)
    return [number?.getString(), largest, number?.scaleX]
  }
  expect([1, 2, 2, 3, 0].map(count)).toEqual([
    [undefined, undefined, undefined],
    ['2', 1.5, 1],
    ['2', 1, 1],
    ['3', 1.5, 1],
    [undefined, undefined, undefined],
  ])
})

test('counts each minute of waiting for other players until the player cancels or enters a map', () => {
  const wait = () => app.eventBus.announce(EVENTTYPE.show_matchingPanel, 70003)
  const ends = [
    () => client.tapText('取 消'),
    () => app.eventBus.announce(EVENTTYPE.hide_matchingPanel),
    () => app.layerManager.closeSceneChangePanels(),
  ]
  for (const end of ends) {
    wait()
    client.seconds(59.5)
    expect(client.texts).toContain('1')
    client.seconds(1)
    expect(client.texts).toContain('60')
    end()
    expect(client.texts).not.toContain('60')
  }
})

test.each([
  [2, 2],
  [0, 1],
])('a countdown from %d calls back after %d seconds', (from, after) => {
  let isOver = false
  const end = () => {
    isOver = true
  }
  new CountDownNumberPanel([from, end]).show()
  client.seconds(after - 0.1)
  expect(isOver).toBe(false)
  client.seconds(0.2)
  expect([isOver, client.nodes.some((node) => node instanceof CountDownNumberPanel)]).toEqual([true, false])
})
