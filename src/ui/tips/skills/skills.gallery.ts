import { app, gameData } from '../../../core/app'
import { becomePlayer } from '../../../gallery/becomePlayer'
import { specimen } from '../../../gallery/gallery'

const FAN = 4113
const OF_THE_WEAPON = 7102

function skill(id: number) {
  becomePlayer()
  return gameData.templates.skillTemplateList.getSkill(id)
}

specimen('SkillTip', 'alone', () => app.tipManager.showSkillTip(skill(FAN)))
specimen('SkillTip', 'locked', () => app.tipManager.showSkillTip(skill(OF_THE_WEAPON), true))
specimen('SkillLevelTip', 'with the next', () => app.tipManager.showSkillLevelTip(skill(FAN), 5))
specimen('SkillLevelTip', 'highest', () => app.tipManager.showSkillLevelTip(skill(OF_THE_WEAPON), 10))
