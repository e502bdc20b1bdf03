import { gameData } from '../../core/app'
import type { DisplayProxy } from '../../ui/display/DisplayProxy'
import { NxNode } from '../../ui/display/NxNode'
import { newPanelFigure } from '../../ui/effects/panelFigure'

/** Shows a mount or a partner with its active look. */
export class ShownLook extends NxNode {
  private lookId = 0
  private figure: DisplayProxy | undefined

  constructor(private readonly type: number) {
    super()
    this.update()
    this.listen(gameData.fashionInfo, gameData.eventTypes.fashion_wornUpdate, this.update)
  }
  private update() {
    const { fashionInfo, templates } = gameData
    const { wornFashionId = 0 } = fashionInfo.getFashionInfo(this.type) ?? {}
    if (wornFashionId === this.lookId) return
    this.lookId = wornFashionId
    this.figure?.dispose()
    const look = wornFashionId ? templates.fashionTemplateList.getFashionInfo(wornFashionId) : undefined
    this.figure = look && newPanelFigure(look.figureId, this)
  }
}
