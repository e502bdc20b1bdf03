import { app } from '../../core/app'
import { onPress } from '../display/onPress'
import { BasePanel } from '../panels/BasePanel'
import type { itemAlertPanel } from './ItemAlert.layout'

interface ItemAlertOptions {
  okHandler?: () => void
  cancelHandler?: () => void
  title?: string
  /** False keeps the dialog when the player leaves the map. */
  changeSceneClose?: boolean
  /** The kind of item that it takes. */
  itemId?: number
}

const TEXT_WIDTH = 398
const TEXT_GAP = 12
const fontSizes = [22, 20]

/** A question about something that costs an item, or that needs a second, smaller text. */
export class ItemAlert extends BasePanel<typeof itemAlertPanel> {
  constructor() {
    super('itemAlertPanel.ExportJson')
  }

  override show(texts: readonly string[] = [], options: ItemAlertOptions = {}) {
    const { okHandler, cancelHandler, title = '提示', changeSceneClose = true, itemId } = options
    this.getChildByName('titleLabel').setString(title)
    this.getChildByName('btn1').setCaption(app.languagePack.getText('alert.btnTips3'))
    this.getChildByName('btn2').setCaption(app.languagePack.getText('alert.btnTips4'))
    this.showTexts(texts, itemId === undefined ? 'point_1' : 'point_0')
    if (itemId !== undefined) this.showItem(itemId)
    this.answer('btn1', okHandler)
    this.answer('btn2', cancelHandler)
    this.answer('closeBtn')
    app.layerManager.addPanel(this, { closeOnSceneChange: changeSceneClose })
  }

  /** One below the other around a point: the middle of the room above the buttons, or of that above the item. */
  private showTexts(texts: readonly string[], middle: 'point_0' | 'point_1') {
    const labels = texts.map((text, i) => {
      const label = this.keep(app.uiFactory.newRichLabel(TEXT_WIDTH, '', undefined, fontSizes[i]))
      label.setString(text, true, true)
      label.setNodeContentSize()
      label.setAnchorPoint(0.5, 1)
      this.getChildByName(middle).addChild(label)
      return label
    })
    let y = labels.reduce((height, label) => height + label.height + TEXT_GAP, -TEXT_GAP) / 2
    for (const label of labels) {
      label.setPosition(0, y)
      y -= label.height + TEXT_GAP
    }
  }
  private showItem(itemId: number) {
    const grid = this.keep(app.uiFactory.newItemGrid())
    grid.setTipEnabled(false)
    grid.setTempInfoId(itemId)
    this.getChildByName('point_2').addChild(grid)
  }

  private answer(button: 'btn1' | 'btn2' | 'closeBtn', handler?: () => void) {
    onPress(this.getChildByName(button), () => {
      try {
        handler?.()
      } finally {
        this.dispose()
      }
    })
  }
}
