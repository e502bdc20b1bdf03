import { app, gameData } from '../../core/app'
import type { SkillTemplateInfo } from '../../data/tables/SkillTemplateInfo'
import { FIGURETYPE } from '../../data/types/FigureType'
import type { EffectView } from '../../ui/effects/EffectFactory'
import { SkillPadItem } from './SkillPadItem'

/** By career. */
const effects = [FIGURETYPE.COMMON_ATTACK1, FIGURETYPE.COMMON_ATTACK2, FIGURETYPE.COMMON_ATTACK3]
const EFFECT_PLACE = { x: -8, y: 9 }

/** The large button of the normal attack, with the weapon of the own career. It flashes with every attack. */
export class NormalAttackItem extends SkillPadItem {
  private readonly career = gameData.selfPlayerInfo.career
  private effect: EffectView | undefined

  constructor(template: SkillTemplateInfo, onTap: (item: SkillPadItem) => void) {
    super(template, onTap, 'cellNew/ui_cell8.png')
  }

  protected override showIcon() {
    this.icon.setFrame(`sceneIconNew/ui_defaultAttackIcon_${this.career}.png`)
  }
  protected override setPressed(isPressed: boolean) {
    super.setPressed(isPressed)
    if (!isPressed) return this.showIcon()
    this.icon.setFrame(`sceneIconNew/ui_attackIcon_${this.career}.png`)
    this.effect?.dispose()
    const id = effects[this.career - 1]
    this.effect = id && app.effectFactory.attachEffect(id, { container: this, position: EFFECT_PLACE })
  }
}
