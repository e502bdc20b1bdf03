import { expect, it } from 'vitest'
import { app, gameData } from '../../src/core/app'
import { BAGTYPE } from '../../src/data/bag/BagType'
import { CATEGORYTYPE } from '../../src/data/types/CategoryType'
import { MODULETYPE } from '../../src/data/types/ModuleType'
import { PANELTABTYPE } from '../../src/data/types/PanelTabType'
import { ItemGrid } from '../../src/ui/grids/ItemGrid'
import { TestRealm } from '../testing/TestRealm'
import { WholeClient } from '../testing/WholeClient'

const { main, warehouse } = BAGTYPE

const itemIn = (bagType: typeof main | typeof warehouse, cellIndex: number) =>
  gameData.bagInfo.getItemInfoByCellIndex(bagType, cellIndex)

it('a player stores an item, sorts the bag, and sells a piece that a better one has replaced', async () => {
  const player = await WholeClient.inGame(await TestRealm.open({ isGrown: true }))
  player.open(MODULETYPE.bag, PANELTABTYPE.cangku)
  const first = player.act(() => itemIn(main, 0))
  const cell = () =>
    player.act((client) => client.nodes.find((node) => node instanceof ItemGrid && node.getItemInfo() === first))
  await player.until(cell)
  for (let i = 0; i < 2; i++) player.act((client) => client.tap(cell() as ItemGrid))
  await player.until(() => itemIn(warehouse, 0) === first)
  expect(player.act(() => itemIn(main, 0))).toBeUndefined()
  player.tapText('背包整理')
  await player.until(() => itemIn(main, 0))

  player.open(MODULETYPE.bag, PANELTABTYPE.bag)
  const robe = () => gameData.bagInfo.getEquipByPos(CATEGORYTYPE.YIFU)
  const old = player.act(robe)
  const copper = () => gameData.selfPlayerInfo.moneyInfo.tb ?? 0
  const before = player.act(copper)
  player.act(() => {
    const best = gameData.bagInfo.getItemsByCategory(CATEGORYTYPE.YIFU).find(({ starCount }) => starCount > 0)
    if (best) app.itemUseTester.tryEquipItem(best)
  })
  await player.until(() => robe() !== old)
  player.tapText('出 售', '出 售')
  await player.until(() => copper() > before)
  expect(player.act(() => gameData.bagInfo.getItemsByCategory(CATEGORYTYPE.YIFU))).toEqual([])
})
