import { app, gameData } from '../../core/app'
import { MODEVALUETYPE } from '../../data/types/ModeValueType'
import { NxNode } from '../display/NxNode'
import { keepTaps } from '../display/onPress'
import { BasePanel } from '../panels/BasePanel'
import { Keypad } from './Keypad'
import type { numberBoardPanel } from './NumberBoardPanel.layout'

interface KeypadHandlers {
  /** Gets a digit, or `DELETE_KEY`. */
  onKey?: (key: number) => void
  /** Confirmed, or tapped beside the keys. */
  onFinish?: () => void
}

const TAIL_HEIGHT = 18

/**
 * Number keys above a field. They hold no number: the owner of the field makes one of the keys, and disposes of the panel
 * with itself.
 */
export class NumberBoardPanel extends BasePanel<typeof numberBoardPanel> {
  /** The panel below keeps its own, so that what is typed there can be read. */
  override maskOpacity: number = MODEVALUETYPE.none
  private readonly surroundings = this.keep(new NxNode())
  private readonly keypad = this.keep(
    new Keypad(
      (key) => this.handlers.onKey?.(key),
      () => this.finish(),
    ),
  )

  constructor(private readonly handlers: KeypadHandlers = {}) {
    super('numberBoardPanel.ExportJson')
    keepTaps(this.getChildByName('bg'))
    this.getChildByName('keys').addChild(this.keypad)
    const { screenWidth, screenHeight } = gameData
    this.surroundings.setPosition(-screenWidth, -screenHeight)
    this.surroundings.setContentSize(3 * screenWidth, 3 * screenHeight)
    this.surroundings.addListener(this, () => this.onMaskTouched())
    this.addChild(this.surroundings, -1)
  }

  protected finish() {
    this.handlers.onFinish?.()
    this.dispose()
  }
  override onMaskTouched() {
    this.finish()
  }

  /** Opens with its tail on the field, as far as the screen has room. */
  openAt(field: NxNode) {
    const { x, y } = field.toWorld(field.width / 2, field.height)
    const left = Math.min(Math.max(x - this.width / 2, 0), gameData.screenWidth - this.width)
    const top = gameData.screenHeight - this.height
    const arrow = this.getChildByName('arrow')
    arrow.setPositionX(Math.round(x - left))
    arrow.setVisible(y + TAIL_HEIGHT <= top)
    this.setPosition(Math.round(left), Math.round(Math.min(y + TAIL_HEIGHT, top)))
    app.layerManager.addPanel(this, { center: false })
  }
}
