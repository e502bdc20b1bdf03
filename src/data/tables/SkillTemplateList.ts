import { app } from '../../core/app'
import { COPYTYPE } from '../types/CopyType'
import { addToGroup } from './addToGroup'
import { KeyedTemplateList } from './KeyedTemplateList'
import { SkillTemplateInfo } from './SkillTemplateInfo'

type Ids = readonly number[]

export class SkillTemplateList extends KeyedTemplateList<typeof SkillTemplateInfo> {
  // The skills on the buttons: three active skills, the assist skill and the big skill
  readonly skillList1: Ids = [4112, 4113, 4114, 6001, 4201]
  readonly skillList2: Ids = [4122, 4123, 4124, 6001, 4202]
  readonly skillList3: Ids = [4132, 4133, 4134, 6001, 4203]
  readonly skillPadListOf3v3: Ids = [4605, 4602, 4603, 4604]
  private readonly careerPads = [this.skillList1, this.skillList2, this.skillList3]
  // By career
  /** The normal attack. */
  readonly defaultSkills: Ids = [4501, 4502, 4503]
  /** Skills that cost anger. */
  readonly bigSkills: Ids = [4201, 4202, 4203]
  readonly assistSkills: Ids = [6001, 6002, 6003]

  /** Never used by a button. */
  readonly BIAN_SHEN_OF_3V3 = 4605
  /** The attack of monsters in cut-scenes. */
  readonly MONSTER_ATTACK = 3104
  /** The shapes of the areas that the three active skills hit. */
  readonly rangeTypeNames = ['直线', '扇形', '圆形'] as const

  private readonly byType = new Map<number, SkillTemplateInfo[]>()

  constructor() {
    super(SkillTemplateInfo, ({ templateId }) => templateId)
  }

  protected override add(skill: SkillTemplateInfo) {
    super.add(skill)
    addToGroup(this.byType, skill.skillType, skill)
  }

  getSkill(id: number) {
    return this.records.get(id)
  }
  getList(skillType: number) {
    return this.byType.get(skillType)
  }
  getSkillName(id: number) {
    return this.records.get(id)?.name
  }

  // Icons

  getSkillIcon(id: number) {
    return this.records.get(id)?.icon
  }
  getSkillIconPath(id: number) {
    const icon = this.getSkillIcon(id) ?? ''
    const { resourcePaths } = app
    return this.isSceneSkill(id) ? resourcePaths.getSceneSkillIconFrame(icon) : resourcePaths.getSkillIcon(icon)
  }
  /** Returns the path of the sprite sheet with the icon. */
  getSkillGoodsFullPath(id: number) {
    const { resourcePaths } = app
    return this.isSceneSkill(id) ? resourcePaths.getSceneSkillIconSheetPath() : resourcePaths.getSkillIconSheetPath()
  }

  // Skills of a career

  getSkillListByCareer(career: number) {
    return this.careerPads[career - 1] ?? this.skillList1
  }
  getDefaultSkillId(career: number) {
    return this.defaultSkills[career - 1]
  }
  getDefaulSKillTempInfo(career: number) {
    return this.records.get(this.getDefaultSkillId(career) ?? 0)
  }
  getBigSkillByCareer(career: number) {
    return this.bigSkills[career - 1]
  }
  getBigSkillTempInfo(career: number) {
    return this.records.get(this.getBigSkillByCareer(career) ?? 0)
  }
  /** Returns the skills for the buttons in a dungeon, or `undefined` if they are the usual ones. */
  getCopySkillList(copyId?: number) {
    return copyId === COPYTYPE.WAR_3V3_ID ? this.skillPadListOf3v3 : undefined
  }

  isAssistSkill(id: number) {
    return this.assistSkills.includes(id)
  }
  isDefalutSkill(id: number) {
    return this.defaultSkills.includes(id)
  }
  isBigSkill(id: number) {
    return this.bigSkills.includes(id)
  }
  /** Whether any set of buttons contains the skill. */
  isSceneSkill(id: number) {
    return (
      this.careerPads.some((pad) => pad.includes(id)) || this.isAssistSkill(id) || this.skillPadListOf3v3.includes(id)
    )
  }
}
