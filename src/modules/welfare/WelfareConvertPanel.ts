import { app, gameData } from '../../core/app'
import { sayText } from '../../core/say'
import { COLORTYPE } from '../../data/types/ColorType'
import { platform } from '../../platform/Platform'
import { onPress } from '../../ui/display/onPress'
import { InputLabelController } from '../../ui/inputs/InputLabelController'
import { NxBaseTabPanel } from '../../ui/panels/NxBaseTabPanel'
import type { TabPlace } from '../../ui/panels/TabPlace'
import type { welfareConvertPanel } from './WelfareConvertPanel.layout'
import type { WelfareModule } from './WelfareModule'

const MARGIN = 10
const MIN_LENGTH = 10
const MAX_LENGTH = 20
/** Milliseconds after a code was sent in which a tap on the button means the same code. */
const REPEAT_TIME = 3000

/** Exchanges codes for gifts. The server's answer appears as a message. */
export class WelfareConvertPanel extends NxBaseTabPanel<WelfareModule, typeof welfareConvertPanel> {
  private readonly input: InputLabelController
  private sentAt = Number.NEGATIVE_INFINITY

  constructor(place: TabPlace<WelfareModule>) {
    super(place, 'welfareConvertPanel.ExportJson')
    const box = this.getChildByName('labelLayer')
    const area = { x: MARGIN, y: 25, width: box.width - 2 * MARGIN, height: box.height }
    const options = { maxLength: 30, fontSize: 22, placeHolder: '点击这里输入', color: COLORTYPE.white }
    this.input = this.keep(new InputLabelController(box, area, options))
    this.input.setPlaceHolderColor(COLORTYPE.lightBrown)
    this.input.bindSubmit(() => this.redeem())
    onPress(this.getChildByName('getBtn'), () => this.redeem(), { ignoresSecondTap: true })
  }

  private redeem() {
    const code = this.input.getString().replaceAll(' ', '')
    if (!code) {
      // Many players press Enter and then also tap the button.
      if (platform.clock.elapsed() - this.sentAt > REPEAT_TIME) sayText('chatPanel.sendTip1')
      return
    }
    const length = gameData.wordFilter.getByteLength(code)
    if (length < MIN_LENGTH || length > MAX_LENGTH) return sayText('ActiveCodeMessageHandler.text2')
    app.welfareMessageSender.sendActiveCode(code)
    this.sentAt = platform.clock.elapsed()
    this.input.setString('')
  }
}
