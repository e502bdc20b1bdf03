import { RoleInfo } from './RoleInfo'

/** A role with known attributes: the own role, or a player that is looked at. */
export class PlayerRoleInfo extends RoleInfo {
  hp = 0
  totalHp = 0
  /** The 21 values of the attribute record, in its order. */
  attributes: readonly number[] = []

  resetData() {
    this.resetTo(new PlayerRoleInfo())
    this.resetFigureInfo()
  }
}
