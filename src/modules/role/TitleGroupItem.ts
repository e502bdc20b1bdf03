import { app, gameData } from '../../core/app'
import type { TitleTemplateInfo } from '../../data/tables/TitleTemplateInfo'
import { NxNode } from '../../ui/display/NxNode'
import type { titleItem1 } from './RoleTitleTabPanel.layout'

/** The heading of a group of titles. Its red dot shows that one of them can be activated. */
export class TitleGroupItem extends NxNode<typeof titleItem1> {
  constructor(
    name: string,
    readonly titles: readonly TitleTemplateInfo[],
  ) {
    super('titleItem1.ExportJson')
    this.getChildByName('titleLabel').setString(name)
    this.onPopCountChanged()
    this.listen(app.eventBus, gameData.eventTypes.pop_update, this.onPopCountChanged)
  }

  setFolded(folded: boolean) {
    this.getChildByName('board').setFrame(folded ? 'btnNew/ui_btn2_2.png' : 'btnNew/ui_btn2_1.png')
    this.getChildByName('arrow').setScaleY(folded ? 1 : -1)
  }

  private onPopCountChanged() {
    const { titleList } = gameData
    this.getChildByName('redDot').setVisible(this.titles.some((title) => titleList.canActivate(title)))
  }
}
