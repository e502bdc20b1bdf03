import { app, gameData } from '../../core/app'
import { say } from '../../core/say'
import { LEVELTYPE } from '../../data/types/LevelType'
import { MONEYTYPE } from '../../data/types/MoneyType'
import { TASKTYPE } from '../../data/types/TaskType'
import { onPress } from '../../ui/display/onPress'
import { BasePanel } from '../../ui/panels/BasePanel'
import type { taskDianJinPanel } from './TaskDianJinView.layout'

const RICH_OFFER_LIFT = 10

/** Completes a gold task at once for ingots. */
export class TaskDianJinView extends BasePanel<typeof taskDianJinPanel> {
  private readonly price: number

  constructor(private readonly taskId: number) {
    super('taskDianJinPanel.ExportJson')
    const isRich = taskId === TASKTYPE.DIANJIN_TASK2
    this.price = isRich ? 188 : 60
    this.getChildByName('bg').loadOutPic(isRich ? 'dianJinImgBg2.png' : 'dianJinImgBg.png')
    this.getChildByName('btnName1').setString(app.languagePack.getText('TaskDianJinView.text1'))
    this.getChildByName('numsLabel').setString(this.price)
    const closeBtn = this.getChildByName('closeBtn')
    const buyBtn = this.getChildByName('buyBtn')
    if (isRich) for (const button of [closeBtn, buyBtn]) button.setPositionY(button.y + RICH_OFFER_LIFT)
    onPress(buyBtn, () => this.buy())
    this.listen(app.eventBus, gameData.eventTypes.global_roleListShow, this.dispose)
    this.listen(app.eventBus, gameData.eventTypes.common_closePopups, this.dispose)
  }

  private buy() {
    const { level, moneyInfo } = gameData.selfPlayerInfo
    const { dianJinLevel } = LEVELTYPE
    if (level < dianJinLevel) return say(`${dianJinLevel}${app.languagePack.getText('TaskDianJinView.text3')}`)
    if (!moneyInfo.hasEnoughMoney(MONEYTYPE.yb, this.price)) {
      app.tipManager.showMoneyNotEnough()
      return this.dispose()
    }
    const okHandler = () => {
      app.selfDataMessageSender.sendSubmitTask(this.taskId, 1)
      this.dispose()
    }
    const question = app.languagePack.getText('TaskDianJinView.text2', this.price)
    gameData.ask(question, okHandler)
  }
}
