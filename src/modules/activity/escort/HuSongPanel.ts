import { app, gameData } from '../../../core/app'
import { say } from '../../../core/say'
import { getDotValue } from '../../../core/utils/numberTexts'
import { COLORTYPE } from '../../../data/types/ColorType'
import { COMMONSTATICTYPE } from '../../../data/types/CommonStaticType'
import { MONEYTYPE } from '../../../data/types/MoneyType'
import { openRecharge } from '../../../ui/dialogs/purchase'
import { onPress } from '../../../ui/display/onPress'
import type { EffectView } from '../../../ui/effects/EffectFactory'
import { newPanelFigure } from '../../../ui/effects/panelFigure'
import { BasePanel } from '../../../ui/panels/BasePanel'
import { legibleColor } from '../../../ui/text/legibleColor'
import { HuSongItemView } from './HuSongItemView'
import type { huSongPanel } from './HuSongPanel.layout'

/** The window in which players choose an escort. Better rewards cost more tokens. */
export class HuSongPanel extends BasePanel<typeof huSongPanel> {
  private readonly items = ([0, 1, 2, 3] as const).map((index) => this.newItem(index))
  /** Fixed when the window opens, so that the shown rewards stay. */
  private readonly isDouble = gameData.huSongInfo.isDoubleTime()
  private chosen: HuSongItemView | undefined
  private offer = gameData.huSongInfo.getOffer(0)
  private figure: EffectView | undefined

  constructor() {
    super('huSongPanel.ExportJson')
    this.getChildByName('twoAwardBg').setVisible(this.isDouble)
    this.getChildByName('twoAwardB1').setVisible(this.isDouble)
    onPress(this.getChildByName('startBtn'), () => this.start())
    this.listen(gameData.huSongInfo, gameData.eventTypes.husong_countsUpdate, this.updateLeftNum)
    this.listen(gameData.bagInfo, gameData.eventTypes.common_bagItemsChange, this.updateCost)
    this.choose(this.items.at(-1))
    app.commonMessageSender.sendReqHuSongInfo(0, 0)
  }
  private newItem(index: 0 | 1 | 2 | 3) {
    const item = this.getChildByName(`itemPos${index}`).addChild(new HuSongItemView(index))
    item.cell.addListener(this, () => this.choose(item))
    return item
  }

  private choose(item: HuSongItemView | undefined) {
    if (!item || item === this.chosen) return
    this.chosen?.setSelectState(false)
    this.chosen = item
    item.setSelectState(true)
    this.offer = gameData.huSongInfo.getOffer(item.index)
    this.update()
  }
  private update() {
    const { name, figureId, copper, exp } = this.offer
    this.figure?.dispose()
    const loadKind = COMMONSTATICTYPE.releaseDelayed
    this.figure = newPanelFigure(figureId, this.getChildByName('characterPos'), { loadKind, plain: true })
    this.figure?.playAction(gameData.templates.actionTemplateList.walk)
    this.getChildByName('chooseNamePos').loadOutPic(`husong/huSongName${this.chosen?.index}.png`)
    this.getChildByName('chooseNameLabel').setString(name)
    this.getChildByName('copperLabel').setString(`${getDotValue(copper)}铜币`)
    this.getChildByName('expLabel').setString(`${getDotValue(exp)}经验`)
    this.updateCost()
    this.updateLeftNum()
  }
  private updateCost() {
    const { tokens } = this.offer
    const { itemTemplateList } = gameData.templates
    const label = this.getChildByName('costNameLabel')
    label.setString(tokens ? `${itemTemplateList.getItem(itemTemplateList.huSongLing)?.name}*${tokens}` : '免费')
    label.setColor(legibleColor(this.missingTokens > 0 ? COLORTYPE.red : COLORTYPE.white, COLORTYPE.white))
  }
  private updateLeftNum() {
    const { remainingCount } = gameData.huSongInfo
    const label = this.getChildByName('leftCountLabel')
    label.setString(`${remainingCount}次`)
    label.setColor(remainingCount > 0 ? COLORTYPE.brownWhite : legibleColor(COLORTYPE.red, COLORTYPE.white))
  }
  private get missingTokens() {
    return this.offer.tokens - gameData.bagInfo.getItemCountByTempId(gameData.templates.itemTemplateList.huSongLing)
  }

  // Starting

  private start() {
    const { huSongInfo, selfPlayerInfo } = gameData
    const { minLevel } = this.offer
    if (selfPlayerInfo.level < minLevel) return say(`${minLevel}级才可进行护送`)
    if (huSongInfo.remainingCount <= 0) return say('今天的护送次数已用完')
    if (this.missingTokens > 0) return this.offerTokens()
    if (this.isDouble) return this.accept()
    const { TIME_STR1, TIME_STR2 } = huSongInfo
    const hours = `[${COLORTYPE.redStr}]（${TIME_STR1},${TIME_STR2}）[-]`
    const okHandler = () => this.accept()
    const remindKey = app.alertRemindKeys.HUSONG_DOUBLE
    gameData.ask(`现在不是双倍时间${hours}是否确认继续？`, okHandler, { remindKey })
  }
  /** Offers to pay for missing tokens. The server then buys them. */
  private offerTokens() {
    const { itemTemplateList, shopTemplateList } = gameData.templates
    const { price = 0 } = shopTemplateList.getShopTab4Item(itemTemplateList.huSongLing) ?? {}
    const total = price * this.missingTokens
    const okHandler = () => {
      if (gameData.selfPlayerInfo.moneyInfo.checkMoney(MONEYTYPE.bybFirst, total)) return this.accept()
      openRecharge()
      this.dispose()
    }
    const question = `护送道具不足，是否花费${total}元宝（优先绑元）快捷购买？`
    gameData.ask(question, okHandler)
  }
  private accept() {
    app.commonMessageSender.sendHuSongAccept(this.offer.taskId)
    this.dispose()
  }
}
