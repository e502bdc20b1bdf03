import { expect, it } from 'vitest'
import { BAGTYPE } from '../../src/data/bag/BagType'
import { CATEGORYTYPE } from '../../src/data/types/CategoryType'
import { EquipWearRequest } from '../../src/net/bag/bagMessages'
import { HorseWearRequest } from '../../src/net/upgrade/upgradeMessages'
import { bagOf } from '../bag/bagOf'
import { growTo } from '../testing/gifts'
import { TestRealm } from '../testing/TestRealm'

it.each([
  [83, 0],
  [84, 1],
])('at level %i a mount can wear %i pieces, whichever request is sent', async (level, worn) => {
  const host = await TestRealm.open()
  const visitor = await host.enter()
  const role = host.newestRole
  growTo(role, level)
  const bag = bagOf(role)
  const { id: itemId } = bag.put(CATEGORYTYPE.HORSE_CLAW * 1000 + 3, { bagType: BAGTYPE.horse })
  visitor.send(EquipWearRequest, { bagType: BAGTYPE.horse, itemId })
  await visitor.settled()
  expect(bag.in(BAGTYPE.horseWorn)).toHaveLength(0)
  visitor.send(HorseWearRequest, { itemId })
  await visitor.settled()
  expect(bag.in(BAGTYPE.horseWorn)).toHaveLength(worn)
})
