import { gameData } from '../../core/app'
import { bool, byte, int, list, short, text, ubyte } from '../../core/kinds'
import { record } from '../../core/record'
import { keepValue } from '../../core/utils/keepValue'
import { SkillLevelInfo } from './SkillLevelInfo'
import { ints } from './textKinds'

const FORWARD = 4

/** A skill of players, partners or monsters. Frames are counted from the cast, or from the hit. */
export class SkillTemplateInfo extends record({
  templateId: int,
  icon: text,
  name: text,
  castMode: byte,
  skillType: byte,
  unused: byte,
  /** Anger that it needs; for a career's big skill also the top of the anger bar. */
  angerCost: short,
  /** Milliseconds. */
  cd: int,
  /** If the first number is above 0, all other skills with such a number wait so many milliseconds. */
  commonCDs: ints,
  // Figures; 0 or less for none
  castEffectId: int,
  unused2: bool,
  hitEffectId: int,
  /** Has a sound for each stroke of a combo; auto-fight takes it last. */
  isComboAttack: bool,
  showSkillName: bool,
  /** Pixels of the map. */
  castRange: short,
  unused3: byte,
  career: byte,
  unused4: byte,
  soundId: short,
  shakeScreen: bool,
  unused5: bool,
  /** Auto-fight may use it, if it costs no anger. */
  autoCast: bool,
  playAttackAction: bool,
  castEffectFrame: ubyte,
  hitEffectFrame: ubyte,
  damageNumberFrame: ubyte,
  shakeFrame: ubyte,
  /** When the target is pushed away. */
  repelFrame: ubyte,
  /** One for each stroke of a combo. */
  actionTypes: ints,
  unused6: text,
  adtSkillDelay: int,
  /** When the target shows that it is hurt. */
  behitActionDelay: byte,
  quality: byte,
  partnerSkillType: byte,
  levels: list(short, SkillLevelInfo),
}) {
  // Set on clones, of which each stands for one level of a partner skill
  level = 1
  levelDescArgs = ''

  getClone() {
    return new SkillTemplateInfo(this)
  }

  // By level, the lowest first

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

  // Where it is aimed

  isTargetCast() {
    return this.castMode === 0
  }
  /** Round the caster. */
  isSelfCast() {
    return this.castMode > 0 && this.castMode < FORWARD
  }
  /** At a point ahead. */
  isForwardCast() {
    return this.castMode === FORWARD
  }

  isAssistSkill() {
    return gameData.templates.skillTemplateList.isAssistSkill(this.templateId)
  }
  isBigSkill() {
    return gameData.templates.skillTemplateList.isBigSkill(this.templateId)
  }

  /** The frame at which the last effect of a hit begins. */
  getMaxFrameCount() {
    return Math.max(
      this.hitEffectFrame,
      this.damageNumberFrame,
      this.shakeFrame,
      this.repelFrame,
      this.behitActionDelay,
    )
  }

  // Agreed on, not used yet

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
