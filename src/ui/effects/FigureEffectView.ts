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

/** A role in a window as its style dresses it. It does not follow later changes of the style. */
export class FigureEffectView extends NxNode {
  /** Body and all that it wears. It waits for the body, so that no clothes stand there alone. */
  private readonly person = this.addChild(app.uiFactory.newNxNode(), Depth.body)
  private readonly parts = new Map<number, DisplayProxy>()
  private readonly title = this.addChild(new FigureIconView(), TITLE.depth)

  constructor(style: FigureStyleInfo) {
    super()
    // The own career's, also under others
    const shadow = FIGURETYPE.getShadowId(gameData.selfPlayerInfo.career)
    newPanelFigure(shadow, this, { depth: Depth.shadow, loadKind: COMMONSTATICTYPE.releaseDelayed })
    this.showPart(Depth.backOrnament, style.getBeiShiFigureId())
    this.showPart(Depth.cloak, style.getCloakFigureId())
    this.createClothEffect(style.getClothFigureId())
    this.showPart(Depth.weapon, style.getWeaponFigureId())
    this.title.setPosition(0, TITLE.height)
  }

  /** Dresses the body differently; without an id it goes. */
  createClothEffect(figureId = 0) {
    this.person.setVisible(false)
    const show = () => this.person.setVisible(true)
    if (!this.showPart(Depth.body, figureId, show)) show()
  }

  /** Above the head; 0 for none. */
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
