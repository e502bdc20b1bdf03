import { app, gameData } from '../../core/app'
import { say } from '../../core/say'
import type { ActivityTimeTemplateInfo } from '../../data/tables/ActivityTimeTemplateInfo'
import { COLORTYPE } from '../../data/types/ColorType'
import { NxNode } from '../../ui/display/NxNode'
import { inList, onPress } from '../../ui/display/onPress'
import { setNxBtnEnabled } from '../../ui/display/setNxBtnEnabled'
import { legibleColor } from '../../ui/text/legibleColor'
import type { dailyTabItemView1 } from './DailyItemView.layout'
import type { DailyModule } from './DailyModule'
import { joinActivity } from './joinActivity'

/** An activity at a fixed time. */
export class DailyItemView2 extends NxNode<typeof dailyTabItemView1> {
  constructor(
    private readonly module: DailyModule,
    private readonly activity: ActivityTimeTemplateInfo,
  ) {
    super('dailyTabItemView1.ExportJson')
    const { name, activityType } = activity
    this.getChildByName('lbl_name').setString(name)
    this.getChildByName('icon').loadOutPic(`activityIcon/${activityType}.png`)
    this.showCounts()
    this.showTime()
    const button = this.getChildByName('btn_go')
    button.setCaption('前往')
    setNxBtnEnabled(button, gameData.activityIconInfo.isOpen(activityType))
    onPress(button, () => this.go(), inList)
  }

  private showCounts() {
    const { activityType } = this.activity
    const done = gameData.dailyActivityInfo.doCounts.get(activityType) ?? 0
    const { count = 0, livenessPerTime = 0 } = gameData.templates.dailyTemplateList.getInfo(activityType) ?? {}
    this.getChildByName('warningLabel').setVisible(count > 0)
    this.getChildByName('lbl_cishu').setString(count ? `${done}/${count}` : '')
    this.getChildByName('warningLabel_0').setVisible(livenessPerTime > 0)
    const points = `${livenessPerTime * done}/${livenessPerTime * count}`
    this.getChildByName('lbl_huoyue').setString(livenessPerTime ? points : '')
  }

  /** Shows the time if the activity is today, otherwise the days. Below the minimum level, it shows that level. */
  private showTime() {
    const { level, startTime, activityType } = this.activity
    const { serverTime, selfPlayerInfo, templates } = gameData
    const { activityTimeTemplateList } = templates
    const isToday = activityTimeTemplateList.getActivityList().includes(this.activity)
    const isLocked = selfPlayerInfo.level < level
    const hours = isToday
      ? `${serverTime.secondsToHourMinStr(startTime)}开启`
      : activityTimeTemplateList.getTimeStr(activityType)
    const label = this.getChildByName('lbl_open_time')
    label.setString(isLocked ? `${level}级开启` : hours)
    if (isLocked) label.setColor(legibleColor(COLORTYPE.red, COLORTYPE.brown))
    this.getChildByName('lock').setVisible(isLocked)
  }

  private go() {
    const { level, activityType, triggers } = this.activity
    if (gameData.selfPlayerInfo.level < level) return say(`${level}级开放`)
    if (!gameData.activityIconInfo.isOpen(activityType)) return say('活动未开启')
    this.module.controller.dispose()
    if (!joinActivity(activityType)) app.triggerDispatcher.doTriggers(triggers)
  }
}
