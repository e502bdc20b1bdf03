import { app, gameData } from '../../core/app'
import { inside } from '../../platform/engine/TouchDispatcher'
import { NxNode } from '../display/NxNode'
import { inList, onPress } from '../display/onPress'
import type { comboBox } from './ComboBox.layout'
import { ComboBoxItem } from './ComboBoxItem'

const ROW_HEIGHT = 41
const ABOVE_ALL = 9999

/** A drop-down list. It shows the chosen text, and after a tap all texts below it. */
export class ComboBox extends NxNode<typeof comboBox> {
  private readonly box = this.getChildByName('bgBtn')
  private readonly arrow = this.getChildByName('iconImg')
  private readonly list = this.getChildByName('listView__1')
  private readonly board = this.getChildByName('tipsBg')
  /** Covers the whole screen while the list is open, to notice taps beside it. */
  private readonly catcher = this.keep(this.newCatcher())
  private onChoose: ((index: number) => void) | undefined

  /** The list scrolls if it would be higher than `maxHeight`. */
  constructor(
    private readonly texts: readonly string[],
    maxHeight = Number.POSITIVE_INFINITY,
  ) {
    super('comboBox.ExportJson')
    const height = Math.min(maxHeight, ROW_HEIGHT * texts.length + 2)
    this.list.setViewSize({ width: 120, height })
    this.board.setContentSize(126, height + 6)
    texts.forEach((text, index) => {
      const item = new ComboBoxItem(text)
      onPress(item, () => this.choose(index), inList)
      this.list.pushItem(item)
    })
    onPress(this.box, () => this.showComboBox(!this.list.visible))
    this.setCurrentItem(0)
  }

  setCallback(onChoose: (index: number) => void) {
    this.onChoose = onChoose
  }
  setCurrentItem(index: number) {
    this.getChildByName('itemLabel').setString(this.texts[index] ?? '')
  }

  showComboBox(isOpen: boolean) {
    this.list.setVisible(isOpen)
    this.board.setVisible(isOpen)
    this.arrow.setRotation(isOpen ? -90 : 90)
    if (isOpen) app.layerManager.panelLayer.addChild(this.catcher, ABOVE_ALL)
    else this.catcher.removeFromParent()
  }
  /** Creates the node that closes the list on a tap. Nodes below get the tap as well. */
  private newCatcher() {
    const catcher = new NxNode()
    catcher.setContentSize(gameData.screenWidth, gameData.screenHeight)
    const close = (_catcher: NxNode, _phase: unknown, x: number, y: number) => {
      const isOwn = [this.box, this.board].some((part) => {
        const point = part.toLocal(x, y)
        return inside(point.x, point.y, part.width, part.height)
      })
      if (!isOwn) this.showComboBox(false)
    }
    catcher.addListener(this, close, { swallow: false })
    return catcher
  }

  private choose(index: number) {
    this.showComboBox(false)
    this.setCurrentItem(index)
    this.onChoose?.(index)
  }
}
