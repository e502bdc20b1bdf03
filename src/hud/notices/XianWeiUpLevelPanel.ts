import { app } from '../../core/app'
import { onPress } from '../../ui/display/onPress'
import { BasePanel } from '../../ui/panels/BasePanel'
import type { xianWeiUpLevelView } from './XianWeiUpLevelPanel.layout'

/** Announces a new rank title of the player. */
export class XianWeiUpLevelPanel extends BasePanel<typeof xianWeiUpLevelView> {
  constructor() {
    super('xianWeiUpLevelView.ExportJson')
    const confirm = this.getChildByName('OKBtn_Copy0')
    this.getChildByName('tittleLabel').setString(app.languagePack.getText('XianWeiUpLevelPanel.text1'))
    confirm.setCaption(app.languagePack.getText('ClubCreationView.text4'))
    onPress(confirm, () => this.dispose())
  }
}
