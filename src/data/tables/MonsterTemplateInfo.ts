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
  /** Where the own role goes to fight it. Also the position of its icon on the world map. */
  targetPos: somePoint,
  /** Positions in cut-scenes: x, y, and the point from which it jumps there. */
  bornPoints: intRows,
  figureId: int,
  headIcon: int,
  /** The effect with which it appears. 0 = none. */
  bornEffectId: int,
  unused: int,
  /** One decimal digit for each getter from `displayKind` to `alwaysShowName`. */
  flags: int,
  type: byte,
  /** 1 = down right, 2 = down left, 3 = up right, 4 = up left. */
  face: byte,
  fightValue: int,
  hpBarCount: short,
  /** 0 = no jump. */
  bornJumpType: byte,
  max_hp: int,
  attack_physics: int,
  defanse_phyiscs: int,
  hit_rate: int,
  tough: int,
  dodge: int,
  critical: int,
  /** Extra rules: the number of the rule, followed by its parameters. */
  scripts: textRows,
  /** The anger that players gain for it. If above 0, it is shown with a flame. */
  addAngerValue: int,
}) {
  /** 0 = a normal monster that shows when it is hurt or dies, 2 = only an effect. */
  get displayKind() {
    return this.flags % 10
  }
  get canBeAttacked() {
    return this.isOff(10)
  }
  /** Whether players can select it with a tap. */
  get canBeSelected() {
    return this.isOff(100)
  }
  /** Whether auto-fight attacks it. */
  get isAutoTarget() {
    return this.isOff(1000)
  }
  /** If false, the name is shown only while the monster is the target. */
  get alwaysShowName() {
    return this.isOff(10000)
  }
  private isOff(digit: number) {
    return Math.floor(this.flags / digit) % 10 === 0
  }

  isBoss() {
    return this.type === BOSS
  }
  /** Returns the fields of a rule, beginning with its number. */
  getScript(type: number) {
    return this.scripts.findLast(([number = '']) => Number.parseInt(number, 10) === type)
  }
  /** Returns pairs of attribute and value. */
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
