import { gameData } from '../../core/app'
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
  private readonly parts = new Map<number, DisplayProxy>()
  private readonly title = this.addChild(new FigureIconView(), TITLE.depth)

  constructor(style: FigureStyleInfo) {
    super()
    // The own career's, also under others
    const shadow = FIGURETYPE.getShadowId(gameData.selfPlayerInfo.career)
    this.showPart(Depth.shadow, shadow, COMMONSTATICTYPE.releaseDelayed)
    this.showPart(Depth.backOrnament, style.getBeiShiFigureId())
    this.showPart(Depth.cloak, style.getCloakFigureId())
    this.createClothEffect(style.getClothFigureId())
    this.showPart(Depth.weapon, style.getWeaponFigureId())
    this.title.setPosition(0, TITLE.height)
  }

  /** Dresses the body differently; without an id it goes. */
  createClothEffect(figureId = 0) {
    this.showPart(Depth.body, figureId)
  }

  /** Above the head; 0 for none. */
  setTitle(titleId: number) {
    this.title.setFigureIcon(titleId)
  }

  private showPart(depth: number, figureId: number, loadKind?: number) {
    this.parts.get(depth)?.dispose()
    this.parts.delete(depth)
    const part = figureId > 0 ? newPanelFigure(figureId, this, { depth, loadKind }) : undefined
    if (part) this.parts.set(depth, part)
  }
}
