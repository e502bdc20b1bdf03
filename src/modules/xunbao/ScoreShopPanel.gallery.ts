import { app, gameData } from '../../core/app'
import { MODULETYPE } from '../../data/types/ModuleType'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { becomePlayer } from '../../gallery/becomePlayer'
import { specimen } from '../../gallery/gallery'

specimen('ScoreShopPanel', 'with points', () => {
  becomePlayer({ level: 300 })
  gameData.vipInfo.qmxbInfoUpdate(12_345_678)
  app.moduleManager.openModule(MODULETYPE.xunBao, [PANELTABTYPE.socrePanelTab])
})
