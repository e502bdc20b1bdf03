import { gameData } from '../../../core/app'
import { BAGTYPE } from '../../../data/bag/BagType'
import type { TimedActivityTemplateInfo } from '../../../data/tables/TimedActivityTemplateInfo'
import { COLORTYPE } from '../../../data/types/ColorType'
import type { NxLabel } from '../../../ui/display/NxLabel'
import { legibleColor } from '../../../ui/text/legibleColor'

// Kinds of timed activities
const OFFERS = 3
const GOLDEN_OFFERS = 4
const GOLDEN_STAGE = 13
/** With this many golden pieces, all pieces are raised together. */
const FULL_SET = 10

/** A reward for scrolls that raises one of the worn pieces. */
export interface ScrollOffer {
  id: number
  /** The template id of the scrolls. */
  materialId: number
  price: number
  rewardId: number
  /** The category of the piece, which is also its slot. */
  category: number
  /** Whether the worn piece is already this good. */
  isAchieved: boolean
}

/** Returns the offers that are open to the own role now. */
export function scrollOffers(): ScrollOffer[] {
  const { bagInfo, templates } = gameData
  const stages = (bagInfo.bagLists[BAGTYPE.worn] ?? []).map(({ equipStage }) => equipStage)
  const highest = Math.max(0, ...stages)
  const isGolden = stages.filter((stage) => stage >= GOLDEN_STAGE).length >= FULL_SET
  const isEven = stages.filter((stage) => stage === highest).length >= FULL_SET
  const target = isEven ? highest + 1 : highest
  const toOffer = ({ id, materialIds, exchangeItems, condition }: TimedActivityTemplateInfo): ScrollOffer => {
    const [[materialId = 0, , price = 0] = []] = materialIds
    const [[rewardId = 0] = []] = exchangeItems
    const [category = 0, stage = 0] = condition
    const worn = bagInfo.getEquipByPos(category)?.equipStage ?? -1
    return { id, materialId, price, rewardId, category, isAchieved: worn >= (isGolden ? target : stage) }
  }
  return templates.timedActivityTemplateList.getCurrentActivities(isGolden ? GOLDEN_OFFERS : OFFERS).map(toOffer)
}

export const scrollsOwned = () => gameData.bagInfo.getItemCountByTempId(scrollId())
const scrollId = () => gameData.templates.itemTemplateList.miJingExchangeId

/** Writes "秘境残卷*30" on a label. `textColor` is the usual text color on this background, as for `legibleColor`. */
export function showScrolls(label: NxLabel, textColor: number) {
  const { name = '', quality } = gameData.templates.itemTemplateList.getItem(scrollId()) ?? {}
  label.setString(`${name}*${scrollsOwned()}`)
  label.setColor(legibleColor(COLORTYPE.getColorByQuality(quality), textColor))
}
