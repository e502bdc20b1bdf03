import { beforeEach, expect, it, vi } from 'vitest'
import { places } from '../../../content/tables/places'
import { TestClient } from '../../../test/client'
import { ProgressTimer } from '../../ui/display/ProgressTimer'
import { SkillCdMask } from './SkillCdMask'

let client: TestClient
beforeEach(async () => {
  client = await TestClient.onMap(places.bamboo)
})

it('uncovers a skill in real time, and flashes when it is ready', () => {
  const show = vi.spyOn(ProgressTimer.prototype, 'setPercentage')
  const mask = client.show(new SkillCdMask(90, 90))
  const bare = mask.children.length
  const state = () => [...show.mock.calls.slice(-2).flat(), mask.children.length - bare]
  mask.start(3000)
  client.platform.clock.advance(1500)
  client.tick()
  expect(state()).toEqual([50, 50, 0])
  client.seconds(2)
  mask.stop()
  expect(state()).toEqual([0, 0, 1])
  mask.start(1000)
  client.tick()
  expect(state()).toEqual([99, 1, 0])
})
