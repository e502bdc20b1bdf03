import { addToGroup } from './addToGroup'
import { LevelAddTemplateInfo } from './LevelAddTemplateInfo'
import { TemplateList } from './TemplateList'

const STRENGTH = 1
const STARS = 2
/** The total at which the first tier begins. */
const FIRST_STRENGTH = 200
const FIRST_OTHER = 8

export class LevelAddTemplateList extends TemplateList<typeof LevelAddTemplateInfo> {
  private readonly byType = new Map<number, LevelAddTemplateInfo[]>()

  constructor() {
    super(LevelAddTemplateInfo)
  }

  protected add(tier: LevelAddTemplateInfo) {
    addToGroup(this.byType, tier.type, tier)
  }

  /** The total at which the highest tier begins. */
  get strenMax() {
    return this.getHighest(STRENGTH)
  }
  get starMax() {
    return this.getHighest(STARS)
  }
  private getHighest(type: number) {
    return Math.max(0, ...(this.byType.get(type) ?? []).map((tier) => tier.lv_min))
  }

  /** Returns the tier that a total has reached. */
  getInfo(type: number, value: number) {
    return this.byType.get(type)?.find((tier) => tier.lv_min <= value && value <= tier.lv_max)
  }
  getRecord(type: number, id: number) {
    return this.byType.get(type)?.find((tier) => tier.id === id)
  }
  getListByType(type: number) {
    return this.byType.get(type)
  }
  getFirstOneInfo(type: number) {
    const first = type === STRENGTH ? FIRST_STRENGTH : FIRST_OTHER
    return this.byType.get(type)?.find((tier) => tier.lv_min === first)
  }
}
