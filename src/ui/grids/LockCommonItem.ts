import { app } from '../../core/app'
import { COLORTYPE } from '../../data/types/ColorType'
import { ColorMode } from '../../platform/engine/colorModes'
import type { EngineNode } from '../../platform/engine/EngineNode'
import type { NxNode } from '../display/NxNode'
import { NxSprite } from '../display/NxSprite'

const CHAIN_DEPTH = 2

/**
 * A chain over something that is not open yet, with a lock or with the level at which it opens. Disposed of with its
 * container.
 */
export class LockCommonItem {
  private readonly chain = new NxSprite()
  /** Lock or text on the chain. */
  private parts: NxNode[] = []

  constructor(container: EngineNode) {
    this.chain.setFrame('iconNew/ui_chainIcon.png')
    container.addChild(this.chain, CHAIN_DEPTH)
  }

  show() {
    this.chain.setVisible(true)
  }
  hide() {
    this.chain.setVisible(false)
  }
  move(x: number, y: number) {
    this.chain.setPosition(x, y)
  }

  setLocked() {
    const lock = app.uiFactory.newNxSprite()
    lock.setFrame('iconNew/ui_skillLock1.png')
    lock.setPosition(30, 42)
    this.hang(lock)
  }
  setLevel(text: string) {
    const board = app.uiFactory.newBoard('boardNew/ui_board2.png', 44, 23)
    board.setPosition(31, 36)
    const label = app.uiFactory.newNxLabel(16)
    label.setColor(COLORTYPE.white)
    label.setString(text)
    label.setPosition(30, 36)
    this.hang(board, label)
  }
  private hang(...parts: NxNode[]) {
    for (const part of this.parts) part.dispose()
    for (const part of parts) this.chain.addChild(part)
    this.parts = parts
  }

  setGray(gray: boolean) {
    for (const part of [this.chain, ...this.parts]) part.setColorMode(gray ? ColorMode.gray : ColorMode.normal)
  }

  dispose() {
    this.chain.dispose()
  }
}
