import { expect, it, vi } from 'vitest'
import type { GameData } from '../../app/GameData'
import { gameData, setGameData } from '../../core/app'
import { LimitShopItemTemplateInfo } from '../tables/LimitShopItemTemplateInfo'
import { TemplateRegistry } from '../tables/TemplateRegistry'
import { fillList, row } from '../tables/templateFile'
import { EVENTTYPE } from '../types/EventType'
import { BuyCountInfo } from './BuyCountInfo'

it('allows no purchases after the VIP level has fallen or the offer has ended', () => {
  const templates = new TemplateRegistry()
  const player = { vipLevel: 5 }
  setGameData({ eventTypes: EVENTTYPE, templates, selfPlayerInfo: player } as unknown as GameData)
  const offer = {
    id: 1,
    buyLimit: 2,
    vipLevels: [
      [0, 0],
      [5, 3],
    ],
  }
  fillList(templates.shopTemplateList, [{ ...row(LimitShopItemTemplateInfo, offer), shopType: 1 }])

  const counter = new BuyCountInfo(1)
  const changed = vi.fn()
  counter.addEventListener(gameData.eventTypes.stat_buyCountUpdate, () => changed(), changed)
  for (const count of [0, 4, 4]) counter.init(count)
  expect(changed).toHaveBeenCalledTimes(1)
  expect(counter.getCanBuyCount()).toBe(1)
  player.vipLevel = 0
  expect(counter.getCanBuyCount()).toBe(0)
  expect(new BuyCountInfo(404).getCanBuyCount()).toBe(0)
})
