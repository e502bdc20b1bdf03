import { app, gameData } from '../../../core/app'
import { OneRequest } from '../../../core/OneRequest'
import { SecondCounter } from '../../../core/SecondCounter'
import { say } from '../../../core/say'
import { SECONDS } from '../../../core/utils/times'
import { FREE_CHALLENGES, TOP_DIVISION } from '../../../data/arena/ManArenaInfo'
import { COLORTYPE } from '../../../data/types/ColorType'
import { MONEYTYPE } from '../../../data/types/MoneyType'
import type { WarRankInfo } from '../../../data/war/WarRankInfo'
import { ArenaFight } from '../../../net/arena/arenaMessages'
import { onPress } from '../../../ui/display/onPress'
import { RowList } from '../../../ui/lists/RowList'
import { BasePanel } from '../../../ui/panels/BasePanel'
import { legibleColor } from '../../../ui/text/legibleColor'
import { ManArenaItemView } from './ManArenaItemView'
import type { manArenaPanel } from './ManArenaPanel.layout'

/** Only some players can challenge the ranks down to this one. */
const GUARDED = 5

/** A division of the arena. Players fight for the ranks in it; the best can fight for the next division. */
export class ManArenaPanel extends BasePanel<typeof manArenaPanel> {
  override isHideBack = true
  private readonly rows = new RowList(
    this.getChildByName('rankDataItem__1'),
    (player: WarRankInfo) => new ManArenaItemView(player, () => this.challenge(player)),
  ).withSign(this.getChildByName('empty'))
  private readonly wait = this.keep(new SecondCounter((left) => this.showWait(left)))
  private secondsToWait = 0
  private readonly promotion = new OneRequest()

  constructor() {
    super('manArenaPanel.ExportJson')
    onPress(this.getChildByName('upBtn'), () => this.tryPromotion())
    onPress(this.getChildByName('btnAdd'), () => this.buy())
    this.listen(gameData.manArenaInfo, gameData.eventTypes.man_arena_info_update, this.updateInfo)
    this.updateInfo()
    app.manArenaMessageSender.sendAskInfo()
  }

  private updateInfo() {
    const { restJoinNum, coolTime, myRank, myDuanWei, rankLst } = gameData.manArenaInfo
    this.getChildByName('txtNum').setString(`${restJoinNum}/${FREE_CHALLENGES}`)
    this.getChildByName('txtRank').setString(myRank === -1 ? '未上榜' : myRank)
    this.showDivision(myRank === -1 ? 1 : myDuanWei)
    this.getChildByName('upBtn').setVisible(myDuanWei !== TOP_DIVISION)
    this.wait.start(coolTime)
    if (rankLst) this.rows.show(rankLst, false)
  }
  private showDivision(division: number) {
    const { manArenaInfo } = gameData
    this.getChildByName('txtIndex').setString(manArenaInfo.getDuanWeiStr(division))
    this.getChildByName('picDuan').loadOutPic(`manArena/manArena${division}.png`)
    const hint = `本段前${manArenaInfo.getRaiseRankNum(division)}名可通过晋级挑战晋级`
    this.getChildByName('txt99').setString(division === TOP_DIVISION ? '已达最高段位，无需参加晋级赛！' : hint)
  }
  private showWait(left: number) {
    this.secondsToWait = left
    if (!left) gameData.manArenaInfo.coolTime = 0
    const time = this.getChildByName('txtTime')
    time.setString(left ? `${gameData.serverTime.minutesToHourMinStr(left)}后` : '可挑战')
    time.setColor(legibleColor(left ? COLORTYPE.red : COLORTYPE.green, COLORTYPE.brown))
    this.getChildByName('txt2').setVisible(left > 0)
  }

  private challenge({ id, index }: WarRankInfo) {
    const { copyInfo, manArenaInfo, selfPlayerInfo, serverTime } = gameData
    const { restJoinNum, myRank, myDuanWei, coolTime, coolTimeStamp } = manArenaInfo
    const needed = manArenaInfo.getTopFiveFightNeedLv(myDuanWei)
    if (copyInfo.copyId > 0) return say('当前状态下不能挑战！')
    if (!restJoinNum) return say('当前挑战次数已经用完！')
    if (id === selfPlayerInfo.roleId) return say('不能挑战自己！')
    if (index <= GUARDED && (myRank === -1 || myRank > needed)) {
      return say(`需要达到本段位前${needed}名才能挑战！请再接再厉！`)
    }
    const secondsToWait = () => coolTime - (serverTime.getServerTimeSec() - coolTimeStamp)
    if (coolTime > 0 && secondsToWait() > 0) return askToClearWait(secondsToWait)
    app.manArenaMessageSender.sendJoin(ArenaFight.place, index)
    this.dispose()
  }
  private tryPromotion() {
    const { copyInfo, manArenaInfo } = gameData
    const { restJoinNum, myRank, myDuanWei } = manArenaInfo
    const needed = manArenaInfo.getRaiseRankNum(myDuanWei)
    if (copyInfo.copyId > 0) return say('当前状态下不能挑战！')
    if (myRank === -1 || myRank > needed) return say(`进入本段前${needed}名才能参加晋级赛!`)
    if (!restJoinNum) return say('当前挑战次数已经用完！')
    if (this.secondsToWait > 0) return askToClearWait(() => this.secondsToWait)
    this.promotion.send(() => app.manArenaMessageSender.sendJoin(ArenaFight.promotion, 0))
  }
  private buy() {
    const { restJoinNum, buyRequest } = gameData.manArenaInfo
    if (restJoinNum) say('请先用掉每天的免费次数！')
    else if (!buyRequest.isPending) app.eventBus.announce(gameData.eventTypes.man_arena_buy)
  }
}

/** Every minute of the waiting time costs money. The price is calculated again when the player confirms. */
function askToClearWait(secondsToWait: () => number) {
  const { costClearCD } = gameData.manArenaInfo
  const getPrice = () => (costClearCD?.value ?? 0) * Math.ceil(Math.max(0, secondsToWait()) / SECONDS.minute)
  const clear = () => {
    const isRich = gameData.selfPlayerInfo.moneyInfo.checkMoney(MONEYTYPE.bybFirst, getPrice())
    if (isRich) app.manArenaMessageSender.sendClearCD()
  }
  const question = `是否消耗${getPrice()}元宝（优先绑元）清除当前CD时间？`
  gameData.ask(question, clear)
}
