import { app, gameData } from '../../core/app'
import { playerText } from '../../data/chat/links'
import { COLORTYPE } from '../../data/types/ColorType'
import type { Size } from '../../platform/engine/EngineNode'
import { nodeAt } from '../../platform/engine/TouchDispatcher'
import { fontParts } from '../../platform/FontPart'
import { platform } from '../../platform/Platform'
import { DEFAULT_FONT_SIZE } from '../display/NxLabel'
import { NxNode } from '../display/NxNode'
import { legibleColor } from './legibleColor'
import { RichLabel } from './RichLabel'

/** `attach` = starts typing, `detach` = stops typing, followed by `submit` if the player has pressed Enter. */
export type TextFieldEvent = 'attach' | 'detach' | 'submit' | 'insert' | 'delete'
type TextFieldHandler = (field: NxTextField, event: TextFieldEvent) => void

/** The complete font may not be loaded yet when a player types Chinese. */
const chinese = /\p{Script=Han}/u

/**
 * A text field with one line, or several while the player types. During that time, the platform's own field covers this
 * one. Of a text that is too long, the end at the node's anchor is visible.
 */
export class NxTextField extends NxNode {
  private readonly label
  private text = ''
  private isProposal = false
  private placeHolderColor: number = COLORTYPE.lightGray
  private handler: TextFieldHandler | undefined
  private typing = false
  hasLines = false
  /** If true, Enter submits the text, and keyboards show that. */
  isMessage = false
  /** Shows a message with its faces while the player is not typing. */
  private message: RichLabel | undefined

  constructor(
    size: Size,
    private readonly maxLength: number,
    private readonly fontSize = DEFAULT_FONT_SIZE,
    private textColor: number = COLORTYPE.white,
    private placeHolder = app.languagePack.getText('common.inputDefalut'),
  ) {
    super()
    this.label = this.addChild(app.uiFactory.newNxLabel(fontSize))
    this.setCascadeOpacityEnabled(true)
    this.setAnchorPoint(0, 0.5)
    this.setContentSize(size.width, size.height)
    this.addListener(this, this.startTyping, { moveLimit: true })
    this.write()
  }

  setHandler(target: object, handler: TextFieldHandler) {
    this.handler = handler.bind(target)
  }

  /** Sets the whole text, even if it is longer than `maxLength`. */
  setString(text: string) {
    this.isProposal &&= text === this.text
    this.text = text
    if (this.typing) platform.textInput.setText(this.text)
    else this.awaitEnter()
    this.write()
  }
  /** Lets Enter submit a message although the field is closed: after picking a face, or after a refusal. */
  private awaitEnter() {
    if (this.isMessage) platform.textInput.awaitEnter(this.text ? () => this.submit() : undefined)
  }
  private submit() {
    if (this.isUncovered) this.handler?.(this, 'submit')
  }
  /** Suggests a text that the player can keep. Anything typed replaces it. */
  propose(text: string) {
    this.setString(text)
    this.isProposal = true
  }
  /** Takes text from a keyboard, up to the maximum length. */
  enter(text: string) {
    this.isProposal = false
    // The characters of the game are often enough, and the whole font is four times as large.
    if (chinese.test(text)) for (const part of fontParts) void app.scene.growFont(part, text)
    const event = text.length < this.text.length ? 'delete' : 'insert'
    const most = Math.max(this.maxLength, this.text.length)
    // Do not cut an emoji in half, because half of one cannot be sent.
    this.text = text.slice(0, most).replace(/[\ud800-\udbff]$/, '')
    this.write()
    this.handler?.(this, event)
  }
  getString() {
    return this.text
  }
  setTextColor(color: number) {
    this.textColor = color
    this.write()
  }
  /** Sets the text that is shown while the field is empty. */
  setPlaceHolder(text: string) {
    this.placeHolder = text
    this.write()
  }
  setPlaceHolderColor(color: number) {
    this.placeHolderColor = color
    this.write()
  }

  // Look

  private write() {
    this.label.setString(this.text || this.placeHolder)
    this.label.setColor(this.legible(this.text ? this.textColor : this.placeHolderColor))
    this.placeLabel()
    this.showMessage()
  }
  private showMessage() {
    const isShown = this.isMessage && !this.typing && this.text.includes('#')
    this.label.setVisible(!this.typing && !isShown)
    if (!isShown) return this.message?.setVisible(false)
    this.message ??= this.addChild(new RichLabel(0, '', this.legible(this.textColor), this.fontSize, false))
    this.message.setString(playerText(this.text))
    this.message.setNodeContentSize()
    this.message.setAnchorPoint(this.anchorX, 0.5)
    this.message.setPosition(this.anchorX * this.width, this.height / 2)
    this.message.setVisible(true)
  }
  private legible(color: number) {
    return legibleColor(color, this.textColor)
  }
  private placeLabel() {
    const { label, width, height, anchorX } = this
    label.setAnchorPoint(anchorX, 0.5)
    label.setPosition(anchorX * width, height / 2)
    this.setClip(label.width > width ? { x: 0, y: 0, width, height } : undefined)
  }
  override setContentSize(width: number, height: number) {
    super.setContentSize(width, height)
    this.placeLabel()
  }
  override setAnchorPoint(x: number, y: number) {
    super.setAnchorPoint(x, y)
    this.placeLabel()
  }

  // Typing

  private startTyping() {
    if (this.typing) return
    this.typing = true
    // The handler may move the field to a better place.
    this.handler?.(this, 'attach')
    platform.textInput.open({
      text: this.text,
      placeHolder: this.placeHolder,
      isProposal: this.isProposal,
      maxLength: this.maxLength,
      color: this.legible(this.textColor),
      hasLines: this.hasLines,
      isMessage: this.isMessage,
      window: { width: gameData.screenWidth, height: gameData.screenHeight },
      changed: (text) => this.enter(text),
      ended: () => this.endTyping(),
      submitted: () => {
        this.handler?.(this, 'submit')
        this.awaitEnter()
      },
    })
    this.showMessage()
    this.follow()
    this.everyPicture(this.follow)
  }

  /** Whether a tap in its middle reaches the field. */
  private get isUncovered() {
    const middle = this.toWorld(this.width / 2, this.height / 2)
    return nodeAt(app.scene, middle.x, middle.y) === this
  }
  /** Keeps the platform's field over this one. Closes it when something else covers this field. */
  private follow() {
    if (!this.isUncovered) return platform.textInput.close()
    const corner = this.toWorld()
    const far = this.toWorld(this.width, this.height)
    const [width, height] = [far.x - corner.x, far.y - corner.y]
    platform.textInput.place({ ...corner, width, height }, (this.fontSize * height) / this.height)
  }

  private endTyping() {
    this.typing = false
    app.ticker.removeRenderCallback(this.follow, this)
    this.showMessage()
    this.handler?.(this, 'detach')
  }

  override dispose() {
    if (this.released) return
    this.handler = undefined
    if (this.typing) platform.textInput.close()
    super.dispose()
  }
}
