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
/** Where the holes of each career's weapon are. */
const places: Readonly<Record<number, readonly (readonly [x: number, y: number])[]>> = {
  1: [
    [188, 191],
    [229, 306],
    [331, 237],
    [320, 385],
    [446, 293],
    [396, 484],
    [542, 354],
    [535, 484],
    [624, 540],
  ],
  2: [
    [265, 205],
    [151, 270],
    [308, 300],
    [394, 369],
    [501, 375],
    [469, 532],
    [540, 454],
    [594, 538],
    [639, 460],
  ],
  3: [
    [454, 385],
    [391, 303],
    [349, 473],
    [247, 538],
    [257, 369],
    [314, 233],
    [468, 205],
    [628, 215],
    [541, 301],
  ],
}

/** Dragon patterns are put into the weapon, replaced and raised here. */
export class LoneWenInsertView extends NxBaseTabPanel<ShenBingModule, typeof longWenInsertView> {
  /** The selected hole, from 1 on. */
  slotIndex = 1
  private readonly balls: readonly LoneWenInsertBall[]
  private side: NxNode | undefined

  constructor(place: TabPlace<ShenBingModule>) {
    super(place, 'longWenInsertView.ExportJson')
    const { career } = gameData.selfPlayerInfo
    this.getChildByName('backPos').loadOutPic(`longWenBack${career}.png`)
    this.balls = (places[career] ?? []).map(([x, y], i) => {
      const ball = this.addChild(new LoneWenInsertBall(i + 1))
      ball.setPosition(x, y)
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
  /** Which stage of the tower opens the next hole. */
  private showCondition(next: number) {
    const stage = next > this.balls.length ? 0 : gameData.templates.costTemplateList.getValue(next)
    this.getChildByName('conditionBand').setVisible(stage > 0)
    this.getChildByName('txtCondition').setString(stage ? `通关${placeInTower(stage)}解锁下个龙纹槽` : '')
  }

  /** Nothing happens for a locked one. */
  private setSelected(index: number) {
    const hole = gameData.furnaceInfo.longWenLst.get(index)
    if (!hole) return
    this.slotIndex = index
    for (const ball of this.balls) ball.setSelect(ball.index === index)
    if (hole.itemTemplate) this.showInfoUp(hole)
    else this.showBagLst(hole)
  }

  // Beside the weapon

  showInfoUp(hole: LongWenInfo) {
    this.showSide(new LongWenInsertOneView(hole, this))
  }
  /** For an empty hole, or in place of what it holds. */
  showBagLst(hole: LongWenInfo) {
    this.showSide(new LongWenInsertLstView(hole, this))
  }
  private showSide(side: NxNode) {
    this.side?.dispose()
    this.side = this.addChild(side)
    side.setPosition(SIDE.x, SIDE.y)
  }
}
