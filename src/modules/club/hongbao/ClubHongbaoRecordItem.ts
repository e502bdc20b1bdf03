import { app, gameData } from '../../../core/app'
import type { ClubHongbaoRecordInfo } from '../../../data/club/ClubHongbaoRecordInfo'
import { hongbaoKindOf, VIP_HONGBAO } from '../../../data/club/hongbaoKinds'
import { COLORTYPE } from '../../../data/types/ColorType'
import { NxNode } from '../../../ui/display/NxNode'
import { legibleColor } from '../../../ui/text/legibleColor'

/** Fits two lines. */
const [WIDTH, HEIGHT] = [405, 60]
const FONT_SIZE = 22
const BROWN = 0x795547
const GREEN = 0x27cb2b
const ORANGE = 0xd1590f

/** A record of a red packet: who received it, when, why, and its value. */
export class ClubHongbaoRecordItem extends NxNode {
  constructor({ type, time, name }: ClubHongbaoRecordInfo) {
    super()
    this.setContentSize(WIDTH, HEIGHT)
    const text = this.addChild(app.uiFactory.newRichText())
    text.setAnchorPoint(0, 0)
    text.ignoreContentAdaptWithSize(false)
    text.setContentSize(WIDTH, HEIGHT)
    const money = type === VIP_HONGBAO ? '元宝' : '绑元'
    // Packets that players pay for themselves have no fixed value.
    const worth = gameData.templates.costTemplateList.getCostInfo(type)?.value2
    const [verb, gift] = worth ? ['获得价值', `${worth}${money}的红包`] : ['获得', `${money}红包`]
    const pieces = [
      [BROWN, gameData.serverTime.secondsToDateString7(time)],
      [GREEN, name],
      [BROWN, `${hongbaoKindOf(type).title}，${verb}`],
      [ORANGE, gift],
      [BROWN, '。'],
    ] as const
    for (const [i, [color, words]] of pieces.entries()) {
      text.pushBackElement(i, legibleColor(color, COLORTYPE.brown), 255, words, '', FONT_SIZE)
    }
  }
}
