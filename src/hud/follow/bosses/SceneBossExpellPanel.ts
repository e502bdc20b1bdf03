import { app, gameData } from '../../../core/app'
import { SecondCounter } from '../../../core/SecondCounter'
import { onPress } from '../../../ui/display/onPress'
import { BasePanel } from '../../../ui/panels/BasePanel'
import type { bossExpellPanel } from './SceneBossExpellPanel.layout'

/** The panel of the void realm that sends the player away: with a tap, or when the time is over. */
export class SceneBossExpellPanel extends BasePanel<typeof bossExpellPanel> {
  private readonly button = this.getChildByName('Button_enter')
  private readonly counter = this.keep(new SecondCounter((left) => this.count(left)))

  constructor(seconds: number) {
    super('bossExpellPanel.ExportJson')
    const { languagePack, eventBus } = app
    eventBus.announce(gameData.eventTypes.sceneInfo_afkSwitch, false)
    this.getChildByName('Label_bossName').setString(languagePack.getText('boss.text17'))
    this.getChildByName('Label_note1').setString(languagePack.getText('boss.text18'))
    onPress(this.button, () => this.leave())
    this.counter.start(seconds)
  }
  private count(left: number) {
    this.button.setCaption(app.languagePack.getText('boss.text16', left))
    if (!left) this.leave()
  }
  private leave() {
    app.copyTester.exitCopy()
    this.dispose()
  }
}
