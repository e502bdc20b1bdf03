import { beforeEach, it } from 'vitest'
import { places } from '../../content/tables/places'
import { app, gameData } from '../../src/core/app'
import type { MessageClass } from '../../src/core/message'
import { readFrames } from '../../src/core/net/frames'
import { EnterMapAnswer } from '../../src/net/scene/mapMessages'
import { RolesEnterAnswer } from '../../src/net/scene/roleMessages'
import type { Player } from '../Player'
import { TestRealm } from '../testing/TestRealm'
import { WholeClient } from '../testing/WholeClient'

let host: TestRealm
let player: WholeClient
beforeEach(async () => {
  host = await TestRealm.open({ isGrown: true })
  player = await WholeClient.inGame(host)
})

/** Drops the next message of this type. */
function lose({ player: connected }: { player: Player | undefined }, lost: MessageClass<unknown>) {
  if (!connected) throw new Error('Nobody is connected')
  const { sendFrame } = connected
  connected.sendFrame = function (frame) {
    const [{ code } = {}] = readFrames(frame)
    if (code !== lost.code) return sendFrame.call(this, frame)
    connected.sendFrame = sendFrame
  }
}

it.each([
  ['the new map', EnterMapAnswer],
  ['its own role', RolesEnterAnswer],
])('a client arrives even if it misses %s', async (_, lost) => {
  lose(host.newestRole, lost)
  player.act(() => app.sceneModule?.messageSender.sendFlyToMap(places.creek))
  await player.playUntil(() => gameData.currentMapId === places.creek && app.sceneModule?.viewController.hasArrived)
})
