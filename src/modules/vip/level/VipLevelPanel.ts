import { app, gameData } from '../../../core/app'
import { SecondCounter } from '../../../core/SecondCounter'
import { COLORTYPE } from '../../../data/types/ColorType'
import { openRecharge } from '../../../ui/dialogs/purchase'
import { onPress } from '../../../ui/display/onPress'
import { RowList } from '../../../ui/lists/RowList'
import { ImageNumberLabel } from '../../../ui/number/ImageNumberLabel'
import { NxBaseTabPanel } from '../../../ui/panels/NxBaseTabPanel'
import type { TabPlace } from '../../../ui/panels/TabPlace'
import { scrollToRow } from '../../../ui/scroll/scrollToRow'
import { RichLabel } from '../../../ui/text/RichLabel'
import type { VipModule } from '../VipModule'
import { VipDescriptionView } from './VipDescriptionView'
import { VipLevelItemView } from './VipLevelItemView'
import type { vipLevelPanel } from './VipLevelPanel.layout'
import { VipTitleComponent } from './VipTitleComponent'

/** The number of digits for the selected level. */
const NUMBER_STYLE = 8
const caption = (text: string) => `[0xffe882]${text}[-]`
const value = (text: string | number) => `[0xfefff6]${text}[-]`
/** VIP experience for a daily login, and for every 100 spent ingots. */
const forLogin = caption('（每天登录增加') + value(' 5 ') + caption('点VIP经验）')
const forSpending = caption('每日消费') + value(' 100 ') + caption('元宝获得') + value(' 1 ') + caption('点VIP经验')

/** The player's VIP level with remaining time and experience, and the benefits of all levels. */
export class VipLevelPanel extends NxBaseTabPanel<VipModule, typeof vipLevelPanel> {
  private readonly levels = new RowList(
    this.getChildByName('listView'),
    (level: number) => new VipLevelItemView(level),
    (level) => this.select(level),
  )
  private readonly title = new VipTitleComponent(
    this.getChildByName('titleImage'),
    this.getChildByName('vipDesLabel'),
    this.getChildByName('Image_preDes'),
  )
  private readonly description = this.getChildByName('itemLayer').addChild(new VipDescriptionView())
  private readonly number = this.getChildByName('Image_vip').addChild(new ImageNumberLabel())
  private readonly timeLabel = this.addOwnLine({ x: 205, y: 118 }, 1)
  private readonly spendingLabel = this.addOwnLine({ x: 205, y: 22 }, 0)
  private readonly countDown = this.keep(new SecondCounter((left) => this.showTime(left)))

  constructor(place: TabPlace<VipModule>) {
    super(place, 'vipLevelPanel.ExportJson')
    const { eventTypes, templates, vipInfo } = gameData
    this.number.setType(NUMBER_STYLE)
    this.number.setAnchorPoint(0, 0.5)
    this.spendingLabel.setString(forSpending)
    this.getChildByName('expLabel').enableOutline()
    const { validLevelList } = templates.vipTemplateList
    this.levels.show(validLevelList)
    this.select(validLevelList.includes(vipInfo.vipLevel) ? vipInfo.vipLevel : validLevelList[0])
    this.update()
    onPress(this.getChildByName('renewBtn'), () => this.module.controller.showVipRenewPanel())
    onPress(this.getChildByName('chargeBtn'), openRecharge)
    this.listen(vipInfo, eventTypes.vip_InfoUpdate, this.update)
    // During a trial, this event replaces `vip_InfoUpdate`.
    this.listen(app.eventBus, eventTypes.vip_experienceUpdate, this.update)
    if (vipInfo.calcVipLeftTime() <= 0) this.everyFrame(this.askToRenew)
  }
  private addOwnLine({ x, y }: { x: number; y: number }, anchorY: number) {
    const line = this.getChildByName('Panel_1').addChild(new RichLabel(700, '', COLORTYPE.white))
    line.setNodeContentSize()
    line.setAnchorPoint(0, anchorY)
    line.setPosition(x, y)
    return line
  }
  /** Waits for the next frame, because the window opens after its page is created. */
  private askToRenew() {
    app.ticker.removeFrameCallback(this.askToRenew, this)
    if (this.isOnScreen) this.module.controller.showVipRenewPanel()
  }

  // Selected level

  private select(level: number | undefined) {
    if (level === undefined || level === this.levels.chosen) return
    this.levels.choose(level)
    this.number.setNumber(level)
    this.title.setData(level)
    this.description.setData(gameData.templates.vipTemplateList.getVipTemplate(level)?.show ?? [])
  }

  // The player's level

  private update() {
    const { templates, vipInfo } = gameData
    const { validLevelList } = templates.vipTemplateList
    const { vipLevel } = vipInfo
    if (vipLevel === this.levels.chosen) {
      scrollToRow(this.getChildByName('listView'), validLevelList.indexOf(vipLevel) + 1, validLevelList.length)
    }
    this.getChildByName('vipLevelLabel').setString(vipLevel)
    this.showExp()
    this.countDown.start(vipInfo.calcVipLeftTime())
  }
  private showTime(left: number) {
    const time = left ? gameData.serverTime.secondsToString(left, '天', '小时', '分', '秒') : '已过期'
    this.timeLabel.setString(`${caption('VIP剩余时间：')}${value(`${time} `)}${left ? forLogin : ''}`)
    this.spendingLabel.setVisible(left > 0)
  }
  private showExp() {
    const { templates, vipInfo } = gameData
    const { vipExp, vipLevel } = vipInfo
    const bar = this.getChildByName('expBar')
    const label = this.getChildByName('expLabel')
    if (vipLevel >= templates.vipTemplateList.maxLevel) {
      bar.setPercent(100)
      return label.setString('Max')
    }
    const { minExp = 0, maxExp = 0 } = templates.vipTemplateList.getVipTemplate(vipLevel) ?? {}
    const gained = Math.max(0, vipExp - minExp)
    const range = maxExp - minExp
    bar.setPercent(range > 0 ? (100 * gained) / range : 0)
    label.setString(vipLevel > 0 ? `${gained}/${range}` : '')
  }
}
