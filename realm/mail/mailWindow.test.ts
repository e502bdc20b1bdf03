import { afterEach, beforeEach, expect, it } from 'vitest'
import { app, gameData } from '../../src/core/app'
import { MODULETYPE } from '../../src/data/types/ModuleType'
import { PANELTABTYPE } from '../../src/data/types/PanelTabType'
import { TestRealm } from '../testing/TestRealm'
import { WholeClient } from '../testing/WholeClient'

let host: TestRealm
let player: WholeClient
beforeEach(async () => {
  host = await TestRealm.open({ isGrown: true })
  player = await WholeClient.inGame(host)
})
afterEach(() => {
  player.dispose()
  host.close()
})

const tap = (text: string) => player.act((client) => client.tapText(text))
const sees = (text: string) => player.until(() => player.act((client) => client.sees(text).length > 0))

it('a letter is read, emptied into all bags, and thrown away', async () => {
  player.act(() => app.moduleManager.openModule(MODULETYPE.shejiao, [PANELTABTYPE.mail]))
  await sees('久别重逢')
  const ingots = player.act(() => gameData.selfPlayerInfo.moneyInfo.yb) ?? 0
  tap('一键领取')
  await sees('剩余3天')
  await player.until(() => gameData.selfPlayerInfo.moneyInfo.yb === ingots + 100)
  expect(player.act(() => gameData.mailInfo.getUnhandledMailCount())).toBe(0)
  tap('删 除')
  await sees('暂无邮件')
})
