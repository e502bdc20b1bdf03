import { gameData } from '../../../core/app'
import { COPYTYPE } from '../../../data/types/CopyType'
import { ICONTYPE } from '../../../data/types/IconType'
import { MAPTYPE } from '../../../data/types/MapType'
import type { BaseMoveEffecIconView } from '../BaseMoveEffecIconView'
import type { LocalIconController } from '../LocalIconController'
import { type CopyIconType, copyIcons } from './copyIcons'

const STEP = 70
const { exitBtn, drug, inspire, jiange_fly, jiange_rank } = ICONTYPE

/** Icons from right to left. */
const rows: Record<number, readonly CopyIconType[]> = {
  [COPYTYPE.COPY_EXP]: [exitBtn, drug, inspire],
  [COPYTYPE.WARJIANGE_ID]: [exitBtn, jiange_rank, jiange_fly],
}

/** The row of icons in dungeons, in battles and on the maps of bosses: the exit, and other icons of the place. */
export class CopyBaseIconController {
  readonly copyIconList = new Map<number, BaseMoveEffecIconView>()

  constructor(private readonly owner: LocalIconController) {}

  /** Creates the icons of the current place. */
  createIcon() {
    this.removeAllIcon()
    const { copyInfo, currentMapId, screenWidth, screenHeight } = gameData
    const isWithExit = copyInfo.copyId > 0 || MAPTYPE.isBossOrHomeMap(currentMapId)
    for (const [place, type] of (rows[copyInfo.copyId] ?? (isWithExit ? [exitBtn] : [])).entries()) {
      const icon = copyIcons[type](this.owner)
      icon.setPosition(screenWidth - 186 - STEP * place, screenHeight - 40)
      icon.start()
      icon.show()
      this.copyIconList.set(type, icon)
    }
  }
  removeAllIcon() {
    for (const icon of this.copyIconList.values()) icon.dispose()
    this.copyIconList.clear()
  }

  setFolded(isFolded: boolean, foldType: number = ICONTYPE.topGroupFoldType) {
    for (const icon of this.copyIconList.values()) icon.setFolded(isFolded, foldType)
  }

  dispose() {
    this.removeAllIcon()
  }
}
