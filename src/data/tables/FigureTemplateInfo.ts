import { gameData } from '../../core/app'
import { bool, byte, int, short, text } from '../../core/kinds'
import { record } from '../../core/record'
import { platform } from '../../platform/Platform'
import { DIRECTTYPE } from '../types/DirectType'
import { FIGURETYPE } from '../types/FigureType'
import { tenths } from './fractionKinds'
import { intRows } from './textKinds'

/** Whether a text means that there is no value. */
const isNone = (value: string) => value === '' || value === '0'

/**
 * The appearance of a body, weapon, mount, monster or effect. Until its pictures are downloaded, the getters return the
 * values of a substitute figure.
 */
export class FigureTemplateInfo extends record({
  id: int,
  type: byte,
  resName: text,
  /** The name of its sprite sheets when it is used as an effect. If there is none, `resName` is used. */
  effectRes: text,
  offsetX: short,
  /** Also lifts the rider of a mount. */
  offsetY: short,
  figureScaleX: tenths,
  /** The size of the touchable area. The name is shown above it. */
  bodyWidth: short,
  bodyHeight: short,
  /** Above the feet. */
  hitOffsetY: short,
  /** 0 for none. */
  substituteFigureId: int,
  unused: byte,
  panelOffsetX: short,
  panelOffsetY: short,
  /**
   * Rows of action type, animation id and, if needed, the sheet's suffix, 1 for separate sheets facing up and down, and
   * the career.
   */
  actionRows: intRows,
  panelScale: tenths,
  /** Whether windows draw it twice, once mirrored. */
  _isCopyStyle: bool,
  figureScaleY: tenths,
  /** The figure under the feet of a pet. 0 = none. */
  _adtFigureId: int,
  /** The number of the expansion pack with its pictures. */
  _kuoZhanPkgPath: text,
}) {
  get _isNeedKuoZhan() {
    return !isNone(this._kuoZhanPkgPath)
  }

  /** Returns the figure to draw now: this one or its substitute. */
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

  // Actions

  private getActionRow(actionType: number | undefined) {
    return this.getFigureInfo().actionRows.find(([type]) => type === actionType)
  }
  /** Returns the animation for a type of action, or −1 if the figure has none. */
  getActionIdByType(actionType: number) {
    return this.getActionRow(actionType)?.[1] ?? -1
  }
  /** Returns the base name of the sprite sheet. `facing` 0 = no direction. */
  getActionResPath(actionType: number | undefined, facing: number, isEffect = false) {
    const row = actionType === -1 ? undefined : this.getActionRow(actionType)
    if (!row) return ''
    const [, , suffix, hasSheetEachWay = 0] = row
    const name = isEffect ? this.getEffectResName() : this.getResName()
    const way = facing > 0 && hasSheetEachWay > 0 ? `_${DIRECTTYPE.isUpward(facing) ? 1 : 0}` : ''
    return name + (suffix === undefined ? '' : `_${suffix}`) + way
  }
  /** Returns the career whose pictures the action shows, or "" if all careers share them. */
  getNeedCareer(actionType: number) {
    const row = this.getFigureInfo().actionRows.find(
      ([type, , , , career]) => type === actionType && career !== undefined,
    )
    return row?.[4] ?? ''
  }

  // Part of the agreed interface, not called yet

  getIsCopyStyle() {
    return this.getFigureInfo()._isCopyStyle
  }
}
