import { app, gameData } from '../../../core/app'
import { say } from '../../../core/say'
import type { ClubMemberInfo } from '../../../data/club/ClubMemberInfo'
import type { ItemInfo } from '../../../data/items/ItemInfo'
import { COLORTYPE } from '../../../data/types/ColorType'
import { keepTaps, onPress } from '../../../ui/display/onPress'
import type { ItemGrid } from '../../../ui/grids/ItemGrid'
import { RowList } from '../../../ui/lists/RowList'
import { BasePanel } from '../../../ui/panels/BasePanel'
import { ClubZBRewardAllotItem } from './ClubZBRewardAllotItem'
import type { clubZBRewardAllotPanel } from './ClubZBRewardAllotPanel.layout'

const PITCH = 123
const ROW = 39
const MOST_ROWS = 5
const SEAL = { x: 68, y: 28, depth: 10, scale: 0.8 }

/** Gives a member one of the awards for so many wins. */
export class ClubZBRewardAllotPanel extends BasePanel<typeof clubZBRewardAllotPanel> {
  private readonly cells: readonly ItemGrid[]
  private place: number | undefined
  private member: ClubMemberInfo | undefined
  private readonly members = new RowList(
    this.getChildByName('scrollView__1'),
    (member: ClubMemberInfo) => new ClubZBRewardAllotItem(member.name),
    (member) => this.chooseMember(member),
  )

  constructor(wins: number) {
    super('clubZBRewardAllotPanel.ExportJson')
    const { clubActivityInfo, clubInfo, eventTypes } = gameData
    const [awards, free] = [clubActivityInfo.getWinnerAward(wins), clubActivityInfo.freePlaces(wins)]
    this.cells = awards.map((award, place) => {
      const cell = this.newCell(award, place, free.includes(place))
      cell.setPosition((place - (awards.length - 1) / 2) * PITCH, 0)
      return cell
    })
    for (const name of ['selectBg', 'membersBtn'] as const) {
      onPress(this.getChildByName(name), () => this.showMembers(!this.getChildByName('membersBg').visible))
    }
    keepTaps(this.getChildByName('membersBg'))
    onPress(this.getChildByName('okBtn'), () => this.allot())
    this.listen(clubInfo, eventTypes.club_membersUpdate, this.updateMembers)
    this.updateMembers()
    // Nobody may have looked at them yet.
    if (!clubInfo.memberList.length) app.clubMessageSender.sendReqClubMembers()
  }

  private newCell(award: ItemInfo, place: number, isFree: boolean) {
    const cell = this.getChildByName('awardPos').addChild(app.uiFactory.newItemGrid({ ownTouch: false }))
    cell.setAnchorPoint(0.5, 0.5)
    cell.setInfo(award)
    if (isFree) onPress(cell.getIcon(), () => this.chooseAward(place))
    else {
      const seal = cell.addChild(app.uiFactory.newNxSprite(), SEAL.depth)
      seal.setScale(SEAL.scale)
      seal.setFrame('flagNew/ui_hasAllotFlag.png')
      seal.setPosition(SEAL.x, SEAL.y)
    }
    return cell
  }
  /** The chosen one tells more about itself. */
  private chooseAward(place: number) {
    if (place === this.place) return this.cells[place]?.showTip()
    this.place = place
    for (const [i, cell] of this.cells.entries()) cell.setSelect(i === place)
  }

  private updateMembers() {
    const { memberList } = gameData.clubInfo
    const ground = this.getChildByName('membersBg')
    ground.setContentSize(ground.width, ROW * Math.min(MOST_ROWS, memberList.length))
    this.members.show(memberList)
  }
  private showMembers(isOpen: boolean) {
    this.getChildByName('membersBg').setVisible(isOpen)
    this.getChildByName('scrollView__1').setVisible(isOpen)
  }
  private chooseMember(member: ClubMemberInfo) {
    this.member = member
    this.getChildByName('selectLabel').setString(member.name)
    this.showMembers(false)
  }
  override onMaskTouched() {
    this.showMembers(false)
  }

  private allot() {
    if (this.place === undefined) return say('请选择要分配的物品', COLORTYPE.red)
    if (!this.member) return say('请选择要分配的玩家', COLORTYPE.red)
    app.clubActivityMessageSender.sendAllotReward(this.member.roleId, this.place)
    this.dispose()
  }
}
