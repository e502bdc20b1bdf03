import { app, gameData } from '../../core/app'
import { getDotValue } from '../../core/utils/numberTexts'
import { SECONDS } from '../../core/utils/times'
import type { OfflineReport } from '../../data/daily/DailyActivityInfo'
import { COLORTYPE } from '../../data/types/ColorType'
import { MODULETYPE } from '../../data/types/ModuleType'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { onPress } from '../../ui/display/onPress'
import { BasePanel } from '../../ui/panels/BasePanel'
import { legibleColor } from '../../ui/text/legibleColor'
import type { offLineAwardPanel } from './OffLineAwardPanel.layout'

const timeOf = (minutes: number) => gameData.serverTime.secondsToDateString9(minutes * SECONDS.minute)

/** The gains of the role during the player's absence. If it was killed, the player can recover the loss. */
export class OffLineAwardPanel extends BasePanel<typeof offLineAwardPanel> {
  constructor({ reduceTime, remainTime, oldLevel, level, exp, equips }: OfflineReport) {
    super('offLineAwardPanel.ExportJson')
    const remaining = remainTime ? timeOf(remainTime) : '0小时'
    this.getChildByName('contentLabel1').setString(`${timeOf(reduceTime)}(剩余${remaining})`)
    this.getChildByName('contentLabel2').setString(oldLevel ? `${oldLevel} → ${level}` : level)
    this.getChildByName('contentLabel3').setString(getDotValue(exp))
    this.showEquips(equips)
    this.showDeath()
    const { killerName } = gameData.dailyActivityInfo
    this.getChildByName('confirmBtn').setCaption(killerName ? '收益追回' : '知道啦')
    onPress(this.getChildByName('confirmBtn'), () => {
      this.dispose()
      if (killerName) app.moduleManager.openModule(MODULETYPE.daily, [PANELTABTYPE.dailyTab3])
    })
    onPress(this.getChildByName('offlineBtn'), () => {
      this.dispose()
      app.moduleManager.openModule(MODULETYPE.setting, [PANELTABTYPE.settingAfkPanel])
    })
  }

  /** Shows one line per color, or a text if there is no equipment. */
  private showEquips([purple, orange]: OfflineReport['equips']) {
    const finds = [
      { name: '紫色装备', color: COLORTYPE.purple, count: purple?.count ?? 0 },
      { name: '橙色装备', color: COLORTYPE.orange, count: orange?.count ?? 0 },
    ].filter(({ count }) => count > 0)
    const labels = [this.getChildByName('contentLabel6_1'), this.getChildByName('contentLabel6_2')]
    if (!finds.length) labels[0]?.setString('无')
    for (const [i, { name, color, count }] of finds.entries()) {
      labels[i]?.setString(`${name} X${count}`)
      labels[i]?.setColor(legibleColor(color, COLORTYPE.brown))
    }
  }

  private showDeath() {
    const { dailyActivityInfo, serverTime } = gameData
    const { killerName, killedTime } = dailyActivityInfo
    this.getChildByName('label5').setVisible(killerName !== '')
    if (!killerName) return
    const day = serverTime.formateDateString(killedTime, 'M月d日')
    const time = serverTime.secondsToHourMinStr(serverTime.getSecondsOfDay(killedTime))
    this.getChildByName('contentLabel5').setString(`${day}${time} 被${killerName}击杀`)
  }
}
