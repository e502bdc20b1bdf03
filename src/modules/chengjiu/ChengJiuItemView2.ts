import { gameData } from '../../core/app'
import type { AchieveTemplateInfo } from '../../data/tables/AchieveTemplateInfo'
import { NxNode } from '../../ui/display/NxNode'
import type { chengjiuBtnView1 } from './ChengJiuPanel.layout'
import { ClaimableDot } from './ClaimableDot'

/** A group of achievements, with the number of claimed ones. */
export class ChengJiuItemView2 extends NxNode<typeof chengjiuBtnView1> {
  constructor(private readonly achievements: readonly AchieveTemplateInfo[]) {
    super('chengjiuBtnView1.ExportJson')
    const { achievementInfo, eventTypes } = gameData
    this.addChild(new ClaimableDot(achievements), 99)
    this.updateTitle()
    this.listen(achievementInfo, eventTypes.playerInfo_achievementInfoUpdate, this.updateTitle)
  }

  private updateTitle() {
    const { achievementInfo } = gameData
    const [first] = this.achievements
    if (!first) return
    const { title_name: name, bigtype, smalltype } = first
    const claimed = achievementInfo.getAchievementSmallTypePointList()[bigtype]?.[smalltype] ?? 0
    const all = achievementInfo.getSortAchievementList(bigtype - 2, smalltype - 1).length
    this.getChildByName('name').setString(`${name}(${claimed}/${all})`)
  }
  setSelect(selected: boolean) {
    this.getChildByName('selectImg').setVisible(selected)
  }
}
