import { app, gameData } from '../../core/app'
import { say } from '../../core/say'
import type { AchieveTemplateInfo } from '../../data/tables/AchieveTemplateInfo'
import { MODULETYPE } from '../../data/types/ModuleType'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { inList, onPress } from '../../ui/display/onPress'
import { JYSGItemView } from './JYSGItemView'
import type { JYSGModule } from './JYSGModule'

/** A task that requires two bosses, with a way to the next of them. */
export class JYSGItemViewThree extends JYSGItemView {
  constructor(
    task: AchieveTemplateInfo,
    moneyIcon: string,
    private readonly module: JYSGModule,
  ) {
    super(task, moneyIcon)
    this.showProgress(this.bossIds.length - this.bossesLeft.length, this.bossIds.length)
    for (const [i, id] of this.bossIds.entries()) this.awards.cells[i]?.setGray(this.bossesLeft.includes(id))
    this.getChildByName('recommended').setVisible(false)
    this.getChildByName('bossLink').setVisible(true)
    onPress(this.getChildByName('bossLink'), () => this.goToBoss(), inList)
  }

  private get bossIds() {
    return this.task.condition[0]?.slice(1, 3) ?? []
  }
  private get bossesLeft() {
    return this.bossIds.filter((id) => !gameData.jysgInfo.isExitInBossList(id))
  }

  private goToBoss() {
    const [target] = this.bossesLeft
    if (!target) return say('击杀BOSS已完成')
    const { bossTemplateList } = gameData.templates
    const { bossHome, bossWorld, bossXWJD } = PANELTABTYPE
    const tabs: Record<number, number> = {
      [bossTemplateList.TYPE_HOME]: bossHome,
      [bossTemplateList.TYPE_XWJD]: bossXWJD,
    }
    const type = bossTemplateList.getTemplate(target)?.bossType ?? bossTemplateList.TYPE_WORLD
    app.moduleManager.openModule(MODULETYPE.boss, [tabs[type] ?? bossWorld])
    this.module.controller.dispose()
  }
}
