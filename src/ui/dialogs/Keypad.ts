import { app } from '../../core/app'
import { COLORTYPE } from '../../data/types/ColorType'
import { NxNode } from '../display/NxNode'
import { onPress } from '../display/onPress'

/** The value that `onKey` receives for the delete key. Owners decide whether it deletes everything or one digit. */
export const DELETE_KEY = 10

const KEY = { width: 70, height: 50 }
const GAP = 8

/** Number keys in three columns, 226 by 224 points. With `onDone` there is a key to finish. */
export class Keypad extends NxNode {
  constructor(onKey: (key: number) => void, onDone?: () => void) {
    super()
    for (let digit = 1; digit <= 9; digit++) {
      this.addKey(String(digit), (digit - 1) % 3, 3 - Math.floor((digit - 1) / 3), () => onKey(digit))
    }
    this.addKey('删除', 0, 0, () => onKey(DELETE_KEY))
    this.addKey('0', 1, 0, () => onKey(0), onDone ? 1 : 2)
    if (onDone) this.addKey('确定', 2, 0, onDone)
  }

  private addKey(text: string, column: number, row: number, press: () => void, columns = 1) {
    const width = columns * (KEY.width + GAP) - GAP
    const key = app.uiFactory.newBoard('boardNew/ui_board14.png', width, KEY.height)
    key.setPosition(column * (KEY.width + GAP) + width / 2, row * (KEY.height + GAP) + KEY.height / 2)
    const label = app.uiFactory.newNxLabel(text.length > 1 ? 22 : 28)
    label.setColor(COLORTYPE.button1)
    label.setString(text)
    label.setPosition(key.x, key.y)
    for (const part of [key, label]) this.addChild(part)
    onPress(key, press)
  }
}
