import { app, gameData } from '../../../core/app'
import type { EventOf } from '../../../core/GameEvent'
import { sumOf } from '../../../core/utils/lists'
import { LONGWENTYPE, type LongWenItemInfo } from '../../../data/forge/LongWenItemInfo'
import { COLORTYPE } from '../../../data/types/ColorType'
import { FIGURETYPE } from '../../../data/types/FigureType'
import { GUIDECLICKTYPE } from '../../../data/types/GuideClickType'
import { inList, onPress } from '../../../ui/display/onPress'
import type { EffectView } from '../../../ui/effects/EffectFactory'
import { RollIntRender } from '../../../ui/number/RollIntRender'
import { NxBaseTabPanel } from '../../../ui/panels/NxBaseTabPanel'
import type { TabPlace } from '../../../ui/panels/TabPlace'
import { legibleColor } from '../../../ui/text/legibleColor'
import { ListSelection } from '../ListSelection'
import type { ShenBingModule } from '../ShenBingModule'
import type { longWenResolveView } from './LongWenResloveView.layout'
import { LongWenResolveItemView } from './LongWenResolveItemView'

const COLUMNS = 4
const COLUMN_GAP = 24
const CELL = { width: 145, height: 190 }
/** Boxes that select all patterns of a quality, and their initial state. */
const filters = [
  { box: 'cbox5', quality: 5, isOn: false },
  { box: 'cbox4', quality: 4, isOn: false },
  { box: 'cbox3', quality: 3, isOn: true },
  { box: 'cbox2', quality: 2, isOn: true },
] as const
const qualityOf = ({ itemTemplate }: LongWenItemInfo) => itemTemplate?.quality ?? 0

/** Resolves dragon patterns into essence, which raises others. */
export class LongWenResloveView extends NxBaseTabPanel<ShenBingModule, typeof longWenResolveView> {
  private readonly selection = new ListSelection((item: LongWenItemInfo) => this.isFit(item))
  private readonly list = this.getChildByName('itemLayer__1').setCallbacks(this.newCell, (index) => index, this)
  private items: readonly LongWenItemInfo[] = []
  private effect: EffectView | undefined
  private roll: RollIntRender | undefined

  constructor(place: TabPlace<ShenBingModule>) {
    super(place, 'longWenResolveView.ExportJson')
    this.getChildByName('txt_addJH').setColor(legibleColor(COLORTYPE.green, COLORTYPE.white))
    for (const { box, isOn } of filters) {
      this.getChildByName(box).setSelectState(isOn)
      this.getChildByName(box).setHandler(this, this.onFilterChange)
    }
    onPress(this.getChildByName('btnDo'), () => this.resolve(), { ignoresSecondTap: true })
    this.showNumbers()
    this.setScrollLayer()
    const { furnaceInfo, eventTypes } = gameData
    this.listen(furnaceInfo, eventTypes.longWenNumUpdate, this.numUpdate)
    this.listen(furnaceInfo, eventTypes.longWenBagUpdate, this.setScrollLayer)
    this.listen(furnaceInfo, eventTypes.longWenJingHuaItemUpdate, this.setScrollLayer)
    this.atEnd(() => this.roll?.dispose())
  }

  // Content

  /** Lists the best patterns first and essence last. */
  private setScrollLayer() {
    const { longWenBagItemLst, longWenJingHuaItemLst } = gameData.furnaceInfo
    this.items = [...longWenBagItemLst.toSorted((a, b) => qualityOf(b) - qualityOf(a)), ...longWenJingHuaItemLst]
    this.getChildByName('empty').setVisible(!this.items.length)
    this.list.clearItems()
    this.list.setFormat(COLUMNS, this.items.length, CELL, COLUMN_GAP, 0, true)
    this.refreshScrollView()
  }
  private newCell(index: number) {
    const item = this.items[index]
    if (!item) return undefined
    const cell = new LongWenResolveItemView(item)
    cell.setSelect(this.selection.has(item))
    onPress(cell.clickZone, () => this.toggle(item), inList)
    return cell
  }

  // Selection

  private isFit(item: LongWenItemInfo) {
    if (item.type === LONGWENTYPE.essence) return true
    return filters.some(({ box, quality }) => quality === qualityOf(item) && this.getChildByName(box).getSelectState())
  }
  private onFilterChange() {
    this.selection.followRule()
    this.refreshScrollView()
  }
  private toggle(item: LongWenItemInfo) {
    this.selection.toggle(item)
    this.refreshScrollView()
  }
  private get selectedItems() {
    return this.items.filter((item) => this.selection.has(item))
  }
  private refreshScrollView() {
    for (const cell of this.list.getItems()) cell.setSelect(this.selection.has(cell.item))
    const sum = sumOf(this.selectedItems, (item) => item.getResolveNum())
    this.getChildByName('txt_addJH').setString(`+${sum}`)
  }

  // Resolving

  private resolve() {
    const selected = this.selectedItems
    if (selected.length) gameData.furnaceInfo.longWenRequest.send(() => sendResolve(selected))
  }
  protected override vmwareClickHandler({ data }: EventOf<'guide_click_btn'>) {
    if (data === GUIDECLICKTYPE.CLICK_LONGWEN_RESOLVE) this.resolve()
  }

  private numUpdate() {
    this.showNumbers()
    this.showEffect()
    this.startRollRender()
  }
  private showNumbers() {
    const { longWenMJ, longWenJingHua } = gameData.furnaceInfo
    this.getChildByName('txtMJ').setString(longWenMJ)
    this.getChildByName('txtJH').setString(longWenJingHua)
  }
  private showEffect() {
    this.effect?.dispose()
    this.effect = app.effectFactory.attachEffect(FIGURETYPE.LONG_WEN_RESLOVE, {
      container: this.getChildByName('bg3'),
      position: { x: 150, y: 140 },
      disposeOnEnd: false,
    })
  }
  private startRollRender() {
    this.roll?.dispose()
    this.roll = new RollIntRender(
      this.getChildByName('txtJH'),
      gameData.furnaceInfo.longWenJingHua,
      0,
      undefined,
      800,
      10,
    )
    this.roll.renderPlay()
  }
}

/** Patterns and essence need separate messages. */
function sendResolve(selected: readonly LongWenItemInfo[]) {
  for (const item of selected) item.isResolving = true
  for (const type of [LONGWENTYPE.pattern, LONGWENTYPE.essence]) {
    const items = selected.filter((item) => item.type === type)
    if (items.length) app.weaponMessageSender.sendLongWenResolve(type, items)
  }
}
