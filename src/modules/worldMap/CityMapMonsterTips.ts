import { getDotValue } from '../../core/utils/numberTexts'
import type { MapMonsterTemplateInfo } from '../../data/tables/MapMonsterTemplateInfo'
import { COLORTYPE } from '../../data/types/ColorType'
import type { EngineNode, Point, Size } from '../../platform/engine/EngineNode'
import { inside } from '../../platform/engine/TouchDispatcher'
import { NxNode } from '../../ui/display/NxNode'
import { legibleColor } from '../../ui/text/legibleColor'
import type { cityMapMonsterTips } from './CityMapMonsterTips.layout'

/** How far the line begins inside the board. */
const INSET = 3
/** Horizontal and vertical extent of the sloping line, as a fraction of its length. */
const SLANT = 0.71
/** Half the size of a person's mark. */
const MARK = 15
/** Possible sides for the board, seen from the mark. The first is preferred. */
const sides = [
  [-1, 1],
  [-1, -1],
  [1, 1],
  [1, -1],
] as const

/** The recommended level for the monsters at a place, and their rewards. */
export class CityMapMonsterTips extends NxNode<typeof cityMapMonsterTips> {
  constructor() {
    super('cityMapMonsterTips.ExportJson')
    this.setVisible(false)
  }

  setMonsterInfo({ minLevel, commendDefense, equipDrops, exp }: MapMonsterTemplateInfo) {
    this.getChildByName('value_0').setString(`${minLevel}级`)
    this.getChildByName('value_1').setString(commendDefense)
    this.getChildByName('value_4').setString(`${getDotValue(exp)}/分钟`)
    for (const [i, row] of ([2, 3] as const).entries()) {
      const title = this.getChildByName(`title_${row}`)
      const value = this.getChildByName(`value_${row}`)
      const [stage, quality = 0, count] = equipDrops[i] ?? []
      title.setString(stage ? `${stage}阶${COLORTYPE.getColorNameByQuality2(quality)}装: ` : '')
      title.setColor(legibleColor(COLORTYPE.getColorByQuality(quality), COLORTYPE.white))
      value.setString(stage ? `${count}件/天` : '')
    }
    for (const row of [0, 1, 2, 3, 4] as const) {
      const title = this.getChildByName(`title_${row}`)
      this.getChildByName(`value_${row}`).setPositionX(title.x + title.width)
    }
  }

  /** Places the board next to a mark, where it fits into the picture and hides as few people as possible. */
  pointAt(mark: EngineNode, picture: Size, people: readonly Point[] = []) {
    const { width, height } = this
    const line = this.getChildByName('line')
    const reach = SLANT * line.width
    const corner = ([right, up]: readonly [number, number]) => ({
      x: mark.x + (right * mark.width) / 2,
      y: mark.y + (up * mark.height) / 2,
    })
    const fitting = sides.filter(([right, up]) => {
      const { x, y } = corner([right, up])
      const [farX, farY] = [x + right * (width + reach), y + up * (height + reach)]
      return Math.min(farX, farY) >= 0 && farX <= picture.width && farY <= picture.height
    })
    const covers = ([right, up]: readonly [number, number], place: Point) => {
      const { x, y } = corner([right, up])
      const [left, bottom] = [x + right * reach - (right < 0 ? width : 0), y + up * reach - (up < 0 ? height : 0)]
      return inside(place.x - left + MARK, place.y - bottom + MARK, width + 2 * MARK, height + 2 * MARK)
    }
    const hidden = (side: readonly [number, number]) => people.filter((place) => covers(side, place)).length
    const [side] = fitting.toSorted((one, other) => hidden(one) - hidden(other))
    const [right, up] = side ?? sides[0]
    const end = side ? corner(side) : mark
    line.setPosition(right < 0 ? width - INSET : INSET, up > 0 ? INSET : height - INSET)
    line.setRotation((Math.atan2(up, -right) * 180) / Math.PI)
    this.setPosition(end.x - line.x + right * reach, end.y - line.y + up * reach)
    this.setVisible(true)
  }
}
