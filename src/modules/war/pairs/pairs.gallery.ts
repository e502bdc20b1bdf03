import { app, gameData } from '../../../core/app'
import { FriendItemInfo } from '../../../data/friend/FriendItemInfo'
import { row } from '../../../data/tables/templateFile'
import { MODULETYPE } from '../../../data/types/ModuleType'
import { PANELTABTYPE } from '../../../data/types/PanelTabType'
import { War2v2InviteInfo } from '../../../data/war/War2v2InviteInfo'
import { becomePlayer } from '../../../gallery/becomePlayer'
import { specimen } from '../../../gallery/gallery'
import { openPage } from '../../../gallery/openPage'
import { War2v2Panel } from './War2v2Panel'

const names = ['顾长风', '欧阳惊鸿客', '叶孤鸿', '苏晚晴', '江上渔翁', '铁算盘', '小楼听雨', '柳三更']

const mate = { isLeader: false, roleId: 2, serverId: 1, name: '欧阳惊鸿客', career: 1 }
function open(battles: number, claimed: number[], withMate?: typeof mate) {
  becomePlayer({ roleName: '沈青梧', career: 3 })
  const { war2v2Info } = gameData.warInfo
  war2v2Info.clear()
  war2v2Info.war2v2RewardUpdate(battles, claimed)
  war2v2Info.war2v2TeamInfoUpdate(withMate)
  return openPage(War2v2Panel, MODULETYPE.battle, PANELTABTYPE.war2v2)
}
specimen('War2v2Panel', 'alone', () => void open(0, []))
specimen('War2v2Panel', 'with a mate', () => void open(4, [1], mate))
specimen('War2v2Panel', 'looking for opponents', () => {
  open(2, [1], mate).getChildByName('layerMatch').setVisible(true)
})

for (const [name, count] of [
  ['friends', names.length],
  ['nobody', 0],
] as const) {
  specimen('War2v2InvitePanel', name, () => {
    becomePlayer()
    const friends = names.slice(0, count).map((name, i) => {
      const fightValue = i ? 1_286_400 - 83_750 * i : 2_000_000_000
      return new FriendItemInfo(
        row(FriendItemInfo, { roleId: i + 1, name, level: 385 - 9 * i, online: true, fightValue }),
      )
    })
    gameData.friendInfo.updateFriendList([[], friends])
    app.panelManager.showPanel('War2v2InvitePanel')
  })
}
specimen('War2v2AgreePanel', 'some', () => {
  becomePlayer()
  const { war2v2Info } = gameData.warInfo
  war2v2Info.clear()
  for (const [i, name] of names.entries()) {
    const invitation = {
      userID: i + 1,
      name,
      lv: 385 - 9 * i,
      clubName: '江南烟雨楼',
      fightValue: 1_286_400 - 83_750 * i,
    }
    war2v2Info.war2v2InviteUpdate(new War2v2InviteInfo(row(War2v2InviteInfo, invitation)))
  }
  app.panelManager.showPanel('War2v2AgreePanel')
})
