import { app, gameData } from '../../../core/app'
import { SWEEP_PRICE } from '../../../data/copy/copyRules'
import { ItemInfo } from '../../../data/items/ItemInfo'
import { COLORTYPE } from '../../../data/types/ColorType'
import { onPress } from '../../../ui/display/onPress'
import { BasePanel } from '../../../ui/panels/BasePanel'
import { legibleColor } from '../../../ui/text/legibleColor'
import type { copySweepPanel } from './CopySweepPanel.layout'

/** Asks whether to clear a dungeon without entering it. The server checks the tickets. */
export class CopySweepPanel extends BasePanel<typeof copySweepPanel> {
  constructor(copyId: number, title?: string) {
    super('copySweepPanel.ExportJson')
    if (title) this.getChildByName('titleLabel').setString(title)
    const { sweepTicketId } = app.copyTester
    const owned = gameData.bagInfo.getItemCountByTempId(sweepTicketId)
    const ticket = this.getChildByName('cell').addChild(app.uiFactory.newItemGrid())
    ticket.setInfo(ItemInfo.of(sweepTicketId))
    ticket.setCountLabelColor(legibleColor(owned >= SWEEP_PRICE ? COLORTYPE.green : COLORTYPE.red, COLORTYPE.white))
    ticket.setCountLabelStr(`${owned}/${SWEEP_PRICE}`, { fontSize: 20 })
    onPress(this.getChildByName('joinBtn'), () => {
      app.copyTester.sweepCopy(copyId)
      this.dispose()
    })
  }
}
