import { app, gameData } from '../../core/app'
import { say } from '../../core/say'
import { sumOf } from '../../core/utils/lists'
import { COLORTYPE } from '../../data/types/ColorType'
import { ICONPATHTYPE } from '../../data/types/IconPathType'
import { BattlePowerView } from '../../ui/bars/BattlePowerView'
import type { DisplayProxy } from '../../ui/display/DisplayProxy'
import { onPress, onQuietPress } from '../../ui/display/onPress'
import { setNxBtnEnabled } from '../../ui/display/setNxBtnEnabled'
import { newPanelFigure } from '../../ui/effects/panelFigure'
import { PropertyItem } from '../../ui/lists/PropertyItem'
import { RowList } from '../../ui/lists/RowList'
import type { BaseModule } from '../../ui/panels/BaseModule'
import { NxBaseTabPanel } from '../../ui/panels/NxBaseTabPanel'
import type { TabPlace } from '../../ui/panels/TabPlace'
import { scrollToRow } from '../../ui/scroll/scrollToRow'
import { HuanhuaItem } from './HuanhuaItem'
import type { HuanhuaLayout } from './HuanhuaTabPanel.layout'
import type { Look, Looks } from './Looks'

/** The texts and options of a page. */
interface LooksPage {
  readonly looks: Looks
  readonly captions: { readonly activate: string; readonly rise: string; readonly full: string }
  /** Titles above the price of the activation, and of the next star. */
  readonly priceTitles?: readonly [activate: string, rise: string]
  readonly notEnoughText?: string
  readonly rows?: { readonly count: number; readonly nameWidth: number; readonly valueWidth: number }
  /** If true, the large model is used. */
  readonly isLarge?: true
  /** If true, the star is shown in front of the name. */
  readonly showsStage?: true
  /** If true, the button for the next star is disabled until the player can pay. */
  readonly waitsForPrice?: true
  /** If true, the buttons are silent. */
  readonly isQuiet?: true
  readonly namePicture?: (look: Look) => string
  /** Returns how to get a look without a price. */
  readonly otherWay?: (look: Look) => string
  /** Returns why a look cannot be raised although the player can pay. */
  readonly refusal?: (look: Look) => string | undefined
}
const defaults = {
  priceTitles: ['激活消耗', '升星消耗'],
  notEnoughText: '道具不足',
  rows: { count: 7, nameWidth: 124, valueWidth: 58 },
  namePicture: ({ templateId }: Look) => `fashionName/fashionName${templateId}.png`,
} as const

/** Looks of one kind. Players collect them, raise them star by star, and show one of them. */
export class HuanhuaTabPanel<M extends BaseModule = BaseModule> extends NxBaseTabPanel<M, HuanhuaLayout> {
  private readonly page
  private readonly rows = new RowList(
    this.getChildByName('listView'),
    (look: Look) => new HuanhuaItem(look, this.page.looks),
    (look) => this.select(look),
  )
  private readonly properties: readonly PropertyItem[]
  private readonly priceCell = this.getChildByName('cellImg').addChild(app.uiFactory.newItemGrid())
  private readonly battlePower = this.getChildByName('battlePowerNode').addChild(new BattlePowerView())
  private listed: readonly Look[] = []
  private figure: DisplayProxy | undefined

  constructor(place: TabPlace<M>, layoutName: HuanhuaLayout['name'], page: LooksPage) {
    super(place, layoutName)
    this.page = { ...defaults, ...page }
    const { count, nameWidth, valueWidth } = this.page.rows
    this.properties = Array.from({ length: count }, () => new PropertyItem(nameWidth, valueWidth))
    for (const row of this.properties) this.getChildByName('propertysListView').pushItem(row)

    const listen = page.isQuiet ? onQuietPress : onPress
    listen(this.getChildByName('activeBtn'), () => this.takeStep(), { ignoresSecondTap: true })
    listen(this.getChildByName('huanhuaBtn'), () => this.wear())
    const { bagInfo, eventTypes, fashionInfo } = gameData
    this.listen(fashionInfo, eventTypes.fashion_infoUpdate, this.showList)
    this.listen(fashionInfo, eventTypes.fashion_wornUpdate, this.updateView)
    this.listen(bagInfo, eventTypes.common_bagItemsChange, this.updateView)
    this.listen(app.eventBus, eventTypes.pop_update, this.showDots)
  }

  /** Fills the list when the page is first shown, because subclasses are not complete in the constructor. */
  override show() {
    super.show()
    if (!this.selected) this.showList()
  }

  protected get selected() {
    return this.rows.chosen
  }
  /** Keeps the selected look if it is still listed. */
  protected showList() {
    const { looks } = this.page
    const listed = looks.kind.list()
    const isSame = listed.length === this.listed.length && listed.every((look, i) => look === this.listed[i])
    if (isSame) return this.updateView()
    const look = this.selected && listed.includes(this.selected) ? this.selected : this.firstOf(listed)
    this.listed = listed
    this.rows.show(listed)
    if (!look) return this.updateView()
    this.select(look)
    scrollToRow(this.getChildByName('listView'), listed.indexOf(look) + 1, listed.length)
  }
  /** Returns the look that is selected at first. */
  protected firstOf(listed: readonly Look[]) {
    return this.page.looks.getFirst(listed)
  }
  protected select(look: Look | undefined) {
    if (look === this.selected) return
    this.rows.choose(look)
    if (look) this.showLook(look)
    this.updateView()
  }

  /** Shows the parts that do not change with its stars. */
  private showLook(look: Look) {
    this.getChildByName('nameImg').loadOutPic(this.page.namePicture(look))
    this.showFigure(look.figureId)
  }
  protected showFigure(figureId: number) {
    this.figure?.dispose()
    this.figure = newPanelFigure(figureId, this.getChildByName('partnerNode'), { large: this.page.isLarge })
  }
  protected updateView() {
    const look = this.selected
    this.showDots()
    this.getChildByName('lookNode').setVisible(look !== undefined)
    if (!look) return
    const { looks, showsStage } = this.page
    const isOwned = looks.isOwned(look)
    this.getChildByName('noActiveImg').setVisible(!isOwned)
    this.getChildByName('huanhuaBtn').setVisible(isOwned)
    this.showWorn(looks.isWorn(look))
    if (showsStage) this.getChildByName('stageIcon').loadOutPic(ICONPATHTYPE.getStagePath(looks.starOf(look)))
    this.showPrice(look)
    this.showProperties(look)
  }
  protected showDots() {
    const { selected } = this
    this.getChildByName('activeBtn').setRedDot(selected !== undefined && this.page.looks.isReady(selected))
  }
  protected showWorn(isWorn: boolean) {
    const button = this.getChildByName('huanhuaBtn')
    button.setFrame(`btnNew/ui_btn7_${isWorn ? 2 : 1}.png`)
    button.setTouchEnabled(!isWorn)
  }

  private showPrice(look: Look) {
    const { looks, captions, priceTitles, waitsForPrice } = this.page
    const isOwned = looks.isOwned(look)
    const price = looks.priceOf(look)
    const isFull = looks.isFull(look) || (isOwned && !price)
    const button = this.getChildByName('activeBtn')
    button.setVisible(isOwned || price !== undefined)
    button.setCaption(isFull ? captions.full : isOwned ? captions.rise : captions.activate)
    setNxBtnEnabled(button, !isFull && (!waitsForPrice || looks.isPaid(look)))
    this.getChildByName('costLabel').setString(priceTitles[isOwned ? 1 : 0])
    this.getChildByName('cellImg').setVisible(price !== undefined)
    const { itemTemplateList } = gameData.templates
    this.getChildByName('txtLabel4').setString((price && itemTemplateList.getItem(price.templateId)?.name) ?? '')
    this.getChildByName('noCreateTips').setString((!isOwned && !price && this.page.otherWay?.(look)) || '')
    if (!price) return
    this.priceCell.setTempInfoId(price.templateId)
    this.priceCell.setHaveNeedCount(gameData.bagInfo.getItemCountByTempId(price.templateId), price.count)
  }
  private showProperties(look: Look) {
    const { looks } = this.page
    const properties = looks.propertiesOf(look)
    for (const [i, row] of this.properties.entries()) {
      const property = properties[i]
      row.setVisible(property !== undefined)
      if (property) row.setValue(property.id, property.value)
    }
    this.battlePower.setNum(sumOf(properties, looks.kind.worth))
  }

  /** Activates the selected look or raises it by a star. */
  private takeStep() {
    const look = this.selected
    if (!look) return
    const { looks, notEnoughText, refusal } = this.page
    const reason = refusal?.(look)
    if (!looks.isPaid(look)) say(notEnoughText, COLORTYPE.red)
    else if (reason) say(reason)
    else {
      const { type } = looks.kind
      gameData.fashionInfo.lookRequest.send(() => app.fashionMessageSender.sendFashionActivate(type, look.templateId))
    }
  }
  private wear() {
    if (this.selected) app.fashionMessageSender.sendWear(this.page.looks.kind.type, this.selected.templateId)
  }
}
