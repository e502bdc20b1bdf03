import { gameData } from '../../core/app'
import type { JuexueTemplateInfo } from '../../data/tables/JuexueTemplateInfo'
import { ColorMode } from '../../platform/engine/colorModes'
import { NxNode } from '../../ui/display/NxNode'
import type { zhaoshiItem } from './ZhaoshiView.layout'

/** A move of a manual. It is gray until the player has learned it. */
export class ZhaoshiItem extends NxNode<typeof zhaoshiItem> {
  constructor(readonly move: JuexueTemplateInfo) {
    super('zhaoshiItem.ExportJson')
    const { _groupId, moveId } = move
    this.getChildByName('zhaoshiImg').loadOutPic(`juexue/ui_juexueShi${moveId}.png`)
    this.getChildByName('manImg').loadOutPic(`juexue/ui_juexueMen${_groupId}_${moveId}.png`)
    this.checkRedDot()
  }

  /** Shows and returns whether the move can be learned or raised now. */
  checkRedDot() {
    const isWaiting = gameData.juexueInfo.checkSingleZhaoshiRedDot(this.move._groupId, this.move.moveId)
    this.getChildByName('redDotImg').setVisible(isWaiting)
    return isWaiting
  }
  setSelect(selected: boolean) {
    this.getChildByName('selectIcon').setVisible(selected)
  }
  setActive(learned: boolean) {
    this.getChildByName('manImg').setColorMode(learned ? ColorMode.normal : ColorMode.gray)
  }
}
