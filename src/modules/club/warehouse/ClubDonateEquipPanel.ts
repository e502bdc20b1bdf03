import { app, gameData } from '../../../core/app'
import type { EventOf } from '../../../core/GameEvent'
import type { ItemInfo } from '../../../data/items/ItemInfo'
import { ItemQuality } from '../../../data/types/ColorType'
import { inList, onPress } from '../../../ui/display/onPress'
import { CELL_SIZE } from '../../../ui/grids/BaseGrid'
import { TIPPLACE } from '../../../ui/tips/items/itemActions'
import { ClubPanel } from '../ClubPanel'
import type { clubDonateEquipPanel } from './ClubDonateEquipPanel.layout'

const COLUMNS = 8
const MIN_CELLS = 32
const [GAP_X, GAP_Y] = [13, 11]
const MIN_STAGE = 4

/** Lists the equipment in the bag that members can donate. */
export class ClubDonateEquipPanel extends ClubPanel<typeof clubDonateEquipPanel> {
  private offer = gameData.bagInfo.getBagEquipInfoLst().filter(canDonate)
  private donatedId = 0
  private readonly list = this.getChildByName('scrollView__1').setCallbacks(this.newCell, (index) => index, this)

  constructor() {
    super('clubDonateEquipPanel.ExportJson')
    const { clubInfo, eventTypes } = gameData
    this.list.setCountFrame(MIN_CELLS)
    this.listen(app.eventBus, eventTypes.tipsClickDonateBtn, this.donate)
    this.listen(clubInfo, eventTypes.clubDonateSucceesfully, this.dropDonated)
    this.updateView()
  }

  private updateView() {
    const count = Math.max(MIN_CELLS, this.offer.length)
    this.list.clearItems()
    this.list.setVisible(this.offer.length > 0)
    this.getChildByName('empty').setVisible(!this.offer.length)
    this.list.setFormat(COLUMNS, count, { width: CELL_SIZE, height: CELL_SIZE }, GAP_X, GAP_Y)
  }
  private newCell(index: number) {
    const grid = app.uiFactory.newItemGrid({ ownTouch: false })
    grid.setTipBtnType(TIPPLACE.guildDonation)
    grid.setNeedCheckDuiBi(true)
    grid.setInfo(this.offer[index])
    onPress(grid.getIcon(), () => grid.showTip(), inList)
    return grid
  }

  private donate({ data: id }: EventOf<'tipsClickDonateBtn'>) {
    this.donatedId = id
    app.clubMessageSender.sendWareHouseDonate(id)
  }
  /** Also checks the bag, because several pieces may have been donated quickly. */
  private dropDonated() {
    const { bagInfo } = gameData
    this.offer = this.offer.filter(({ id }) => id !== this.donatedId && bagInfo.getItemAt(id))
    this.updateView()
  }
}

function canDonate(item: ItemInfo) {
  const isPlain = !item.isBound && item.qhLevel === 0 && !item.template?.expireTime
  return isPlain && item.starCount > 0 && item.getPinjie() >= MIN_STAGE && item.getQuality() >= ItemQuality.purple
}
