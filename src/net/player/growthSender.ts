import { app, gameData } from '../../core/app'
import { RoleCareerAnswer, RoleLevelAnswer } from './playerMessages'

/** Level and career of the own role; the messages tell them of every role in sight. */
export function handleGrowthAnswers() {
  const { messageManager } = app
  const { selfPlayerInfo: player } = gameData
  messageManager.handle(RoleLevelAnswer, ({ roleId, level, hp, totalHp, levelUpTime }) => {
    if (roleId !== player.roleId) return
    player.levelUpTime = levelUpTime * 1000
    player.hp = hp
    player.totalHp = totalHp
    player.setLevel(level)
  })
  messageManager.handle(RoleCareerAnswer, ({ roleId, career, careerLevel }) => {
    if (roleId !== player.roleId) return
    player.setCareer(career)
    player.setCareerLevel(careerLevel)
  })
}
