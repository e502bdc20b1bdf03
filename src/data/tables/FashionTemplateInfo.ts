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
  /** 0 for looks that activities bring. */
  s_type: byte,
  name: text,
  /** The item whose icon is shown, in digits. */
  icon: text,
  figureId: int,
  careerSexType: byte,
  /** The open-server day on which it is first listed. */
  showDay: int,
  /** The career level that can activate it. */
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
