import { gameData } from '../../core/app'
import { inList, onPress } from '../../ui/display/onPress'
import { ScrollContainer } from '../../ui/scroll/ScrollContainer'
import { ChengJiuItemView1 } from './ChengJiuItemView1'
import { ChengJiuItemView2 } from './ChengJiuItemView2'

const SIZE = { width: 240, height: 510 }
/** Distance between the lower edges of two buttons. */
const CATEGORY_HEIGHT = 85
const GROUP_HEIGHT = 86
export const categoryTitles = ['个人成长', '伙伴培养', '装备打造', '日常活动', '社交关系', '精彩经历']

/** The list of achievement categories. One at a time is unfolded and shows its groups; one group is selected. */
export class ChengJiuCategoryList extends ScrollContainer {
  private readonly categories = categoryTitles.map((title, i) => this.newCategory(title, i))
  /** −1 while all are folded. */
  private openIndex = -1
  private groups: readonly ChengJiuItemView2[] = []

  constructor(private readonly onChoose: (category: number, group: number) => void) {
    super()
    this.setViewSize(SIZE)
    this.arrange()
  }
  private newCategory(title: string, index: number) {
    // The table begins with the achievements of the overview.
    const groups = gameData.templates.achieveTemplateList.getGroupsByBigType(index + 1) ?? []
    const category = new ChengJiuItemView1(title, groups)
    onPress(category, () => (index === this.openIndex ? this.fold() : this.open(index)), inList)
    this.addContent(category)
    return category
  }

  /**
   * Unfolds a category and selects a group. If that does not exist, selects the group with the first award to claim.
   */
  open(index: number, group = -1) {
    this.fold()
    const category = this.categories[index]
    if (!category) return
    this.openIndex = index
    category.setFolded(false)
    this.groups = category.groups.map((achievements, i) => this.newGroup(achievements, i))
    this.choose(this.groups[group] ? group : gameData.achievementInfo.getAchieveDafalutIndex(category.groups))
    this.arrange()
  }
  private newGroup(achievements: ChengJiuItemView1['groups'][number], index: number) {
    const group = new ChengJiuItemView2(achievements)
    onPress(group, () => this.choose(index), inList)
    this.addContent(group)
    return group
  }
  private choose(index: number) {
    for (const [i, group] of this.groups.entries()) group.setSelect(i === index)
    this.onChoose(this.openIndex, index)
  }

  private fold() {
    this.categories[this.openIndex]?.setFolded(true)
    this.openIndex = -1
    for (const group of this.groups) group.dispose()
    this.groups = []
    this.arrange()
  }

  /** Lays the buttons out from the top and scrolls the open category as high as possible. */
  private arrange() {
    const height = this.categories.length * CATEGORY_HEIGHT + this.groups.length * GROUP_HEIGHT
    this.setInnerSize({ width: this.width, height })
    let y = height
    for (const [i, category] of this.categories.entries()) {
      y -= CATEGORY_HEIGHT
      category.setPosition(0, y)
      if (i !== this.openIndex) continue
      for (const group of this.groups) {
        y -= GROUP_HEIGHT
        group.setPosition(0, y)
      }
    }
    this.scrollToPercent(this.canScroll() ? (100 * this.openIndex * CATEGORY_HEIGHT) / (height - this.height) : 0)
  }
}
