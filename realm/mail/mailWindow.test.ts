import { expect, it } from 'vitest'
import { gameData } from '../../src/core/app'
import { MODULETYPE } from '../../src/data/types/ModuleType'
import { PANELTABTYPE } from '../../src/data/types/PanelTabType'
import { TestRealm } from '../testing/TestRealm'
import { WholeClient } from '../testing/WholeClient'

it('a player reads a letter, takes the attachments into the bags, and deletes it', async () => {
  const player = await WholeClient.inGame(await TestRealm.open({ isGrown: true }))
  player.open(MODULETYPE.shejiao, PANELTABTYPE.mail)
  await player.untilSees('久别重逢')
  const ingots = player.act(() => gameData.selfPlayerInfo.moneyInfo.yb) ?? 0
  player.tapText('一键领取')
  await player.untilSees('剩余3天')
  await player.until(() => gameData.selfPlayerInfo.moneyInfo.yb === ingots + 100)
  expect(player.act(() => gameData.mailInfo.getUnhandledMailCount())).toBe(0)
  player.tapText('删 除')
  await player.untilSees('暂无邮件')
})
