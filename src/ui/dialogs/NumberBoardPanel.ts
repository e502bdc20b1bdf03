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

/** From the board to the field. */
const TAIL = 18

/**
 * Number keys above a field. They hold no number: the owner of the field makes one of the keys, and disposes of the panel
 * with itself.
 */
export class NumberBoardPanel extends BasePanel<typeof numberBoardPanel> {
  /** The panel below keeps its own, so that what is typed there can be read. */
  override maskOpacity: number = MODEVALUETYPE.none
  /** How far something in it reaches beyond either side. */
  protected readonly overhang: number = 0

  constructor(private readonly handlers: KeypadHandlers = {}) {
    super('numberBoardPanel.ExportJson')
    keepTaps(this.getChildByName('bg'))
    const keypad = new Keypad(
      (key) => handlers.onKey?.(key),
      () => this.finish(),
    )
    this.getChildByName('keys').addChild(keypad)
    const { screenWidth, screenHeight } = gameData
    const surroundings = this.addChild(new NxNode(), -1)
    surroundings.setPosition(-screenWidth, -screenHeight)
    surroundings.setContentSize(3 * screenWidth, 3 * screenHeight)
    surroundings.addListener(this, () => this.onMaskTouched())
  }

  protected finish() {
    this.handlers.onFinish?.()
    this.dispose()
  }
  override onMaskTouched() {
    this.finish()
  }

  /** Opens beside the field, which stays in sight: above it, or where the screen has room. */
  openAt(field: NxNode) {
    const { screenWidth, screenHeight } = gameData
    const { width, height, overhang } = this
    const [low, high] = [field.toWorld(), field.toWorld(field.width, field.height)]
    const [x, y] = [(low.x + high.x) / 2, (low.y + high.y) / 2]
    const column = clamp(x - width / 2, overhang, screenWidth - width - overhang)
    const row = clamp(y - height / 2, 0, screenHeight - height)
    const above = { left: column, bottom: high.y + TAIL, tail: [x - column, -TAIL / 2, 0] } as const
    const places = [
      above,
      { left: column, bottom: low.y - TAIL - height, tail: [x - column, height + TAIL / 2, 180] },
      { left: high.x + TAIL + overhang, bottom: row, tail: [-TAIL / 2, y - row, 90] },
      { left: low.x - TAIL - overhang - width, bottom: row, tail: [width + TAIL / 2, y - row, -90] },
    ] as const
    const hasRoom = ({ left, bottom }: { left: number; bottom: number }) =>
      left >= overhang && left + width + overhang <= screenWidth && bottom >= 0 && bottom + height <= screenHeight
    const { left, bottom, tail } = places.find(hasRoom) ?? above
    const arrow = this.getChildByName('arrow')
    arrow.setPosition(Math.round(tail[0]), tail[1])
    arrow.setRotation(tail[2])
    arrow.setVisible(true)
    this.setPosition(Math.round(left), Math.round(bottom))
    app.layerManager.addPanel(this, { center: false })
  }
}

const clamp = (value: number, lowest: number, highest: number) => Math.min(Math.max(value, lowest), highest)
