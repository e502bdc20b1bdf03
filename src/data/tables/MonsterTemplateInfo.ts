import { byte, int, long, short, text } from '../../core/kinds'
import { record } from '../../core/record'
import { somePoint } from './placeKinds'
import { intRows, textRows } from './textKinds'

const BOSS = 1

export class MonsterTemplateInfo extends record({
  id: int,
  name: text,
  /** Only used for monsters of cut-scenes. */
  hp: long,
  homeMapId: short,
  level: short,
  /** Where the own role goes to meet it, and its icon on the world map. */
  targetPos: somePoint,
  /** Places in cut-scenes: x and y, and from where it jumps there. */
  bornPoints: intRows,
  figureId: int,
  headIcon: int,
  /** The figure that shows where it appears; 0 for none. */
  bornEffectId: int,
  unused: int,
  /** A decimal digit for each of the getters `displayKind` to `alwaysShowName`. */
  flags: int,
  type: byte,
  /** 1 down right, 2 down left, 3 up right, 4 up left. */
  face: byte,
  fightValue: int,
  hpBarCount: short,
  /** 0 for no jump. */
  bornJumpType: byte,
  max_hp: int,
  attack_physics: int,
  defanse_phyiscs: int,
  hit_rate: int,
  tough: int,
  dodge: int,
  critical: int,
  /** Extra rules: their number and what they need. */
  scripts: textRows,
  /** Anger that it brings; shown with a flame when above 0. */
  addAngerValue: int,
}) {
  /** 0 shows when it is hurt or dies, 2 is nothing but an effect. */
  get displayKind() {
    return this.flags % 10
  }
  get canBeAttacked() {
    return this.isOff(10)
  }
  /** Whether a touch selects it. */
  get canBeSelected() {
    return this.isOff(100)
  }
  /** Whether auto-fight attacks it. */
  get isAutoTarget() {
    return this.isOff(1000)
  }
  /** Otherwise the name shows only while the monster is the target. */
  get alwaysShowName() {
    return this.isOff(10000)
  }
  private isOff(digit: number) {
    return Math.floor(this.flags / digit) % 10 === 0
  }

  isBoss() {
    return this.type === BOSS
  }
  /** The fields of such a rule, its number first. */
  getScript(type: number) {
    return this.scripts.findLast(([number = '']) => Number.parseInt(number, 10) === type)
  }
  /** Pairs of attribute and value. */
  getBossShowProperties() {
    const pairs: [number, number][] = [
      [1, this.max_hp],
      [3, this.attack_physics],
      [2, this.defanse_phyiscs],
      [4, this.hit_rate],
      [5, this.dodge],
    ]
    return pairs.filter(([, value]) => value > 0)
  }
}
