import { expect, it } from 'vitest'
import { app, gameData } from '../../src/core/app'
import { CATEGORYTYPE } from '../../src/data/types/CategoryType'
import { MONEYTYPE } from '../../src/data/types/MoneyType'
import { TestRealm } from '../testing/TestRealm'
import { WholeClient } from '../testing/WholeClient'

it('a player taps quickly through the board, pays for two of five throws, and exchanges the scrolls', async () => {
  // Every throw is a four.
  const host = await TestRealm.open({ random: () => 0.5, isGrown: true })
  const player = await WholeClient.inGame(host)
  const ingots = () => player.act(() => gameData.selfPlayerInfo.moneyInfo.getMoney(MONEYTYPE.yb))
  const before = ingots()
  player.act(() => app.eventBus.announce(gameData.eventTypes.show_miJingPanel))
  await player.playUntil((client) => {
    if (client.sees('恭喜您通关传说秘境').length) return true
    client.tapNamed('okBtn')
    if (client.sees('确 认').length) client.tapText('确 认')
    return false
  })
  expect(player.act(() => gameData.welfareInfo.miJingDiceNums)).toBe(5)
  expect(before - ingots()).toBe(50)

  player.tapNamed('exitBtn', 'exchangeBtn')
  expect(player.textOf('goodsLabel')).toBe('秘境残卷*50')
  const bracelets = () => player.act(() => gameData.bagInfo.getItemsByCategory(CATEGORYTYPE.SHOUZHUO).length)
  const owned = bracelets()
  player.act((client) => {
    client.tick(5)
    // The first button belongs to the board.
    const [, button] = client.nodes.filter(({ name }) => name === 'okBtn')
    if (button) client.tap(button)
  })
  await player.until(() => bracelets() > owned)
  await player.until(() => player.textOf('goodsLabel') === '秘境残卷*20')
})
