import { afterEach, beforeEach, expect, it } from 'vitest'
import { app, gameData } from '../../src/core/app'
import { COPYTYPE } from '../../src/data/types/CopyType'
import { dataOf } from '../../test/events'
import { bagOf } from '../bag/bagOf'
import { seededChance } from '../HostileLink'
import type { Player } from '../Player'
import { gainExp } from '../player/experience'
import { placeOf } from '../team/placeOf'
import { TestRealm } from '../testing/TestRealm'
import { WholeClient } from '../testing/WholeClient'

const { COMMON_START, COPY_LONG_WEN, COPY_EXP, COPY_BAPT, COPY_HORSE, COPY_SHILIAN } = COPYTYPE
const TRIAL_TICKET = 240_202

let host: TestRealm
let client: WholeClient
beforeEach(async () => {
  host = await TestRealm.open({ random: seededChance(1) })
  client = await WholeClient.enter(host.port, 'one', '云中鹤')
})
afterEach(() => {
  client.dispose()
  host.close()
})

/** Auto-fight goes on whenever something has stopped it, as if the player had pressed its button. */
function keepFighting() {
  const { actionState } = app.sceneModule?.sceneInfo.roleList.selfRole ?? {}
  if (actionState?.isIdleState()) app.eventBus.announce(gameData.eventTypes.sceneInfo_afkSwitch, true)
}

it.each([COMMON_START, COPY_LONG_WEN, COPY_EXP, COPY_BAPT, COPY_HORSE, COPY_SHILIAN])(
  'who has just reached the level for dungeon %i wins it, reads the result and comes home',
  async (copyId) => {
    const { copyTemplateList, playerLevelTemplateList } = host.realm.templates
    const role = host.newestRole
    const { player } = role
    const level = copyTemplateList.getItem(copyId)?.minLevel ?? 0
    const home = placeOf(role).mapId
    gainExp(player as Player, playerLevelTemplateList.records.get(level)?.totalExp ?? 0)
    bagOf(role).give(TRIAL_TICKET, 1)
    bagOf(role).tell(player as Player)
    await client.until(() => gameData.selfPlayerInfo.level === level)

    const results = client.act(() => {
      app.copyTester.enterCopy(copyId, { show: true })
      return dataOf(app.eventBus, gameData.eventTypes.copy_showCompletePanel)
    })
    await client.play(host, () => {
      keepFighting()
      return results.length && gameData.currentMapId === home
    })
    expect(results).toMatchObject([{ copyId }])
  },
)
