import { gameData } from '../../core/app'
import type { EventOf } from '../../core/GameEvent'
import { NxNode } from '../../ui/display/NxNode'
import type { juexueItem } from './JuexueMainView.layout'

/** A manual in the list. It can be opened once the player has it. */
export class JuexueItem extends NxNode<typeof juexueItem> {
  private open = false

  constructor(readonly groupId: number) {
    super('juexueItem.ExportJson')
    this.getChildByName('nameImg').loadOutPic(`juexue/ui_juexueName${groupId}.png`)
    this.setOpen(gameData.juexueInfo.myJuexueList.has(groupId))
    this.checkRedDot()
    this.listen(gameData.juexueInfo, gameData.eventTypes.playerInfo_updateJuexue, this.updateView)
  }

  get isOpen() {
    return this.open
  }
  setOpen(isOpen: boolean) {
    this.open = isOpen
    this.getChildByName('manImg').loadOutPic(`juexue/ui_juexueMan${this.groupId}${isOpen ? '' : '0'}.png`)
  }
  setSelect(selected: boolean) {
    this.getChildByName('selectIcon').setVisible(selected)
  }

  private updateView({ data: groupId }: EventOf<'playerInfo_updateJuexue'>) {
    if (groupId === this.groupId && gameData.juexueInfo.myJuexueList.has(groupId)) this.setOpen(true)
  }
  checkRedDot() {
    const { juexueInfo } = gameData
    const { groupId } = this
    const isWaiting = juexueInfo.checkZhaoshiRedDot(groupId) || juexueInfo.checkSingleXiulianRedDot(groupId)
    this.getChildByName('redDotImg').setVisible(isWaiting)
  }
}
