import { expect, onTestFinished } from 'vitest'
import { CopyEnterAnswer, CopyEnterRequest } from '../../src/net/copy/copyMessages'
import { activityIn, isOpenNow } from '../activity/hours'
import { boxOf } from '../mail/sendMail'
import type { RealmOptions } from '../Realm'
import type { Role } from '../Role'
import { attack, mayAttack } from '../scene/fights'
import { type SceneRole, sceneRoleOf } from '../scene/SceneRole'
import { skillsOf } from '../skill/skills'
import { TestRealm } from './TestRealm'
import type { Visitor } from './Visitor'

const LEVEL = 300

/** A strong player who fights in battles. Several of them can meet on one practice server. */
export class Contender {
  private constructor(
    readonly host: TestRealm,
    /** The connection, which is another one after `comeBack`. */
    public visitor: Visitor,
    readonly role: Role,
  ) {
    onTestFinished(() => this.visitor.close())
  }
  static async open(options?: RealmOptions) {
    return Contender.join(await TestRealm.open(options))
  }
  static async join(host: TestRealm, name = '云中鹤') {
    const visitor = await host.enter(name, name)
    host.newestRole.level = LEVEL
    return new Contender(host, visitor, host.newestRole)
  }

  async loseConnection() {
    this.visitor.disconnect()
    await expect.poll(() => this.role.player).toBeUndefined()
  }
  /** Enters the game again after a lost connection. */
  async comeBack() {
    this.visitor = await this.host.enterAgain(this.role)
  }

  /** Enters a dungeon or battle. If it is closed, the clock moves to its next start. */
  enter(copyId: number) {
    const { host, visitor } = this
    if (!isOpenNow(host.realm, copyId)) host.begin(activityIn[copyId] ?? 0)
    visitor.send(CopyEnterRequest, { copyId, mission: 1 })
    return visitor.next(CopyEnterAnswer)
  }
  /** Lets time pass, after the server has handled all earlier requests. */
  async pass(seconds: number) {
    await this.visitor.settled()
    this.host.passSeconds(seconds)
  }
  get one() {
    return sceneRoleOf(this.role)
  }
  get enemies() {
    return [...this.one.scene.roles].filter((other) => mayAttack(this.one, other))
  }
  /** Attacks another role from close by. Returns whether that was possible. */
  strike({ id: targetId, type: targetType, x, y }: SceneRole) {
    this.one.standAt({ x: x + 50, y })
    return attack(this.one, 1, { skillId: skillsOf(this.role)[0]?.id ?? 0, targetId, targetType, x, y })
  }
  lettersAbout(title: string) {
    return [...boxOf(this.role).values()].filter((letter) => letter.title === title)
  }
}
