import { app, gameData } from '../../core/app'
import { MS } from '../../core/utils/times'
import { RoleCareerAnswer, RoleLevelAnswer } from './playerMessages'

/** Handles changes of level and career of all visible roles. */
export function handleGrowthAnswers() {
  const { messageManager } = app
  const { selfPlayerInfo: player } = gameData
  const findRole = (id: number) => app.sceneModule?.sceneInfo.roleList.getRole(id)
  messageManager.handle(RoleLevelAnswer, ({ roleId, level, hp, totalHp, levelUpTime }) => {
    const role = findRole(roleId)
    if (roleId !== player.roleId) {
      role?.roleInfo.setLevel(level)
      return
    }
    player.levelUpTime = levelUpTime * MS.second
    if (role) role.setHp(hp, totalHp)
    else Object.assign(player, { hp, totalHp })
    player.setLevel(level)
  })
  messageManager.handle(RoleCareerAnswer, ({ roleId, career, careerLevel }) => {
    const role = roleId === player.roleId ? player : findRole(roleId)?.roleInfo
    role?.setCareer(career)
    role?.setCareerLevel(careerLevel)
  })
}
