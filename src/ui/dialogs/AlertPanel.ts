import { app } from '../../core/app'
import { SecondCounter } from '../../data/labels/SecondCounter'
import type { TextKey } from '../../data/language/LanguagePack'
import { ALERTTYPE, type AlertType } from '../../data/types/AlertType'
import { SOUNDTYPE } from '../../data/types/SoundType'
import { widenTouch } from '../display/onPress'
import { BasePanel } from '../panels/BasePanel'
import type { alertPanel } from './AlertPanel.layout'

export interface AlertOptions {
  /** The first button's; runs at once when the player silenced this question for today. */
  okHandler?: () => void
  cancelHandler?: () => void
  /** Offers to silence the question for the rest of the day under this key. */
  remindKey?: string
  /** Seconds until the first button presses itself; negative for the second button. */
  time?: number
  title?: string
  /** False keeps the dialog when the player leaves the map. */
  changeSceneClose?: boolean
  parseMarkup?: boolean
  /** Lifts the text. */
  offsetY?: number
}

interface ButtonLook {
  /** Keys of the language pack; a button without one is hidden. */
  first?: TextKey
  /** Where the first one stands alone. */
  firstX?: number
  second?: TextKey
  close?: boolean
  line?: boolean
}
const CONFIRM = 'alert.btnTips3'
const looks: Record<AlertType, ButtonLook> = {
  [ALERTTYPE.notice]: { first: CONFIRM, firstX: 258 },
  [ALERTTYPE.question]: { first: CONFIRM, second: 'alert.btnTips4', close: true },
  [ALERTTYPE.yesNo]: { first: 'alert.btnTips1', second: 'alert.btnTips2' },
  [ALERTTYPE.teamOrAlone]: { first: 'alert.btnTips9', second: 'alert.btnTips8' },
  [ALERTTYPE.strengthen]: { first: 'alert.btnTips13', firstX: 247 },
  [ALERTTYPE.information]: { close: true, line: false },
}

const CONTENT_WIDTH = 453
const CONTENT_FONT_SIZE = 24
/** Of a text, while it has room. */
const CENTER = { x: 261, y: 210 }
/** No text reaches lower, into the buttons or into the box that silences a question, nor higher, into the title. */
const FLOOR = 122
const FLOOR_WITH_BOX = 160
const CEILING = 340
/** From the top of a text down to where it has its origin. */
const FIRST_LINE = 29

/** The message box of the whole client. Every message gets a dialog of its own, which ends with its answer. */
export class AlertPanel extends BasePanel<typeof alertPanel> {
  private readonly titleLabel = this.getChildByName('titleLabel')
  private readonly checkBox = this.getChildByName('checkBox')
  private readonly closeBtn = this.getChildByName('closeBtn')
  private readonly buttons = [this.getChildByName('btn1'), this.getChildByName('btn2')] as const
  private readonly buttonTexts = ['', '']
  private okHandler: (() => void) | undefined
  private cancelHandler: (() => void) | undefined
  private remindKey: string | undefined
  /** The button that the count-down will press. */
  private countingButton: 0 | 1 = 0
  private readonly counter = this.keep(new SecondCounter((left) => this.showSeconds(left)))

  constructor() {
    super('alertPanel.ExportJson')
    this.checkBox.setString('今日不再提示')
    this.closeBtn.setVisible(false)
    widenTouch(this.closeBtn)
    this.buttons[0].addListener(this, () => this.press(0))
    this.buttons[1].addListener(this, () => this.press(1))
    this.closeBtn.addListener(this, () => this.press())
  }

  override show(type: AlertType = ALERTTYPE.notice, content = '', options: AlertOptions = {}) {
    const { remindKey, time = 0, title = '提 示', changeSceneClose = true } = options
    this.okHandler = options.okHandler
    this.cancelHandler = options.cancelHandler
    this.remindKey = remindKey
    this.checkBox.setVisible(remindKey !== undefined)
    if (remindKey && !app.alertRemindKeys.isRemindDue(remindKey)) return this.answer(this.okHandler)
    this.titleLabel.setString(title)
    this.showContent(content, options.parseMarkup ?? true, options.offsetY ?? 0)
    this.showButtons(looks[type])
    if (time) this.startCountDown(time)
    app.layerManager.addPanel(this, { closeOnSceneChange: changeSceneClose })
  }

  /** A text grows up and down from the same middle, then only upwards, and at last the board grows with it. */
  private showContent(content: string, parseMarkup: boolean, offsetY: number) {
    const label = app.uiFactory.newRichLabel(CONTENT_WIDTH, '', undefined, CONTENT_FONT_SIZE)
    label.setString(content, parseMarkup, true)
    const height = label.getHeight()
    const floor = this.remindKey === undefined ? FLOOR : FLOOR_WITH_BOX
    const top = Math.max(CENTER.y + height / 2, floor + height)
    label.setPosition(CENTER.x - label.getTextWidth() / 2, top - FIRST_LINE + offsetY)
    this.addChild(label, 9)
    if (top > CEILING) this.grow(top - CEILING)
  }
  private grow(by: number) {
    this.setContentSize(this.width, this.height + by)
    const ground = this.getChildByName('bg')
    ground.setContentSize(this.width, this.height)
    ground.setPositionY(this.height / 2)
    for (const part of [this.titleLabel, this.closeBtn]) part.setPositionY(part.y + by)
  }

  private showButtons({ first, firstX, second, close = false, line = true }: ButtonLook) {
    for (const [i, key] of [first, second].entries()) {
      const text = key ? app.languagePack.getText(key) : ''
      this.buttonTexts[i] = text
      this.buttons[i]?.setCaption(text)
      this.buttons[i]?.setVisible(text !== '')
    }
    if (firstX) this.buttons[0].setPositionX(firstX)
    this.closeBtn.setVisible(close)
    this.getChildByName('line0').setVisible(line)
  }

  // Count-down

  private startCountDown(time: number) {
    this.countingButton = time > 0 ? 0 : 1
    this.counter.start(Math.abs(time))
  }
  private showSeconds(left: number) {
    const button = this.countingButton
    if (left) this.buttons[button].setCaption(`${this.buttonTexts[button]} ${left}`)
    else this.press(button)
  }

  // Answers

  private press(button?: 0 | 1) {
    app.soundManager.playSound(SOUNDTYPE.BTN_CLICK)
    if (button === 0 && this.remindKey && this.checkBox.getSelectState()) {
      app.alertRemindKeys.saveRemindTime(this.remindKey)
    }
    this.answer([this.okHandler, this.cancelHandler][button ?? -1])
  }
  /** The handler may tear the whole interface down, this dialog included. */
  private answer(handler: (() => void) | undefined) {
    try {
      handler?.()
    } finally {
      this.dispose()
    }
  }
}
