import { addToGroup } from './addToGroup'
import { BossTemplateInfo } from './BossTemplateInfo'
import { KeyedTemplateList } from './KeyedTemplateList'

export class BossTemplateList extends KeyedTemplateList<typeof BossTemplateInfo> {
  readonly TYPE_WORLD = 1
  /** Bosses in the void realm. */
  readonly TYPE_XWJD = 2
  readonly TYPE_HOME = 3

  // Each in the order of the file
  readonly mapIDArr: number[] = []
  readonly mapIDArrByType = new Map<number, number[]>()
  /** World bosses. They count towards the daily limit, after which bosses drop nothing. */
  readonly tireIDArr: number[] = []
  private readonly byType = new Map<number, BossTemplateInfo[]>()

  constructor() {
    super(BossTemplateInfo, ({ bossID }) => bossID)
  }

  protected override add(boss: BossTemplateInfo) {
    super.add(boss)
    const { bossID, bossType, mapID } = boss
    addToGroup(this.byType, bossType, boss)
    if (!this.mapIDArr.includes(mapID)) this.mapIDArr.push(mapID)
    if (!this.mapIDArrByType.get(bossType)?.includes(mapID)) addToGroup(this.mapIDArrByType, bossType, mapID)
    if (bossType === this.TYPE_WORLD) this.tireIDArr.push(bossID)
  }

  getTemplate(bossID: number) {
    return this.records.get(bossID)
  }
  getBossesByType(type: number) {
    return this.byType.get(type) ?? []
  }
  /** Returns the index of the boss's map among the maps of the type. */
  getTypeById(type: number, bossID: number) {
    const boss = this.getBossesByType(type).find((boss) => boss.bossID === bossID)
    return boss && this.mapIDArrByType.get(type)?.indexOf(boss.mapID)
  }

  // Part of the agreed interface, not called yet

  getIndexByTypeAndId(type: number, bossID: number) {
    return placeOf(this.getBossesByType(type).findIndex((boss) => boss.bossID === bossID))
  }
}

const placeOf = (index: number) => (index < 0 ? undefined : index)
