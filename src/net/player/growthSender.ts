import { app, gameData } from '../../core/app'
import { RoleCareerAnswer, RoleLevelAnswer } from './playerMessages'

/** Level and career of the own role; the messages tell them of every role in sight. */
export function handleGrowthAnswers() {
  const { messageManager } = app
  messageManager.handle(RoleLevelAnswer, ({ roleId, level, hp, totalHp, levelUpTime }) => {
    const player = findOwn(roleId)
    if (!player) return
    player.levelUpTime = levelUpTime * 1000
    player.hp = hp
    player.totalHp = totalHp
    player.setLevel(level)
  })
  messageManager.handle(RoleCareerAnswer, ({ roleId, career, careerLevel }) => {
    const player = findOwn(roleId)
    player?.setCareer(career)
    player?.setCareerLevel(careerLevel)
  })
}

function findOwn(roleId: number) {
  const { selfPlayerInfo } = gameData
  return selfPlayerInfo?.roleId === roleId ? selfPlayerInfo : undefined
}
