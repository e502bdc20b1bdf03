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

/** What a finished dungeon has brought. */
export class CopyNewExitRewardInfo {
  /** What these tell depends on the dungeon: kills, experience, stars or seconds. */
  readonly value1
  readonly value2
  readonly value3
  readonly value4
  /** Equipment comes last; within each group the best comes first. */
  readonly itemList: readonly Award[]
  /** What the coins among the items are worth. */
  copper = 0
  /** The new dragon patterns were shown already. */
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
