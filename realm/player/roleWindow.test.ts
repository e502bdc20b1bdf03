import { expect, it } from 'vitest'
import { gameData } from '../../src/core/app'
import { MODULETYPE } from '../../src/data/types/ModuleType'
import { PANELTABTYPE } from '../../src/data/types/PanelTabType'
import { holdIngots } from '../testing/gifts'
import { TestRealm } from '../testing/TestRealm'
import { WholeClient } from '../testing/WholeClient'

it('a grown player changes the name, raises the rank, wears a title and summons a pet', async () => {
  const player = await WholeClient.inGame(await TestRealm.open({ isGrown: true }))
  const open = (tab: number) => player.open(MODULETYPE.role, tab)
  open(PANELTABTYPE.rename)
  player.type('inputBg', '顾长风')
  player.tapText('道具改名')
  await player.untilSees('改名成功', '顾长风')

  open(PANELTABTYPE.roleTouXian)
  player.tapText('激 活')
  await player.untilSees('【晋升条件】')
  player.tapNamed('closeBtn')

  open(PANELTABTYPE.title)
  player.tapText('成就称号', '初出茅庐', '激 活')
  await player.untilSees('佩 戴')
  player.tapText('佩 戴')
  await player.untilSees('卸 下')

  open(PANELTABTYPE.rolePet)
  player.tapText('召 唤')
  await player.untilSees('出 战')
  player.tapText('出 战')
  await player.until(() => gameData.petInfo.currentIdInPlay > 0)
})

it('a player can spend the last ingots on a new name', async () => {
  const host = await TestRealm.open({ isGrown: true })
  const player = await WholeClient.inGame(host)
  const { itemTemplateList, shopTemplateList } = host.realm.templates
  holdIngots(host.newestRole, shopTemplateList.getLabaShopItemByTempId(itemTemplateList.renameCard)?.price ?? 0)
  await player.answered()
  player.open(MODULETYPE.role, PANELTABTYPE.rename)
  player.type('inputBg', '顾长风')
  player.tapText('元宝改名')
  await player.untilSees('改名成功', '顾长风')
  expect(host.newestRole.money.yb).toBe(0)
})
