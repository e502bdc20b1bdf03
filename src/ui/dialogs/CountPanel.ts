import { app } from '../../core/app'
import { say } from '../../core/say'
import type { ItemTemplateInfo } from '../../data/tables/ItemTemplateInfo'
import { keepTaps, onPress } from '../display/onPress'
import { BasePanel } from '../panels/BasePanel'
import type { numberPanel } from './CountPanel.layout'
import { DELETE_KEY, Keypad } from './Keypad'

export interface CountOffer {
  itemTemp: ItemTemplateInfo
  initCount: number
  /** The highest count. */
  canBuyCount: number
  /** Pieces that come as one. */
  groupCount: number
}

/** Asks how many pieces of an item the player wants. */
export abstract class CountPanel extends BasePanel<typeof numberPanel> {
  protected count: number
  protected highest: number
  /** The first digit takes the place of the count that is suggested. */
  private isFirstInput = true
  protected readonly grid = this.keep(app.uiFactory.newItemGrid())
  private readonly keypad = this.keep(new Keypad((key) => this.type(key)))

  constructor({ itemTemp, initCount, canBuyCount, groupCount }: CountOffer) {
    super('numberPanel.ExportJson')
    this.count = initCount
    this.highest = canBuyCount
    this.grid.setTemplateInfo(itemTemp)
    this.grid.setCount(groupCount)
    this.getChildByName('cellBg').addChild(this.grid)
    this.getChildByName('nameLabel').setString(itemTemp.name)
    const description = this.keep(app.uiFactory.newRichLabel(330, itemTemp.getItemDescription(), undefined, 20))
    description.setNodeContentSize()
    description.setAnchorPoint(0, 1)
    this.getChildByName('desLayer').addChild(description)
    this.getChildByName('keys').addChild(this.keypad)
    keepTaps(this.getChildByName('bg'))
    onPress(this.getChildByName('closeBtn'), () => this.dispose())
    onPress(this.getChildByName('buyBtn'), () => {
      if (this.count) this.confirm()
      else say('请输入正确数量')
    })
  }

  private type(key: number) {
    const before = this.isFirstInput && key !== DELETE_KEY ? 0 : this.count
    this.isFirstInput = false
    this.count = key === DELETE_KEY ? Math.floor(before / 10) : before * 10 + key
    this.updateView()
  }

  updateView() {
    this.count = Math.min(this.count, this.highest)
    this.getChildByName('countLabel').setString(this.count)
  }
  /** With a count above 0. */
  protected abstract confirm(): void

  override onMaskTouched() {
    this.dispose()
  }
}
