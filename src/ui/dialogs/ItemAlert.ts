import { app } from '../../core/app'
import { onPress } from '../display/onPress'
import { BasePanel } from '../panels/BasePanel'
import { newColumn } from '../scroll/newColumn'
import { spaced } from '../text/spaced'
import type { itemAlertPanel } from './ItemAlert.layout'
import { newMessage, showMessage } from './showMessage'

interface ItemAlertOptions {
  okHandler?: () => void
  cancelHandler?: () => void
  title?: string
  /** If false, the dialog stays open when the player leaves the map. */
  changeSceneClose?: boolean
  /** Template of the item that the action costs. */
  itemId?: number
}

const TEXT_WIDTH = 398
const TEXT_GAP = 12
const fontSizes = [22, 20]
/** Room for the texts above the buttons, and above the item. */
const rooms = { alone: { middle: 232, floor: 118 }, withItem: { middle: 290, floor: 236 } }

/** A question about an action that costs an item, or with a second, smaller text. */
export class ItemAlert extends BasePanel<typeof itemAlertPanel> {
  constructor() {
    super('itemAlertPanel.ExportJson')
  }

  override show(texts: readonly string[] = [], options: ItemAlertOptions = {}) {
    const { okHandler, cancelHandler, title = '提示', changeSceneClose = true, itemId } = options
    this.getChildByName('titleLabel').setString(spaced(title))
    this.getChildByName('btn1').setCaption(app.languagePack.getText('alert.btnTips3'))
    this.getChildByName('btn2').setCaption(app.languagePack.getText('alert.btnTips4'))
    this.showTexts(texts, itemId === undefined ? rooms.alone : rooms.withItem)
    if (itemId !== undefined) this.showItem(itemId)
    this.answer('btn1', okHandler)
    this.answer('btn2', cancelHandler)
    app.layerManager.addPanel(this, { closeOnSceneChange: changeSceneClose })
  }

  /** Shows the texts in a column. */
  private showTexts(texts: readonly string[], room: { middle: number; floor: number }) {
    const labels = texts.map((text, i) => newMessage(text, TEXT_WIDTH, fontSizes[i] ?? 20))
    const column = newColumn(labels, TEXT_GAP, 0.5)
    const head = [this.getChildByName('titleLabel'), this.getChildByName('closeBtn')]
    showMessage(this, column, { ...room, ground: this.getChildByName('bg'), head })
  }
  private showItem(itemId: number) {
    const grid = this.getChildByName('point_2').addChild(app.uiFactory.newItemGrid())
    grid.setTipEnabled(false)
    grid.setTempInfoId(itemId)
  }

  private answer(button: 'btn1' | 'btn2', handler?: () => void) {
    onPress(this.getChildByName(button), () => {
      try {
        handler?.()
      } finally {
        this.dispose()
      }
    })
  }
}
