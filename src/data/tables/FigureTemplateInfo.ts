import { gameData } from '../../core/app'
import { bool, byte, int, short, text } from '../../core/kinds'
import { record } from '../../core/record'
import { platform } from '../../platform/Platform'
import { DIRECTTYPE } from '../types/DirectType'
import { FIGURETYPE } from '../types/FigureType'
import { tenths } from './fractionKinds'
import { intRows } from './textKinds'

/** Texts that stand for nothing. */
const isNone = (value: string) => value === '' || value === '0'

/**
 * What a body, weapon, mount, monster or effect looks like. While its pictures are not downloaded yet, the getters tell
 * of another figure that stands in for it.
 */
export class FigureTemplateInfo extends record({
  id: int,
  type: byte,
  resName: text,
  /** The name of its sheets when it is used as an effect; without one, `resName`. */
  effectRes: text,
  offsetX: short,
  /** Also lifts the rider of a mount. */
  offsetY: short,
  figureScaleX: tenths,
  /** The size of the area that can be touched; the name floats above it. */
  bodyWidth: short,
  bodyHeight: short,
  /** Above the feet. */
  hitOffsetY: short,
  /** 0 for none. */
  substituteFigureId: int,
  unused: byte,
  panelOffsetX: short,
  panelOffsetY: short,
  /** Rows of action, its record and, if need be, the sheet's suffix, 1 for a sheet each way, and the career. */
  actionRows: intRows,
  panelScale: tenths,
  /** In windows it is drawn twice, once mirrored. */
  _isCopyStyle: bool,
  figureScaleY: tenths,
  /** Under the feet of a pet; 0 for none. */
  _adtFigureId: int,
  /** The number of the expansion pack with its pictures. */
  _kuoZhanPkgPath: text,
}) {
  get _isNeedKuoZhan() {
    return !isNone(this._kuoZhanPkgPath)
  }

  /** The figure to draw now. */
  getFigureInfo(): FigureTemplateInfo {
    const isMissing =
      this._isNeedKuoZhan &&
      this.substituteFigureId > 0 &&
      gameData.canDownloadExtPack() &&
      !platform.files.exists(`res/figure${this._kuoZhanPkgPath}`)
    return (isMissing && FIGURETYPE.getFigureTemplate(this.substituteFigureId)) || this
  }

  getResName() {
    return this.getFigureInfo().resName
  }
  getEffectResName() {
    const { effectRes, resName } = this.getFigureInfo()
    return isNone(effectRes) ? resName : effectRes
  }
  getOffsetX() {
    return this.getFigureInfo().offsetX
  }
  getOffsetY() {
    return this.getFigureInfo().offsetY
  }
  getScaleX() {
    return this.getFigureInfo().figureScaleX
  }
  getScaleY() {
    return this.getFigureInfo().figureScaleY
  }
  getHeadOffsetX() {
    return this.getFigureInfo().bodyWidth
  }
  getHeadOffsetY() {
    return this.getFigureInfo().bodyHeight
  }
  getHitOffsetY() {
    return this.getFigureInfo().hitOffsetY
  }
  getPanelOffsetX() {
    return this.getFigureInfo().panelOffsetX
  }
  getPanelOffsetY() {
    return this.getFigureInfo().panelOffsetY
  }
  getPanelScale() {
    return this.getFigureInfo().panelScale
  }
  getAdtFigureId() {
    return this.getFigureInfo()._adtFigureId
  }

  // What it does

  private getActionRow(actionType: number | undefined) {
    return this.getFigureInfo().actionRows.find(([type]) => type === actionType)
  }
  /** −1 for what it cannot do. */
  getActionIdByType(actionType: number) {
    return this.getActionRow(actionType)?.[1] ?? -1
  }
  /** The base name of the sheet; facing 0 looks no way. */
  getActionResPath(actionType: number | undefined, facing: number, isEffect = false) {
    const row = actionType === -1 ? undefined : this.getActionRow(actionType)
    if (!row) return ''
    const [, , suffix, hasSheetEachWay = 0] = row
    const name = isEffect ? this.getEffectResName() : this.getResName()
    const way = facing > 0 && hasSheetEachWay > 0 ? `_${DIRECTTYPE.isUpward(facing) ? 1 : 0}` : ''
    return name + (suffix === undefined ? '' : `_${suffix}`) + way
  }
  /** Whose pictures the action shows; "" when it is the same for all. */
  getNeedCareer(actionType: number) {
    const row = this.getFigureInfo().actionRows.find(
      ([type, , , , career]) => type === actionType && career !== undefined,
    )
    return row?.[4] ?? ''
  }

  // Agreed on, not used yet

  getIsCopyStyle() {
    return this.getFigureInfo()._isCopyStyle
  }
}
