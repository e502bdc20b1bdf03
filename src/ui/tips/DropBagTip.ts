import { app, gameData } from '../../core/app'
import type { DropBagTemplateInfo } from '../../data/tables/DropBagTemplateInfo'
import { COLORTYPE } from '../../data/types/ColorType'
import type { Point } from '../../platform/engine/EngineNode'
import { legibleColor } from '../text/legibleColor'
import { BaseTip } from './BaseTip'

const MARGIN = 25
const ROW_HEIGHT = 30
const GAP = 10

/** The possible content of an award. */
export class DropBagTip extends BaseTip {
  constructor(rows: readonly DropBagTemplateInfo[]) {
    super()
    const labels = rows.map(({ templateId, count }, i) => {
      const item = gameData.templates.itemTemplateList.getItem(templateId)
      const label = this.addLabel()
      label.setColor(legibleColor(COLORTYPE.getColorByQuality(item?.quality), COLORTYPE.grayBrown))
      label.setString(`${item?.name ?? ''} x ${count}`)
      label.setPosition(MARGIN, ROW_HEIGHT * (rows.length - i) + GAP)
      return label
    })
    const width = Math.max(...labels.map((label) => label.width))
    this.setContentSize(width + 2 * MARGIN, ROW_HEIGHT * rows.length + 2 * MARGIN)
    const background = this.addChild(app.uiFactory.newBoard('boardNew/ui_board49.png', this.width, this.height), -1)
    background.setAnchorPoint(0, 0)
    this.removeBgClick(background)
  }

  /** Places the tip below a point, or above it if there is no room. */
  placeAt({ x, y }: Point) {
    const { width, height } = this
    const right = gameData.screenWidth - width
    const below = y - height - GAP
    this.setPosition(Math.max(0, Math.min(x - width / 2, right)), below < 0 ? height + GAP : below)
  }
}
