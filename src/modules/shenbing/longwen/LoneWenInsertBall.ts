import { app, gameData } from '../../../core/app'
import { LongWenInfo } from '../../../data/forge/LongWenInfo'
import { NxNode } from '../../../ui/display/NxNode'
import { LoneWenIcon } from '../../../ui/grids/LoneWenIcon'
import { lv } from '../../../ui/text/lv'

/** Small enough that neighbours do not overlap. */
const ICON_SCALE = 0.84

/** A hole in the weapon with its pattern, a plus sign or a lock. The origin is its middle. */
export class LoneWenInsertBall extends NxNode {
  readonly clickZone = this.addChild(app.uiFactory.newBoard('boardNew/ui_alphaBoard.png', 66, 77), 99)
  private readonly sign = this.addChild(app.uiFactory.newNxSprite(), 10)
  private readonly chosenMark = this.addChild(app.uiFactory.newBoard('cellNew/ui_cellImg13.png', 77, 83), 11)
  private readonly levelBoard = this.addChild(app.uiFactory.newBoard('boardNew/ui_grayBoard.png', 66, 23), 12)
  private readonly txtLv = this.addChild(app.uiFactory.newNxLabel(20), 13)
  private readonly redDot = this.addChild(app.uiFactory.newNxSprite(), 99)
  private icon: LoneWenIcon | undefined
  private hole: LongWenInfo | undefined

  constructor(readonly index: number) {
    super()
    this.levelBoard.setPositionY(-35)
    this.txtLv.setPositionY(-35)
    this.txtLv.setColor(0xf3ebdf)
    this.chosenMark.setVisible(false)
    this.redDot.setFrame('flagNew/ui_flagImg1.png')
    this.redDot.setPosition(35, 18)
    const { furnaceInfo, eventTypes } = gameData
    this.listen(furnaceInfo, eventTypes.longWenBagUpdate, this.checkLongwen)
    this.listen(furnaceInfo, eventTypes.longWenNumUpdate, this.checkLongwen)
  }

  /** `undefined` while the hole is locked. */
  setData(hole: LongWenInfo | undefined) {
    this.hole = hole
    const before = this.icon
    this.icon = this.addChild(new LoneWenIcon(hole ?? new LongWenInfo(), { showTip: false }))
    this.icon.setScale(ICON_SCALE)
    before?.dispose()
    const isFilled = hole?.itemTemplate !== undefined
    this.sign.setVisible(!isFilled)
    this.sign.setFrame(hole ? 'iconNew/ui_iconImg1.png' : 'iconNew/ui_lockBigIcon.png')
    this.sign.setScale(hole ? 1 : 0.8)
    this.levelBoard.setVisible(isFilled)
    this.txtLv.setString(isFilled ? lv(hole.level) : '')
    this.checkLongwen()
  }

  setSelect(selected: boolean) {
    this.chosenMark.setVisible(selected)
  }

  private checkLongwen() {
    this.redDot.setVisible(this.hole !== undefined && gameData.furnaceInfo.canLongWenHoleCanUp(this.hole))
  }
}
