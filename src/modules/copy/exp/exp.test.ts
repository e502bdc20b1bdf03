import { beforeEach, describe, expect, it } from 'vitest'
import { places } from '../../../../content/tables/places'
import { TestClient } from '../../../../test/client'
import { app, gameData } from '../../../core/app'
import { BAGTYPE } from '../../../data/bag/BagType'
import { COPYTYPE } from '../../../data/types/CopyType'
import { ItemUseRequest } from '../../../net/bag/bagMessages'
import { CopyEnterAnswer, CopyInspireAnswer, CopyInspireRequest } from '../../../net/copy/copyMessages'
import { BuffsAnswer } from '../../../net/player/playerMessages'
import type { NxCheckBox } from '../../../ui/display/NxCheckBox'

const { COPY_EXP } = COPYTYPE

let client: TestClient
beforeEach(async () => {
  client = await TestClient.onMap(places.trial, { level: 300 })
  client.receive(CopyEnterAnswer, { copyId: COPY_EXP, entries: 0, missionId: COPY_EXP, needCountDown: false })
})

describe('inspiration', () => {
  const COPPER = 'cbBoxCoin'
  const INGOTS = 'cbBoxYB'
  const USED_UP = '每天五次铜钱鼓舞次数已经用完！'
  const MAX_MESSAGE = '您已获得最大鼓舞伤害状态，伤害已经增加100%'
  const answer = (byCopper: number, byIngots: number) => client.receive(CopyInspireAnswer, { byCopper, byIngots })
  const open = (byCopper = 0, byIngots = 0) => {
    answer(byCopper, byIngots)
    app.eventBus.announce(gameData.eventTypes.common_copy_exp_guwu)
    client.tick(5)
  }
  const own = (money: { tb?: number; bindYb?: number; yb?: number }) =>
    Object.assign(gameData.selfPlayerInfo.moneyInfo, { tb: 0, bindYb: 0, yb: 0, ...money })
  const chosen = () => [COPPER, INGOTS].filter((name) => (client.named(name) as NxCheckBox).getSelectState())
  const buy = () => client.tapNamed('btnDo')
  const paid = () => client.sent(CopyInspireRequest).map(({ payment }) => payment)

  it('costs copper five times, then ingots', () => {
    own({ tb: 1e9, yb: 1000 })
    open(4, 3)
    expect(chosen()).toEqual([COPPER])
    buy()
    // A second tap before the answer does nothing.
    buy()
    expect(client.textsAfter(() => answer(5, 3), '鼓舞成功，伤害增加80%')).toHaveLength(1)
    expect(chosen()).toEqual([INGOTS])
    expect(client.textsAfter(() => client.tapNamed(COPPER), USED_UP)).toHaveLength(1)
    expect(chosen()).toEqual([INGOTS])
    buy()
    expect(client.textsAfter(() => answer(5, 5), MAX_MESSAGE)).toHaveLength(1)
    expect([paid(), client.sees('取 消')]).toEqual([[0, 1], []])
    open(5, 5)
    expect(client.textsAfter(buy, MAX_MESSAGE)).toHaveLength(1)
    expect(paid()).toHaveLength(2)
  })

  it('a double tap buys one, even if it is the last for copper', () => {
    own({ tb: 1e9, yb: 1000 })
    open(4)
    client.doubleTap(client.named('btnDo'), () => answer(5, 0))
    expect(paid()).toEqual([0])
  })

  it('always has exactly one payment selected', () => {
    open()
    for (const [tapped, shown] of [
      [COPPER, INGOTS],
      [INGOTS, COPPER],
      [INGOTS, INGOTS],
      [COPPER, COPPER],
    ] as const) {
      client.tapNamed(tapped)
      expect(chosen()).toEqual([shown])
    }
  })

  it('is refused without enough money', () => {
    own({})
    open()
    expect(client.textsAfter(buy, '所需铜币不足!')).toHaveLength(1)
    client.tapNamed(INGOTS)
    expect(client.textsAfter(buy, '元宝不足')).toHaveLength(1)
    expect(paid()).toEqual([])
  })
})

describe('potions', () => {
  const open = () => {
    app.eventBus.announce(gameData.eventTypes.common_copy_exp_drug)
    client.tick(5)
  }
  const isOpen = () => client.sees('经验药水').length > 0

  it('are listed from the best until one is used', () => {
    for (const id of [200_101, 200_103]) client.give(id)
    client.receive(BuffsAnswer, { buffs: [{ id: 200_103, endTime: 2 ** 31 - 1, level: 1 }] })
    open()
    expect(client.texts.filter((text) => text.endsWith('%'))).toEqual(['300%', '100%'])
    expect(client.texts.filter((text) => text === '正在生效')).toHaveLength(1)
    // Replacing a better potion needs a confirmation.
    client.tapText('使 用')
    expect(isOpen()).toBe(false)
    client.tapText('确 认')
    expect(client.sent(ItemUseRequest)).toMatchObject([{ itemId: 201_101 }])
  })

  it('can be bought in the shop when there are none left', () => {
    client.give(200_101)
    open()
    const bag = gameData.bagInfo.bagLists[BAGTYPE.main]
    bag?.splice(0)
    gameData.bagInfo.announce(gameData.eventTypes.common_bagUpdate)
    client.tick(5)
    expect(client.sees('使 用', '背包里没有经验药水', '去商城')).toEqual(['背包里没有经验药水', '去商城'])
  })
})
