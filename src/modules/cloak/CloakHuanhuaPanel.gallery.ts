import { COMMONSTATICTYPE } from '../../data/types/CommonStaticType'
import { MODULETYPE } from '../../data/types/ModuleType'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { becomePlayer } from '../../gallery/becomePlayer'
import { specimen } from '../../gallery/gallery'
import { give } from '../../gallery/give'
import { openPage } from '../../gallery/openPage'
import { ownLooks } from '../../gallery/ownLooks'
import { CloakHuanhuaPanel } from './CloakHuanhuaPanel'

const page = (name: string, stars: Readonly<Record<number, number>>) =>
  specimen('CloakHuanhuaPanel', name, () => {
    becomePlayer({ level: 300, careerLevel: 1 })
    ownLooks(COMMONSTATICTYPE.style_Cloak, stars)
    give(362_111, { count: 3 })
    openPage(CloakHuanhuaPanel, MODULETYPE.cloak, PANELTABTYPE.cloak_huanhua)
  })

page('raised', { 162001: 3 })
page('at the top', { 162001: 5 })
page('not one yet', {})
