import type { PopupKey } from '../../app/popups'
import { app, gameData } from '../../core/app'
import type { EventOf } from '../../core/GameEvent'
import { BAGTYPE } from '../../data/bag/BagType'
import type { ItemInfo } from '../../data/items/ItemInfo'
import type { SelfPlayerInfo } from '../../data/player/SelfPlayerInfo'
import { MODULETYPE } from '../../data/types/ModuleType'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { becomePlayer } from '../../gallery/becomePlayer'
import { specimen } from '../../gallery/gallery'
import { give } from '../../gallery/give'
import { openPage } from '../../gallery/openPage'
import { WeaponStoneTabPanel } from './WeaponStoneTabPanel'
import { WeaponStrengthTabPanel } from './WeaponStrengthTabPanel'

export function enter(values: Partial<SelfPlayerInfo> = {}, copper = 3_000_000) {
  becomePlayer({ level: 200, careerLevel: 1, vipLevel: 5, ...values })
  gameData.selfPlayerInfo.moneyInfo.tb = copper
}
/** Wears a piece. Its id consists of career (4 for jewellery), stage, quality and category. */
export const wear = (category: number, values: Partial<ItemInfo> = {}, stage = 5) => {
  const career = [6, 7, 8].includes(category) ? 4 : 1
  give(career * 1_000_000 + stage * 10_000 + 500 + category, { bagType: BAGTYPE.worn, ...values })
}
const wearAll = (qhLevel = 12) => {
  for (const category of [10, 9, 5, 4, 3, 2, 1, 8, 7, 6]) {
    wear(category, { qhLevel: qhLevel + (category % 3), progressValue: 64, starCount: category % 3 })
  }
}

const strengthening = (name: string, fill: () => void) =>
  specimen('WeaponStrengthTabPanel', name, () => {
    fill()
    openPage(WeaponStrengthTabPanel, MODULETYPE.weapon, PANELTABTYPE.weaponStrength)
  })

strengthening('some', () => {
  enter()
  wearAll()
})
strengthening('too little copper', () => {
  enter({}, 5)
  wearAll(0)
})
strengthening('at the end', () => {
  enter()
  wear(10, { qhLevel: 100, progressValue: 99_999_999 }, 8)
})
strengthening('nothing worn', enter)

const gems = (name: string, fill: () => void) =>
  specimen('WeaponStoneTabPanel', name, () => {
    fill()
    openPage(WeaponStoneTabPanel, MODULETYPE.weapon, PANELTABTYPE.weaponStone)
  })
const inlay = (category: number, ...levels: number[]) =>
  gameData.furnaceInfo.gemLevels.set(category, new Map(levels.map((level, i) => [i + 1, level])))
// Gems of level 1
const ATTACK_GEM = 250_001
const LIFE_GEM = 251_001

gems('some', () => {
  enter()
  wearAll()
  for (const category of [10, 9, 5, 4]) inlay(category, 3, 4, 2)
  give(ATTACK_GEM, { count: 20 })
  give(LIFE_GEM + 4)
})
gems('closed and empty', () => {
  enter({ vipLevel: 0 })
  wear(10, {}, 3)
  wear(5)
  give(ATTACK_GEM)
})
gems('the best', () => {
  enter()
  wearAll()
  for (const category of [10, 5]) inlay(category, 10, 10, 10, 10)
})

const popup = (key: PopupKey, name: string, ...notice: EventOf<'weapon_StoneNotice'>['data']) =>
  specimen(key, name, () => {
    enter()
    app.panelManager.showPanel(key, notice)
  })
popup('WeaponStoneNoticePanel', 'none', 5, 0, 0, 0)
popup('WeaponStoneNoticePanel', 'too few', 10, 6, 180, 1)
popup('WeaponStoneUpPanel', 'small ones', 10, 1, 20, 1)
popup('WeaponStoneUpPanel', 'too dear', 5, 9, 99_999_999, 1)
