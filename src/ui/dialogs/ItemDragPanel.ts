import { app, gameData } from '../../core/app'
import type { EventOf } from '../../core/GameEvent'
import { StackUse } from '../../data/items/StackUse'
import { COLORTYPE } from '../../data/types/ColorType'
import { onPress } from '../display/onPress'
import { DragNumTools } from '../inputs/DragNumTools'
import { BasePanel } from '../panels/BasePanel'
import { legibleColor } from '../text/legibleColor'
import type { itemDragPanel } from './ItemDragPanel.layout'

type Question = EventOf<'common_itemDragPanel'>['data']

/** Asks how many pieces of a stack the player wants to split off or to use. */
export class ItemDragPanel extends BasePanel<typeof itemDragPanel> {
  private readonly number = this.getChildByName('slider').addChild(new DragNumTools())

  constructor(private readonly question: Question) {
    super('itemDragPanel.ExportJson')
    const [item, use] = question
    this.getChildByName('titleLabel').setString(use === StackUse.split ? '道具拆分' : '批量使用')
    this.getChildByName('cell').addChild(app.uiFactory.newItemGrid()).setInfo(item)
    const name = this.getChildByName('txtName')
    name.setString(item.template?.name ?? '')
    name.setColor(legibleColor(COLORTYPE.getColorByQuality(item.getQuality()), COLORTYPE.textBrown))
    if (use === StackUse.callBack) this.dressButtons()
    onPress(this.getChildByName('btnCancel'), () => this.dispose())
    onPress(this.getChildByName('btnDo'), () => this.confirm())
    this.listen(item, gameData.eventTypes.common_itemInfoUpdate, this.followStack)
    this.followStack()
  }

  /** Limits the number to what the stack holds now, because the server ignores requests for more. */
  private followStack() {
    const [{ count }, use] = this.question
    // Splitting leaves at least one piece in the old stack.
    const total = use === StackUse.split ? count - 1 : count
    if (total) this.number.setData({ total, start: this.number.getNum() })
    else this.dispose()
  }
  private dressButtons() {
    const ok = this.getChildByName('btnDo')
    const cancel = this.getChildByName('btnCancel')
    for (const button of [ok, cancel]) button.setContentSize(125, 50)
    ok.setFrame('btnNew/ui_btn17.png')
    ok.setCaption('确定', 22, COLORTYPE.white)
    cancel.setCaption('取消', 22)
  }

  private confirm() {
    const [item, use, onChosen] = this.question
    const { id, bagType, template } = item
    const count = this.number.getNum()
    this.dispose()
    // The item may be gone by now.
    if (!template) return
    if (use === StackUse.split) app.selfDataMessageSender.sendBagChaiFen(id, bagType, count)
    else if (use === StackUse.use) app.selfDataMessageSender.useItem(id, bagType, count)
    else onChosen?.(id, bagType, count, item)
  }
}
