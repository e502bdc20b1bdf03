import { app, gameData } from '../../../core/app'
import { UNLIMITED } from '../../../data/copy/copyRules'
import { COLORTYPE } from '../../../data/types/ColorType'
import { COPYTYPE } from '../../../data/types/CopyType'
import { NxNode } from '../../../ui/display/NxNode'
import { onPress } from '../../../ui/display/onPress'
import { legibleColor } from '../../../ui/text/legibleColor'
import type { CopyModule } from '../CopyModule'
import type { copyNoteView } from './CopyNoteView.layout'

const GAP = 2

/** The description of a dungeon, the price of an entry, and today's remaining entries. */
export class CopyNoteView extends NxNode<typeof copyNoteView> {
  constructor(
    private readonly copyId: number,
    { controller }: CopyModule,
  ) {
    super('copyNoteView.ExportJson')
    const { copy, ticket, isForHelpers } = this
    const { bagInfo, vipInfo, eventTypes } = gameData
    this.getChildByName('txtName').setString(copy?.name ?? '')
    this.getChildByName('txtLv').setString(`等级限制：${copy?.minLevel ?? 1}级以上`)
    this.getChildByName('txtDes').setString(copy?.getDescription() ?? '')
    this.getChildByName('costBg').setVisible(isForHelpers || ticket !== undefined)
    this.getChildByName('btnBuy').setVisible(!isForHelpers)
    this.getChildByName('btnNum').setVisible(!isForHelpers)
    onPress(this.getChildByName('btnBuy'), () => controller.showBuyTicketPanel(copyId, ticket?.templateId ?? 0))
    onPress(this.getChildByName('btnNum'), () => controller.showBuyNumPanel(copyId))
    this.listen(bagInfo, eventTypes.common_bagItemsChange, this.updateCost)
    this.listen(vipInfo, eventTypes.stat_copyEnterCountUpdate, this.updateRestCount)
    // At midnight, all counts are reset.
    this.listen(vipInfo, eventTypes.stat_copyStatsUpdate, this.updateRestCount)
    this.updateCost()
    this.updateRestCount()
  }

  private get copy() {
    return COPYTYPE.getCopyTemplate(this.copyId)
  }
  /** `undefined` if the dungeon needs no ticket. */
  private get ticket() {
    return gameData.templates.itemTemplateList.records.get(this.copy?.missions[0]?.getTicket() ?? 0)
  }
  /** Whether players without entries can still help others there for a reward. */
  private get isForHelpers() {
    return this.copyId === COPYTYPE.COPY_WYMS
  }

  private updateCost() {
    const { copy, ticket } = this
    if (this.isForHelpers) this.showCost('侠义值：', `${copy?.helpFightScore ?? 0}/次`)
    else if (ticket) {
      const held = gameData.bagInfo.getItemCountByTempId(ticket.templateId)
      this.showCost(`消耗${ticket.name}：`, `${held}/1`, colorOf(held))
    }
  }
  private showCost(caption: string, text: string, color: number = COLORTYPE.textBrown) {
    const name = this.getChildByName('txtCostName')
    const cost = this.getChildByName('txtCost')
    name.setString(caption)
    cost.setString(text)
    cost.setColor(color)
    cost.setPositionX(name.x + name.width * name.scaleX + GAP)
  }

  private updateRestCount() {
    const { copy, copyId } = this
    const left = Math.max(0, app.copyTester.getCopyResCount(copyId))
    const label = this.getChildByName('txtNum')
    const total = copy ? app.copyTester.getCopyTotalCount(copy) : 0
    label.setString(`${left}/${total}`)
    this.getChildByName('numBg').setVisible(total < UNLIMITED)
    label.setColor(colorOf(left))
  }
}

const colorOf = (left: number) => legibleColor(left ? COLORTYPE.green : COLORTYPE.red, COLORTYPE.brown)
