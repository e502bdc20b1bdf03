import { app, gameData } from '../../core/app'
import { COLORTYPE } from '../../data/types/ColorType'
import { HuntOrder } from '../../data/vip/huntRules'
import type { ScrollContainer } from '../../ui/scroll/ScrollContainer'
import { RecordLines } from './RecordLines'

const MAX_RECORDS = 50

/** The player's latest finds in the hunt for equipment. */
export class OwnFinds extends RecordLines {
  constructor(scrollView: ScrollContainer) {
    super(scrollView, { left: 4, width: 320, fontSize: 20, timeDrop: 31, textDrop: 26 })
    this.listen(gameData.vipInfo, gameData.eventTypes.jpxb_selfRecord, this.addAll)
    app.selfDataMessageSender.sendGetQmxbAward(HuntOrder.ownFinds, 1)
  }

  private addAll() {
    const { templates, vipInfo } = gameData
    const { greenStr, orangeStr } = COLORTYPE
    const records = vipInfo.jpxbSelfRecord.slice(0, MAX_RECORDS)
    for (const { time, templateId } of records) {
      const item = templates.itemTemplateList.getItem(templateId)
      if (item) this.addRecord(time, `您在[${greenStr}]装备寻宝[-]获得了[${orangeStr}]${item.name}[-]`)
    }
    if (records.length) this.showLast()
  }
}
