import { app, gameData } from '../../core/app'
import { SECONDS } from '../../core/utils/times'
import { PetInfoItem } from '../../data/pet/PetInfoItem'
import type { SelfPlayerInfo } from '../../data/player/SelfPlayerInfo'
import { TitleItemInfo } from '../../data/title/TitleItemInfo'
import { MODULETYPE } from '../../data/types/ModuleType'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { becomePlayer } from '../../gallery/becomePlayer'
import { specimen } from '../../gallery/gallery'
import { give } from '../../gallery/give'
import { styleOf } from '../../gallery/styleOf'

const { rename, role, rolePet, roleTouXian, title } = PANELTABTYPE
const later = (seconds: number) => gameData.serverTime.getServerTimeSec() + seconds

function enter(values: Partial<SelfPlayerInfo> = {}) {
  const level = values.level ?? 126
  const levels = gameData.templates.playerLevelTemplateList
  const [start = 0, end = 0] = [level, level + 1].map((level) => levels.getInfo(level)?.totalExp)
  const exp = start + Math.floor((end - start) / 3)
  const attributes = [1320, 18_640, 640, 2480, 610, 455, 480, 390, 500, 320, 250, 180, 1500, 240, 0, 0, 120, 80, 60, 40]
  const look = { roleName: '顾长风', touXian: 5, fightValue: 86_420, careerLevel: 2, figureStyle: styleOf(1, 2) }
  becomePlayer({ level, exp, attributes, ...look, ...values })
}

const page = (name: string, tabId: number, fill: () => void) =>
  specimen('RoleModulePanel', name, () => {
    fill()
    app.moduleManager.openModule(MODULETYPE.role, [tabId])
  })

page('sheet', role, enter)
page('sheet of the strongest', role, () => {
  const attributes = Array.from({ length: 20 }, (_, i) => (i < 8 ? 99_999_999 : 99_999))
  enter({ roleName: '独孤求败天下', touXian: 18, level: 700, exp: 99_999_999_999, fightValue: 99_999_999, attributes })
})
page('sheet of a beginner', role, () => enter({ roleName: '云中鹤', touXian: 0, level: 1, fightValue: 120 }))

page('titles', title, () => {
  enter()
  gameData.titleList.addTitle(new TitleItemInfo(2, later(3 * SECONDS.day)))
  gameData.titleList.addTitle(new TitleItemInfo(11))
  gameData.titleList.setCurrentTitle(2)
  give(110_003)
})
page('titles of a beginner', title, enter)

page('pets', rolePet, () => {
  enter({ careerLevel: 1 })
  give(141_601)
  gameData.petInfo.init([new PetInfoItem({ id: 1, endTime: later(SECONDS.day / 2), isPlay: true })])
})
page('pets, upgraded', rolePet, () => {
  enter({ careerLevel: 3 })
  gameData.petInfo.init([
    new PetInfoItem({ id: 1, endTime: later(6 * SECONDS.day), isBan: true }),
    new PetInfoItem({ id: 2, endTime: later(-5) }),
    new PetInfoItem({ id: 3, endTime: later(6 * SECONDS.day), isPlay: true }),
  ])
})
page('no pets', rolePet, () => enter({ careerLevel: 0 }))

page('renaming', rename, enter)
page('rank', roleTouXian, () => {
  enter()
  give(240_101, { count: 20 })
})
page('no rank', roleTouXian, () => enter({ touXian: 0, fightValue: 900 }))
page('highest rank', roleTouXian, () => enter({ touXian: 18 }))
specimen('RoleModulePanel', 'world level', () => {
  enter({ worldLv: 180, wordLvAdd: 60 })
  app.panelManager.showPanel('WorldLevelPanel')
})

specimen('RolePetTipsPanel', 'expiring', () => {
  enter()
  gameData.petInfo.init([new PetInfoItem({ id: 1, endTime: later(7800) })])
  const panel = app.panelManager.showPanel('RolePetTipsPanel')
  if (panel && 'setData' in panel) (panel.setData as (data: number[]) => void)([2, 1])
})
specimen('RolePetTipsPanel', 'recommended', () => {
  enter()
  app.panelManager.showPanel('RolePetRecommendedTips', 1)
})
