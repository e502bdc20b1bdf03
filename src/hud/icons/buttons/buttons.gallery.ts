import { app, gameData } from '../../../core/app'
import { IconBaseItemInfo } from '../../../data/icons/IconBaseItemInfo'
import { COPYTYPE } from '../../../data/types/CopyType'
import { ICONTYPE } from '../../../data/types/IconType'
import { bareMap } from '../../../gallery/bareMap'
import { becomePlayer } from '../../../gallery/becomePlayer'
import { specimen } from '../../../gallery/gallery'
import { holderOf } from '../../../gallery/holderOf'
import type { LocalIconController } from '../LocalIconController'
import { CopyBaseIconController } from './CopyBaseIconController'
import { menuIcons } from './menuIcons'
import { SceneIconTriggerPanel } from './SceneIconTriggerPanel'

const newOwner = () =>
  ({ isShowAll: true, controller: { sceneInfo: bareMap().sceneInfo } }) as unknown as LocalIconController

function showButtons(level: number, vipLevel: number, dots: boolean) {
  becomePlayer({ level, vipLevel })
  gameData.serverOpenTime = gameData.serverTime.getServerTimeSec() - 100
  Object.assign(app.sdk, { getBattery: () => level, isCharging: () => 1, getNetworkState: () => 2 })
  const owner = newOwner()
  const icons = Object.values(menuIcons).map((make) => make(owner))
  for (const icon of icons) {
    icon.start()
    icon.show()
    icon.setRedDot(dots)
  }
  return holderOf(...icons)
}
specimen('Buttons over the map', 'of a beginner', () => showButtons(8, 0, false))
specimen('Buttons over the map', 'of a player', () => showButtons(82, 8, true))

for (const copyId of [COPYTYPE.COPY_EXP, COPYTYPE.WARJIANGE_ID]) {
  specimen('Buttons over the map', `in dungeon ${copyId}`, () => {
    gameData.copyInfo.copyId = copyId
    const row = new CopyBaseIconController(newOwner())
    row.createIcon()
    gameData.copyInfo.copyId = 0
    return holderOf(row)
  })
}

specimen('Buttons over the map', 'unfolded by an icon', () => {
  becomePlayer({ level: 82 })
  return new SceneIconTriggerPanel(new IconBaseItemInfo(ICONTYPE.openActivity), [0, 1], [true, true, true, true])
})
