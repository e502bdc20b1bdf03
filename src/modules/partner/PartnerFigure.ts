import { gameData } from '../../core/app'
import { COMMONSTATICTYPE } from '../../data/types/CommonStaticType'
import { NxNode } from '../../ui/display/NxNode'
import { newPanelFigure } from '../../ui/effects/panelFigure'

/** The partner in the look that others see. */
export class PartnerFigure extends NxNode {
  private lookId: number | undefined
  private figure: ReturnType<typeof newPanelFigure>

  constructor() {
    super()
    this.showLook()
    this.listen(gameData.fashionInfo, gameData.eventTypes.fashion_wornUpdate, this.showLook)
  }
  private showLook() {
    const lookId = gameData.fashionInfo.getFashionInfo(COMMONSTATICTYPE.style_Partner)?.wornFashionId
    if (lookId === this.lookId) return
    this.lookId = lookId
    this.figure?.dispose()
    const look = lookId ? gameData.templates.fashionTemplateList.getFashionInfo(lookId) : undefined
    this.figure = look && newPanelFigure(look.figureId, this)
  }
}
