import { gameData } from '../../core/app'
import { COMMONSTATICTYPE } from '../../data/types/CommonStaticType'
import { MODULETYPE } from '../../data/types/ModuleType'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { becomePlayer } from '../../gallery/becomePlayer'
import { specimen } from '../../gallery/gallery'
import { give } from '../../gallery/give'
import { openPage } from '../../gallery/openPage'
import { ownLooks } from '../../gallery/ownLooks'
import { HorseHuanhuaTabPanel } from './HorseHuanhuaTabPanel'

const page = (name: string, stars: Readonly<Record<number, number>>) =>
  specimen('HorseHuanhuaTabPanel', name, () => {
    becomePlayer({ level: 200 })
    Object.assign(gameData.upgSysTotalInfo.horseInfo, { stage: 2, level: 4 })
    ownLooks(COMMONSTATICTYPE.style_Horse, stars)
    give(364_101, { count: 3 })
    openPage(HorseHuanhuaTabPanel, MODULETYPE.horse, PANELTABTYPE.horse_huaxing)
  })

page('raised', { 164101: 2, 164001: 1 })
page('not one yet', {})
