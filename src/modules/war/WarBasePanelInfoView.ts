import type { ItemInfo } from '../../data/items/ItemInfo'
import { NxNode } from '../../ui/display/NxNode'
import { onPress } from '../../ui/display/onPress'
import { CellList } from '../../ui/grids/CellList'
import type { warBasePanelInfoView } from './WarBasePanelInfoView.layout'

/** The place on each page. */
const PLACE = { x: 610, y: 35 }
const AWARDS = { count: 4, x: 38, y: 313, depth: 10 }
/** x of the join button when it is the only one. */
const ALONE = 207

/**
 * Describes a battle and has its buttons. The constructor already reads the texts, so subclasses must not use their own
 * fields in them.
 */
export abstract class WarBasePanelInfoView extends NxNode<typeof warBasePanelInfoView> {
  private readonly awards = new CellList(AWARDS.count, { needBlank: false })

  constructor(hasOneButton = false) {
    super('warBasePanelInfoView.ExportJson')
    this.setPosition(PLACE.x, PLACE.y)
    this.addChild(this.awards, AWARDS.depth)
    this.awards.setPosition(AWARDS.x, AWARDS.y)
    this.getChildByName('titleImgBg').loadOutPic(this.getTitleImgBgPath())
    this.getChildByName('txtTitle0').setString(this.getTitle0Str())
    this.getChildByName('txtTitle1').setString(this.getTitle1Str())
    this.getChildByName('txtTitle2').setString(this.getTitle2Str())
    this.getChildByName('timeLabel').setString(this.getTimeLabel())
    this.getChildByName('desInfoLabel').setString(this.getDesLabel())

    const rankBtn = this.getChildByName('rankBtn')
    const joinBtn = this.getChildByName('joinBtn')
    rankBtn.setCaption(this.getBtn1Name())
    joinBtn.setCaption(this.getBtn2Name())
    rankBtn.setVisible(!hasOneButton)
    if (hasOneButton) joinBtn.setPositionX(ALONE)
    onPress(rankBtn, () => this.btn1Click())
    onPress(joinBtn, () => this.btn2Click())
  }

  protected abstract getTitleImgBgPath(): string
  protected abstract getTimeLabel(): string
  protected abstract getDesLabel(): string
  protected getBtn1Name() {
    return '排行奖励'
  }
  protected getBtn2Name() {
    return '参加活动'
  }
  protected getTitle0Str() {
    return '活动奖励'
  }
  protected getTitle1Str() {
    return '活动时间'
  }
  protected getTitle2Str() {
    return '玩法说明'
  }

  protected btn1Click() {}
  protected btn2Click() {}

  /** Shows the rewards of the battle. */
  initCell(items: readonly ItemInfo[]) {
    this.awards.setData(items)
  }
}
