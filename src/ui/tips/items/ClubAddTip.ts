import { gameData } from '../../../core/app'
import { COLORTYPE } from '../../../data/types/ColorType'
import { NumberBoardPanel } from '../../dialogs/NumberBoardPanel'
import { TypedNumber } from '../../dialogs/TypedNumber'
import { NxNode } from '../../display/NxNode'
import { onPress } from '../../display/onPress'
import { legibleColor } from '../../text/legibleColor'
import type { clubAddTip } from './ClubAddTip.layout'
import type { KnownItem } from './KnownItem'

const HIGHEST_COUNT = 999

/**
 * Asks how many pieces to take out of the guild's warehouse. At least one can be chosen, even if the player cannot pay
 * for it: the guild's window then says what is missing.
 */
export class ClubAddTip extends NxNode<typeof clubAddTip> {
  private readonly number: TypedNumber
  /** The price of one piece. */
  private readonly price: number

  constructor({ template }: KnownItem) {
    super('clubAddTip.ExportJson')
    const price = template.exchangeIntegral
    this.price = price
    const { wareHouseScore } = gameData.clubInfo
    const affordable = price > 0 ? Math.floor(wareHouseScore / price) : 0
    const onChange = () => this.showCount()
    this.number = new TypedNumber({ minimum: 1, maximum: Math.min(affordable, HIGHEST_COUNT), onChange })
    const color = wareHouseScore >= price ? COLORTYPE.grayBrown : legibleColor(COLORTYPE.red, COLORTYPE.grayBrown)
    this.getChildByName('priceLabel').setColor(color)
    onPress(this.getChildByName('reduceBtn'), () => this.number.step(-1))
    onPress(this.getChildByName('addBtn'), () => this.number.step(1))
    onPress(this.getChildByName('numBg'), () => this.openKeys())
    this.showCount()
  }

  getCurNum() {
    return this.number.value
  }

  private openKeys() {
    this.number.startOver()
    // The price is above the count and changes with it.
    this.keep(new NumberBoardPanel({ onKey: (key) => this.number.type(key) })).openAt(this.getChildByName('priceBg'))
  }
  private showCount() {
    const count = this.getCurNum()
    this.getChildByName('limitLabel').setString(count)
    this.getChildByName('priceLabel').setString(count * this.price)
  }
}
