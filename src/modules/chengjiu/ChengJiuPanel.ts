import { app, gameData } from '../../core/app'
import type { AchieveTemplateInfo } from '../../data/tables/AchieveTemplateInfo'
import { onPress } from '../../ui/display/onPress'
import { RowList } from '../../ui/lists/RowList'
import type { ModuleData } from '../../ui/panels/BaseModule'
import { BasePanel } from '../../ui/panels/BasePanel'
import { ChengJiuCategoryList } from './ChengJiuCategoryList'
import { ChengJiuItemView4 } from './ChengJiuItemView4'
import type { chengjiuPanel } from './ChengJiuPanel.layout'
import { ChengJiuZongLanView } from './ChengJiuZongLanView'
import { ClaimableDot } from './ClaimableDot'

// Type 1 is the overview
const FIRST_TYPE = 2
const LAST_TYPE = 7

/** All achievements by category and group, or an overview. */
export class ChengJiuPanel extends BasePanel<typeof chengjiuPanel> {
  private readonly list = this.getChildByName('itemContainer__1')
  private readonly entries = new RowList(
    this.list,
    (achievement: AchieveTemplateInfo) => new ChengJiuItemView4(achievement),
  )
  private readonly overview = this.addChild(new ChengJiuZongLanView(), 5)
  private readonly categories = this.addChild(
    new ChengJiuCategoryList((category, group) => this.choose(category, group)),
    10,
  )
  /** The category and the group that are listed. */
  private chosen: readonly [category: number, group: number] | undefined

  constructor() {
    super('chengjiuPanel.ExportJson')
    const { achievementInfo, eventTypes, templates } = gameData
    // The answer contains the progress.
    app.selfDataMessageSender.sendChengJiuInfo()
    this.categories.setPosition(110, 49)
    const button = this.getChildByName('Button_2')
    button.addChild(new ClaimableDot((templates.achieveTemplateList.getGroupsByBigType(0) ?? []).flat()), 99)
    onPress(button, () => this.showOverview(true))
    this.showOverview(true)
    this.listen(achievementInfo, eventTypes.playerInfo_achievementInfoUpdate, this.updateInfo)
  }

  /** Takes the tab, a category and a group. Groups count from 1. */
  selectTabs([, category = 0, group = -1]: ModuleData) {
    if (category < FIRST_TYPE || category > LAST_TYPE || group < 0) return
    this.categories.open(category - FIRST_TYPE, group - 1)
  }
  private choose(category: number, group: number) {
    this.chosen = [category, group]
    this.showOverview(false)
    this.updateInfo()
  }
  private showOverview(shown: boolean) {
    this.overview.setVisible(shown)
    this.list.setVisible(!shown)
  }

  private updateInfo() {
    if (this.chosen) this.entries.show(gameData.achievementInfo.getSortAchievementList(...this.chosen))
  }
}
