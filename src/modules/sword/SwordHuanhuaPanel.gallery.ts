import { COMMONSTATICTYPE } from '../../data/types/CommonStaticType'
import { MODULETYPE } from '../../data/types/ModuleType'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { becomePlayer } from '../../gallery/becomePlayer'
import { specimen } from '../../gallery/gallery'
import { give } from '../../gallery/give'
import { openPage } from '../../gallery/openPage'
import { ownLooks } from '../../gallery/ownLooks'
import { SwordHuanhuaPanel } from './SwordHuanhuaPanel'

const page = (name: string, stars: Readonly<Record<number, number>>, token?: number) =>
  specimen('SwordHuanhuaPanel', name, () => {
    becomePlayer({ level: 300, careerLevel: 1 })
    ownLooks(COMMONSTATICTYPE.style_Sword, stars)
    if (token) give(token, { count: 3 })
    openPage(SwordHuanhuaPanel, MODULETYPE.sword, PANELTABTYPE.swordScabbard_huanhua)
  })

page('raised', { 170004: 2, 170001: 1 })
page('one can be had', { 170001: 1 }, 370_003)
