import { app, gameData } from '../../core/app'
import { say } from '../../core/say'
import { formatNumToWan } from '../../core/utils/numberTexts'
import { FOUNDING_COST } from '../../data/club/clubCosts'
import { COLORTYPE } from '../../data/types/ColorType'
import { LEVELTYPE } from '../../data/types/LevelType'
import { MONEYTYPE } from '../../data/types/MoneyType'
import { ClubPayment } from '../../net/club/clubMessages'
import { onPress } from '../../ui/display/onPress'
import { InputLabelController } from '../../ui/inputs/InputLabelController'
import type { clubCreationView } from './ClubCreationView.layout'
import { ClubPanel } from './ClubPanel'
import { getClubNameFault } from './clubName'
import { NoticeField } from './NoticeField'

const LONGEST_NAME = 5
const NOTICE = [
  '(1)每日经验副本可获得海量经验',
  '(2)保持离线挂机，躺着也能升级',
  '(3)帮派仓库捐装备得积分兑装备',
  '(4)关注BOSS刷新好装备轻松拿',
  '(5)开服第8天及周日开启帮派争霸，打架必到，打造第一帮！',
].join('\n')

/** The window for founding a guild. It stays open until the guild exists, because its name may be taken. */
export class ClubCreationView extends ClubPanel<typeof clubCreationView> {
  private readonly cost = gameData.templates.costTemplateList.getCostInfo(FOUNDING_COST) ?? { value: 0, value2: 0 }
  private readonly nameField: InputLabelController
  private readonly noticeField = this.keep(
    new NoticeField(this.getChildByName('clubNoticeBg'), this.getChildByName('clubNotice_1'), {
      text: NOTICE,
      isProposal: true,
      placeHolder: app.languagePack.getText('ClubCreationView.text11'),
    }),
  )

  constructor() {
    super('clubCreationView.ExportJson')
    const box = this.getChildByName('clubName')
    const area = { x: 10, y: 23, width: box.width - 20, height: box.height }
    const placeHolder = app.languagePack.getText('ClubCreationView.text6')
    const options = { maxLength: LONGEST_NAME, color: COLORTYPE.white, placeHolder }
    this.nameField = this.keep(new InputLabelController(box, area, options))
    this.nameField.setPlaceHolderColor(COLORTYPE.lightBrown)
    const { value: ingots, value2: copper } = this.cost
    const prices = `花费${formatNumToWan(ingots, 1)}元宝或${formatNumToWan(copper, 1)}铜币`
    this.getChildByName('tipLabel').setString(prices)
    const payIngots = () => this.pay(ClubPayment.ingots, MONEYTYPE.yb, ingots, '元宝不足，无法创建')
    const payCopper = () => this.pay(ClubPayment.copper, MONEYTYPE.tongBi, copper, '铜币不足，无法创建')
    onPress(this.getChildByName('yuanbaoPayBtn'), payIngots)
    onPress(this.getChildByName('tongbiPayBtn'), payCopper)
  }

  private pay(payment: number, money: number, price: number, refusal: string) {
    const { level, moneyInfo } = gameData.selfPlayerInfo
    const { createClubLevel } = LEVELTYPE
    if (level < createClubLevel) return say(`需要${createClubLevel}级才可创建`)
    if (!moneyInfo.hasEnoughMoney(money, price)) return say(refusal)
    this.createClub(payment)
  }
  private createClub(payment: number) {
    const name = this.nameField.getString()
    const fault = getClubNameFault(name)
    if (fault) return say(fault)
    const notice = this.noticeField.getString()
    // A second request would fail, and the player would read that there is no guild.
    gameData.clubInfo.foundingRequest.send(() => app.clubMessageSender.sendClubCreate(payment, name, notice))
  }
}
