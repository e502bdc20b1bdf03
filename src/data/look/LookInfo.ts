import { app } from '../../core/app'
import { disposes } from '../../core/disposes'
import type { LookAnswer } from '../../net/look/lookMessages'
import { updateXiLianInfos, type XiLianPropertyInfo } from '../forge/XiLianPropertyInfo'
import type { ItemInfo } from '../items/ItemInfo'
import { PlayerRoleInfo } from '../player/PlayerRoleInfo'

/** The other player that the own player is looking at. */
export class LookInfo {
  viewedPlayer = new PlayerRoleInfo()
  bodyEquips: ItemInfo[] = []
  /** By category and position. */
  gemLevels: ReadonlyMap<number, ReadonlyMap<number, number>> = new Map()
  readonly xiLianInfos = new Map<number, XiLianPropertyInfo>()
  /** Id of the requested piece. 0 = the whole player. */
  showItemId: number | undefined

  initData({ showItemId, roleId, role, equips, gemLevels, xiLianCategories }: LookAnswer) {
    this.resetData()
    this.showItemId = showItemId
    this.viewedPlayer.roleId = roleId
    app.dataParser.parseRoleDetail(this.viewedPlayer, role)
    this.bodyEquips = equips.map((equip) => app.dataParser.makeItem(equip))
    this.gemLevels = gemLevels
    updateXiLianInfos(this.xiLianInfos, xiLianCategories)
  }

  getBodyEquipByItemId(id: number) {
    return this.bodyEquips.find((item) => item.id === id)
  }
  getStoneLevel(category: number, position: number) {
    return this.gemLevels.get(category)?.get(position) ?? 0
  }

  showEquipTip(id: number) {
    const item = this.getBodyEquipByItemId(id)
    if (item) app.tipManager.showItemTip(item, undefined, false)
  }

  resetData() {
    disposes(...this.bodyEquips)
    Object.assign(this, new LookInfo())
  }

  // Part of the agreed interface, not called yet

  getEquipByPos(category: number) {
    return this.bodyEquips.find((item) => item.category === category)
  }
}
