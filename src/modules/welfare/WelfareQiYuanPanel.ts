import { app, gameData } from '../../core/app'
import { SecondCounter } from '../../core/SecondCounter'
import { say } from '../../core/say'
import { COLORTYPE } from '../../data/types/ColorType'
import { FIGURETYPE } from '../../data/types/FigureType'
import { MONEYTYPE } from '../../data/types/MoneyType'
import { COIN_PRAYER, EXP_PRAYER } from '../../data/welfare/WelfareInfo'
import { platform } from '../../platform/Platform'
import type { DisplayProxy } from '../../ui/display/DisplayProxy'
import { onPress } from '../../ui/display/onPress'
import { setNxBtnEnabled } from '../../ui/display/setNxBtnEnabled'
import { NxBaseTabPanel } from '../../ui/panels/NxBaseTabPanel'
import type { TabPlace } from '../../ui/panels/TabPlace'
import { legibleColor } from '../../ui/text/legibleColor'
import type { WelfareModule } from './WelfareModule'
import type { welfareQiYuanPanel } from './WelfareQiYuanPanel.layout'

const GAIN_WIDTH = 450
/**
 * Milliseconds after a free prayer in which another tap costs nothing, because it was probably meant for the free one.
 */
const SAME_TAP = 1000
const NONE_LEFT = '祈愿次数不足'

/** The fields of the VIP table for each kind of prayer, and its nodes. */
const coins = {
  kind: COIN_PRAYER,
  amount: 'coinAmount',
  remain: 'remainLabel1',
  hint: 'vipNumLabel1',
  cost: 'costLabel1',
  effect: FIGURETYPE.QIYUAN_COIN,
  x: 338,
} as const
const experience = {
  kind: EXP_PRAYER,
  amount: 'expAmount',
  remain: 'remainLabel2',
  hint: 'vipNumLabel2',
  cost: 'costLabel2',
  effect: FIGURETYPE.QIYUAN_EXP,
  x: 838,
} as const
type Prayer = typeof coins | typeof experience

/**
 * Prayers for copper and experience. They cost ingots and are limited per day. From time to time, one for copper is
 * free.
 */
export class WelfareQiYuanPanel extends NxBaseTabPanel<WelfareModule, typeof welfareQiYuanPanel> {
  private readonly coinGain = this.getChildByName('coinGain').addChild(this.newGain())
  private readonly expGain = this.getChildByName('expGain').addChild(this.newGain())
  /** The remaining prayers of today, and the price of the next one. */
  private readonly left = { [COIN_PRAYER]: 0, [EXP_PRAYER]: 0 }
  private readonly prices = { [COIN_PRAYER]: 0, [EXP_PRAYER]: 0 }
  private isFree = false
  /** Time of the last free prayer, on the platform's clock. */
  private freeAt = Number.NEGATIVE_INFINITY
  private readonly toFreePrayer = this.keep(new SecondCounter((seconds) => this.updateFree(seconds)))
  private effect: DisplayProxy | undefined

  constructor(place: TabPlace<WelfareModule>) {
    super(place, 'welfareQiYuanPanel.ExportJson')
    const { eventTypes, selfPlayerInfo, welfareInfo } = gameData
    onPress(this.getChildByName('coinBtn'), () => this.prayForCoins(), { ignoresSecondTap: true })
    onPress(this.getChildByName('expBtn'), () => this.tryPray(experience), { ignoresSecondTap: true })
    this.listen(welfareInfo, eventTypes.welfare_qiyuan_update, this.updateView)
    this.listen(selfPlayerInfo, eventTypes.playerInfo_vipLevelUpdate, this.updateView)
    this.listen(selfPlayerInfo, eventTypes.playerInfo_levelUpdate, this.updateView)
    this.updateView()
    app.welfareMessageSender.sendReqQiYuanInfo()
  }
  private newGain() {
    return app.uiFactory.newRichLabel(GAIN_WIDTH, '', COLORTYPE.white, 20)
  }

  private updateView() {
    const { selfPlayerInfo, templates, welfareInfo } = gameData
    const { coinAmounted, expAmounted } = welfareInfo
    const { vipTemplateList, playerLevelTemplateList } = templates
    const gains = playerLevelTemplateList.getInfo(selfPlayerInfo.level)
    this.coinGain.setString(`本次可获得：[0x04C315]${gains?.prayCoin ?? 0}[-] 铜钱`)
    this.expGain.setString(`本次可获得：[0x04C315]${gains?.prayExp ?? 0}[-] 经验`)

    const coinsAllowed = this.showOffer(coins, coinAmounted)
    const expAllowed = this.showOffer(experience, expAmounted)
    this.showPrice(coins, vipTemplateList.getConsumeByCoinNum(coinAmounted, coinsAllowed))
    this.showPrice(experience, vipTemplateList.getConsumeByExpNum(expAmounted, expAllowed))
    setNxBtnEnabled(this.getChildByName('expBtn'), this.left[EXP_PRAYER] > 0)
    this.getChildByName('expLayer').setVisible(this.left[EXP_PRAYER] > 0)
    this.toFreePrayer.start(welfareInfo.getSecondsToFreePrayer())
  }

  /** Shows the remaining number and the next VIP level with more. Returns how many are allowed. */
  private showOffer({ kind, amount, remain, hint }: Prayer, done: number) {
    const { records } = gameData.templates.vipTemplateList
    const { vipLevel } = gameData.selfPlayerInfo
    const allowed = records.get(vipLevel)?.[amount] ?? 0
    const left = gameData.welfareInfo.knowsPrayers ? Math.max(0, allowed - done) : 0
    this.left[kind] = left
    const remainLabel = this.getChildByName(remain)
    remainLabel.setString(`${left}/${allowed}`)
    remainLabel.setColor(left ? COLORTYPE.ligthWhite : legibleColor(COLORTYPE.lightRed, COLORTYPE.white))

    const better = [...records].find(([level, vip]) => level > vipLevel && vip[amount] > allowed)
    const hintLabel = this.getChildByName(hint)
    hintLabel.setVisible(!left)
    hintLabel.setString(better ? `Vip${better[0]}可额外购买${better[1][amount] - allowed}次` : '')
    return allowed
  }
  private showPrice({ kind, cost }: Prayer, price = 0) {
    this.prices[kind] = price
    this.getChildByName(cost).setString(price)
  }

  /** Called every second until a prayer is free. */
  private updateFree(seconds: number) {
    this.isFree = gameData.welfareInfo.isCoinPrayerFree()
    const button = this.getChildByName('coinBtn')
    button.setCaption(this.isFree ? '免费祈愿' : '祈愿富有')
    setNxBtnEnabled(button, this.isFree || this.left[COIN_PRAYER] > 0)
    this.getChildByName('timeLabel').setString(seconds ? gameData.serverTime.formatTimeHMS(seconds) : '')
    this.getChildByName('timeLabel_0').setVisible(seconds > 0)
    this.getChildByName('coinLayer').setVisible(!this.isFree && this.left[COIN_PRAYER] > 0)
  }

  private prayForCoins() {
    const now = platform.clock.elapsed()
    if (this.isFree) {
      this.freeAt = now
      this.pray(coins)
    } else if (now - this.freeAt > SAME_TAP) this.tryPray(coins)
  }
  private tryPray(prayer: Prayer) {
    if (gameData.welfareInfo.prayerRequest.isPending) return
    if (!this.left[prayer.kind]) return say(NONE_LEFT)
    if (gameData.selfPlayerInfo.moneyInfo.checkMoney(MONEYTYPE.yb, this.prices[prayer.kind])) this.pray(prayer)
  }
  private pray({ kind, effect, x }: Prayer) {
    gameData.welfareInfo.prayerRequest.send(() => {
      app.welfareMessageSender.sendReqQiYuan(kind)
      this.effect?.dispose()
      this.effect = app.effectFactory.attachEffect(effect, { container: this, depth: 10, position: { x, y: 320 } })
    })
  }
}
