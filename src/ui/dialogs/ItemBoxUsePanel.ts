import { app, gameData } from '../../core/app'
import type { EventOf } from '../../core/GameEvent'
import type { LongWenItemInfo } from '../../data/forge/LongWenItemInfo'
import { ItemInfo } from '../../data/items/ItemInfo'
import { NxNode } from '../display/NxNode'
import { onPress } from '../display/onPress'
import { CELL_SIZE } from '../grids/BaseGrid'
import { LoneWenIcon } from '../grids/LoneWenIcon'
import { BasePanel } from '../panels/BasePanel'
import type { itemBoxUsePanel } from './ItemBoxUsePanel.layout'

type Result = EventOf<'common_show_box_use'>['data']

const MAX_REWARDS = 7
const STEP = 105
/** Height above the bottom of the panel. */
const REWARDS_Y = 294

/** Shows the content of a box and opens the next one of the stack. */
export class ItemBoxUsePanel extends BasePanel<typeof itemBoxUsePanel> {
  private readonly boxGrid = this.getChildByName('cell').addChild(app.uiFactory.newItemGrid())
  private boxId = 0
  private cells: readonly NxNode[] = []

  constructor() {
    super('itemBoxUsePanel.ExportJson')
    onPress(this.getChildByName('btnBack'), () => this.dispose())
    onPress(this.getChildByName('btnDo'), () => this.onButton())
    this.atEnd(() => app.gridEffectMoveUtil.stop(this.cells))
  }

  /** Called for each opened box. */
  setData([boxId, , rewards, boxTemplateId]: Result) {
    this.boxId = boxId
    const { box } = this
    this.boxGrid.setInfo(box ?? ItemInfo.of(boxTemplateId))
    if (!box) this.boxGrid.setCount(0, { showZero: true })
    this.getChildByName('btnDo').setCaption(box ? '继续使用' : '确定')
    this.showRewards(rewards.length > MAX_REWARDS ? bestOf(rewards) : rewards)
  }
  /** The remaining boxes of the stack. `undefined` after the last one. */
  private get box() {
    return gameData.bagInfo.getItemAt(this.boxId)
  }

  private showRewards(rewards: Result[2]) {
    app.gridEffectMoveUtil.stop(this.cells)
    for (const cell of this.cells) cell.dispose()
    const holder = this.getChildByName('rewards')
    holder.setPosition((this.width - (rewards.length * STEP - (STEP - CELL_SIZE))) / 2, REWARDS_Y)
    this.cells = rewards.map((reward, i) => {
      const cell = holder.addChild(reward instanceof ItemInfo ? newItemCell(reward) : newPatternCell(reward))
      cell.setPositionX(i * STEP)
      return cell
    })
    app.gridEffectMoveUtil.start(this.cells)
  }

  private onButton() {
    if (this.box) app.itemUseTester.tryUseItem(this.box)
    else this.dispose()
  }
}

/** Returns the rewards of the highest quality. The others are only seen in the bag. */
function bestOf(rewards: Result[2]) {
  const qualityOf = (reward: Result[2][number]) =>
    (reward instanceof ItemInfo ? reward.template : reward.itemTemplate)?.quality ?? 0
  return rewards.toSorted((a, b) => qualityOf(b) - qualityOf(a)).slice(0, MAX_REWARDS)
}
function newItemCell(item: ItemInfo) {
  const grid = app.uiFactory.newItemGrid()
  grid.setInfo(item)
  return grid
}
function newPatternCell(pattern: LongWenItemInfo) {
  const cell = new NxNode()
  const icon = cell.addChild(new LoneWenIcon(pattern))
  icon.setPosition(CELL_SIZE / 2, CELL_SIZE / 2)
  icon.showEffect()
  return cell
}
