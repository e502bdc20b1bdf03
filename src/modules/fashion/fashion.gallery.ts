import { gameData } from '../../core/app'
import { FashionClosetInfo } from '../../data/fashion/FashionClosetInfo'
import { COMMONSTATICTYPE } from '../../data/types/CommonStaticType'
import { MODULETYPE } from '../../data/types/ModuleType'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { becomePlayer } from '../../gallery/becomePlayer'
import { specimen } from '../../gallery/gallery'
import { give } from '../../gallery/give'
import { openPage } from '../../gallery/openPage'
import { ownLooks } from '../../gallery/ownLooks'
import { styleOf } from '../../gallery/styleOf'
import { RoleFashionResolvePanel } from './RoleFashionResolvePanel'
import { RoleFashionTabPanel } from './RoleFashionTabPanel'
import { RoleGarnitureTabPanel } from './RoleGarnitureTabPanel'

const { style_Fashion, style_Garniture } = COMMONSTATICTYPE

function dress() {
  becomePlayer({ level: 200, figureStyle: styleOf(1, 2) })
  ownLooks(style_Fashion, { 160111: 5, 160121: 2 })
  for (const type of [style_Fashion, style_Garniture]) {
    gameData.fashionInfo.closetInfoList.set(type, Object.assign(new FashionClosetInfo(), { type, exp: 340, level: 2 }))
  }
  give(360_111, { count: 12 })
  give(360_121, { count: 12 })
}
const openClothes = () => openPage(RoleFashionTabPanel, MODULETYPE.fashion, PANELTABTYPE.fashion)

specimen('RoleFashionTabPanel', 'clothes', () => {
  dress()
  openClothes()
})
specimen('RoleFashionTabPanel', 'closet', () => {
  dress()
  openClothes().showCloset(true)
})
specimen('RoleGarnitureTabPanel', 'back ornaments', () => {
  dress()
  openPage(RoleGarnitureTabPanel, MODULETYPE.fashion, PANELTABTYPE.backGarniture)
})
specimen('RoleFashionResolvePanel', 'some to resolve', () => {
  dress()
  new RoleFashionResolvePanel(style_Fashion).show()
})
