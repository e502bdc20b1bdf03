import { app, gameData } from '../../../core/app'
import { say } from '../../../core/say'
import type { ClubMemberInfo } from '../../../data/club/ClubMemberInfo'
import type { ItemInfo } from '../../../data/items/ItemInfo'
import { COLORTYPE } from '../../../data/types/ColorType'
import { blockTaps, onPress } from '../../../ui/display/onPress'
import type { ItemGrid } from '../../../ui/grids/ItemGrid'
import { RowList } from '../../../ui/lists/RowList'
import { BasePanel } from '../../../ui/panels/BasePanel'
import { ClubZBRewardAllotItem } from './ClubZBRewardAllotItem'
import type { clubZBRewardAllotPanel } from './ClubZBRewardAllotPanel.layout'

const PITCH = 123
const ROW_HEIGHT = 39
const MAX_ROWS = 5
const SEAL = { x: 68, y: 28, depth: 10, scale: 0.8 }

/** Gives the awards for a number of wins to members. */
export class ClubZBRewardAllotPanel extends BasePanel<typeof clubZBRewardAllotPanel> {
  private cells: readonly ItemGrid[] = []
  private place: number | undefined
  private member: ClubMemberInfo | undefined
  private readonly members = new RowList(
    this.getChildByName('scrollView__1'),
    (member: ClubMemberInfo) => new ClubZBRewardAllotItem(member.name),
    (member) => this.chooseMember(member),
  )

  constructor(private readonly wins: number) {
    super('clubZBRewardAllotPanel.ExportJson')
    const { clubActivityInfo, clubInfo, eventTypes } = gameData
    for (const name of ['selectBg', 'membersBtn'] as const) {
      onPress(this.getChildByName(name), () => this.showMembers(!this.getChildByName('membersBg').visible))
    }
    blockTaps(this.getChildByName('membersBg'))
    onPress(this.getChildByName('okBtn'), () => this.allot())
    this.listen(clubActivityInfo, eventTypes.club_updateRewardInfo, this.updateAwards)
    this.listen(clubInfo, eventTypes.club_membersUpdate, this.updateMembers)
    this.updateAwards()
    this.updateMembers()
    // The members may not be loaded yet.
    if (!clubInfo.memberList.length) app.clubMessageSender.sendReqClubMembers()
  }

  private updateAwards() {
    const { clubActivityInfo } = gameData
    const free = clubActivityInfo.freePlaces(this.wins)
    for (const cell of this.cells) cell.dispose()
    this.cells = clubActivityInfo.getWinnerAward(this.wins).map((award, place, { length }) => {
      const cell = this.newCell(award, place, free.includes(place))
      cell.setPosition((place - (length - 1) / 2) * PITCH, 0)
      return cell
    })
    if (this.place !== undefined && !free.includes(this.place)) this.place = undefined
    this.markChosen()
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
  /** Selects an award. A tap on the selected one shows its tip. */
  private chooseAward(place: number) {
    if (place === this.place) return this.cells[place]?.showTip()
    this.place = place
    this.markChosen()
  }
  private markChosen() {
    for (const [place, cell] of this.cells.entries()) cell.setSelect(place === this.place)
  }

  private updateMembers() {
    const { memberList } = gameData.clubInfo
    const ground = this.getChildByName('membersBg')
    ground.setContentSize(ground.width, ROW_HEIGHT * Math.min(MAX_ROWS, memberList.length))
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
    const { allotRequest } = gameData.clubActivityInfo
    if (this.place === undefined) return say('请选择要分配的物品', COLORTYPE.red)
    if (!this.member) return say('请选择要分配的玩家', COLORTYPE.red)
    // Until the server has answered, the same award might be given twice.
    if (allotRequest.isPending) return
    const [{ roleId }, place] = [this.member, this.place]
    allotRequest.send(() => app.clubActivityMessageSender.sendAllotReward(roleId, place))
    this.dispose()
  }
}
