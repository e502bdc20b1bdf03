import { app, gameData } from '../../core/app'
import { say } from '../../core/say'
import { sumOf } from '../../core/utils/lists'
import { BAGTYPE } from '../../data/bag/BagType'
import { CATEGORYTYPE } from '../../data/types/CategoryType'
import { COLORTYPE } from '../../data/types/ColorType'
import { COMMONSTATICTYPE } from '../../data/types/CommonStaticType'
import { BattlePowerView } from '../../ui/bars/BattlePowerView'
import { ExpShowView } from '../../ui/bars/ExpShowView'
import { onPress } from '../../ui/display/onPress'
import { PropertyItemView } from '../../ui/lists/PropertyItemView'
import { BasePanel } from '../../ui/panels/BasePanel'
import { ClickItemGrid } from '../growth/ClickItemGrid'
import { ShownLook } from '../growth/ShownLook'
import { WornPieces } from '../growth/WornPieces'
import type { spiritSordInfoPanel } from './SpiritSordInfoPanel.layout'
import { SpiritSordNeidanPanel } from './SpiritSordNeidanPanel'

const feedPlaces = ['itemBg1', 'itemBg2', 'itemBg3'] as const
/** Attribute ids. */
const shownAttributes = [1, 2, 3, 4, 5, 6, 7]
const FEED_AT_ONCE = 10
/** Hidden at the highest level, where a seal takes their place. */
const whileGrowing = [
  'expNode',
  'expDesc',
  ...feedPlaces,
  'levelLabel',
  'developDesc',
  'itemUseDesc',
  'itemUseName',
  'developBtn',
  'autoDevelopBtn',
] as const

/** The spirit sword grows by feeding. It shares its data with the partner. */
export class SpiritSordInfoPanel extends BasePanel<typeof spiritSordInfoPanel> {
  private readonly info = gameData.upgSysTotalInfo.partnerInfo
  private readonly feed = gameData.templates.itemTemplateList.partnerDevelopList.slice(0, feedPlaces.length)
  private readonly feedCells = this.feed.map((template, i) => {
    const cell = new ClickItemGrid(i, this)
    cell.setTemplateInfo(template)
    return cell
  })
  private readonly worn = new WornPieces(
    (name) => this.getChildByName(name),
    BAGTYPE.partnerWorn,
    CATEGORYTYPE.PARTNER_MOE,
  )
  private readonly properties = shownAttributes.map((_, i) => new PropertyItemView(i))
  private readonly battlePower = this.getChildByName('battlePowerNode').addChild(new BattlePowerView())
  private readonly expBar = this.getChildByName('expNode').addChild(new ExpShowView(246, 19))
  private chosenFeed = 0

  constructor() {
    super('spiritSordInfoPanel.ExportJson')
    this.getChildByName('partnerNode').addChild(new ShownLook(COMMONSTATICTYPE.style_Partner))
    for (const [i, cell] of this.feedCells.entries()) this.getChildByName(feedPlaces[i] ?? 'itemBg1').addChild(cell)
    const list = this.getChildByName('listView__1')
    list.setTouchEnabled(false)
    for (const row of this.properties) list.pushItem(row)
    onPress(this.getChildByName('neidanBtn'), () => new SpiritSordNeidanPanel().show())
    onPress(this.getChildByName('developBtn'), () => this.develop())
    onPress(this.getChildByName('autoDevelopBtn'), () => this.developWithAll())
    this.updateView()
    this.selectUseItem(0, false)
    this.updateBattlePower()
    const { bagInfo, eventTypes, fashionInfo, selfPlayerInfo } = gameData
    this.listen(this.info, eventTypes.ugpSys_Info_update, this.onGrown)
    this.listen(bagInfo, eventTypes.common_bagItemsChange, this.updateView)
    this.listen(fashionInfo, eventTypes.fashion_wornUpdate, this.updateView)
    this.listen(selfPlayerInfo, eventTypes.playerInfo_fightValueUpdate, this.updateBattlePower)
  }

  private onGrown() {
    this.updateView()
    this.updateBattlePower()
  }
  private updateView() {
    const { info } = this
    const next = gameData.templates.partnerTemplateList.getItem(info.level + 1)
    this.worn.update()
    for (const [i, cell] of this.feedCells.entries()) cell.setNumLabelValue(this.countFeed(i))
    this.getChildByName('levelLabel').setString(`等级：${info.level}`)
    if (next) this.expBar.setNum(info.experience, next.needExp)
    for (const name of whileGrowing) this.getChildByName(name).setVisible(next !== undefined)
    this.getChildByName('maxLevelImg').setVisible(!next)
    const { wornFashionId = 0 } = gameData.fashionInfo.getFashionInfo(info.type) ?? {}
    const look = wornFashionId ? gameData.templates.fashionTemplateList.getFashionInfo(wornFashionId) : undefined
    if (look) this.getChildByName('nameLabel').setString(look.name)
  }

  /** Shows the player's battle power, and what the sword's level, pills and equipment add to it. */
  private updateBattlePower() {
    this.battlePower.setNum(gameData.selfPlayerInfo.fightValue)
    const level = gameData.templates.partnerTemplateList.getItem(this.info.level)
    if (!level) return
    const pills = this.info.getTotolNeidanAttr()
    const worn = gameData.bagInfo.bagLists[BAGTYPE.partnerWorn].flatMap((item) => item.getEquipPropertys())
    const others = [...level.baseAttr, ...worn]
    for (const [i, id] of shownAttributes.entries()) {
      const total = sumOf(others, (property) => (property.id === id ? property.value : 0))
      this.properties[i]?.setData(id, total + (pills[id] ?? 0))
    }
  }

  // Feeding

  private countFeed(index: number) {
    return gameData.bagInfo.getItemCountByTempId(this.feed[index]?.templateId ?? 0)
  }
  selectUseItem(index: number, isClick: boolean) {
    this.chosenFeed = index
    for (const [i, cell] of this.feedCells.entries()) cell.setSelect(i === index, isClick)
    this.getChildByName('itemUseName').setString(this.feed[index]?.name ?? '')
  }

  /** Requests ten items. If the player has fewer, the server uses those. */
  private develop() {
    const { templateId = 0 } = this.feed[this.chosenFeed] ?? {}
    if (this.countFeed(this.chosenFeed)) this.send([{ templateId, count: FEED_AT_ONCE }])
    else say('道具数量不足', COLORTYPE.red)
  }
  private developWithAll() {
    const all = this.feed.map(({ templateId }, i) => ({ templateId, count: this.countFeed(i) }))
    if (all.some(({ count }) => count > 0)) return this.send(all)
    say('道具数量不足', COLORTYPE.red)
    // Shows where to get the feed.
    this.selectUseItem(0, false)
    this.selectUseItem(0, true)
  }
  private send(items: { templateId: number; count: number }[]) {
    this.info.feeding.send(() => app.upgSysInfoMessageSender.sendPartnerDevelop(items))
  }
}
