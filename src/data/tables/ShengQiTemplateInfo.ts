import { gameData } from '../../core/app'
import { byte, int, short, text } from '../../core/kinds'
import { record } from '../../core/record'
import { numbered } from './numbered'
import { ShengQiLevelInfo } from './ShengQiLevelInfo'
import { ints } from './textKinds'

/** A holy artifact, which gives the own role a skill. */
export class ShengQiTemplateInfo extends record({
  type: byte,
  name: text,
  /** By career: the id of a skill, followed by its level in two digits. */
  careerSkillCodes: ints,
  /** The effect that is shown when the player gets the artifact. */
  figureId: int,
  unused1: ints,
  unused2: ints,
  levels: numbered(short, ShengQiLevelInfo, 'level'),
}) {
  getCareerSkillId() {
    return Math.trunc(this.careerSkillCode / 100)
  }
  private get careerSkillCode() {
    return this.careerSkillCodes[gameData.selfPlayerInfo.career - 1] ?? 0
  }

  // Part of the agreed interface, not called yet

  getCareerSkillLevel() {
    return this.careerSkillCode % 100
  }
}
