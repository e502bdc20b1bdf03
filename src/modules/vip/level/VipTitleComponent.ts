import { gameData } from '../../../core/app'
import type { NxLabel } from '../../../ui/display/NxLabel'
import type { NxNode } from '../../../ui/display/NxNode'
import { FigureIconView } from '../../../ui/effects/FigureIconView'

/** Shows the title of a VIP level and its battle power. Hidden for levels without a title. */
export class VipTitleComponent {
  private readonly icon: FigureIconView

  constructor(
    private readonly titleImage: NxNode,
    private readonly desLabel: NxLabel,
    private readonly caption: NxNode,
  ) {
    this.icon = titleImage.addChild(new FigureIconView())
  }

  setData(vipLevel: number) {
    const { titleTemplateList, vipTemplateList } = gameData.templates
    const titleId = vipTemplateList.getPreviousVipTitleByLevel(vipLevel)
    const isThere = titleTemplateList.getTitle(titleId) !== undefined
    this.icon.setFigureIcon(titleId)
    this.desLabel.setString(isThere ? titleTemplateList.getTitleFight(titleId) : '')
    for (const part of [this.titleImage, this.desLabel, this.caption]) part.setVisible(isThere)
  }
}
