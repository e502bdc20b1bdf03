import { reportOnce } from '../../core/log'
import { addToGroup } from './addToGroup'
import { ComposeEquipSelectPartInfo } from './ComposeEquipSelectPartInfo'
import { ComposeTemplateInfo } from './ComposeTemplateInfo'
import { KeyedTemplateList } from './KeyedTemplateList'

const parts = (firstId: number, ...names: string[]) =>
  names.map((name, i) => new ComposeEquipSelectPartInfo(firstId + i, name, i + 1))

export class ComposeTemplateList extends KeyedTemplateList<typeof ComposeTemplateInfo> {
  readonly copyTicket = 101
  readonly jinJieLingPai = 102
  readonly xianHua = 103
  readonly redStone = 201
  readonly blueStone = 202
  readonly changQiangSuitStone = 301
  readonly gongShouSuitStone = 302
  readonly zhongPaoSuitStone = 303
  readonly collectWordType = 999

  /** The types of recipes on each tab of the item page. `typeNames` contains their names. */
  readonly typeGroups = [
    [this.copyTicket, this.jinJieLingPai, this.xianHua],
    [this.redStone, this.blueStone],
    [this.changQiangSuitStone, this.gongShouSuitStone, this.zhongPaoSuitStone],
  ]
  readonly typeNames = [
    ['副本门票', '进阶令牌', '鲜花合成'],
    ['红宝石', '绿宝石'],
    ['长枪套装石', '弓手套装石', '重炮套装石'],
  ]
  /** By kind of equipment. */
  readonly selectPartItems: Record<number, ComposeEquipSelectPartInfo[]> = {
    1: parts(1, '主武器', '副手', '头盔', '护肩', '衣服', '腰带', '靴子'),
    4: parts(31, '永恒武器', '永恒副手'),
    7: parts(61, '项链', '戒指', '手镯'),
  }

  private readonly byType = new Map<number, ComposeTemplateInfo[]>()

  constructor() {
    super(ComposeTemplateInfo, ({ id }) => id)
  }

  protected override add(recipe: ComposeTemplateInfo) {
    super.add(recipe)
    addToGroup(this.byType, recipe.type, recipe)
  }

  getType(type: number) {
    return this.byType.get(type)
  }
  getCollectWordType() {
    return this.byType.get(this.collectWordType)
  }

  // Part of the agreed interface, not called yet

  getItem(id: number) {
    const recipe = this.records.get(id)
    if (!recipe) reportOnce('装备合成数据不存在', id)
    return recipe
  }
}
