import { app, gameData } from '../../core/app'
import { specimen } from '../../gallery/gallery'
import { NxNode } from '../../ui/display/NxNode'
import { SheetIcon } from '../../ui/grids/SheetIcon'
import { SkillCdMask } from './SkillCdMask'

const STEP = 120

/** Creates a button whose skill is ready again after `duration` milliseconds. */
function button(skillId: number, duration: number) {
  const frame = app.uiFactory.newNxSprite()
  frame.setFrame('cellNew/ui_cell4.png')
  const { width, height } = frame
  const icon = frame.addChild(new SheetIcon())
  icon.showIcon(
    app.resourcePaths.getSceneSkillIconSheetPath(),
    gameData.templates.skillTemplateList.getSkillIconPath(skillId),
  )
  const mask = frame.addChild(new SkillCdMask(width, height), 5)
  for (const part of [icon, mask]) part.setPosition(width / 2, height / 2)
  mask.start(duration)
  return frame
}

specimen('SkillCdMask', 'three skills', () => {
  const all = new NxNode()
  const durations = [0, 3000, 10_000]
  all.setContentSize(durations.length * STEP, STEP)
  durations.forEach((duration, i) => {
    all.addChild(button(4112 + i, duration)).setPosition((i + 0.5) * STEP, STEP / 2)
  })
  return all
})
