import { app, gameData } from '../../../core/app'
import type { EventOf } from '../../../core/GameEvent'
import { getDotValue } from '../../../core/utils/numberTexts'
import { TriggerInfo } from '../../../data/triggers/TriggerInfo'
import { walkToPerson } from '../../../data/triggers/walkToPerson'
import { TRIGGEREVENTTYPE } from '../../../data/types/TriggerEventType'
import { onQuietPress } from '../../../ui/display/onPress'
import { BasePanel } from '../../../ui/panels/BasePanel'
import type { huSongResultPanel } from './HuSongResultPanel.layout'

const { fly, flyToNpc } = TRIGGEREVENTTYPE
const GAP = 4

/** The reward of a finished escort, with the way to the next one. */
export class HuSongResultPanel extends BasePanel<typeof huSongResultPanel> {
  override maskOpacity = 100

  constructor([isDouble, copper, exp]: EventOf<'husong_result'>['data']) {
    super('huSongResultPanel.ExportJson')
    // The marks next to the numbers say "double", so the numbers themselves are halved.
    const share = isDouble ? 2 : 1
    this.getChildByName('expCountLabel').setString(getDotValue(Math.floor(exp / share)))
    this.getChildByName('coinCountLabel').setString(getDotValue(Math.floor(copper / share)))
    this.getChildByName('numView').loadOutPic(`husong/num${share}.png`)
    if (isDouble) this.showDouble()
    this.showLeft()
    onQuietPress(this.getChildByName('cancelBtn'), () => this.dispose())
    onQuietPress(this.getChildByName('sureBtn'), () => this.onButton())
  }

  private showDouble() {
    const ends = (['expCountLabel', 'coinCountLabel'] as const).map((name) => {
      const { x, width } = this.getChildByName(name)
      return x + width
    })
    for (const name of ['Image_Double_0', 'Image_Double_1'] as const) {
      this.getChildByName(name).setFrame('flagNew/huSongTwoAward.png')
      this.getChildByName(name).setPositionX(Math.max(...ends) + GAP)
    }
  }
  private showLeft() {
    const { remainingCount } = gameData.huSongInfo
    this.getChildByName('leftCountLabel').setString(`${remainingCount}次机会`)
    for (const name of ['Label_9', 'leftCountLabel'] as const) this.getChildByName(name).setVisible(remainingCount > 0)
    this.getChildByName('noTimesLabel').setVisible(remainingCount <= 0)
    if (remainingCount <= 0) this.getChildByName('sureBtn').setCaption('确定')
  }

  /** Leads back to the NPC who offers escorts. */
  private onButton() {
    const { huSongInfo, selfPlayerInfo, templates } = gameData
    const way = walkToPerson(templates.npcTemplateList.ESCORT_NPC_ID)
    const flight = new TriggerInfo({ ...way, type: fly, eventType: flyToNpc })
    if (huSongInfo.remainingCount > 0) app.triggerDispatcher.doTriggers([selfPlayerInfo.vipLevel > 0 ? flight : way])
    this.dispose()
  }
}
