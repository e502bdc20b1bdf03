import { expect, it } from 'vitest'
import { gameData } from '../../src/core/app'
import { BAGTYPE } from '../../src/data/bag/BagType'
import { MODULETYPE } from '../../src/data/types/ModuleType'
import { PANELTABTYPE } from '../../src/data/types/PanelTabType'
import { TestRealm } from '../testing/TestRealm'
import { WholeClient } from '../testing/WholeClient'
import { bagOf } from './bagOf'
import { starLines } from './stars'

const { composeItem, composeItemGroup, composeChangQiang, composeEquipGroup } = PANELTABTYPE
const HIGH_TOKEN = 240_102
/** Fifth stage, two stars. */
const SPEARS = 1_120_531

const find = (templateId = 0) => gameData.bagInfo.getBagItemByTempId(templateId)

it('a player composes tokens until the material runs out, and a spear with the promised stars', async () => {
  const host = await TestRealm.open({ isGrown: true })
  const player = await WholeClient.inGame(host)
  const recipe = player.act(() => gameData.templates.composeTemplateList.getType(SPEARS)?.[0])
  const [needed = 0, stars = 0] = recipe?.needEquips[0] ?? []
  const bag = bagOf(host.newestRole)
  for (let i = 0; i < 5; i++) {
    const rollProperties = starLines(bag.templateOf({ templateId: needed }), stars)
    bag.put(needed, { bagType: BAGTYPE.main, isBound: i === 0, rollProperties })
  }

  player.open(MODULETYPE.compose, composeItem, composeItemGroup)
  player.tapText('进阶令牌', '一键合成')
  await player.until(() => find(HIGH_TOKEN)?.count === 4)

  player.open(MODULETYPE.compose, composeChangQiang, composeEquipGroup)
  player.tapText('主武器', '一键放入', '合 成')
  player.tapNamed('btn1')
  const [spear] = recipe?.results ?? []
  await player.until(() => find(spear?.templateId))
  expect(player.act(() => find(spear?.templateId))).toMatchObject({ starCount: 2, isBound: true })
  expect(player.act(() => find(needed))).toBeUndefined()
})
