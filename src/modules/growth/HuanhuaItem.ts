import { app, gameData } from '../../core/app'
import type { EventOf } from '../../core/GameEvent'
import { COLORTYPE } from '../../data/types/ColorType'
import { NxNode } from '../../ui/display/NxNode'
import { StarBar } from '../../ui/display/StarBar'
import { legibleColor } from '../../ui/text/legibleColor'
import type { partnerHuanhuaItem } from './HuanhuaTabPanel.layout'
import type { Look, Looks } from './Looks'

const MAX_STARS = 5

/** A look in the list, with its stars. If the player lacks it, the row shows how to get it. */
export class HuanhuaItem extends NxNode<typeof partnerHuanhuaItem> {
  private readonly starBar = this.addChild(new StarBar(26), 99)

  constructor(
    private readonly look: Look,
    private readonly looks: Looks,
  ) {
    super('partnerHuanhuaItem.ExportJson')
    const { bagInfo, fashionInfo, eventTypes } = gameData
    this.starBar.setPosition(167, 33)
    this.getChildByName('partnerName').setString(look.name)
    const icon = app.uiFactory.newItemGrid({ cellBackground: false, ownTouch: false, qualityGround: false })
    this.getChildByName('cellImg').addChild(icon).setTempInfoId(Number(look.icon))
    this.updateView()
    this.listen(fashionInfo, eventTypes.fashion_infoUpdate, this.updateView)
    this.listen(fashionInfo, eventTypes.fashion_wornUpdate, this.updateView)
    this.listen(bagInfo, eventTypes.common_bagItemsChange, this.updateView)
    this.listen(app.eventBus, eventTypes.pop_update, this.onPopUpdate)
  }

  setSelect(selected: boolean) {
    this.getChildByName('selectIcon').setVisible(selected)
  }

  private updateView() {
    const { look, looks } = this
    const isOwned = looks.isOwned(look)
    const tip = this.getChildByName('tipLabel')
    this.getChildByName('selectPartner').setVisible(looks.isWorn(look))
    this.starBar.setVisible(isOwned)
    tip.setVisible(!isOwned)
    if (isOwned) this.starBar.setViewData(MAX_STARS, looks.starOf(look))
    else {
      const { text, color } = looks.stateOf(look)
      tip.setString(text)
      tip.setColor(legibleColor(color, COLORTYPE.brown))
    }
    this.getChildByName('huanTester').setVisible(looks.isReady(look))
  }
  private onPopUpdate({ data: kind }: EventOf<'pop_update'>) {
    if (kind === this.looks.kind.popType) this.updateView()
  }
}
