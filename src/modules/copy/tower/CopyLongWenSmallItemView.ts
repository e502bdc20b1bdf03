import { app } from '../../../core/app'
import type { CopyChapterInfo } from '../../../data/copy/CopyChapterInfo'
import type { CopyMissionTemplateInfo } from '../../../data/tables/CopyMissionTemplateInfo'
import { NAMETYPE } from '../../../data/types/NameType'
import { ColorMode } from '../../../platform/engine/colorModes'
import { NxNode } from '../../../ui/display/NxNode'
import type { copyLongWenSmallItemView } from './CopyLongWenSmallView.layout'
import { stageNumber, towerProgress } from './climb'

/** Only these chapters have pictures of their own, which the others reuse. */
const PAINTED_CHAPTERS = 4

/** A stage of the tower: passed, next or locked. */
export class CopyLongWenSmallItemView extends NxNode<typeof copyLongWenSmallItemView> {
  constructor({ index }: CopyChapterInfo, { id }: CopyMissionTemplateInfo) {
    super('copyLongWenSmallItemView.ExportJson')
    const stage = stageNumber(id)
    this.getChildByName('txtIndex').setString(`第${NAMETYPE.toChineseNumber(stage)}回`)
    this.getChildByName('txt1').setString(app.descriptionTable.getDescription(`longwenSmall${index}${stage}`))

    const { passedId, openId } = towerProgress()
    const isPassed = id <= passedId
    const isNext = !isPassed && id === openId
    this.getChildByName('iconComplete').setVisible(isPassed)
    this.getChildByName('iconFight').setVisible(isNext)
    const picture = this.getChildByName('bg0')
    picture.loadOutPic(`copyLongWen/copyLW${index % PAINTED_CHAPTERS || PAINTED_CHAPTERS}_${stage}_1.png`)
    if (!isPassed && !isNext) picture.setColorMode(ColorMode.gray)
  }

  setSelect(selected: boolean) {
    this.getChildByName('selectImg').setVisible(selected)
  }
}
