import { app, gameData } from '../../../core/app'
import { commonLink, playerText } from '../../../data/chat/links'
import type { ClubHistoryItemInfo } from '../../../data/club/ClubHistoryItemInfo'
import { COLORTYPE } from '../../../data/types/ColorType'
import { TRIGGEREVENTTYPE } from '../../../data/types/TriggerEventType'
import { NxNode } from '../../../ui/display/NxNode'

const WIDTH = 445
const deeds: Readonly<Record<number, string>> = { [-1]: '销毁了', 0: '捐献了', 1: '兑换了' }

/** A record of a donated, bought or destroyed piece. A tap on its name shows it. */
export class ClubWareHouseRecordItem extends NxNode {
  constructor(record: ClubHistoryItemInfo) {
    super()
    const { clickInfo, serverTime } = gameData
    const { donateName, donateTime, operation, template } = record
    const index = clickInfo.addEntry(record)
    this.atEnd(() => clickInfo.removeInfo(index))
    const { systemStr } = COLORTYPE
    const date = `[${systemStr}]${serverTime.secondsToDateString7(donateTime)}[-]`
    const name = COLORTYPE.greenText(playerText(donateName))
    const deed = `[${systemStr}]${deeds[operation] ?? ''}[-]`
    const link = commonLink(TRIGGEREVENTTYPE.clubWareHouseCommonTigger, template?.name ?? '', index)
    const label = this.addChild(app.uiFactory.newRichLabel(WIDTH, date + name + deed + link))
    label.setNodeContentSize()
    this.setContentSize(WIDTH, label.height)
  }
}
