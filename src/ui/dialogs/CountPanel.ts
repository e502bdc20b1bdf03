import { app } from '../../core/app'
import { say } from '../../core/say'
import type { ItemTemplateInfo } from '../../data/tables/ItemTemplateInfo'
import { lineHeight } from '../../platform/engine/textMetrics'
import { blockTaps, onPress } from '../display/onPress'
import { BasePanel } from '../panels/BasePanel'
import { scrollIfTall } from '../scroll/scrollIfTall'
import type { numberPanel } from './CountPanel.layout'
import { Keypad } from './Keypad'
import { TypedNumber } from './TypedNumber'

export interface CountOffer {
  itemTemp: ItemTemplateInfo
  initCount: number
  /** The highest count. */
  canBuyCount: number
  /** Number of pieces in one unit. */
  groupCount: number
}

const DESCRIPTION = { width: 330, height: 104 }

/** Asks how many pieces of an item the player wants. */
export abstract class CountPanel extends BasePanel<typeof numberPanel> {
  private readonly number: TypedNumber
  protected readonly grid = this.getChildByName('cellBg').addChild(app.uiFactory.newItemGrid())

  constructor({ itemTemp, initCount, canBuyCount, groupCount }: CountOffer) {
    super('numberPanel.ExportJson')
    this.number = new TypedNumber({ value: initCount, maximum: canBuyCount, onChange: () => this.updateView() })
    // The first count is only a suggestion, so the first key replaces it.
    this.number.startOver()
    this.grid.setTemplateInfo(itemTemp)
    this.grid.setCount(groupCount)
    this.getChildByName('nameLabel').setString(itemTemp.name)
    this.showDescription(itemTemp.getItemDescription())
    this.getChildByName('keys').addChild(new Keypad((key) => this.number.type(key)))
    blockTaps(this.getChildByName('bg'))
    onPress(this.getChildByName('buyBtn'), () => {
      if (this.count) this.confirm()
      else say('请输入正确数量')
    })
  }

  private showDescription(text: string) {
    const label = app.uiFactory.newRichLabel(DESCRIPTION.width, text, undefined, 20)
    label.setNodeContentSize()
    const view = scrollIfTall(label, DESCRIPTION.height, lineHeight(20))
    view.setPositionY(-view.height)
    this.getChildByName('desLayer').addChild(view)
  }

  protected get count() {
    return this.number.value
  }
  updateView() {
    this.getChildByName('countLabel').setString(this.count)
  }
  /** Called only if the count is above 0. */
  protected abstract confirm(): void

  override onMaskTouched() {
    this.dispose()
  }
}
