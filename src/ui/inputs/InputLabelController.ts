import { app, gameData } from '../../core/app'
import { COLORTYPE } from '../../data/types/ColorType'
import type { Rect } from '../../platform/engine/EngineNode'
import { platform } from '../../platform/Platform'
import type { NxImageView } from '../display/NxImageView'
import type { NxNode } from '../display/NxNode'
import type { NxTextField } from '../text/NxTextField'

/** For a line, and for several with room above and below. */
const BAR_HEIGHT = { line: 56, lines: 170 }
const BAR_MARGIN = { side: 50, lines: 10 }

export interface InputLabelOptions {
  maxLength?: number
  fontSize?: number
  placeHolder?: string
  color?: number
  /** The player may break lines. */
  hasLines?: boolean
  /** Enter sends it, and it may have faces. */
  isMessage?: boolean
}

/**
 * A line to write in a box of a window. The keyboards of phones cover the lower part of the screen, so the line moves
 * into a bar at its top while the player writes. The text is checked by whoever sends it.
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
    /** Its point is the middle of the left side. */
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

  /** Told when the player begins to write, and when he is done. */
  bindCallback(onAttach?: () => void, onDetach?: () => void) {
    this.onAttach = onAttach
    this.onDetach = onDetach
  }

  /** Told when the player has pressed Enter. */
  bindSubmit(onSubmit: () => void) {
    this.onSubmit = onSubmit
  }

  setString(text: string) {
    this.field.setString(text)
    if (!this.bar) this.putBack(this.field)
  }
  /** A text that the player may keep, or write another in its place. */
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
  /** Into its box; also after it was written there, since the text may have become longer than that. */
  protected putBack(field: NxTextField) {
    field.setPosition(this.area.x, this.area.y)
    this.container.addChild(field, 9)
  }

  /** Goes with its window; the keyboard closes. */
  dispose() {
    this.field.dispose()
    this.dropBar()
    app.sdk.hideKeyBoard()
  }

  // Agreed on, not used yet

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
