import { app, gameData } from '../../core/app'
import { say } from '../../core/say'
import { COLORTYPE } from '../../data/types/ColorType'
import { COMMONSTATICTYPE } from '../../data/types/CommonStaticType'
import { PROPERTYTYPE } from '../../data/types/PropertyType'
import { BattlePowerView } from '../../ui/bars/BattlePowerView'
import type { DisplayProxy } from '../../ui/display/DisplayProxy'
import type { NxLabel } from '../../ui/display/NxLabel'
import { onPress } from '../../ui/display/onPress'
import { setNxBtnEnabled } from '../../ui/display/setNxBtnEnabled'
import { newPanelFigure } from '../../ui/effects/panelFigure'
import { BasePanel } from '../../ui/panels/BasePanel'
import { legibleColor } from '../../ui/text/legibleColor'
import type { Look } from '../growth/Looks'
import { PartnerMultipleListView } from '../growth/PartnerMultipleListView'
import { partnerLooks } from '../growth/partnerLooks'
import { SpiritSordHuanhuaItem } from './SpiritSordHuanhuaItem'
import type { spiritSordHuanhuaPanel } from './SpiritSordHuanhuaPanel.layout'

const type = COMMONSTATICTYPE.style_Partner
const starPlaces = ['starImg1', 'starImg2', 'starImg3', 'starImg4', 'starImg5'] as const
const propertyPlaces = ['propertyLabel1', 'propertyLabel2', 'propertyLabel3', 'propertyLabel4'] as const
const materialPlaces = [
  ['cellImg1', 'numLabel1'],
  ['cellImg2', 'numLabel2'],
] as const
/** Gap between the middle of a cell and the counts next to it. */
const GAP = 30
const LIST = { width: 243, height: 603 }

class LookList extends PartnerMultipleListView {
  protected override newSubItem(look: Look) {
    return new SpiritSordHuanhuaItem(look)
  }
}

/** The looks of the spirit sword. Players collect them, raise them star by star, and show one. */
export class SpiritSordHuanhuaPanel extends BasePanel<typeof spiritSordHuanhuaPanel> {
  private readonly list: LookList
  private readonly materials = materialPlaces.map(([cell]) => {
    const grid = this.getChildByName(cell).addChild(app.uiFactory.newItemGrid())
    grid.setShowCount(false)
    return grid
  })
  private readonly battlePower = this.getChildByName('battlePowerNode').addChild(new BattlePowerView())
  private current: SpiritSordHuanhuaItem | undefined
  private isEnoughCount = true
  private shownLook: Look | undefined
  private figure: DisplayProxy | undefined

  constructor() {
    super('spiritSordHuanhuaPanel.ExportJson')
    const looks = gameData.templates.fashionTemplateList.getList(type) ?? []
    const subLists = [looks.filter(({ s_type }) => s_type === 0), looks.filter(({ s_type }) => s_type !== 0)]
    this.list = this.getChildByName('listViewNode').addChild(
      new LookList({ size: LIST, names: ['普通', '珍稀'], subLists }),
    )
    this.list.setCallback(() => this.itemCallback())
    onPress(this.getChildByName('activeBtn'), () => this.takeStep())
    onPress(this.getChildByName('upBtn'), () => this.takeStep())
    onPress(this.getChildByName('huanhuaBtn'), () => this.wear())
    this.list.setMainSelect(0)
    this.list.setSubSelect(0)
    this.itemCallback()
    this.updateBattlePower()
    const { bagInfo, eventTypes, fashionInfo, selfPlayerInfo } = gameData
    this.listen(fashionInfo, eventTypes.fashion_infoUpdate, this.updateView)
    this.listen(fashionInfo, eventTypes.fashion_wornUpdate, this.updateView)
    this.listen(bagInfo, eventTypes.common_bagItemsChange, this.updateView)
    this.listen(selfPlayerInfo, eventTypes.playerInfo_fightValueUpdate, this.updateBattlePower)
  }

  private updateBattlePower() {
    this.battlePower.setNum(gameData.selfPlayerInfo.fightValue)
  }

  /** Unfolding a heading selects nothing, so the previous look stays. */
  private itemCallback() {
    const item = this.list.getCurClickSubItem()
    if (item instanceof SpiritSordHuanhuaItem) this.current = item
    this.updateView()
  }

  private updateView() {
    const { current } = this
    if (!current) return
    const { template } = current
    this.showView(current.isActive())
    this.showStars(partnerLooks.starOf(template))
    this.showProperties(current)
    if (current.isActive()) this.showOwned(current)
    else this.showMaterials(current)
    if (template === this.shownLook) return
    this.shownLook = template
    this.figure?.dispose()
    this.figure = newPanelFigure(template.figureId, this.getChildByName('partnerNode'))
  }
  private showView(isActive: boolean) {
    for (const name of ['upBtn', 'huanhuaBtn', 'upItemImg'] as const) this.getChildByName(name).setVisible(isActive)
    for (const name of ['activeBtn', ...materialPlaces.flat()] as const) this.getChildByName(name).setVisible(!isActive)
  }

  /** Shows up to ten stars in two colors. */
  private showStars(star: number) {
    const full = star > starPlaces.length ? 1 : 0
    for (const [i, name] of starPlaces.entries()) {
      const isLit = i < star - full * starPlaces.length
      this.getChildByName(name).setFrame(`iconNew/ui_starLevel${1 + full + Number(isLit)}.png`)
    }
  }
  private showProperties(item: SpiritSordHuanhuaItem) {
    const properties = item.getAttrList()
    for (const [i, name] of propertyPlaces.entries()) {
      const property = properties[i]
      const label = this.getChildByName(name)
      label.setVisible(property !== undefined)
      if (!property) continue
      const value = property.maxValue > 0 ? `${property.getPercent()}%` : property.value
      label.setString(`${PROPERTYTYPE.getPropertyName(property.id)}：${value}`)
    }
  }

  private showOwned(item: SpiritSordHuanhuaItem) {
    const isWorn = partnerLooks.isWorn(item.template)
    const isFull = partnerLooks.isFull(item.template)
    const wear = this.getChildByName('huanhuaBtn')
    const rise = this.getChildByName('upBtn')
    wear.setCaption(isWorn ? '已幻化' : '幻化')
    setNxBtnEnabled(wear, !isWorn)
    rise.setCaption(isFull ? '已满星' : '升星')
    setNxBtnEnabled(rise, !isFull)
    this.isEnoughCount = this.showCount(this.getChildByName('upCountLabel'), item.getNeedItem()[0])
  }
  /** Shows up to two materials, from right to left. */
  private showMaterials(item: SpiritSordHuanhuaItem) {
    const needed = item.getNeedItem()
    let right = this.getChildByName('numLabel1').x
    this.isEnoughCount = true
    for (const [i, [cellName, labelName]] of materialPlaces.entries()) {
      const cell = this.getChildByName(cellName)
      const label = this.getChildByName(labelName)
      const row = needed[i]
      cell.setVisible(row !== undefined)
      label.setVisible(row !== undefined)
      if (!row) continue
      if (!this.showCount(label, row)) this.isEnoughCount = false
      this.materials[i]?.setTempInfoId(row[0] ?? 0)
      label.setPositionX(right)
      cell.setPositionX(right - label.width - GAP)
      right = cell.x - GAP
    }
  }
  /** Shows the count and returns whether it is enough. */
  private showCount(label: NxLabel, [templateId = 0, count = 0]: readonly number[] = []) {
    const owned = gameData.bagInfo.getItemCountByTempId(templateId)
    const isEnough = owned >= count
    label.setString(`${owned}/${count}`)
    label.setColor(legibleColor(isEnough ? COLORTYPE.green : COLORTYPE.red, COLORTYPE.white))
    return isEnough
  }

  /** Activates the look or raises it by a star. */
  private takeStep() {
    const { current, isEnoughCount } = this
    if (!current) return
    const { templateId } = current.template
    const { lookRequest } = gameData.fashionInfo
    if (isEnoughCount) lookRequest.send(() => app.fashionMessageSender.sendFashionActivate(type, templateId))
    else say('道具不足', COLORTYPE.red)
  }
  private wear() {
    if (this.current) app.fashionMessageSender.sendWear(type, this.current.template.templateId)
  }
}
