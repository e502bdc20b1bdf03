import { gameData } from '../../../core/app'
import { VIP_POSITION } from '../../../data/forge/gemRules'
import type { XiLianPropertyInfo } from '../../../data/forge/XiLianPropertyInfo'
import { PropertyValueInfo } from '../../../data/items/PropertyValueInfo'
import { StageOpenInfo } from '../../../data/items/StageOpenInfo'
import type { PlayerRoleInfo } from '../../../data/player/PlayerRoleInfo'
import type { ItemTemplateInfo } from '../../../data/tables/ItemTemplateInfo'
import { CATEGORYTYPE } from '../../../data/types/CategoryType'
import { PROPERTYTYPE } from '../../../data/types/PropertyType'
import type { KnownItem } from './KnownItem'

type Properties = readonly PropertyValueInfo[]

/**
 * All data that the tip of a piece of equipment shows: from the item, from its template, and from the owner's gems and
 * re-rolled lines for its category.
 */
export class EquipFacts {
  readonly template: ItemTemplateInfo
  readonly owner: PlayerRoleInfo | undefined
  /** Whether the own role wears it. */
  readonly isWorn: boolean
  readonly base: Properties
  readonly rolled: Properties
  readonly reRolled: Properties
  /** Slots for gems. `undefined` for equipment of mounts and partners. */
  readonly gemSlots: readonly StageOpenInfo[] | undefined

  constructor(
    readonly item: KnownItem,
    /** False for equipment of another player. */
    readonly isSelf: boolean,
  ) {
    const { template } = item
    const { selfPlayerInfo, lookInfo, bagInfo } = gameData
    this.template = template
    this.owner = isSelf ? selfPlayerInfo : lookInfo.viewedPlayer
    this.isWorn = isSelf && bagInfo.isBodyEquipOnByID(item.id)
    this.base = template.baseProperties ?? []
    this.rolled = rolledLines(item)
    this.reRolled = reRolledLines(item, this.xiLianInfo)
    if (CATEGORYTYPE.isEquipCategory(template.category)) {
      this.gemSlots = openSlots(template, (position) => this.getGemLevel(position))
    }
  }

  /** Gems belong to the category, so a piece that nobody wears has none. */
  private getGemLevel(position: number) {
    const { furnaceInfo, lookInfo } = gameData
    const { category } = this.template
    if (!this.isSelf) return lookInfo.getStoneLevel(category, position)
    return this.isWorn ? furnaceInfo.getStoneLevel(category, position) : 0
  }

  /** Like gems, re-rolled lines belong to the category. */
  private get xiLianInfo() {
    const { furnaceInfo, lookInfo } = gameData
    const { category } = this.template
    if (!this.isSelf) return lookInfo.xiLianInfos.get(category)
    return this.isWorn ? furnaceInfo.xiLianInfos.get(category) : undefined
  }

  get baseScore() {
    return PROPERTYTYPE.getEquipBaseScore(this.base, this.rolled)
  }
  /** The score with everything that forging adds. */
  get score() {
    const { item, base, rolled, reRolled, gemSlots } = this
    return PROPERTYTYPE.getEquipGenerScore(item, base, rolled, reRolled, item.jiLianProperty, gemSlots)
  }
}

function rolledLines(item: KnownItem) {
  if (item.isDropItemFakeRollProperty) return item.dropItemFakeRollProperty
  return item.isEquipFakeRollProperty ? item.template.fakeRollProperty : item.rollProperties
}

function reRolledLines({ isXiLianMaxShow, xiLianPropertyInfo }: KnownItem, ofCategory: XiLianPropertyInfo | undefined) {
  const info = isXiLianMaxShow ? xiLianPropertyInfo : ofCategory
  if (!info || !(isXiLianMaxShow || info.isOpenXiLian)) return []
  const rolled = info.rollPropertyIst.filter(({ id }) => id > 0)
  return rolled.map(({ id, value, maxValue }) => new PropertyValueInfo(id, value, maxValue))
}

function openSlots({ category, effectParams: [grade = 0] }: ItemTemplateInfo, levelAt: (position: number) => number) {
  const { stoneSlotTemplateList, stoneTemplateList } = gameData.templates
  const places = stoneSlotTemplateList.getSlotTemplate(category)
  if (!places) return []
  const slots: StageOpenInfo[] = []
  for (let position = 1; position <= VIP_POSITION; position++) {
    const slot = new StageOpenInfo()
    slot.stoneType = places.stoneCategory
    if (position === VIP_POSITION) slot.needVipLv = places.needVipLv
    else slot.openJie = places.slotStages[position] ?? 0
    if (grade < slot.openJie) continue
    slot.stoneLevel = levelAt(position)
    slot.stoneTemplate = stoneTemplateList.getStoneByTypeAndLevel(slot.stoneType, slot.stoneLevel || 1)
    slots.push(slot)
  }
  return slots
}
