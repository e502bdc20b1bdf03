import { app, gameData } from '../../core/app'
import { COLORTYPE } from '../../data/types/ColorType'
import type { Rect } from '../../platform/engine/EngineNode'
import { platform } from '../../platform/Platform'
import type { NxImageView } from '../display/NxImageView'
import type { NxNode } from '../display/NxNode'
import { widenTouch } from '../display/onPress'
import type { NxTextField } from '../text/NxTextField'

/** For one line, and for several lines with space above and below. */
const BAR_HEIGHT = { line: 56, lines: 170 }
const BAR_MARGIN = { side: 50, lines: 10 }

export interface InputLabelOptions {
  maxLength?: number
  fontSize?: number
  placeHolder?: string
  color?: number
  /** If true, the player can enter line breaks. */
  hasLines?: boolean
  /** If true, Enter submits the text, and it can contain chat faces. */
  isMessage?: boolean
}

/**
 * A text field in a box of a window. While the player types, it moves to a bar at the top of the screen, because the
 * keyboards of phones cover the lower part. Check the text before sending it.
 */
export class InputLabelController {
  private readonly field: NxTextField
  private bar: NxImageView | undefined
  private color: number
  protected readonly fontSize: number
  private onAttach: (() => void) | undefined
  private onDetach: (() => void) | undefined
  private onSubmit: (() => void) | undefined

  constructor(
    private readonly container: NxNode,
    /** `x` and `y` are the middle of the left side. */
    protected readonly area: Rect,
    {
      maxLength = 20,
      fontSize = 22,
      placeHolder,
      color = COLORTYPE.system,
      hasLines = false,
      isMessage = false,
    }: InputLabelOptions = {},
    hasOwnKeyboard = app.sdk.isSupportKeyboard(),
  ) {
    this.color = color
    this.fontSize = fontSize
    this.field = app.uiFactory.newNxTextField(area, maxLength, fontSize, color, placeHolder)
    this.field.hasLines = hasLines
    this.field.isMessage = isMessage
    this.putBack(this.field)
    widenTouch(this.field)
    if (hasOwnKeyboard) {
      this.field.setTouchEnabled(false)
      container.addListener(this, this.openKeyboard)
    } else {
      this.field.setHandler(this, (_field, event) => {
        if (event === 'attach') this.attach()
        if (event === 'detach') this.detach()
        if (event === 'submit') this.onSubmit?.()
      })
    }
  }

  /** Called when the player starts and stops typing. */
  bindCallback(onAttach?: () => void, onDetach?: () => void) {
    this.onAttach = onAttach
    this.onDetach = onDetach
  }

  /** Called when the player has pressed Enter. */
  bindSubmit(onSubmit: () => void) {
    this.onSubmit = onSubmit
  }

  setString(text: string) {
    this.field.setString(text)
    if (!this.bar) this.putBack(this.field)
  }
  /** Suggests a text that the player can keep or replace. */
  propose(text: string) {
    this.field.propose(text)
    if (!this.bar) this.putBack(this.field)
  }
  getString() {
    return this.field.getString()
  }
  setPlaceHolderColor(color: number) {
    this.field.setPlaceHolderColor(color)
  }
  setOpacity(opacity: number) {
    this.field.setOpacity(opacity)
  }

  // The keyboard of the device's shell

  private openKeyboard() {
    if (this.field.released) return
    app.sdk.showKeyboard(this.getString(), (text) => {
      if (this.field.released) return
      this.field.enter(text)
      this.putBack(this.field)
      this.onDetach?.()
    })
    this.onAttach?.()
  }

  // The bar

  private attach() {
    if (platform.textInput.coversScreen && !gameData.gameConfig.isWin) this.moveToInputBar()
    this.onAttach?.()
  }
  private detach() {
    this.moveBack()
    this.onDetach?.()
  }

  private moveToInputBar() {
    const { screenWidth, screenHeight, screenEdge } = gameData
    const { topLayer } = app.layerManager
    const { hasLines } = this.field
    const height = hasLines ? BAR_HEIGHT.lines : BAR_HEIGHT.line
    const bar = app.uiFactory.newBoard('bar/ui_bar47.png', screenWidth + 2 * screenEdge, height)
    bar.setAnchorPoint(0, 0)
    bar.setPosition(-screenEdge, screenHeight - height)
    topLayer.addChild(bar, 96)
    this.bar = bar
    this.field.setTextColor(COLORTYPE.system)
    this.field.setContentSize(screenWidth - 2 * BAR_MARGIN.side, hasLines ? height - 2 * BAR_MARGIN.lines : height)
    this.field.setAnchorPoint(0, 0.5)
    this.field.setPosition(BAR_MARGIN.side, screenHeight - height / 2)
    topLayer.addChild(this.field, 97)
  }
  private moveBack() {
    this.dropBar()
    this.field.setTextColor(this.color)
    this.field.setContentSize(this.area.width, this.area.height)
    this.putBack(this.field)
  }
  private dropBar() {
    this.bar?.dispose()
    this.bar = undefined
  }
  /** Puts the field into its box. Also needed after typing there, because the text may now be too long. */
  protected putBack(field: NxTextField) {
    field.setPosition(this.area.x, this.area.y)
    this.container.addChild(field, 9)
  }

  /** Call this when the window closes. It also closes the keyboard. */
  dispose() {
    this.field.dispose()
    this.dropBar()
    app.sdk.hideKeyBoard()
  }

  // Part of the agreed interface, not called yet

  setPlaceHolder(text: string) {
    this.field.setPlaceHolder(text)
  }
  setFontColor(color: number) {
    this.color = color
    if (!this.bar) this.field.setTextColor(color)
  }
  setTouchEnabled(enabled: boolean) {
    this.field.setTouchEnabled(enabled)
  }
}
