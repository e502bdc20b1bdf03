import { app, gameData } from '../../core/app'
import type { EventOf } from '../../core/GameEvent'
import { playerText } from '../../data/chat/links'
import { COLORTYPE } from '../../data/types/ColorType'
import type { ScrollContainer } from '../../ui/scroll/ScrollContainer'
import type { RichLabel } from '../../ui/text/RichLabel'
import { RecordLines } from './RecordLines'

/** Records that become lines per frame, so that long lists do not cause stutter. */
const AT_ONCE = 2

/** The latest finds of all players in one of the hunts. */
export class HuntReports extends RecordLines {
  /** By record number. */
  private readonly lines = new Map<number, readonly RichLabel[]>()

  constructor(
    scrollView: ScrollContainer,
    private readonly kind: number,
  ) {
    super(scrollView, { left: 0, width: 258, fontSize: 18, timeDrop: 29, textDrop: 25 })
    const { eventTypes, vipInfo } = gameData
    this.listen(vipInfo, eventTypes.qmxb_recordUpdate, this.update)
    vipInfo.resetRecordList()
    this.atEnd(() => vipInfo.resetRecordList())
    app.selfDataMessageSender.sendGetQmxbAwardRecord(kind)
  }

  private update({ data: dropped }: EventOf<'qmxb_recordUpdate'>) {
    for (const index of dropped) {
      this.removeRecord(this.lines.get(index) ?? [])
      this.lines.delete(index)
    }
    this.everyFrame(this.addSome)
  }

  private addSome() {
    const { itemTemplateList } = gameData.templates
    let added = 0
    for (const { index, kind, roleName, templateId, time } of gameData.vipInfo.recordList) {
      if (kind !== this.kind || this.lines.has(index)) continue
      if (added === AT_ONCE) return this.showLast()
      const item = itemTemplateList.getItem(templateId)
      if (!item) continue
      const finder = `[${COLORTYPE.purpleStr}]${playerText(`[${roleName}]`)}[-]`
      const find = COLORTYPE.colorTextByQuality(item.name, item.quality)
      this.lines.set(index, this.addRecord(time, `${finder}通过寻宝获得${find}`))
      added++
    }
    if (added) this.showLast()
    app.ticker.removeFrameCallback(this.addSome, this)
  }
}
