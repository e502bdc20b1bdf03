import { app, gameData } from '../../core/app'
import { COLORTYPE } from '../../data/types/ColorType'
import type { TabPlace } from '../../ui/panels/TabPlace'
import { BossBaseTabPanel } from './BossBaseTabPanel'
import type { BossModule } from './BossModule'

/** The bosses of the void realm. Tickets allow some fights a day. */
export class BossXWJDTabPanel extends BossBaseTabPanel {
  private readonly countLabel = this.addChild(app.uiFactory.newRichLabel(490, '', COLORTYPE.white, 22))

  constructor(place: TabPlace<BossModule>) {
    super(place, gameData.templates.bossTemplateList.TYPE_XWJD)
    this.getChildByName('Label_tireLbl').setString(app.languagePack.getText('boss.text13'))
    this.countLabel.setPosition(147, 65)
    const { eventTypes, vipInfo } = gameData
    this.listen(vipInfo, eventTypes.stat_copyEnterCountUpdate, this.updateChallengeCountHandle)
    // At midnight, all counts arrive in one message.
    this.listen(vipInfo, eventTypes.stat_copyStatsUpdate, this.updateChallengeCountHandle)
    this.updateChallengeCountHandle()
  }
  private updateChallengeCountHandle() {
    const left = COLORTYPE.greenText(gameData.bossInfo.getXWJDChallengeLeftCount())
    this.countLabel.setString(app.languagePack.getText('boss.text12', left))
  }
}
