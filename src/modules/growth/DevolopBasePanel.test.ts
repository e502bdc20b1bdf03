import { beforeEach, describe, expect, it } from 'vitest'
import { places } from '../../../content/tables/places'
import { TestClient } from '../../../test/client'
import { gameData } from '../../core/app'
import type { ItemInfo } from '../../data/items/ItemInfo'
import { MODULETYPE } from '../../data/types/ModuleType'
import { DevelopInfoAnswer, DevelopRequest } from '../../net/upgrade/upgradeMessages'
import { spriteFrameCache } from '../../platform/engine/SpriteFrameCache'

const [SHEATH, CLOAK] = [1, 2]
const THREAD = 176_001
const SILK = 176_002
const BROCADE = 176_003

let client: TestClient
beforeEach(async () => {
  client = await TestClient.onMap(places.town, { level: 300 })
})

type Growth = { kind?: number; level?: number; exp?: number; skillIdList?: { id: number; flag: number }[] }
const grown = (growth: Growth = {}) =>
  client.receive(DevelopInfoAnswer, { kind: CLOAK, level: 5, exp: 0, fightPower: 0, skillIdList: [], ...growth })
const fed = () => client.sent(DevelopRequest).map(({ templateId }) => templateId)
/** Uses up one item of feed and sends the result. */
const answer = (feed: ItemInfo, growth: Growth = {}) => {
  feed.count--
  grown(growth)
}
const litStars = () => {
  const lit = spriteFrameCache.get('iconNew/ui_startIcon1.png')
  return client.nodes.filter((node) => Reflect.get(node, 'texture') === lit).length
}

it.each([
  [1, '超凡0段', 0],
  [10, '超凡0段', 9],
  [11, '超凡1段', 0],
  [101, '出尘0段', 0],
  [200, '出尘9段', 9],
  [1205, '无双0段', 4],
])('shows level %i as %s with %i stars', (level, stage, stars) => {
  grown({ level })
  client.open(MODULETYPE.cloak)
  expect([client.sees(stage), litStars()]).toEqual([[stage], stars])
})

it('shows a sheath at its first level before the server has opened it', () => {
  client.open(MODULETYPE.sword)
  expect(client.sees('璞剑0段', '0/90', '一键提升')).toHaveLength(3)
})

it('offers no feeding at the highest level', () => {
  const top = Math.max(...[...gameData.templates.sheathTemplateList.records.values()].map(({ level }) => level))
  grown({ kind: SHEATH, level: top, exp: 70 })
  client.open(MODULETYPE.sword)
  expect(client.sees('70/70', '提 升', '一键提升', '使用紫檀木')).toEqual(['70/70'])
})

describe('feeding', () => {
  it('uses one item per tap, however fast the taps are', () => {
    const thread = client.give(THREAD, { count: 9 })
    grown()
    client.open(MODULETYPE.cloak)
    client.tapText('提 升', '提 升')
    expect(client.sent(DevelopRequest)).toEqual([
      expect.objectContaining({ templateId: THREAD, count: 1, kind: CLOAK }),
    ])
    answer(thread, { exp: 100 })
    client.tapText('提 升')
    expect(fed()).toHaveLength(2)
  })

  it('is refused without feed', () => {
    grown()
    client.open(MODULETYPE.cloak)
    client.tapText('提 升', '一键提升')
    expect([fed(), client.sees('道具数量不足', '一键提升')]).toEqual([[], ['道具数量不足', '一键提升']])
  })

  it('continues automatically until the next level, also with another feed', () => {
    const silk = client.give(SILK)
    const brocade = client.give(BROCADE, { count: 9 })
    grown()
    client.open(MODULETYPE.cloak)
    expect(client.sees('使用冰蚕丝')).toHaveLength(1)
    client.tapText('一键提升')
    answer(silk, { exp: 50 })
    client.tapText('提 升')
    expect([fed(), client.sees('使用天孙锦', '取消一键')]).toEqual([
      [SILK, BROCADE],
      ['使用天孙锦', '取消一键'],
    ])
    answer(brocade, { level: 6 })
    expect([fed().length, client.sees('一键提升')]).toEqual([2, ['一键提升']])
  })

  it('stops automatic feeding at a tap, with one last item after the answer', () => {
    const thread = client.give(THREAD, { count: 9 })
    grown()
    client.open(MODULETYPE.cloak)
    client.tapText('一键提升', '取消一键')
    expect(fed()).toHaveLength(1)
    answer(thread, { exp: 50 })
    answer(thread, { exp: 100 })
    expect(fed()).toHaveLength(2)
  })

  it('uses the tapped feed; a second tap shows its tip', () => {
    client.give(THREAD)
    client.give(BROCADE)
    grown()
    client.open(MODULETYPE.cloak)
    client.tapNamed('uiPoint17')
    expect(client.sees('使用天孙锦', '天孙锦')).toEqual(['使用天孙锦'])
    client.tapNamed('uiPoint17')
    expect(client.sees('天孙锦')).toHaveLength(1)
  })
})
