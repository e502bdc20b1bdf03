import { beforeEach, expect, it } from 'vitest'
import { seededChance } from '../../../realm/HostileLink'
import type { Role } from '../../../realm/Role'
import { placeOf } from '../../../realm/scene/placeOf'
import { TestRealm } from '../../../realm/testing/TestRealm'
import { WholeClient } from '../../../realm/testing/WholeClient'
import { app, gameData } from '../../core/app'
import { getPointDistance } from '../../core/utils/points'
import { COMMONSTATICTYPE } from '../../data/types/CommonStaticType'
import { TouchDispatcher } from '../../platform/engine/TouchDispatcher'
import type { SceneModule } from '../../scene/SceneModule'

const STICK = { x: 175, y: 158 }
const ATTACK = { x: 1170, y: 115 }

let host: TestRealm
let player: WholeClient
let role: Role
beforeEach(async () => {
  host = await TestRealm.open({ random: seededChance(1) })
  player = await WholeClient.inGame(host)
  role = host.newestRole
})

it('a new player rides to the wolves and fights them with only two thumbs', async () => {
  role.styles.set(COMMONSTATICTYPE.style_Horse, 1)
  const fingers = player.act(({ scene }) => {
    gameData.upgSysTotalInfo.horseInfo.level = 1
    return new TouchDispatcher(scene)
  })
  const { roleList, monsterList } = player.act(() => (app.sceneModule as SceneModule).sceneInfo)
  const own = () => roleList.selfRole?.scenePos ?? { x: 0, y: 0 }
  const isRiding = () => roleList.selfRole?.roleInfo.isRiding()

  player.act(() => {
    fingers.began(1, STICK.x, STICK.y)
    fingers.ended(1, STICK.x, STICK.y)
  })
  await player.playUntil(isRiding)

  player.act(() => fingers.began(1, STICK.x, STICK.y))
  await player.playUntil(() => {
    const wolf = monsterList.findNearestMonster({ attackable: true })?.scenePos ?? own()
    const [dx, dy] = [wolf.x - own().x, own().y - wolf.y]
    const distance = Math.hypot(dx, dy)
    const push = distance > 100 ? 60 / distance : 0
    fingers.moved(1, STICK.x + dx * push, STICK.y + dy * push)
    if (distance < 140) {
      fingers.began(2, ATTACK.x, ATTACK.y)
      fingers.ended(2, ATTACK.x, ATTACK.y)
    }
    return role.level > 1
  })
  expect(isRiding()).toBe(false)

  player.act(() => fingers.ended(1, STICK.x, STICK.y))
  await player.playUntil(() => !roleList.selfRole?.isMoving)
  // The role is at the same place on the server and on the screen.
  expect(getPointDistance(own(), placeOf(role))).toBeLessThan(60)
})
