import { app, gameData } from '../../core/app'
import { say } from '../../core/say'
import { sumOf } from '../../core/utils/lists'
import { BAGTYPE } from '../../data/bag/BagType'
import { waitingCount } from '../../data/checks/waitingCount'
import type { PropertyValueInfo } from '../../data/items/PropertyValueInfo'
import { CATEGORYTYPE } from '../../data/types/CategoryType'
import { COLORTYPE } from '../../data/types/ColorType'
import { COMMONSTATICTYPE } from '../../data/types/CommonStaticType'
import { MODULETYPE } from '../../data/types/ModuleType'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { POPUPTYPE } from '../../data/types/PopUpType'
import { PROPERTYTYPE } from '../../data/types/PropertyType'
import { SOUNDTYPE } from '../../data/types/SoundType'
import { BattlePowerView } from '../../ui/bars/BattlePowerView'
import { ExpShowView } from '../../ui/bars/ExpShowView'
import { onPress } from '../../ui/display/onPress'
import { PropertyItem } from '../../ui/lists/PropertyItem'
import { NxBaseTabPanel } from '../../ui/panels/NxBaseTabPanel'
import type { TabPlace } from '../../ui/panels/TabPlace'
import { legibleColor } from '../../ui/text/legibleColor'
import { ClickItemGrid } from '../growth/ClickItemGrid'
import { PartnerNeidanPanel } from '../growth/PartnerNeidanPanel'
import { ShownLook } from '../growth/ShownLook'
import { WornPieces } from '../growth/WornPieces'
import type { partnerDevelopPanel } from './PartnerDevelopPanel.layout'
import type { PartnerModule } from './PartnerModule'
import { PartnerSkillRow } from './PartnerSkillRow'

const feedPlaces = ['itemBg1', 'itemBg2'] as const
/** Attribute ids in the order of the rows. */
const shownAttributes = [1, 3, 2, 4, 5, 6]
/** Hidden at the highest level, where a seal takes their place. */
const whileGrowing = [
  'expNode',
  'expDesc',
  'itemBg1',
  'itemBg2',
  'levelLabel',
  'developDesc',
  'itemUseDesc',
  'itemUseName',
  'shopBtn',
  'autoDevelopBtn',
  'line0',
  'line1',
] as const

/** The partner grows by feeding. Automatic feeding continues until the next level. */
export class PartnerDevelopPanel extends NxBaseTabPanel<PartnerModule, typeof partnerDevelopPanel> {
  private readonly feed = gameData.templates.itemTemplateList.partnerDevelopList
  private readonly feedCells = feedPlaces.map((name, i) => {
    const cell = this.getChildByName(name).addChild(new ClickItemGrid(i, this))
    cell.setTemplateInfo(this.feed[i])
    return cell
  })
  private readonly worn = new WornPieces(
    (name) => this.getChildByName(name),
    BAGTYPE.partnerWorn,
    CATEGORYTYPE.PARTNER_MOE,
  )
  private readonly properties = shownAttributes.map(() => new PropertyItem(108, 108))
  private readonly battlePower = this.getChildByName('battlePowerNode').addChild(new BattlePowerView())
  private readonly expBar = this.getChildByName('expNode').addChild(new ExpShowView(274, 23))
  private chosenFeed = 0
  /** If true, each answer triggers the next request. */
  private isAuto = false
  private lastLevel = this.info.level

  constructor(place: TabPlace<PartnerModule>) {
    super(place, 'partnerDevelopPanel.ExportJson')
    this.getChildByName('partnerNode').addChild(new ShownLook(COMMONSTATICTYPE.style_Partner))
    this.getChildByName('skillNode').addChild(new PartnerSkillRow())
    for (const row of this.properties) this.getChildByName('propertysListView').pushItem(row)
    onPress(this.getChildByName('neidanBtn'), () => new PartnerNeidanPanel().show())
    onPress(this.getChildByName('shopBtn'), () =>
      app.moduleManager.openModule(MODULETYPE.shop, [PANELTABTYPE.shopTab4]),
    )
    onPress(this.getChildByName('autoDevelopBtn'), () => this.toggleAuto(), { ignoresSecondTap: true })
    this.updateView()
    this.chooseOwnedFeed()
    this.updateDots()
    const { bagInfo, eventTypes, selfPlayerInfo } = gameData
    this.listen(this.info, eventTypes.ugpSys_Info_update, this.onGrown)
    this.listen(bagInfo, eventTypes.common_bagItemsChange, this.onBagChange)
    this.listen(selfPlayerInfo, eventTypes.playerInfo_fightValueUpdate, this.showProperties)
    this.listen(app.eventBus, eventTypes.pop_update, this.updateDots)
  }

  private get info() {
    return gameData.upgSysTotalInfo.partnerInfo
  }
  private get nextLevel() {
    return gameData.templates.partnerTemplateList.getItem(this.info.level + 1)
  }

  // Progress

  private onGrown() {
    const { level, experience, oldLst } = this.info
    this.updateView()
    if (oldLst && this.nextLevel) {
      const [oldLevel, oldExperience] = oldLst
      const now = { level, value: experience }
      this.expBar.setTween({ level: oldLevel, value: oldExperience }, now, this.nextLevel.needExp)
    }
    if (level !== this.lastLevel || !this.nextLevel) this.setAuto(false)
    this.lastLevel = level
    if (this.isAuto) this.develop()
  }
  private onBagChange() {
    this.showOwned()
    if (this.isAuto) this.develop()
  }
  private updateView() {
    const { info, nextLevel } = this
    this.getChildByName('levelLabel').setString(`等级：${info.level}`)
    if (nextLevel) this.expBar.setNum(info.experience, nextLevel.needExp)
    for (const name of whileGrowing) this.getChildByName(name).setVisible(nextLevel !== undefined)
    this.getChildByName('maxLevelImg').setVisible(!nextLevel)
    this.showOwned()
  }
  /** Updates the worn pieces and the amounts of feed. */
  private showOwned() {
    this.worn.update()
    for (const [i, cell] of this.feedCells.entries()) if (this.feed[i]) cell.setNumLabelValue(this.countFeed(i))
    this.showProperties()
  }

  /** Shows the sum for the partner and its worn pieces. */
  private showProperties() {
    const level = gameData.templates.partnerTemplateList.getItem(this.info.level)
    if (!level) return
    const worn = gameData.bagInfo.bagLists[BAGTYPE.partnerWorn].flatMap((item) => item.getEquipPropertys())
    const totalOf = (id: number, own: readonly PropertyValueInfo[]) =>
      sumOf([...own, ...worn], (property) => (property.id === id ? property.value : 0))
    let power = 0
    for (const [i, id] of shownAttributes.entries()) {
      const total = totalOf(id, level.baseAttr)
      this.properties[i]?.setValue(id, total, 0, this.nextLevel && totalOf(id, this.nextLevel.baseAttr))
      power += PROPERTYTYPE.getBattlePower(id, total)
    }
    this.battlePower.setNum(power)
  }

  private updateDots() {
    this.getChildByName('autoDevelopBtn').setRedDot(waitingCount(POPUPTYPE.PARTNER_DEVELOP))
    this.getChildByName('neidanBtn').setRedDot(waitingCount(POPUPTYPE.PARTNER_NEIDAN))
  }

  // Feeding

  private countFeed(index: number) {
    return gameData.bagInfo.getItemCountByTempId(this.feed[index]?.templateId ?? 0)
  }
  /** Selects the first kind of feed that the player has. */
  private chooseOwnedFeed() {
    const owned = feedPlaces.findIndex((_, i) => this.countFeed(i) > 0)
    this.selectUseItem(Math.max(0, owned), false)
  }
  selectUseItem(index: number, isClick: boolean) {
    if (isClick) app.soundManager.playSound(SOUNDTYPE.BTN_CLICK)
    this.chosenFeed = index
    for (const [i, cell] of this.feedCells.entries()) cell.setSelect(i === index, isClick)
    const label = this.getChildByName('itemUseName')
    const template = this.feed[index]
    label.setString(template?.name ?? '')
    label.setColor(legibleColor(COLORTYPE.getColorByQuality(template?.quality), COLORTYPE.brown))
  }

  private toggleAuto() {
    this.setAuto(!this.isAuto)
    if (this.isAuto) this.develop()
  }
  private setAuto(isAuto: boolean) {
    this.isAuto = isAuto
    this.getChildByName('autoDevelopBtn').setCaption(isAuto ? '取消一键' : '一键培养')
  }
  private develop() {
    const { templateId = 0 } = this.feed[this.chosenFeed] ?? {}
    if (this.countFeed(this.chosenFeed)) {
      return this.info.feeding.send(() => app.upgSysInfoMessageSender.sendPartnerDevelop([{ templateId, count: 1 }]))
    }
    this.setAuto(false)
    this.chooseOwnedFeed()
    say('道具数量不足', COLORTYPE.red)
  }
}
