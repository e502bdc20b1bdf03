import { app, gameData } from '../../core/app'
import { bareMap } from '../../gallery/bareMap'
import { becomePlayer } from '../../gallery/becomePlayer'
import { specimen } from '../../gallery/gallery'
import { holderOf } from '../../gallery/holderOf'
import { ControlPadView } from './ControlPadView'
import { SkillPadView } from './SkillPadView'

function show(career: number, anger: number, skills: readonly [id: number, cooldown: number][]) {
  const { skillInfo, serverTime } = gameData
  becomePlayer({ career, anger })
  skillInfo.resetData()
  skillInfo.updateSkills(skills.map(([id]) => ({ id, state: { level: 1, lastUseTime: 0 } })))
  const { panelController } = bareMap()
  const pads = app.layerManager.mainmenuUnhideContainer.addChild(holderOf(new ControlPadView(panelController)))
  new SkillPadView(panelController, pads).show()
  for (const [id, cooldown] of skills) {
    const skill = skillInfo.getSkill(id)
    if (cooldown) skill?.setLastUseTime(serverTime.getServerTime() - (skill.template?.cd ?? 0) + cooldown)
  }
}

specimen('Pads', 'of a beginner', () => show(1, 0, [[4501, 0]]))
specimen('Pads', 'in a fight', () =>
  show(2, 60, [
    [4502, 0],
    [4122, 0],
    [4123, 8000],
    [4124, 0],
    [6001, 0],
    [4202, 0],
  ]),
)
specimen('Pads', 'full of rage', () =>
  show(3, 100, [
    [4503, 0],
    [4132, 0],
    [4133, 0],
    [4134, 9000],
    [6002, 0],
    [4203, 0],
  ]),
)
