import { app, gameData } from '../../core/app'
import { SecondCounter } from '../../core/SecondCounter'
import { say } from '../../core/say'
import { UNLIMITED } from '../../data/copy/copyRules'
import { DailyRank, type DailyTemplateInfo } from '../../data/tables/DailyTemplateInfo'
import { COLORTYPE } from '../../data/types/ColorType'
import { COPYTYPE } from '../../data/types/CopyType'
import { DAILYTYPE } from '../../data/types/DailyType'
import { MAPTYPE } from '../../data/types/MapType'
import { MODULETYPE } from '../../data/types/ModuleType'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { TASKTYPE } from '../../data/types/TaskType'
import { NxNode } from '../../ui/display/NxNode'
import { inList, onPress } from '../../ui/display/onPress'
import { legibleColor } from '../../ui/text/legibleColor'
import type { dailyTabItemView } from './DailyItemView.layout'
import type { DailyModule } from './DailyModule'
import { goToNpc } from './joinActivity'

/** Purchases a day, if the table has no value. */
const ARENA_PURCHASES = 5

/** A task of the day, with a button that leads there. */
export class DailyItemView1 extends NxNode<typeof dailyTabItemView> {
  private readonly wait = this.keep(new SecondCounter((left) => this.showWait(left)))

  constructor(
    private readonly module: DailyModule,
    private readonly daily: DailyTemplateInfo,
  ) {
    super('dailyTabItemView.ExportJson')
    const { dailyId, name, level, dup_id } = daily
    this.getChildByName('lbl_name').setString(name)
    this.getChildByName('icon').loadOutPic(`activityIcon/${dailyId}.png`)
    const isLocked = level > gameData.selfPlayerInfo.level
    this.getChildByName('lock').setVisible(isLocked)
    if (isLocked) {
      this.getChildByName('lbl_open_time').setString(`${level}级开启`)
      this.getChildByName('lbl_open_time').setColor(legibleColor(COLORTYPE.red, COLORTYPE.brown))
    }
    this.showGo()
    this.showCounts()
    if (dup_id) this.showDungeon()
    else if (dailyId === DAILYTYPE.arena) this.followArena()
    else if (dailyId !== DAILYTYPE.offline && !this.isUnlimited && daily.doneCount >= daily.count) this.showDone()
    onPress(this.getChildByName('btn_go'), () => this.go(), inList)
  }

  // Progress

  private get isUnlimited() {
    return !this.daily.count || this.daily.count === UNLIMITED
  }
  private showCounts() {
    const { dailyId, doneCount, count, livenessPerTime } = this.daily
    const { isUnlimited } = this
    const isTraining = dailyId === DAILYTYPE.offline
    const bringsPoints = livenessPerTime > 0 && !isUnlimited
    this.getChildByName('warningLabel').setVisible(!isTraining)
    this.getChildByName('lbl_cishu').setString(isTraining ? '' : isUnlimited ? '不限' : `${doneCount}/${count}`)
    this.getChildByName('warningLabel_0').setVisible(bringsPoints)
    const points = `${livenessPerTime * doneCount}/${livenessPerTime * count}`
    this.getChildByName('lbl_huoyue').setString(bringsPoints ? points : '')
  }

  private showDone() {
    this.getChildByName('iscomplete').setVisible(true)
    this.getChildByName('btn_go').setVisible(false)
  }
  private showGo() {
    this.getChildByName('iscomplete').setVisible(false)
    const button = this.getChildByName('btn_go')
    button.setVisible(true)
    button.setFrame('btnNew/ui_btn72.png')
    button.setCaption('前往')
  }
  private showPurchase() {
    this.showGo()
    const button = this.getChildByName('btn_go')
    button.setFrame('btnNew/ui_btn2_1.png')
    button.setCaption('次数购买', undefined, COLORTYPE.darkBrown)
  }

  // Dungeons

  private showDungeon() {
    const copy = COPYTYPE.getCopyTemplate(this.daily.dup_id)
    const rank = this.daily.rankDungeon()
    if (rank === DailyRank.done) this.showDone()
    else if (rank === DailyRank.canBuy) this.showPurchase()
    else if (rank === DailyRank.canHelp) {
      this.getChildByName('btn_go').setCaption('助战')
      this.getChildByName('lbl_name_0').setVisible(true)
      this.getChildByName('lbl_jifen').setVisible(true)
      this.getChildByName('lbl_jifen').setString(copy?.helpFightScore ?? 0)
    }
    const seconds = copy?.getCDNum() ?? 0
    if (seconds > 0) this.wait.start(seconds)
  }
  private showWait(left: number) {
    const time = gameData.serverTime.minutesToHourMinStr(left)
    this.getChildByName('lbl_open_time').setString(left ? `冷却中：${time}` : '')
  }

  // The arena

  private followArena() {
    this.listen(gameData.manArenaInfo, gameData.eventTypes.man_arena_info_update, this.showArena)
    this.showArena()
    app.manArenaMessageSender.sendAskInfo()
  }
  private showArena() {
    const { restJoinNum, addYBNum, costMaxYBBuy } = gameData.manArenaInfo
    if (restJoinNum) this.showGo()
    else if (addYBNum < (costMaxYBBuy?.value || ARENA_PURCHASES)) this.showPurchase()
    else this.showDone()
  }

  // Going there

  private go() {
    const { dailyId, level, triggers, dup_id } = this.daily
    if (gameData.selfPlayerInfo.level < level) say(`${level}级开放`)
    else if (dailyId === DAILYTYPE.tasks) this.goToTask(TASKTYPE.DAILYTASK)
    else if (dailyId === DAILYTYPE.clubTasks) {
      if (gameData.selfPlayerInfo.clubId) this.goToTask(TASKTYPE.CLUBTASK)
      else say('请先加入帮派')
    } else if (dailyId === DAILYTYPE.offline) offerTraining()
    else if (dailyId === DAILYTYPE.escort) this.leave(() => goToNpc(gameData.templates.npcTemplateList.ESCORT_NPC_ID))
    else if (dup_id === COPYTYPE.COPY_EXP && this.daily.rankDungeon() === DailyRank.canBuy) {
      this.leave(() => app.moduleManager.openModule(MODULETYPE.copy, [PANELTABTYPE.copyBuyNum, dup_id]))
    } else if (triggers.length) this.leave(() => app.triggerDispatcher.doTriggers(triggers))
  }
  private goToTask(type: number) {
    const { taskInfo } = gameData
    const task = taskInfo.getCurrentTaskByType(type)
    const next = taskInfo.getAcceptableTasks().find((template) => template.type === type)
    gameData.lastTaskClickGroupId = (task?.template ?? next)?.groupId ?? gameData.lastTaskClickGroupId
    if (task) this.leave(() => app.triggerDispatcher.doTriggers(task.nextTriggers))
    else if (next) this.leave(() => goToNpc(next.acceptNpcId))
  }
  /** Close this window first, because the next one may be the same window. */
  private leave(go: () => void) {
    this.module.controller.dispose()
    go()
  }
}

/** Offers to take the role to suitable monsters, where it fights automatically. */
function offerTraining() {
  const { selfPlayerInfo, eventTypes } = gameData
  if (selfPlayerInfo.escorting) return say('护送中')
  if (MAPTYPE.getMapTemplate(gameData.currentMapId)?.isAutoSend) return say('此场景不能使用传送功能', COLORTYPE.red)
  const okHandler = () =>
    app.sceneModule?.actionPathController.begin({
      fly: () => app.commonMessageSender.enterOffline(),
      callback: () => app.eventBus.announce(eventTypes.sceneInfo_afkSwitch, true),
    })
  gameData.ask('是否确认前往推荐挂机点？', okHandler)
}
