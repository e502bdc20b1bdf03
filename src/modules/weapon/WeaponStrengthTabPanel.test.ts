import { afterEach, beforeEach, expect, it } from 'vitest'
import { places } from '../../../content/tables/places'
import { TestClient } from '../../../test/client'
import { gameData } from '../../core/app'
import { BAGTYPE } from '../../data/bag/BagType'
import type { ItemInfo } from '../../data/items/ItemInfo'
import { row } from '../../data/tables/templateFile'
import { MODULETYPE } from '../../data/types/ModuleType'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { BagItemsAnswer, ItemChange } from '../../net/bag/bagMessages'
import { StrengthenAnswer, StrengthenRequest } from '../../net/forge/forgeMessages'

/** By career, stage, quality and slot. */
const [SPEAR, HELMET, BEST_SPEAR] = [1_050_510, 1_050_505, 1_080_710]

let client: TestClient
beforeEach(async () => {
  client = await TestClient.onMap(places.town, { level: 200 })
  gameData.selfPlayerInfo.moneyInfo.tb = 1_000_000
})
afterEach(() => client.dispose())

/** Worn pieces keep their ids when the server changes them. */
function receive(...changes: (Partial<ItemChange> & { id: number })[]) {
  client.receive(BagItemsAnswer, {
    items: changes.map(({ id, ...change }) => ({
      id,
      change: row(ItemChange, { bagType: BAGTYPE.worn, templateId: SPEAR, count: 1, cellIndex: id, ...change }),
    })),
  })
  client.tick(20)
}
const open = () => client.open(MODULETYPE.weapon, PANELTABTYPE.weaponStrength)
const steps = () => client.sent(StrengthenRequest).map(({ itemId }) => itemId)

it('opens', () => {
  receive({ id: 1 }, { id: 2, templateId: HELMET })
  open()
  console.log(client.texts)
})
