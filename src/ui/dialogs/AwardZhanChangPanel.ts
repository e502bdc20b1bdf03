import { app } from '../../core/app'
import { blockTaps, onPress } from '../display/onPress'
import { BasePanel } from '../panels/BasePanel'
import type { zhanChangAwardView } from './AwardZhanChangPanel.layout'
import { type RankAwards, ZhanChangAwardItem } from './ZhanChangAwardItem'

/** Types of battlefields whose awards are sent by mail. */
const mailedTypes = [12, 21]

/** The awards for each rank of a battlefield. */
export class AwardZhanChangPanel extends BasePanel<typeof zhanChangAwardView> {
  constructor(type: number, title: string, rows: readonly RankAwards[], onTake?: () => void) {
    super('zhanChangAwardView.ExportJson')
    const isMailed = mailedTypes.includes(type)
    this.getChildByName('tittleLabel').setString(title)
    this.getChildByName('okBtn').setCaption(app.languagePack.getText('AwardZhanChangPanel.text5'))
    this.getChildByName('okBtn').setVisible(!isMailed)
    this.getChildByName('tipsLabel').setString(isMailed ? app.languagePack.getText('MailSendTip.text') : '')
    for (const [i, row] of rows.entries()) {
      this.getChildByName('listView').pushItem(new ZhanChangAwardItem(i, row))
    }
    blockTaps(this.getChildByName('bg'))
    onPress(this.getChildByName('okBtn'), () => onTake?.())
  }

  override onMaskTouched() {
    this.dispose()
  }
}
