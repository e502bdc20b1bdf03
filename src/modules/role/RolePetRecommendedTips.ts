import { app, gameData } from '../../core/app'
import { MODEVALUETYPE } from '../../data/types/ModeValueType'
import { onPress } from '../../ui/display/onPress'
import { BasePanel } from '../../ui/panels/BasePanel'
import type { rolePetAlertPanel } from './RolePetTipsPanel.layout'

/** Seconds before the pet is sent. */
const SEND_AFTER = 5

/** Recommends a useful pet and sends it along unless the player declines. */
export class RolePetRecommendedTips extends BasePanel<typeof rolePetAlertPanel> {
  override maskOpacity = MODEVALUETYPE.none

  constructor(private readonly petId: number) {
    super('rolePetAlertPanel.ExportJson')
    this.getChildByName('headImg').loadOutPic(`petOutPic/petHead${petId}.png`)
    this.getChildByName('txtDes').setString(`${this.pet?.name ?? ''}未出战`)
    onPress(this.getChildByName('sureBtn'), () => this.playPet())
    onPress(this.getChildByName('btnClose'), () => this.dispose())
    this.newSeenCounter((left) => this.countDown(left)).start(SEND_AFTER)
  }
  private get pet() {
    return gameData.templates.petTemplateList.getRecord(this.petId)
  }

  private countDown(left: number) {
    this.getChildByName('sureBtn').setCaption(`出战（${left}秒）`)
    if (!left) this.playPet()
  }
  private playPet() {
    if (this.pet) app.petMessageSender.petInThePlay(this.petId)
    this.dispose()
  }
}
