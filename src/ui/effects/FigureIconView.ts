import { app, gameData } from '../../core/app'
import type { DisplayProxy } from '../display/DisplayProxy'
import { NxNode } from '../display/NxNode'
import type { NxSprite } from '../display/NxSprite'

const PICTURE = 1

/** The centred title of a role: a picture or an animated figure. */
export class FigureIconView extends NxNode {
  private titleId = 0
  private icon: NxSprite | DisplayProxy | undefined

  constructor(titleId = 0) {
    super()
    this.setCascadeOpacityEnabled(true)
    this.setFigureIcon(titleId)
  }

  /** 0 = none. */
  setFigureIcon(titleId: number) {
    if (titleId === this.titleId) return
    this.titleId = titleId
    this.icon?.dispose()
    this.icon = this.newIcon()
  }
  private newIcon() {
    const title = gameData.templates.titleTemplateList.getTitle(this.titleId)
    if (!title) return undefined
    if (title.displayKind !== PICTURE) {
      return app.effectFactory.attachEffect(Number(title.res), { container: this, disposeOnEnd: false })
    }
    const picture = this.addChild(app.uiFactory.newNxSprite())
    picture.setFrame(app.resourcePaths.getTitleIconFrame(title.res))
    return picture
  }
}
