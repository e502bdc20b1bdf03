import { app, gameData } from '../../../core/app'
import { CopyNewExitRewardInfo } from '../../../data/copy/CopyNewExitRewardInfo'
import { COPYTYPE } from '../../../data/types/CopyType'
import { MODULETYPE } from '../../../data/types/ModuleType'
import { PANELTABTYPE } from '../../../data/types/PanelTabType'
import { becomePlayer } from '../../../gallery/becomePlayer'
import { specimen } from '../../../gallery/gallery'
import { openPage } from '../../../gallery/openPage'
import { CopyResult } from '../../../net/copy/copyMessages'
import { CopyLongWenTabPanel } from './CopyLongWenTabPanel'

const { COPY_LONG_WEN, COPY_LONG_WEN_FIRST_MISSION_ID: FIRST } = COPYTYPE
const STAGES = 32

function climb(passed: number) {
  becomePlayer({ level: 300 })
  gameData.vipInfo.getCopyInfo(COPY_LONG_WEN).maxMissionId = passed && FIRST + passed - 1
  return openPage(CopyLongWenTabPanel, MODULETYPE.copy, PANELTABTYPE.copyLongWen, PANELTABTYPE.copySingleGroup)
}
for (const [name, passed] of Object.entries({ 'at its foot': 0, 'on the way': 11, 'at its top': STAGES })) {
  specimen('CopyLongWenTabPanel', name, () => void climb(passed))
}
specimen('CopyLongWenTabPanel', 'chapters', () => climb(11).showBigList())

specimen('CopyLongWenNewGetPanel', 'two patterns', () => {
  becomePlayer({ level: 300 })
  const result = new CopyResult({ value1: 0, value2: 0, value3: 0, value4: 0, items: [] })
  app.panelManager.showPanel('CopyLongWenNewGetPanel', new CopyNewExitRewardInfo(COPY_LONG_WEN, FIRST + 27, result))
})
