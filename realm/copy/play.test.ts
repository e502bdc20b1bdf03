import { beforeEach, expect, it } from 'vitest'
import { app, gameData } from '../../src/core/app'
import { COPYTYPE } from '../../src/data/types/CopyType'
import { TIMINGACTIVITYTPYE } from '../../src/data/types/TimingActivityType'
import { dataOf } from '../../test/events'
import { type Club, clubsByPower, standingOf } from '../club/Club'
import { give, growTo } from '../testing/gifts'
import { TestRealm } from '../testing/TestRealm'
import { WholeClient } from '../testing/WholeClient'
import { visitOf } from './Visit'
import { VoidVisit } from './VoidVisit'

const { COMMON_START, COPY_LONG_WEN, COPY_EXP, COPY_BAPT, COPY_HORSE, COPY_SHILIAN } = COPYTYPE
const { COPY_XWJD, COPY_CLUBQUESTION } = COPYTYPE
const TICKETS = [240_202, 240_301]

let host: TestRealm
let player: WholeClient
let home: number
beforeEach(async () => {
  host = await TestRealm.open()
  player = await WholeClient.inGame(host)
  home = player.act(() => gameData.currentMapId)
})
const isAtHome = () => gameData.currentMapId === home

/** Enters with a role that has just reached the required level. */
async function enter(copyId: number) {
  const level = host.realm.templates.copyTemplateList.getItem(copyId)?.minLevel ?? 0
  growTo(host.newestRole, level)
  for (const ticket of TICKETS) give(host.newestRole, ticket)
  await player.until(() => gameData.selfPlayerInfo.level === level)
  player.act(() => app.copyTester.enterCopy(copyId, { show: true }))
  await player.playUntil(() => gameData.copyInfo.copyId === copyId)
}
/** Turns auto-fight on again whenever something has stopped it, as if the player had pressed its button. */
function keepFighting() {
  const { actionState } = app.sceneModule?.sceneInfo.roleList.selfRole ?? {}
  if (actionState?.isIdleState()) app.eventBus.announce(gameData.eventTypes.sceneInfo_afkSwitch, true)
}

it.each([COMMON_START, COPY_LONG_WEN, COPY_EXP, COPY_BAPT, COPY_HORSE, COPY_SHILIAN])(
  'a player who has just reached the level for dungeon %i wins it, sees the result and returns',
  async (copyId) => {
    await enter(copyId)
    const results = player.act(() => dataOf(app.eventBus, gameData.eventTypes.copy_showCompletePanel))
    await player.playUntil(() => {
      keepFighting()
      return results.length && isAtHome()
    })
    expect(results).toMatchObject([{ copyId }])
  },
)

it("a role in its guild's academy drinks a cup by itself", async () => {
  const guild = clubsByPower(host.realm)[0] as Club
  Object.assign(host.newestRole.club, { clubId: guild.clubId, clubName: guild.name })
  host.begin(TIMINGACTIVITYTPYE.CLUB_QUESTION)
  await enter(COPY_CLUBQUESTION)
  await player.playUntil(() => {
    keepFighting()
    return standingOf(host.newestRole).contribution === 1000
  })
  await player.playUntil(() => !app.sceneModule?.sceneInfo.collectList.findNearestCollect({ collectable: true }))
})

it('the void realm warns an angering player and then sends them home', async () => {
  await enter(COPY_XWJD)
  await player.playUntil(() => gameData.bossInfo.xwjdAngerValue > 0)
  const visit = visitOf(host.newestRole)
  for (let bosses = 5; bosses > 0; bosses--) if (visit instanceof VoidVisit) visit.onBossKill()
  const warning = () => player.act(({ texts }) => texts.includes(app.languagePack.getText('boss.text18')))
  await player.playUntil(warning)
  await player.playUntil(isAtHome)
  expect(visitOf(host.newestRole)).toBeUndefined()
})
