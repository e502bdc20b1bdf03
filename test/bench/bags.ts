import '../../src/platform/headless/setup'
import { app, gameData } from '../../src/core/app'
import { BAGTYPE } from '../../src/data/bag/BagType'
import { EquipTemplateInfo } from '../../src/data/tables/EquipTemplateInfo'
import { row } from '../../src/data/tables/templateFile'
import { CATEGORYTYPE } from '../../src/data/types/CategoryType'
import { MAPTYPE } from '../../src/data/types/MapType'
import { BagItemsAnswer, ItemChange } from '../../src/net/bag/bagMessages'
import { TestClient } from '../client'
import { type Figure, median, timeOf } from './figures'

const ITEMS = 100
const ROUNDS = 21
/** Enough frames to update everything that depends on the bag. */
const FRAMES = 90

/** Changes many items at once, for a role with all features unlocked. */
export async function measureBags(): Promise<Figure[]> {
  const client = await TestClient.onMap(MAPTYPE.BORN_MAP_ID, { level: 300, careerLevel: 1, warehouseCapacity: 200 })
  app.createMainPopTester()
  const goods = [...gameData.templates.itemTemplateList.records.values()]
  for (const category of CATEGORYTYPE.personEquipList) {
    const piece = goods.find((template) => template instanceof EquipTemplateInfo && template.category === category)
    if (piece) client.give(piece.templateId, { bagType: BAGTYPE.worn })
  }
  const step = Math.floor(goods.length / ITEMS)
  const held = goods.filter((_, i) => i % step === 0).slice(0, ITEMS)
  const change = (count: number) => {
    const items = held.map(({ templateId }, cellIndex) => ({
      id: cellIndex + 1,
      change: row(ItemChange, { templateId, cellIndex, count, bagType: BAGTYPE.main }),
    }))
    client.receive(BagItemsAnswer, { items })
  }
  client.seconds(10)
  const costs = Array.from({ length: ROUNDS }, (_, round) => {
    const times = [
      timeOf(() => change(round + 1)),
      ...Array.from({ length: FRAMES }, () => timeOf(() => client.tick())),
    ]
    const typical = median(times)
    return times.reduce((sum, time) => sum + Math.max(0, time - typical), 0)
  })
  client.dispose()
  return [
    { name: 'A bag in which 100 items change, with its red dots, in milliseconds', value: median(costs), most: 16 },
  ]
}
