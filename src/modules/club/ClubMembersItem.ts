import { gameData } from '../../core/app'
import type { EventOf } from '../../core/GameEvent'
import { SECONDS } from '../../core/utils/times'
import type { ClubMemberInfo } from '../../data/club/ClubMemberInfo'
import { COLORTYPE } from '../../data/types/ColorType'
import { ICONPATHTYPE } from '../../data/types/IconPathType'
import { LEVELTYPE } from '../../data/types/LevelType'
import { NAMETYPE } from '../../data/types/NameType'
import { NxNode } from '../../ui/display/NxNode'
import { legibleColor } from '../../ui/text/legibleColor'
import type { clubMembersItem } from './ClubMembersView.layout'

const JUST_NOW = 3 * SECONDS.minute
const TEXT_COLOR = 0x795547
const labels = ['nameLabel', 'levelLabel', 'jobLevel', 'gongxian_1', 'battlePower', 'offLineTime_1'] as const

/** A member. The own row is green and cannot be tapped. */
export class ClubMembersItem extends NxNode<typeof clubMembersItem> {
  constructor(
    private readonly member: ClubMemberInfo,
    index: number,
  ) {
    super('clubMembersItem.ExportJson')
    this.getChildByName('bg').setVisible(index % 2 === 1)
    const isOwn = member.roleId === gameData.selfPlayerInfo.roleId
    const color = isOwn ? legibleColor(COLORTYPE.green, COLORTYPE.brown) : TEXT_COLOR
    for (const name of labels) this.getChildByName(name).setColor(color)
    this.setTouchEnabled(!isOwn)
    this.setData(member)
    this.listen(gameData.clubInfo, gameData.eventTypes.club_memberListSingleUpdate, this.updateSingleItem)
  }

  private setData(member: ClubMemberInfo) {
    const title = this.getChildByName('touxianImg')
    title.setVisible(member.touXian > 0)
    if (member.touXian > 0) title.setFrame(ICONPATHTYPE.getTouxian(member.touXian))
    this.getChildByName('nameLabel').setString(member.name)
    this.getChildByName('levelLabel').setString(LEVELTYPE.getLevel(member.level))
    this.getChildByName('jobLevel').setString(NAMETYPE.clubJobName[member.job] ?? '')
    this.getChildByName('gongxian_1').setString(member.weekBanggong)
    this.getChildByName('battlePower').setString(member.fightPower)
    this.getChildByName('offLineTime_1').setString(member.online ? '在线' : sinceText(member.offlineTime))
  }
  private updateSingleItem({ data: member }: EventOf<'club_memberListSingleUpdate'>) {
    if (member.roleId === this.member.roleId) this.setData(member)
  }

  setSelect(selected: boolean) {
    this.getChildByName('selectIcon').setVisible(selected)
  }
}

/** Returns how long ago this was. The time is the server's, in seconds. */
function sinceText(second: number) {
  const passed = gameData.serverTime.getServerTimeSec() - second
  if (passed >= SECONDS.day) return `${Math.floor(passed / SECONDS.day)}天`
  if (passed >= SECONDS.hour) return `${Math.floor(passed / SECONDS.hour)}小时`
  return passed >= JUST_NOW ? `${Math.floor(passed / SECONDS.minute)}分钟` : '刚刚'
}
