import { gameData } from '../../../core/app'
import type { LongWenInfo } from '../../../data/forge/LongWenInfo'
import type { Point } from '../../../platform/engine/EngineNode'
import type { NxNode } from '../../../ui/display/NxNode'
import { onPress } from '../../../ui/display/onPress'
import { NxBaseTabPanel } from '../../../ui/panels/NxBaseTabPanel'
import type { TabPlace } from '../../../ui/panels/TabPlace'
import type { ShenBingModule } from '../ShenBingModule'
import { LoneWenInsertBall } from './LoneWenInsertBall'
import type { longWenInsertView } from './LoneWenInsertView.layout'
import { LongWenInsertLstView } from './LongWenInsertLstView'
import { LongWenInsertOneView } from './LongWenInsertOneView'
import { placeInTower } from './placeInTower'

const SIDE: Readonly<Point> = { x: 706, y: 46 }
/** Moves all holes down, so that the highest ones stay inside the picture. */
const LOWERED = 8
/** The places of the holes in each career's weapon. */
const places: Readonly<Record<number, { x: readonly number[]; y: readonly number[] }>> = {
  1: { x: [188, 229, 331, 320, 446, 396, 542, 535, 624], y: [191, 306, 237, 385, 293, 484, 354, 484, 540] },
  2: { x: [265, 151, 308, 394, 501, 469, 540, 594, 639], y: [205, 270, 300, 369, 375, 532, 454, 538, 460] },
  3: { x: [454, 391, 349, 247, 257, 314, 468, 628, 541], y: [385, 303, 473, 538, 369, 233, 205, 215, 301] },
}

/** Dragon patterns are inserted, replaced and raised here. */
export class LoneWenInsertView extends NxBaseTabPanel<ShenBingModule, typeof longWenInsertView> {
  /** The selected hole, from 1 on. */
  private slotIndex = 1
  private readonly balls: readonly LoneWenInsertBall[]
  private side: NxNode | undefined

  constructor(place: TabPlace<ShenBingModule>) {
    super(place, 'longWenInsertView.ExportJson')
    const { career } = gameData.selfPlayerInfo
    this.getChildByName('backPos').loadOutPic(`longWenBack${career}.png`)
    const { x, y } = places[career] ?? { x: [], y: [] }
    this.balls = x.map((left, i) => {
      const height = y[i] ?? 0
      // Higher holes are in front, so that nothing covers the levels below them.
      const ball = this.addChild(new LoneWenInsertBall(i + 1), height)
      ball.setPosition(left, height - LOWERED)
      onPress(ball.clickZone, () => this.setSelected(i + 1))
      return ball
    })
    this.longwenInfoUpdate()
    this.listen(gameData.furnaceInfo, gameData.eventTypes.longWenInfo, this.longwenInfoUpdate)
  }

  private longwenInfoUpdate() {
    const { longWenLst } = gameData.furnaceInfo
    for (const ball of this.balls) ball.setData(longWenLst.get(ball.index))
    this.showCondition(longWenLst.size + 1)
    this.setSelected(this.slotIndex)
  }
  /** Shows which stage of the tower opens the next hole. */
  private showCondition(next: number) {
    const stage = next > this.balls.length ? 0 : gameData.templates.costTemplateList.getValue(next)
    this.getChildByName('conditionBand').setVisible(stage > 0)
    this.getChildByName('txtCondition').setString(stage ? `通关${placeInTower(stage)}解锁下个龙纹槽` : '')
  }

  /** Does nothing for a locked hole. */
  private setSelected(index: number) {
    const hole = gameData.furnaceInfo.longWenLst.get(index)
    if (!hole) return
    this.slotIndex = index
    for (const ball of this.balls) ball.setSelect(ball.index === index)
    if (hole.itemTemplate) this.showInfoUp(hole)
    else this.showBagLst(hole)
  }

  // Details

  showInfoUp(hole: LongWenInfo) {
    this.showSide(new LongWenInsertOneView(hole, this))
  }
  /** Lists the patterns for an empty hole, or for replacing the present one. */
  showBagLst(hole: LongWenInfo) {
    this.showSide(new LongWenInsertLstView(hole, this))
  }
  private showSide(side: NxNode) {
    this.side?.dispose()
    this.side = this.addChild(side)
    side.setPosition(SIDE.x, SIDE.y)
  }
}
