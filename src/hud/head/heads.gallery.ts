import { app, gameData } from '../../core/app'
import { RoleInfo } from '../../data/player/RoleInfo'
import { bareMap } from '../../gallery/bareMap'
import { becomePlayer } from '../../gallery/becomePlayer'
import { specimen } from '../../gallery/gallery'
import { SceneMonsterInfo } from '../../scene/infos/SceneMonsterInfo'
import { ScenePlayerInfo } from '../../scene/infos/ScenePlayerInfo'
import { SelfSceneRoleInfo } from '../../scene/infos/SelfSceneRoleInfo'
import type { NxNode } from '../../ui/display/NxNode'
import { MonsterHeadView } from './MonsterHeadView'
import { PlayerHeadView } from './PlayerHeadView'
import { SelfHeadView } from './SelfHeadView'

const put = (bar: NxNode, x: number, top: number) => {
  bar.setPosition(x, gameData.screenHeight - top)
  app.layerManager.mainmenuUnhideContainer.addChild(bar)
}

function showOwn(values: Parameters<typeof becomePlayer>[0], money: number) {
  becomePlayer(values)
  Object.assign(gameData.selfPlayerInfo.moneyInfo, { yb: money, bindYb: money * 50 })
  const bar = new SelfHeadView()
  bar.setViewData(new SelfSceneRoleInfo(gameData.selfPlayerInfo, bareMap()))
  put(bar, 6, 106)
}
function showPlayer(roleName: string, level: number) {
  const player = new ScenePlayerInfo(
    Object.assign(new RoleInfo(), { roleId: 2, roleName, level, career: 2 }),
    bareMap(),
  )
  player.setHp(64, 100)
  const bar = new PlayerHeadView()
  bar.setViewData(player)
  put(bar, 460, 78)
}
function showBoss(bossId: number, leaderName: string) {
  const boss = new SceneMonsterInfo(bareMap())
  boss.setTemplate(bossId)
  boss.setHp(730, 1000)
  gameData.bossInfo.parseOwner({ bosses: [{ bossId, leaderName, memberIds: [1] }] })
  const bar = new MonsterHeadView()
  bar.setViewData(boss)
  put(bar, gameData.screenWidth / 2 - 173, 100)
  boss.setHp(560, 1000)
}

specimen('Heads', 'of a beginner and a player', () => {
  showOwn({ level: 8, careerLevel: 0, hp: 90, totalHp: 100, fightValue: 1260 }, 12_800)
  showPlayer('云中鹤', 79)
})
specimen('Heads', 'long names and large numbers', () => {
  showOwn({ level: 999, careerLevel: 5, hp: 1, totalHp: 3, fightValue: 1_284_600_000 }, 99_999_999)
  showPlayer('独孤求败天下无敌第一剑客', 999)
})
specimen('Heads', 'of a boss', () => {
  showOwn({ level: 82, careerLevel: 3, hp: 70, totalHp: 100, fightValue: 1_284_600 }, 12_800)
  showBoss([...gameData.templates.bossTemplateList.records.keys()][0] ?? 0, '青衫客')
})
specimen('Heads', 'of a boss with a long name', () => {
  const [boss] = [...gameData.templates.monsterTemplateList.records.values()].filter((boss) => boss.isBoss())
  if (!boss) return
  const bossId = [...gameData.templates.bossTemplateList.records.keys()].at(-1) ?? boss.id
  showBoss(bossId, '独孤求败天下第一剑客')
})
