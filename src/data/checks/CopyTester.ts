import { app, gameData } from '../../core/app'
import { print } from '../../core/log'
import { say } from '../../core/say'
import { SWEEP_TICKET, UNLIMITED } from '../copy/copyRules'
import type { CopyTemplateInfo } from '../tables/CopyTemplateInfo'
import { COLORTYPE } from '../types/ColorType'
import { COPYTYPE } from '../types/CopyType'
import { MAPTYPE } from '../types/MapType'
import { MODULETYPE } from '../types/ModuleType'
import { MONEYTYPE } from '../types/MoneyType'
import { PANELTABTYPE } from '../types/PanelTabType'
import { TIMINGACTIVITYTPYE } from '../types/TimingActivityType'

/** The activities whose schedule decides when these battles are open. */
const activities: Record<number, number> = {
  [COPYTYPE.WARJIANGE_ID]: TIMINGACTIVITYTPYE.WAR_JIANGE,
  [COPYTYPE.WARSPORTS_ID]: TIMINGACTIVITYTPYE.WAR_SPORT,
  [COPYTYPE.WAR_CLUB_LEAGUR]: TIMINGACTIVITYTPYE.CLUB_LEAGUE,
}

interface EnterOptions {
  missionId?: number
  /** If true, the player is told why he cannot enter. */
  show?: boolean
}
interface CheckOptions extends EnterOptions {
  /** If false, team members can enter even without an entry left, because they may only want to help. */
  checkCount?: boolean
  isSweep?: boolean
}

/**
 * Enters, sweeps and leaves dungeons and battles after checking the conditions. Always use this instead of the message
 * sender.
 */
export class CopyTester {
  /** The item that pays for sweeping. */
  readonly sweepTicketId = SWEEP_TICKET

  // Entries and hours

  /** Returns the total number of today's entries, used ones included: free, bought and from items. */
  getCopyTotalCount({ id, freeCount }: CopyTemplateInfo) {
    const counts = gameData.vipInfo.copyCounts[id]
    return freeCount + (counts?.currentVipBuyCount ?? 0) + (counts?.userItemAddCount ?? 0)
  }
  /** Returns how many of today's entries are left. */
  getCopyResCount(copyId: number) {
    const copy = COPYTYPE.getCopyTemplate(copyId)
    const used = gameData.vipInfo.copyCounts[copyId]?.enterCount ?? 0
    return copy ? this.getCopyTotalCount(copy) - used : 0
  }
  /** Returns the schedule of a battle, or `undefined` if it is always open. */
  getActivityInfo(copyId: number) {
    const activity = activities[copyId]
    return activity === undefined ? undefined : gameData.templates.activityTimeTemplateList.getInfo(activity)
  }
  isCopyActivityOpen(copyId: number) {
    const activity = this.getActivityInfo(copyId)
    return !activity || gameData.templates.activityTimeTemplateList.checkActivityIntime(activity)
  }

  // Entering

  enterCopy(copyId: number, { missionId = 0, show = false }: EnterOptions = {}) {
    const checkCount = COPYTYPE.isCheckEnterTime(copyId)
    if (!this.canEnterCopy(copyId, { missionId, show, checkCount })) return
    const index = COPYTYPE.getCopyTemplate(copyId)?.getMissionIndexById(missionId) ?? 0
    app.copyMessageSender.sendEnterCopy(copyId, Math.max(0, index))
  }
  sweepCopy(copyId: number) {
    if (!this.canEnterCopy(copyId, { show: true, isSweep: true })) return
    gameData.vipInfo.sweepRequest.send(() => app.copyMessageSender.sendCopySweep(copyId))
  }

  /**
   * Whether the player can enter now. A refusal is explained only if `show` is set, except for escorts and closed
   * battles.
   */
  canEnterCopy(copyId: number, options: CheckOptions = {}) {
    const { missionId = 0, show = false } = options
    const copy = COPYTYPE.getCopyTemplate(copyId)
    if (!copy) return false
    const refusal = refusePlace()
    if (refusal) {
      if (show) say(refusal, COLORTYPE.red)
      return false
    }
    if (!this.canExit() || !this.hasEntry(copy, options) || !fulfilsMission(copy, missionId, show)) return false
    if (copy.needCD() && copy.getCDNum() > 0) offerToSkipWait(copy)
    const isOpen = this.isCopyActivityOpen(copyId)
    if (!isOpen) say('活动尚未开启')
    return isOpen
  }

  private hasEntry({ id, freeCount }: CopyTemplateInfo, { show, checkCount = true, isSweep }: CheckOptions) {
    const isHelper = !checkCount && gameData.teamInfo.teamId > 0
    if (freeCount >= UNLIMITED || isHelper || this.getCopyResCount(id) > 0) return true
    if (show && isSweep) say('今日扫荡次数已用完', COLORTYPE.red)
    else if (show) {
      say(checkCount ? '副本次数不足' : '副本次数已用完，助战可得商城积分')
      if (isSold(id)) app.moduleManager.openModule(MODULETYPE.copy, [PANELTABTYPE.copyBuyNum, id])
    }
    return false
  }

  // Leaving

  /** Whether the player can leave. If an escort prevents it, he is told so. */
  canExit() {
    const isEscorting = gameData.selfPlayerInfo.escorting
    if (isEscorting) say('护送中')
    return !isEscorting
  }
  /** For the exit button: leaves a personal map or a dungeon that is won at once, and asks before leaving any other. */
  exit() {
    const { copyId, curCopySceneInfo } = gameData.copyInfo
    if (copyId <= 0) return app.copyMessageSender.sendPersonReturn()
    if (curCopySceneInfo?.isWon) return this.exitCopy()
    // The question stays open when the player gets to the next floor.
    const options = { changeSceneClose: false, closeEvent: gameData.eventTypes.copy_exit }
    gameData.ask(COPYTYPE.getExitTip(copyId), () => this.exitCopy(), options)
  }
  exitCopy() {
    print('发送退出副本')
    if (gameData.copyInfo.copyId > 0) app.copyMessageSender.sendCopySettle()
    app.copyMessageSender.sendExitCopy()
  }
}

/** Whether any VIP level allows players to buy entries. */
function isSold(copyId: number) {
  const { vipTemplateList } = gameData.templates
  return vipTemplateList.validLevelList.some((level) => vipTemplateList.getPrivilegeValue(level, copyId) > 0)
}

function refusePlace() {
  if (MAPTYPE.isBossMap(gameData.currentMapId)) return '当前地图不允许进入副本！'
  return gameData.copyInfo.copyId > 0 ? '当前已经在活动中！' : undefined
}

function fulfilsMission(copy: CopyTemplateInfo, missionId: number, show: boolean) {
  const { templates, bagInfo, selfPlayerInfo } = gameData
  const mission = copy.getMissionTemplate(missionId)
  const ticket = templates.itemTemplateList.records.get(mission?.getTicket() ?? 0)
  if (ticket && !bagInfo.getItemCountByTempId(ticket.templateId)) {
    if (!show) return false
    say(`${ticket.name}不足!`)
    app.moduleManager.openModule(MODULETYPE.copy, [PANELTABTYPE.copyBuyTicket, copy.id, ticket.templateId])
    return false
  }
  const level = mission?.getNeedLevel() ?? 0
  if (selfPlayerInfo.level >= level) return true
  if (show) say(`副本进入等级为最低${level}级！`)
  return false
}

/** Offers to skip the waiting time for ingots. The entry is requested anyway, because the server decides. */
function offerToSkipWait({ id, cdRestMoney }: CopyTemplateInfo) {
  const text = `是否花费[${COLORTYPE.greenStr}]${cdRestMoney}元宝[-]（优先绑元）清除副本冷却时间？`
  const pay = () => {
    if (!gameData.selfPlayerInfo.moneyInfo.checkMoney(MONEYTYPE.bybFirst, cdRestMoney)) return
    gameData.vipInfo.waitRequest.send(() => app.copyMessageSender.sendClearCD(id))
  }
  gameData.ask(text, pay)
}
