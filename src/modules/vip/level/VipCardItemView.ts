import { app } from '../../../core/app'
import { FIGURETYPE } from '../../../data/types/FigureType'
import type { DisplayProxy } from '../../../ui/display/DisplayProxy'
import { NxNode } from '../../../ui/display/NxNode'
import { onPress } from '../../../ui/display/onPress'
import { showVipCard } from './showVipCard'
import type { vipCardItemView } from './VipCardPanel.layout'

const GLOW_DEPTH = 1000
/** The board is a little above the middle of its picture because of its shadow. */
const LIFT = 5

/** A card to select. It glows while selected. */
export class VipCardItemView extends NxNode<typeof vipCardItemView> {
  private glow: DisplayProxy | undefined

  constructor(costId: number, onTap: () => void) {
    super('vipCardItemView.ExportJson')
    showVipCard(costId, {
      icon: this.getChildByName('cardIcon'),
      nameLabel: this.getChildByName('nameLabel'),
      moneyLabel: this.getChildByName('moneyLabel'),
    })
    onPress(this.getChildByName('bg'), onTap)
  }

  setSelectState(selected: boolean) {
    if (selected === (this.glow !== undefined)) return
    this.glow?.dispose()
    const container = this.getChildByName('bg')
    const position = { x: container.width / 2, y: container.height / 2 + LIFT }
    this.glow = selected
      ? app.effectFactory.attachEffect(FIGURETYPE.VIP_CARD_EFFECT, {
          container,
          position,
          depth: GLOW_DEPTH,
          disposeOnEnd: false,
        })
      : undefined
  }
}
