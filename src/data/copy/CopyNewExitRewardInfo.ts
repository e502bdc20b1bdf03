import { gameData } from '../../core/app'
import type { CopyResult } from '../../net/copy/copyMessages'
import type { PropertyValueInfo } from '../items/PropertyValueInfo'
import type { ItemTemplateInfo } from '../tables/ItemTemplateInfo'
import { CATEGORYTYPE } from '../types/CategoryType'

interface Award {
  template: ItemTemplateInfo
  count: number
  isBound: boolean
  rollProperties: readonly PropertyValueInfo[]
}

/** The rewards of a finished dungeon. */
export class CopyNewExitRewardInfo {
  // The meaning of these values depends on the dungeon: kills, experience, stars or seconds
  readonly value1
  readonly value2
  readonly value3
  readonly value4
  /** Equipment comes last. Each group is sorted by quality, best first. */
  readonly itemList: readonly Award[]
  /** Total value of the coins among the items. */
  copper = 0
  /** Whether the new dragon patterns were already presented. */
  hasProcessSpecilShow = false

  constructor(
    readonly copyId: number,
    readonly missionId: number,
    { value1, value2, value3, value4, items }: CopyResult,
  ) {
    this.value1 = value1
    this.value2 = value2
    this.value3 = value3
    this.value4 = value4
    this.itemList = items.flatMap((item) => this.toAward(item)).sort(compareAwards)
  }

  private toAward({ templateId, ...award }: CopyResult['items'][number]): Award[] {
    const template = gameData.templates.itemTemplateList.getItem(templateId)
    if (template?.category !== CATEGORYTYPE.TONGBI) return template ? [{ template, ...award }] : []
    this.copper += (template.effectParams[0] ?? 0) * award.count
    return []
  }
}

const isEquipment = ({ template }: Award) => CATEGORYTYPE.isEquipCategory(template.category)
function compareAwards(a: Award, b: Award) {
  return (
    Number(isEquipment(a)) - Number(isEquipment(b)) ||
    b.template.quality - a.template.quality ||
    b.template.templateId - a.template.templateId
  )
}
