import { app } from '../../core/app'
import type { TextKey } from '../../data/language/LanguagePack'
import { ALERTTYPE, type AlertType } from '../../data/types/AlertType'
import type { EventId } from '../../data/types/EventType'
import { SOUNDTYPE } from '../../data/types/SoundType'
import { lineHeight } from '../../platform/engine/textMetrics'
import { onQuietPress } from '../display/onPress'
import { BasePanel } from '../panels/BasePanel'
import { spaced } from '../text/spaced'
import type { alertPanel } from './AlertPanel.layout'
import { newMessage, showMessage } from './showMessage'

export interface AlertOptions {
  /** Called for the first button, or at once if the player has silenced this question for today. */
  okHandler?: () => void
  cancelHandler?: () => void
  /** Offers to silence the question for the rest of the day. The choice is stored under this key. */
  remindKey?: string
  /** Seconds until the first button is pressed automatically. Negative = the second button. */
  time?: number
  title?: string
  /** If false, the dialog stays open when the player leaves the map. */
  changeSceneClose?: boolean
  /** Closes the dialog, because its question no longer matters. */
  closeEvent?: EventId
  parseMarkup?: boolean
  /** Moves the text up. */
  offsetY?: number
}

interface ButtonLook {
  /** Keys of the language pack. A button without a key is hidden, and a single button is centred. */
  first?: TextKey
  second?: TextKey
  close?: boolean
  line?: boolean
}
const CONFIRM = 'alert.btnTips3'
const looks: Record<AlertType, ButtonLook> = {
  [ALERTTYPE.notice]: { first: CONFIRM },
  [ALERTTYPE.question]: { first: CONFIRM, second: 'alert.btnTips4', close: true },
  [ALERTTYPE.yesNo]: { first: 'alert.btnTips1', second: 'alert.btnTips2' },
  [ALERTTYPE.teamOrAlone]: { first: 'alert.btnTips9', second: 'alert.btnTips8' },
  [ALERTTYPE.strengthen]: { first: 'alert.btnTips13' },
  [ALERTTYPE.information]: { close: true, line: false },
}

const CONTENT_WIDTH = 453
const CONTENT_FONT_SIZE = 24
const MIDDLE = 212
/** Lowest y of the text: above the buttons, above the check box, or without both. */
const floors = { buttons: 118, box: 158, none: 36 }

/** The message box of the whole client. Every message opens a new dialog, which closes with its answer. */
export class AlertPanel extends BasePanel<typeof alertPanel> {
  private readonly titleLabel = this.getChildByName('titleLabel')
  private readonly checkBox = this.getChildByName('checkBox')
  private readonly closeBtn = this.getChildByName('closeBtn')
  private readonly buttons = [this.getChildByName('btn1'), this.getChildByName('btn2')] as const
  private readonly buttonTexts = ['', '']
  private okHandler: (() => void) | undefined
  private cancelHandler: (() => void) | undefined
  private remindKey: string | undefined
  /** The button that the countdown will press. */
  private countingButton: 0 | 1 = 0
  private readonly counter = this.newSeenCounter((left) => this.showSeconds(left))

  constructor() {
    super('alertPanel.ExportJson')
    this.closeBtn.setVisible(false)
    onQuietPress(this.buttons[0], () => this.press(0))
    onQuietPress(this.buttons[1], () => this.press(1))
  }

  override show(type: AlertType = ALERTTYPE.notice, content = '', options: AlertOptions = {}) {
    const { remindKey, time = 0, title = '提示', changeSceneClose = true } = options
    this.okHandler = options.okHandler
    this.cancelHandler = options.cancelHandler
    this.remindKey = remindKey
    this.checkBox.setVisible(remindKey !== undefined)
    if (remindKey && !app.alertRemindKeys.isRemindDue(remindKey)) return this.answer(this.okHandler)
    this.titleLabel.setString(spaced(title))
    const look = looks[type]
    const foot = remindKey ? 'box' : look.first ? 'buttons' : 'none'
    this.showContent(content, floors[foot], options)
    this.showButtons(look)
    if (time) this.startCountDown(time)
    if (options.closeEvent) this.listen(app.eventBus, options.closeEvent, this.dispose)
    app.layerManager.addPanel(this, { closeOnSceneChange: changeSceneClose })
  }

  private showContent(content: string, floor: number, { parseMarkup, offsetY = 0 }: AlertOptions) {
    if (!content) return
    const view = showMessage(this, newMessage(content, CONTENT_WIDTH, CONTENT_FONT_SIZE, parseMarkup), {
      ground: this.getChildByName('bg'),
      head: [this.titleLabel, this.closeBtn],
      middle: MIDDLE,
      floor,
      line: lineHeight(CONTENT_FONT_SIZE),
    })
    view.setPositionY(view.y + offsetY)
  }

  private showButtons({ first, second, close = false, line = true }: ButtonLook) {
    for (const [i, key] of [first, second].entries()) {
      const text = key ? app.languagePack.getText(key) : ''
      this.buttonTexts[i] = text
      this.buttons[i]?.setCaption(text)
      this.buttons[i]?.setVisible(text !== '')
    }
    if (!second) this.buttons[0].setPositionX(this.width / 2)
    this.closeBtn.setVisible(close)
    this.getChildByName('line0').setVisible(line)
  }

  // Countdown

  private startCountDown(seconds: number) {
    this.countingButton = seconds > 0 ? 0 : 1
    this.counter.start(Math.abs(seconds))
  }
  private showSeconds(left: number) {
    const button = this.countingButton
    if (left) this.buttons[button].setCaption(`${this.buttonTexts[button]} ${left}`)
    else this.press(button)
  }

  // Answers

  private press(button: 0 | 1) {
    app.soundManager.playSound(SOUNDTYPE.BTN_CLICK)
    if (button === 0 && this.remindKey && this.checkBox.getSelectState()) {
      app.alertRemindKeys.saveRemindTime(this.remindKey)
    }
    this.answer([this.okHandler, this.cancelHandler][button])
  }
  /** Closes the dialog even if the handler has disposed of the whole interface. */
  private answer(handler: (() => void) | undefined) {
    try {
      handler?.()
    } finally {
      this.dispose()
    }
  }
}
