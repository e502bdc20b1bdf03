import { gameData } from '../../core/app'
import { MODULETYPE } from '../../data/types/ModuleType'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { specimen } from '../../gallery/gallery'
import { give } from '../../gallery/give'
import { openPage } from '../../gallery/openPage'
import { WeaponXiLianTabPanel } from './WeaponXiLianTabPanel'
import { enter, wear } from './weapon.gallery'

const STONE = 210_001
const line = (lineIndex: number, id: number, quality: number, value: number, isLock = false) => ({
  lineIndex,
  id,
  quality,
  value,
  maxValue: value,
  isLock,
})
const full = [line(1, 3, 6, 200), line(2, 10, 5, 420, true), line(3, 7, 3, 60), line(4, 1, 4, 2400)]

const page = (name: string, lines: Record<number, typeof full>, level = 200, xiLianFreeNum = 3) =>
  specimen('WeaponXiLianTabPanel', name, () => {
    enter({ level, xiLianFreeNum })
    give(STONE, { count: 12 })
    for (const category of [10, 9, 5, 4, 3, 8]) wear(category, { starCount: 2 })
    const categories = Object.entries(lines).map(([category, lines]) => ({
      categoryId: Number(category),
      isOpenXiLian: true,
      lines,
    }))
    gameData.furnaceInfo.updateXiLianInfo({ xiLianOpenLv: 56, categories })
    openPage(WeaponXiLianTabPanel, MODULETYPE.weapon, PANELTABTYPE.weaponXiLian)
  })

page('some', { 10: full, 9: full.slice(0, 1), 4: full.slice(0, 2) }, 200)
page('nothing free, two lines', { 10: full.slice(1, 3) }, 60, 0)
page('closed', {}, 75)
