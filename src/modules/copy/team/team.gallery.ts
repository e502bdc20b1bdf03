import { gameData } from '../../../core/app'
import { COPYTYPE } from '../../../data/types/CopyType'
import { MODULETYPE } from '../../../data/types/ModuleType'
import { PANELTABTYPE } from '../../../data/types/PanelTabType'
import { becomePlayer } from '../../../gallery/becomePlayer'
import { specimen } from '../../../gallery/gallery'
import { openPage } from '../../../gallery/openPage'
import { CopyShiLianBossPanel } from './CopyShiLianBossPanel'
import { CopyYWMSPanel } from './CopyYWMSPanel'

const { COPY_SHILIAN, COPY_WYMS } = COPYTYPE
const { copyShiLian, copyJueXue, copyMultiGroup } = PANELTABTYPE

const trial = (name: string, level: number, enterCount = 0) =>
  specimen('CopyShiLianBossPanel', name, () => {
    becomePlayer({ level })
    gameData.vipInfo.getCopyInfo(COPY_SHILIAN).enterCount = enterCount
    openPage(CopyShiLianBossPanel, MODULETYPE.copy, copyShiLian, copyMultiGroup)
  })
const firstLevel = 60
trial('the first villain', firstLevel)
trial('four villains', firstLevel + 60)
trial('all villains, no entry left', 300, 99)

const cave = (name: string, floor: number, maxMissionStar: number) =>
  specimen('CopyYWMSPanel', name, () => {
    becomePlayer({ level: 300 })
    const maxMissionId = COPY_WYMS + floor - 1
    Object.assign(gameData.vipInfo.getCopyInfo(COPY_WYMS), { maxMissionId, maxMissionStar })
    openPage(CopyYWMSPanel, MODULETYPE.copy, copyJueXue, copyMultiGroup)
  })
cave('on the way', 3, 3)
cave('climbed with three stars', 10, 3)
