import { app, gameData } from '../../core/app'
import type { TitleTemplateInfo } from '../../data/tables/TitleTemplateInfo'
import { COLORTYPE } from '../../data/types/ColorType'
import { NxNode } from '../../ui/display/NxNode'
import { legibleColor } from '../../ui/text/legibleColor'
import type { titleItem2 } from './RoleTitleTabPanel.layout'

const OWNED_COLOR = 0x795547

/** A title. It is gray if the player cannot wear it. */
export class TitleItem extends NxNode<typeof titleItem2> {
  constructor(readonly title: TitleTemplateInfo) {
    super('titleItem2.ExportJson')
    this.getChildByName('nameLabel').setString(title.name)
    this.updateState()
    const { titleList, eventTypes } = gameData
    this.listen(titleList, eventTypes.playerInfo_titleAdd, this.updateState)
    this.listen(titleList, eventTypes.playerInfo_titleRemove, this.updateState)
    this.listen(titleList, eventTypes.playerInfo_currentTitleUpdate, this.updateState)
    this.listen(app.eventBus, eventTypes.pop_update, this.updateState)
  }

  private updateState() {
    const { titleList } = gameData
    const owned = titleList.getTitle(this.title.id)
    const color = owned?.isNotExpired() ? OWNED_COLOR : legibleColor(COLORTYPE.lightGray, COLORTYPE.brown)
    this.getChildByName('nameLabel').setColor(color)
    this.getChildByName('useFlag').setVisible(owned !== undefined && titleList.currentTitleId === this.title.id)
    this.getChildByName('redDot').setVisible(titleList.canActivate(this.title))
  }

  setSelect(selected: boolean) {
    this.getChildByName('selectImg').setVisible(selected)
  }
}
