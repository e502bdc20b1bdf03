import { app, gameData } from '../../core/app'
import { MAX_TIRE } from '../../data/boss/bossRules'
import { HelpViewII } from '../../ui/inputs/HelpViewII'
import type { TabPlace } from '../../ui/panels/TabPlace'
import { BossBaseTabPanel } from './BossBaseTabPanel'
import type { BossModule } from './BossModule'

/** World bosses, open to everybody. After some kills a day, they drop nothing more for the player. */
export class BossWorldTabPanel extends BossBaseTabPanel {
  constructor(place: TabPlace<BossModule>) {
    super(place, gameData.templates.bossTemplateList.TYPE_WORLD)
    const help = app.descriptionTable.getDescription('BOSS1')
    this.getChildByName('ImageView_helpPos').addChild(new HelpViewII(help))
    this.listen(gameData.bossInfo, gameData.eventTypes.worldBoss_tire_value, this.tireValueUpdate)
    this.tireValueUpdate()
  }
  private tireValueUpdate() {
    const text = app.languagePack.getText('boss.text14', gameData.bossInfo.tireCount, MAX_TIRE)
    this.getChildByName('Label_tireLbl').setString(text)
  }
}
