import { gameData } from '../../core/app'
import { reportOnce } from '../../core/log'
import type { DropBagTemplateInfo } from './DropBagTemplateInfo'
import { OpenCloudBuyTemplateInfo } from './OpenCloudBuyTemplateInfo'
import { OrderedTemplateList } from './OrderedTemplateList'

/** The draws of the lottery. Awards are returned as pairs of item and count. */
export class OpenCloudBuyTemplateList extends OrderedTemplateList<typeof OpenCloudBuyTemplateInfo> {
  /** The price of a share, in ingots. */
  readonly price = 30

  constructor() {
    super(OpenCloudBuyTemplateInfo)
  }

  getTemplate(day: number, periods: number) {
    const draw = this.recordsInOrder.find((draw) => draw.day === day && draw.periods === periods)
    if (!draw) reportOnce('No cloud-buy draw', `${periods} on day ${day}`)
    return draw
  }
  /** Returns the number of draws on a day. */
  getPeriods(day: number) {
    const draws = this.recordsInOrder.filter((draw) => draw.day === day)
    if (!draws.length) reportOnce('No cloud-buy draws on day', day)
    return Math.max(0, ...draws.map(({ periods }) => periods))
  }

  getBaseAward(draw: OpenCloudBuyTemplateInfo) {
    draw.baseAwardDropList = openBag(draw.baseAward)
    return draw.baseAwardDropList.map(toPair)
  }
  getGrandAward(draw: OpenCloudBuyTemplateInfo) {
    return this.getGrandAward2(draw, gameData.selfPlayerInfo.career)
  }
  getGrandAward2(draw: OpenCloudBuyTemplateInfo, career: number) {
    const rows = openBag(draw.grandAward)
    const { dropBagTemplateList } = gameData.templates
    draw.grandAwardDropList = rows.length > 1 ? dropBagTemplateList.getMyLstBySex(rows, career) : rows
    return draw.grandAwardDropList.map(toPair)
  }
  getGrandAward3(day: number, periods: number, career: number) {
    const draw = this.getTemplate(day, periods)
    return draw && this.getGrandAward2(draw, career)
  }
}

const toPair = ({ templateId, count }: DropBagTemplateInfo): [number, number] => [templateId, count]

function openBag(bagId: number) {
  const rows = gameData.templates.dropBagTemplateList.getLst(bagId) ?? []
  if (!rows.length) reportOnce('Nothing is in the drop bag of a cloud-buy draw', bagId)
  return rows
}
