import { NxNode } from '../display/NxNode'
import { blockTaps } from '../display/onPress'
import { DELETE_KEY } from './Keypad'
import { NumberBoardPanel } from './NumberBoardPanel'
import type { numberPasswordTips } from './PasswordNumberTipsView.layout'

export const PASSWORD_LENGTH = 6
const GAP = 6

/** Number keys for a trade password. A tap beside them drops the typed digits. */
export class PasswordNumberTipsView extends NumberBoardPanel {
  private readonly display = this.addChild(new NxNode<typeof numberPasswordTips>('numberPasswordTips.ExportJson'))
  protected override readonly overhang = (this.display.width - this.width) / 2
  private password = ''

  constructor(
    /** Receives the typed digits, which may be fewer than a password needs. */
    private readonly onResult: (password: string) => void,
    /** Says what the password is for. By default, the player sets a new one. */
    tip?: string,
  ) {
    super({ onKey: (key) => this.type(key) })
    blockTaps(this.display.getChildByName('bg'))
    this.display.setPosition(-this.overhang, this.height + GAP)
    this.setContentSize(this.width, this.height + GAP + this.display.height)
    if (tip) this.display.getChildByName('tipLabel').setString(tip)
    this.showPassword()
  }

  private type(key: number) {
    if (key === DELETE_KEY) this.password = this.password.slice(0, -1)
    else if (this.password.length < PASSWORD_LENGTH) this.password += key
    this.showPassword()
  }
  private showPassword() {
    const stars = '*'.repeat(this.password.length)
    this.display.getChildByName('passwordLabel').setString(stars || `交易密码必须为${PASSWORD_LENGTH}位数`)
  }

  protected override finish() {
    this.onResult(this.password)
    this.dispose()
  }
  override onMaskTouched() {
    this.dispose()
  }
}
