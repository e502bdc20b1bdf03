import { gameData } from '../../core/app'
import { BAGTYPE } from '../../data/bag/BagType'
import type { ItemInfo } from '../../data/items/ItemInfo'
import type { SelfPlayerInfo } from '../../data/player/SelfPlayerInfo'
import { MODULETYPE } from '../../data/types/ModuleType'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { becomePlayer } from '../../gallery/becomePlayer'
import { specimen } from '../../gallery/gallery'
import { give } from '../../gallery/give'
import { openPage } from '../../gallery/openPage'
import { WeaponStrengthTabPanel } from './WeaponStrengthTabPanel'

export function enter(values: Partial<SelfPlayerInfo> = {}, copper = 3_000_000) {
  becomePlayer({ level: 200, careerLevel: 1, vipLevel: 5, ...values })
  gameData.selfPlayerInfo.moneyInfo.tb = copper
}
/** The numbers of pieces tell career, stage, quality and category. */
export const wear = (category: number, values: Partial<ItemInfo> = {}, stage = 5) =>
  give(1_000_000 + stage * 10_000 + 500 + category, { bagType: BAGTYPE.worn, ...values })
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
  wear(10, { qhLevel: 999, progressValue: 99_999_999 }, 8)
})
strengthening('nothing worn', enter)
