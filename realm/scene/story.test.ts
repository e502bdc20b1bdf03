import { afterEach, beforeEach, expect, it } from 'vitest'
import { story } from '../../content/tables/story'
import { app } from '../../src/core/app'
import { NpcPanel } from '../../src/hud/dialogs/NpcPanel'
import { SceneTaskItem } from '../../src/hud/tasks/SceneTaskItem'
import type { TestClient } from '../../test/client'
import { seededChance } from '../HostileLink'
import { TestRealm } from '../testing/TestRealm'
import { WholeClient } from '../testing/WholeClient'

/** Looks at the screen, which come twenty to a second, until the player taps a task again. */
const PATIENCE = 60

let host: TestRealm
let player: WholeClient
beforeEach(async () => {
  host = await TestRealm.open({ random: seededChance(1) })
  player = await WholeClient.enter(host.port, 'one', '云中鹤')
})
afterEach(() => {
  player.dispose()
  host.close()
})

it('a new player talks, dresses, fights and gathers by tapping on dialogs and on the first task alone', async () => {
  const heard: string[] = []
  let calm = 0
  const look = (client: TestClient) => {
    const dialog = client.nodes.find((node) => node instanceof NpcPanel)
    const task = client.nodes.find((node) => node instanceof SceneTaskItem)
    const title = task?.template.title[0]
    if (title && !heard.includes(title)) heard.push(title)
    calm = app.sceneModule?.sceneInfo.roleList.selfRole?.isMoving ? 0 : calm + 1
    if (!dialog && calm < PATIENCE) return
    calm = 0
    const next = dialog ?? task
    if (next) client.tap(next)
  }
  await player.play(host, () => {
    player.act(look)
    return heard.length > 4
  })
  expect(heard).toEqual(story.slice(0, 5).map(({ title }) => title))
})
