import { app, gameData } from '../../core/app'
import type { SkillTemplateInfo } from '../../data/tables/SkillTemplateInfo'
import { SkillPadItem } from './SkillPadItem'

const LABEL_Y = -33
const ARROWS = { x: -30, y: 30 }
const DEPTH = 10

/** The button that switches to the next assist skill. It shows the name of the current one. */
export class AssistSkillItem extends SkillPadItem {
  private readonly label = this.addChild(app.uiFactory.newNxSprite(), DEPTH)
  private readonly arrows = this.addChild(app.uiFactory.newNxSprite(), DEPTH)

  constructor(template: SkillTemplateInfo, onTap: (item: SkillPadItem) => void) {
    super(template, onTap)
    this.label.setPosition(0, LABEL_Y)
    this.arrows.setFrame('sceneIconNew/ui_assistSkillChangeIcon.png')
    this.arrows.setPosition(ARROWS.x, ARROWS.y)
  }

  protected override findSkill() {
    return gameData.skillInfo.getOneAssistSkill()
  }
  protected override showIcon() {
    super.showIcon()
    this.label.setFrame(`sceneIconNew/ui_mainSkillLabel_${this.skill?.id ?? this.template.templateId}.png`)
  }
  protected override setLocked(isLocked: boolean) {
    super.setLocked(isLocked)
    for (const part of [this.label, this.arrows]) part.setVisible(!isLocked)
  }
  protected override setPressed(isPressed: boolean) {
    super.setPressed(isPressed)
    if (isPressed) this.arrows.setRotation(this.arrows.rotation ? 0 : 180)
  }
}
