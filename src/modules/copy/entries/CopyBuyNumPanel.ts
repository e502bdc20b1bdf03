import { app, gameData } from '../../../core/app'
import { say } from '../../../core/say'
import { COLORTYPE } from '../../../data/types/ColorType'
import { COPYTYPE } from '../../../data/types/CopyType'
import { MONEYTYPE } from '../../../data/types/MoneyType'
import { onPress } from '../../../ui/display/onPress'
import { setNxBtnEnabled } from '../../../ui/display/setNxBtnEnabled'
import { BasePanel } from '../../../ui/panels/BasePanel'
import type { copyBuyNumView } from './CopyBuyNumPanel.layout'

const QUESTION = { x: 51, y: 250, width: 412 }
const { greenStr, systemStr } = COLORTYPE

/** Sells one more entry for today. */
export class CopyBuyNumPanel extends BasePanel<typeof copyBuyNumView> {
  constructor(private readonly copyId: number) {
    super('copyBuyNumView.ExportJson')
    onPress(this.getChildByName('cancelBtn'), () => this.dispose())
    onPress(this.getChildByName('btnDo'), () => this.buy())
    const name = `[${systemStr}]${COPYTYPE.getCopyTemplate(copyId)?.name ?? ''}[-]`
    const text = `是否使用[${greenStr}]${this.price}[-]绑元或元宝购买[${greenStr}]1[-]次${name}次数（优先消耗绑元）？`
    this.addChild(app.uiFactory.newRichLabel(QUESTION.width, text)).setPosition(QUESTION.x, QUESTION.y)
    this.showAllowances()
  }

  private get price() {
    return COPYTYPE.getCopyTemplate(this.copyId)?.buyCountNeedYB ?? 0
  }
  private get bought() {
    return gameData.vipInfo.getCopyInfo(this.copyId).currentVipBuyCount
  }
  /** Returns how many entries a day can be bought at this VIP level. */
  private allowedAt(vipLevel: number) {
    return gameData.templates.vipTemplateList.getPrivilegeValue(vipLevel, this.copyId)
  }

  private showAllowances() {
    const { vipLevel } = gameData.selfPlayerInfo
    const allowed = this.allowedAt(vipLevel)
    this.getChildByName('vipFromLabel').setString(vipLevel)
    this.getChildByName('txtBuy0').setString(`每日可购买${allowed ? `${this.bought}/${allowed}` : 0}次(当前)`)
    setNxBtnEnabled(this.getChildByName('btnDo'), allowed > 0)

    const { validLevelList } = gameData.templates.vipTemplateList
    const next = validLevelList.find((level) => level > vipLevel && this.allowedAt(level) > allowed)
    this.getChildByName('vipTo').setVisible(next !== undefined)
    this.getChildByName('txtMax').setVisible(next === undefined)
    if (next === undefined) return
    this.getChildByName('vipToLabel').setString(next)
    this.getChildByName('txtBuy1').setString(`每日可购买${this.allowedAt(next)}次`)
  }

  private buy() {
    const { vipLevel, moneyInfo } = gameData.selfPlayerInfo
    if (this.bought >= this.allowedAt(vipLevel)) return say('今日已达到当前VIP能购买的次数上限！')
    if (!moneyInfo.checkMoney(MONEYTYPE.bybFirst, this.price)) return
    gameData.vipInfo.entryRequest.send(() => app.copyMessageSender.sendCopyBuyCount(this.copyId))
    this.dispose()
  }
}
