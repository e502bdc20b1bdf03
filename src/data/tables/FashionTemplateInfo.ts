import { byte, int, short, text } from '../../core/kinds'
import { record } from '../../core/record'
import { keepValue } from '../../core/utils/keepValue'
import { triggerList } from '../triggers/TriggerInfo'
import { FashionStarInfo } from './FashionStarInfo'
import { numbered } from './numbered'
import { ints } from './textKinds'

/** A look of clothes, weapon, mount, partner and so on. */
export class FashionTemplateInfo extends record({
  templateId: int,
  /** The style type. */
  type: int,
  /** 0 = from an activity. */
  s_type: byte,
  name: text,
  /** The id of the item whose icon is shown. */
  icon: text,
  figureId: int,
  careerSexType: byte,
  /** The first day on which the look is listed, counted from the opening of the server. */
  showDay: int,
  /** The career level that is needed to activate it. */
  changeJobLv: int,
  /** Highest star. */
  maxLevel: int,
  desc: text,
  /** Looks that have to be active first. */
  actionNeedCondition: ints,
  triggers: triggerList,
  stars: numbered(short, FashionStarInfo, 'level'),
}) {
  /** The highest star that has a row. */
  get maxStar() {
    return keepValue(this, 'maxStar', Math.max(0, ...Object.keys(this.stars).map(Number)))
  }
}
