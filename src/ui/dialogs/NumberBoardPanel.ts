import { app, gameData } from '../../core/app'
import { MODEVALUETYPE } from '../../data/types/ModeValueType'
import { NxNode } from '../display/NxNode'
import { blockTaps } from '../display/onPress'
import { BasePanel } from '../panels/BasePanel'
import { Keypad } from './Keypad'
import type { numberBoardPanel } from './NumberBoardPanel.layout'

interface KeypadHandlers {
  /** Receives a digit, or `DELETE_KEY`. */
  onKey?: (key: number) => void
  /** Called when the player confirms or taps beside the keys. */
  onFinish?: () => void
}

/** Distance between the board and the field. */
const TAIL = 18

/**
 * Number keys beside a field. They only report keys: the owner of the field builds the number and disposes of this
 * panel.
 */
export class NumberBoardPanel extends BasePanel<typeof numberBoardPanel> {
  /** No mask, so that the number on the panel below can be read while the player types. */
  override maskOpacity: number = MODEVALUETYPE.none
  /** How far the content extends beyond each side. */
  protected readonly overhang: number = 0

  constructor(private readonly handlers: KeypadHandlers = {}) {
    super('numberBoardPanel.ExportJson')
    blockTaps(this.getChildByName('bg'))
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

  /** Opens above the field or, if there is no room, at one of its sides, so that the field stays visible. */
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
