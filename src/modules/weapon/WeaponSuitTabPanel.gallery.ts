import { MODULETYPE } from '../../data/types/ModuleType'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { specimen } from '../../gallery/gallery'
import { give } from '../../gallery/give'
import { openPage } from '../../gallery/openPage'
import { WeaponSuitTabPanel } from './WeaponSuitTabPanel'
import { enter, wear } from './weapon.gallery'

const FIRST_STONE = 240_001
const MASTER_STONE = 240_002
const page = (name: string, fill: () => void) =>
  specimen('WeaponSuitTabPanel', name, () => {
    enter()
    fill()
    openPage(WeaponSuitTabPanel, MODULETYPE.weapon, PANELTABTYPE.weaponSuit)
  })

page('some', () => {
  give(FIRST_STONE, { count: 40 })
  wear(5, { starCount: 2, suitLv: 1 })
  wear(4, { starCount: 1 })
  wear(3, { starCount: 2, suitLv: 1 })
  wear(2)
  wear(8, { starCount: 3 })
  wear(7, { starCount: 3, suitLv: 1 })
})
page('too little', () => wear(5, { starCount: 2 }))
page('at the end', () => {
  give(MASTER_STONE, { count: 99_999_999 })
  for (const category of [5, 4, 3, 2, 1, 8, 7, 6]) wear(category, { starCount: 3, suitLv: 2 }, 8)
})
page('low stage', () => wear(5, {}, 3))
page('nothing worn', () => {})
