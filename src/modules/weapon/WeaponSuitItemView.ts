import { app, gameData } from '../../core/app'
import { SuitInfo } from '../../data/forge/SuitInfo'
import type { ItemInfo } from '../../data/items/ItemInfo'
import { HIGHEST_SUIT, LOWEST_SUIT_GRADE } from '../../data/items/itemRefusals'
import { CATEGORYTYPE } from '../../data/types/CategoryType'
import { COLORTYPE } from '../../data/types/ColorType'
import { legibleColor } from '../../ui/text/legibleColor'
import { WeaponItemView } from './WeaponItemView'
import type { weaponSuitItemView } from './WeaponSuitTabPanel.layout'

const { green, red, grayWhite } = COLORTYPE
/** x of the name. A name that begins with the suit's name needs more space. */
const NAME_X = { plain: 110, suit: 100 }

/** A slot in the list, with the condition for its suit. */
export class WeaponSuitItemView extends WeaponItemView<typeof weaponSuitItemView> {
  /** The picture of an empty slot. */
  private readonly sign = this.getChildByName('cell').addChild(app.uiFactory.newNxSprite(), 10)

  constructor(
    category: number,
    private targetLv: number,
  ) {
    super(category, 'weaponSuitItemView.ExportJson')
    this.sign.setPosition(43, 43)
    this.updateView()
    this.listen(gameData.bagInfo, gameData.eventTypes.common_bagItemsChange, this.updateView)
  }

  setDefaultLv(targetLv: number) {
    if (targetLv === this.targetLv) return
    this.targetLv = targetLv
    this.updateView()
  }

  protected override updateView() {
    super.updateView()
    const { category, piece } = this
    if (piece) this.sign.clearOutPic()
    else this.sign.loadOutPic(CATEGORYTYPE.getEquipIconNameByCareer(gameData.selfPlayerInfo.career, category))
    this.showName(new SuitInfo(category).getName())
    this.getChildByName('txtName').setPositionX(piece?.suitLv ? NAME_X.suit : NAME_X.plain)
    this.showDot(piece?.canSuitUp(piece.suitLv + 1) ?? false)
    const note = piece ? this.noteOf(piece) : (['当前部位没有装备', red] as const)
    if (!note) return
    this.getChildByName('txtNote').setString(note[0])
    this.getChildByName('txtNote').setColor(legibleColor(note[1], COLORTYPE.brown))
  }

  /** Returns `undefined` if the table has no such suit. */
  private noteOf(piece: ItemInfo): [text: string, color: number] | undefined {
    const { suitLv } = piece
    if (suitLv === HIGHEST_SUIT) return [`宗师装备${this.countSuit(piece)}`, green]
    if (piece.getPinjie() < LOWEST_SUIT_GRADE) return ['五阶装备开启套装', grayWhite]
    const needed = new SuitInfo(this.category).getSuitEquipTemplateInfo(this.targetLv)
    if (!needed) return undefined
    const { leastQualiary, leastStart } = needed
    if (piece.getQuality() < leastQualiary || piece.starCount < leastStart)
      return [`不足${COLORTYPE.getColorNameByQuality(leastQualiary)}${leastStart}星无法锻造`, grayWhite]
    if (this.targetLv === HIGHEST_SUIT) return suitLv ? ['可锻造为宗师装备', green] : ['请先打造侠客装备', red]
    return suitLv ? [`侠客装备${this.countSuit(piece)}`, green] : ['可锻造为侠客装备', green]
  }

  /** Returns a text like "(3/5)". */
  private countSuit({ suitLv }: ItemInfo) {
    const suit = new SuitInfo(this.category)
    const stage = suit.getStage()
    const tiers = gameData.templates.suitLevelTemplateList.getLstByType(suit.getType(), suitLv, stage)
    return `(${gameData.bagInfo.getSuitTotalLvByType(this.category, suitLv, stage)}/${tiers[2]?.maximum ?? 0})`
  }
}
