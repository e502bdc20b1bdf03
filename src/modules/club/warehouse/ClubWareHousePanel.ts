import { app, gameData } from '../../../core/app'
import type { EventOf } from '../../../core/GameEvent'
import { say } from '../../../core/say'
import type { ClubHistoryItemInfo } from '../../../data/club/ClubHistoryItemInfo'
import { ClubJob } from '../../../data/club/ClubJob'
import { ItemInfo } from '../../../data/items/ItemInfo'
import { SOUNDTYPE } from '../../../data/types/SoundType'
import { inList, onPress } from '../../../ui/display/onPress'
import { CELL_SIZE } from '../../../ui/grids/BaseGrid'
import type { ItemGrid } from '../../../ui/grids/ItemGrid'
import { LimitPanel } from '../../../ui/lists/LimitPanel'
import { NxBaseTabPanel } from '../../../ui/panels/NxBaseTabPanel'
import type { TabPlace } from '../../../ui/panels/TabPlace'
import { TIPPLACE } from '../../../ui/tips/items/itemActions'
import type { ClubModule } from '../ClubModule'
import { ClubDonateEquipPanel } from './ClubDonateEquipPanel'
import type { clubWareHousePanel } from './ClubWareHousePanel.layout'
import { ClubWareHouseRecordItem } from './ClubWareHouseRecordItem'

const COLUMNS = 5
const GAP = 8
const CELLS_IN_VIEW = 30
const RECORDS_IN_VIEW = 17

const stages = ['四', '五', '六', '七', '八', '九', '十', '十一'].map((numeral) => `${numeral}阶以内`)
const qualities = ['紫色', '橙色以内', '红色以内']
/** The stage and the quality of the first choice in each filter. The others follow. */
const FIRST_LIMIT = 4
const limitOf = (choice: number) => (choice ? FIRST_LIMIT + choice - 1 : Number.POSITIVE_INFINITY)
const noLimits = { stage: limitOf(0), quality: limitOf(0) }

/** Members donate and buy equipment for points. Leaders can also clean up here. */
export class ClubWareHousePanel extends NxBaseTabPanel<ClubModule, typeof clubWareHousePanel> {
  private readonly list = this.getChildByName('scrollView__1').setCallbacks(this.newCell, (index) => index, this)
  private readonly checkBox = this.getChildByName('checkBox')
  /** Always in the first cell, and never used up. */
  private readonly pill = newPill()
  private items: readonly ItemInfo[] = []
  private isCleaning = false
  private limits = noLimits
  /** Whether an item is to be destroyed, by id. The limits decide about those that nobody has marked yet. */
  private readonly marks = new Map<number, boolean>()
  private missingRecords: ClubHistoryItemInfo[] = []

  constructor(place: TabPlace<ClubModule>) {
    super(place, 'clubWareHousePanel.ExportJson')
    const { clubInfo, eventTypes } = gameData
    this.list.setCountFrame(CELLS_IN_VIEW)
    this.checkBox.setHandler(this, () => {
      app.soundManager.playSound(SOUNDTYPE.BTN_CLICK)
      this.refreshItemList()
    })
    onPress(this.getChildByName('limitBtn'), () => this.chooseLimits())
    onPress(this.getChildByName('cleanBtn'), () => this.changeBtnStatus(), { ignoresSecondTap: true })
    onPress(this.getChildByName('donateBtn'), () => {
      if (this.isCleaning) this.destroyMarked()
      else new ClubDonateEquipPanel().show()
    })
    this.listen(clubInfo, eventTypes.clubUpdateWareHouseInfo, this.updateItems)
    this.listen(clubInfo, eventTypes.clubWareHouseHistoryUpdate, this.updateRecord)
    this.listen(clubInfo, eventTypes.club_selfDataUpdate, this.updateSelfData)
    this.listen(app.eventBus, eventTypes.tipsClickExchangeBtn, this.exchange)
    // The page loads the list again when it reopens.
    this.atEnd(() => {
      clubInfo.wareHouseItemList = []
    })
    this.updateSelfData()
    app.clubMessageSender.sendWareHouseInfo()
  }

  private updateSelfData() {
    const { selfJob, wareHouseScore } = gameData.clubInfo
    const canClean = selfJob >= ClubJob.deputy
    this.getChildByName('wareHouseScore').setString(wareHouseScore)
    this.getChildByName('cleanBtn').setVisible(canClean)
    this.getChildByName('limitBtn').setVisible(canClean && this.isCleaning)
    // Leave the cleaning mode, because its button is hidden now.
    if (this.isCleaning && !canClean) this.changeBtnStatus()
  }

  // Cells

  private refreshItemList() {
    this.marks.clear()
    this.updateItems()
    this.list.jumpToTopEnd()
  }
  /** Keeps the marks and the scroll position, because members donate and buy at any time. */
  private updateItems() {
    const { warehouseMax, wareHouseItemList } = gameData.clubInfo
    this.items = [this.pill, ...wareHouseItemList.filter((item) => this.isListed(item))]
    this.getChildByName('warehouseCount').setString(`仓库容量：${wareHouseItemList.length}/${warehouseMax}`)
    this.list.clearItems()
    this.list.setFormat(COLUMNS, warehouseMax, { width: CELL_SIZE, height: CELL_SIZE }, GAP, GAP)
  }
  private isListed(item: ItemInfo) {
    const { stage, quality } = this.limits
    const isForOwnCareer = [0, gameData.selfPlayerInfo.career].includes(item.getCareer())
    if (!this.isCleaning && this.checkBox.getSelectState() && !isForOwnCareer) return false
    return item.getPinjie() <= stage && item.getQuality() <= quality
  }

  private newCell(index: number) {
    const item = this.items[index]
    const grid = app.uiFactory.newItemGrid({ ownTouch: false })
    grid.setTipBtnType(TIPPLACE.guildWarehouse)
    grid.setShowCompare(true)
    grid.setNeedCheckDuiBi(true)
    grid.setInfo(item)
    onPress(grid.getIcon(), () => item && this.tapItem(grid, item), inList)
    // Filtering marks everything that matches.
    if (item && item !== this.pill && (this.marks.get(item.id) ?? this.limits !== noLimits)) this.mark(grid, item, true)
    return grid
  }
  private tapItem(grid: ItemGrid, item: ItemInfo) {
    if (this.isCleaning && item !== this.pill) this.mark(grid, item, !grid.getSelectState())
    else grid.showTip()
  }
  private mark(grid: ItemGrid, { id }: ItemInfo, isMarked: boolean) {
    grid.setSelect(isMarked)
    this.marks.set(id, isMarked)
  }

  private exchange({ data: [id, count] }: EventOf<'tipsClickExchangeBtn'>) {
    const item = this.items.find((item) => item.id === id)
    if (!gameData.bagInfo.hasBagSpace(1)) say('背包空间不足')
    else if (!item?.template) return
    else if (gameData.clubInfo.wareHouseScore < item.template.exchangeIntegral * count) say('仓库积分不足')
    else app.clubMessageSender.sendWareHouseExchange(id, count)
  }

  // Cleaning mode

  private changeBtnStatus() {
    this.isCleaning = !this.isCleaning
    this.checkBox.setVisible(!this.isCleaning)
    this.getChildByName('cleanBtn').setCaption(this.isCleaning ? '退出清理' : '批量处理')
    this.getChildByName('donateBtn').setCaption(this.isCleaning ? '销毁装备' : '捐献装备')
    this.updateSelfData()
    if (this.isCleaning) return
    this.limits = noLimits
    this.refreshItemList()
  }
  private chooseLimits() {
    const panel = new LimitPanel({
      title: '筛选装备',
      left: { title: '筛选品阶', texts: ['任意品阶', ...stages] },
      right: { title: '筛选品质', texts: ['任意品质', ...qualities] },
      onConfirm: (stage, quality) => {
        this.limits = stage || quality ? { stage: limitOf(stage), quality: limitOf(quality) } : noLimits
        this.refreshItemList()
      },
    })
    this.keep(panel).show()
  }
  private destroyMarked() {
    // Copy the ids now, so that items that arrive before the player confirms are not included.
    const ids = this.items.flatMap(({ id }) => (this.marks.get(id) ? id : []))
    if (!ids.length) return say('请先选择可销毁的装备')
    const okHandler = () => {
      app.clubMessageSender.sendWareHouseDestoy(ids)
      this.marks.clear()
      this.limits = noLimits
    }
    gameData.ask('是否销毁所选装备？不可恢复', okHandler)
  }

  // Records

  private updateRecord() {
    const { warehouseHistory } = gameData.clubInfo
    const view = this.getChildByName('recordView')
    view.removeAllItems()
    view.updateLayout()
    this.missingRecords = [...warehouseHistory]
    this.everyPicture(this.addRecords)
    this.getChildByName('empty').setVisible(warehouseHistory.length === 0)
  }
  /** Adds some records per frame, beginning with the visible ones. */
  private addRecords() {
    const view = this.getChildByName('recordView')
    const records = this.missingRecords.splice(0, RECORDS_IN_VIEW)
    for (const record of records) view.pushItem(new ClubWareHouseRecordItem(record))
    view.layoutNow()
    if (!this.missingRecords.length) app.ticker.removeRenderCallback(this.addRecords, this)
  }
}

function newPill() {
  const id = gameData.templates.itemTemplateList.highRongliandan
  return ItemInfo.of(id, { id })
}
