import { gameData } from '../../core/app'
import { bool, byte, int, list, short, text, ubyte } from '../../core/kinds'
import { record } from '../../core/record'
import { keepValue } from '../../core/utils/keepValue'
import { SkillLevelInfo } from './SkillLevelInfo'
import { ints } from './textKinds'

const FORWARD = 4

/** A skill of players, partners or monsters. Frames are counted from the cast or from the hit. */
export class SkillTemplateInfo extends record({
  templateId: int,
  icon: text,
  name: text,
  castMode: byte,
  skillType: byte,
  unused: byte,
  /** The anger that the skill costs. For the big skill of a career, also the maximum of the anger bar. */
  angerCost: short,
  /** The cooldown in milliseconds. */
  cd: int,
  /**
   * If the first number is above 0, it is a shared cooldown in milliseconds for all other skills with such a number.
   */
  commonCDs: ints,
  // Ids of figures. 0 or less = none
  castEffectId: int,
  unused2: bool,
  hitEffectId: int,
  /** Whether the skill is a combo: it has a sound for each stroke, and auto-fight uses it last. */
  isComboAttack: bool,
  showSkillName: bool,
  /** The range in pixels of the map. */
  castRange: short,
  unused3: byte,
  career: byte,
  unused4: byte,
  soundId: short,
  shakeScreen: bool,
  unused5: bool,
  /** Whether auto-fight can use it. Skills that cost anger are never used. */
  autoCast: bool,
  playAttackAction: bool,
  castEffectFrame: ubyte,
  hitEffectFrame: ubyte,
  damageNumberFrame: ubyte,
  shakeFrame: ubyte,
  /** The frame at which the target is pushed away. */
  repelFrame: ubyte,
  /** One action for each stroke of a combo. */
  actionTypes: ints,
  unused6: text,
  adtSkillDelay: int,
  /** The frame at which the target shows that it is hurt. */
  behitActionDelay: byte,
  quality: byte,
  partnerSkillType: byte,
  levels: list(short, SkillLevelInfo),
}) {
  // Set on clones. Each clone stands for one level of a partner skill
  level = 1
  levelDescArgs = ''

  getClone() {
    return new SkillTemplateInfo(this)
  }

  // Values by level, the lowest level first

  get useLevel() {
    return this.ofLevels('useLevel', 'useLevel')
  }
  get descArgs() {
    return this.ofLevels('descArgs', 'descArgs')
  }
  get costItems() {
    return this.ofLevels('costItems', 'costItems')
  }
  get effectParams() {
    return this.ofLevels('effectParams', 'effectParams')
  }
  private ofLevels<K extends keyof SkillLevelInfo>(name: string, field: K): readonly SkillLevelInfo[K][] {
    return keepValue(
      this,
      name,
      this.levels.map((level) => level[field]),
    )
  }

  // Ways to aim

  isTargetCast() {
    return this.castMode === 0
  }
  /** Whether it hits the area around the caster. */
  isSelfCast() {
    return this.castMode > 0 && this.castMode < FORWARD
  }
  /** Whether it hits a point in front of the caster. */
  isForwardCast() {
    return this.castMode === FORWARD
  }

  isAssistSkill() {
    return gameData.templates.skillTemplateList.isAssistSkill(this.templateId)
  }
  isBigSkill() {
    return gameData.templates.skillTemplateList.isBigSkill(this.templateId)
  }

  /** Returns the frame at which the last effect of a hit begins. */
  getMaxFrameCount() {
    return Math.max(
      this.hitEffectFrame,
      this.damageNumberFrame,
      this.shakeFrame,
      this.repelFrame,
      this.behitActionDelay,
    )
  }

  // Part of the agreed interface, not called yet

  get curLevelList() {
    return this.ofLevels('curLevelList', 'level')
  }
  get newDescriptText() {
    return this.ofLevels('newDescriptText', 'newDescriptText')
  }
  canUse() {
    return this.templateId !== gameData.templates.skillTemplateList.BIAN_SHEN_OF_3V3
  }
  isDefalutSkill() {
    return gameData.templates.skillTemplateList.isDefalutSkill(this.templateId)
  }
}
