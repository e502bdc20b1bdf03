import { gameData } from '../../../core/app'
import { COLORTYPE } from '../../../data/types/ColorType'
import { DELETE_KEY } from '../../dialogs/Keypad'
import { NumberBoardPanel } from '../../dialogs/NumberBoardPanel'
import { NxNode } from '../../display/NxNode'
import { onPress } from '../../display/onPress'
import { legibleColor } from '../../text/legibleColor'
import type { clubAddTip } from './ClubAddTip.layout'
import type { KnownItem } from './KnownItem'

const HIGHEST = 999

/** How many pieces to take out of the guild's warehouse. One can always be asked for; the guild says what it lacks. */
export class ClubAddTip extends NxNode<typeof clubAddTip> {
  private readonly affordable: number
  /** What the player has typed so far. */
  private typed = 0

  constructor({ template }: KnownItem) {
    super('clubAddTip.ExportJson')
    const price = template.exchangeIntegral
    const { wareHouseScore } = gameData.clubInfo
    this.affordable = price > 0 ? Math.floor(wareHouseScore / price) : 0
    const label = this.getChildByName('priceLabel')
    label.setString(price)
    label.setColor(wareHouseScore >= price ? COLORTYPE.grayBrown : legibleColor(COLORTYPE.red, COLORTYPE.grayBrown))
    onPress(this.getChildByName('reduceBtn'), () => this.type(this.getCurNum() - 1))
    onPress(this.getChildByName('addBtn'), () => this.type(this.getCurNum() + 1))
    onPress(this.getChildByName('numBg'), () => this.openKeys())
    this.type(0)
  }

  getCurNum() {
    return Math.min(Math.max(this.typed, 1), HIGHEST)
  }

  private openKeys() {
    const onKey = (key: number) => this.type(key === DELETE_KEY ? Math.floor(this.typed / 10) : this.typed * 10 + key)
    this.keep(new NumberBoardPanel({ onKey })).openAt(this.getChildByName('numBg'))
  }
  private type(count: number) {
    this.typed = Math.min(count, this.affordable)
    this.getChildByName('limitLabel').setString(this.getCurNum())
  }
}
