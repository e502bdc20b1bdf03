/** A player or a guild in a battle or ranking. Values that a message does not contain stay 0 or "". */
export class WarRankInfo {
  /** Id of the role. */
  id = 0
  /** The rank. For an opponent in the arena, the division. */
  index = 0
  clubID = 0
  clubName = ''
  name = ''
  score = 0
  career = 0
  careerLevel = 0
  lv = 0
  killNum = 0
  killedNum = 0
  power = 0
  touxianLv = 0

  constructor(values: Partial<WarRankInfo> = {}) {
    Object.assign(this, values)
  }
}
