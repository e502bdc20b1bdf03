import { app, gameData } from '../../../core/app'
import { CAREERSEXTYPE } from '../../../data/types/CareerSexType'
import { CATEGORYTYPE } from '../../../data/types/CategoryType'
import { COLORTYPE } from '../../../data/types/ColorType'
import { LEVELTYPE } from '../../../data/types/LevelType'
import { NxNode } from '../../display/NxNode'
import { blockTaps } from '../../display/onPress'
import { roomBeside, scrollIfTall } from '../../scroll/scrollIfTall'
import { legibleColor } from '../../text/legibleColor'
import { EquipFacts } from './EquipFacts'
import { EquipPropertiesView } from './EquipPropertiesView'
import type { goodsTip } from './EquipTipDetail.layout'
import { TIPPLACE } from './itemActions'
import type { KnownItem } from './KnownItem'
import { newPriceRow } from './priceRow'

interface DetailOptions {
  /** One of `TIPPLACE`. */
  place?: number
  /** False for equipment of another player. */
  isSelf?: boolean
  /** If true, a mark says whether the piece is better than the worn one. */
  isCompared?: boolean
}

const MAX_INFO_HEIGHT = 432
const HEAD_HEIGHT = 162
const MARGIN = 26
const SIDE = 24
const GAP = 8
/** Space around the attributes on their background. */
const PADDING = 10
const NOTE_SIZE = 18
const MAX_NOTE_HEIGHT = 98

/** The details of a piece of equipment. Long lists of attributes scroll. */
export class EquipTipDetail extends NxNode<typeof goodsTip> {
  private readonly grid = this.getChildByName('cellBg').addChild(app.uiFactory.newItemGrid())
  private readonly properties: EquipPropertiesView

  constructor(item: KnownItem, { place = TIPPLACE.none, isSelf = true, isCompared = false }: DetailOptions = {}) {
    super('goodsTip.ExportJson')
    blockTaps(this.getChildByName('bg1'))
    const facts = new EquipFacts(item, isSelf)
    this.grid.setTipEnabled(false)
    this.grid.setShowCount(false)
    this.grid.setNeedCheckDuiBi(isCompared)
    this.grid.setInfo(item)
    this.showHead(facts)
    this.showCareer(facts)
    this.properties = new EquipPropertiesView(facts)
    this.getChildByName('InfoLayer').addContent(this.properties)
    this.arrange(item, place)
  }

  private showHead({ item, template, owner, isWorn, score, baseScore }: EquipFacts) {
    this.getChildByName('iconEqu').setVisible(isWorn)
    const name = this.getChildByName('nameLabel')
    name.setString(item.getName() + (item.qhLevel > 0 ? ` +${item.qhLevel}` : ''))
    name.setColor(legibleColor(COLORTYPE.getColorByQuality(template.quality), COLORTYPE.brown))
    this.getChildByName('fightLabel').setString(score)
    this.getChildByName('fightLabel1').setString(baseScore)
    const level = this.getChildByName('txtNeedLv')
    level.setString(LEVELTYPE.getLevel(template.useLevel))
    if (template.useLevel > (owner?.level ?? 0)) level.setColor(legibleColor(COLORTYPE.red, COLORTYPE.brown))
  }

  private showCareer({ item, template, owner }: EquipFacts) {
    const label = this.getChildByName('txtZhi')
    this.getChildByName('txtBu').setString(item.getJieZhuan())
    if (CATEGORYTYPE.isPartnerEquip(template.category)) return label.setString('侍从装备')
    const { career } = template
    const careerLevel = item.getCareerLv()
    label.setString(`职业：${CAREERSEXTYPE.getCareerName(career, careerLevel)}`)
    const isOther = career !== 0 && career !== gameData.selfPlayerInfo.career
    if (isOther || (owner?.careerLevel ?? 0) < careerLevel)
      label.setColor(legibleColor(COLORTYPE.lightRed, COLORTYPE.brown))
  }

  /** Stacks the parts from the bottom up. */
  private arrange(item: KnownItem, place: number) {
    let y = MARGIN
    const put = (part: NxNode, gap = 0) => {
      part.setPosition(part.x, y)
      y += part.height + gap
    }
    const note = item.template.getItemDescription()
    if (note.length > 1) put(this.addNote(note), GAP)
    put(this.getChildByName('layerZhi'), GAP)
    const price = newPriceRow(item, place)
    if (price) put(this.add(price), GAP)
    const ground = this.getChildByName('infoBg')
    const room = Math.min(MAX_INFO_HEIGHT, roomBeside(HEAD_HEIGHT + y))
    ground.setContentSize(ground.width, Math.min(this.properties.height + 2 * PADDING, room))
    put(ground)
    this.showProperties(ground.y + PADDING, ground.height - 2 * PADDING)
    y += HEAD_HEIGHT
    this.getChildByName('layerHead').setPositionY(y)
    this.getChildByName('bg1').setContentSize(this.width, y)
    this.setContentSize(this.width, y)
  }
  private showProperties(y: number, height: number) {
    const view = this.getChildByName('InfoLayer')
    view.setPositionY(y)
    view.setViewSize({ width: view.width, height })
    view.setInnerSize({ width: view.width, height: this.properties.height })
    this.properties.setPositionY(this.properties.height)
    view.jumpToTopEnd()
  }

  private add<T extends NxNode>(part: T) {
    part.setPositionX(SIDE)
    return this.addChild(part)
  }
  private addNote(text: string) {
    const label = app.uiFactory.newRichLabel(this.width - 2 * SIDE, text, COLORTYPE.system, NOTE_SIZE)
    label.setNodeContentSize()
    return this.add(scrollIfTall(label, MAX_NOTE_HEIGHT))
  }
}
