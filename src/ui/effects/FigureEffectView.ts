import { app, gameData } from '../../core/app'
import type { FigureStyleInfo } from '../../data/player/FigureStyleInfo'
import { COMMONSTATICTYPE } from '../../data/types/CommonStaticType'
import { FIGURETYPE } from '../../data/types/FigureType'
import type { DisplayProxy } from '../display/DisplayProxy'
import { NxNode } from '../display/NxNode'
import { FigureIconView } from './FigureIconView'
import { newPanelFigure } from './panelFigure'

const TITLE = { height: 92, depth: 99 }
/** From back to front. */
const Depth = { shadow: 0, backOrnament: 1, cloak: 2, body: 3, weapon: 4 } as const

/** A role with everything that it wears, for windows. Later changes of the style are ignored. */
export class FigureEffectView extends NxNode {
  /** The body and everything that it wears. Hidden until the body is loaded, so that clothes never appear alone. */
  private readonly person = this.addChild(app.uiFactory.newNxNode(), Depth.body)
  private readonly parts = new Map<number, DisplayProxy>()
  private readonly title = this.addChild(new FigureIconView(), TITLE.depth)

  constructor(style: FigureStyleInfo) {
    super()
    // Always the shadow of the own career, also for other roles
    const shadow = FIGURETYPE.getShadowId(gameData.selfPlayerInfo.career)
    newPanelFigure(shadow, this, { depth: Depth.shadow, loadKind: COMMONSTATICTYPE.releaseDelayed })
    this.showPart(Depth.backOrnament, style.getBeiShiFigureId())
    this.showPart(Depth.cloak, style.getCloakFigureId())
    this.createClothEffect(style.getClothFigureId())
    this.showPart(Depth.weapon, style.getWeaponFigureId())
    this.title.setPosition(0, TITLE.height)
  }

  /** Replaces the body. 0 removes it. */
  createClothEffect(figureId = 0) {
    this.person.setVisible(false)
    const show = () => this.person.setVisible(true)
    if (!this.showPart(Depth.body, figureId, show)) show()
  }

  /** Shows a title above the head. 0 = none. */
  setTitle(titleId: number) {
    this.title.setFigureIcon(titleId)
  }

  private showPart(depth: number, figureId: number, onLoaded = () => {}) {
    this.parts.get(depth)?.dispose()
    this.parts.delete(depth)
    const part = figureId > 0 ? newPanelFigure(figureId, this.person, { depth, onLoaded }) : undefined
    if (part) this.parts.set(depth, part)
    return part
  }
}
