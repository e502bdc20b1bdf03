import { beforeEach, expect, it } from 'vitest'
import type { MessageClass } from '../src/core/message'
import { MS } from '../src/core/utils/times'
import { MonthCardOrder } from '../src/data/activity/OpenMonthInvestInfo'
import { PACKETS } from '../src/data/activity/SceneHongbaoInfo'
import { ClubJob } from '../src/data/club/ClubJob'
import { FULL_WEEK } from '../src/data/welfare/signRules'
import { AchievementAwardRequest } from '../src/net/achievement/achievementMessages'
import {
  ActivityAwardRequest,
  IngotPlanAwardRequest,
  IngotPlanRequest,
  MonthCardAwardRequest,
  MonthCardRequest,
  SevenDayGetRequest,
  WelcomeGiftRequest,
} from '../src/net/activity/activityMessages'
import { HongbaoClaimRequest } from '../src/net/activity/sceneActivityMessages'
import { ContestDailyAwardRequest } from '../src/net/club/clubActivityMessages'
import { TimedRewardRequest } from '../src/net/counters/statMessages'
import { LivenessAwardRequest } from '../src/net/daily/dailyMessages'
import { MailTakeRequest } from '../src/net/mail/mailMessages'
import { PavilionAwardRequest } from '../src/net/war/warMessages'
import {
  ExpansionGiftRequest,
  GiftCodeRequest,
  IngotGiftRequest,
  LevelGiftRequest,
  SevenInvestAwardRequest,
  SevenInvestRequest,
  WeekSignRequest,
} from '../src/net/welfare/welfareMessages'
import { honoursOf } from './club/honours'
import { addMember } from './club/members'
import { countForToday } from './daily/liveness'
import { boxOf } from './mail/sendMail'
import type { Role } from './Role'
import { holdIngots } from './testing/gifts'
import { holdingsOf } from './testing/holdingsOf'
import { TestRealm } from './testing/TestRealm'
import type { Visitor } from './testing/Visitor'
import { pavilionOf } from './war/pavilionOf'
import { extendIngotGift } from './welfare/ingotGift'

let host: TestRealm
let visitor: Visitor
let role: Role
beforeEach(async () => {
  host = await TestRealm.open({ isGrown: true })
  visitor = await host.enter()
  role = host.newestRole
  await visitor.arrive()
  holdIngots(role, 1_000_000)
})

type Claim = readonly [message: MessageClass<unknown, object>, values: object]
const claim = <W extends object>(message: MessageClass<unknown, W>, ...values: NoInfer<W>[]): Claim[] =>
  values.map((value) => [message as unknown as Claim[0], value])
const upTo = (last: number, step = 1) => Array.from({ length: Math.floor(last / step) }, (_, i) => (i + 1) * step)

/** For each reward: prepares it and returns all requests that might claim it. */
const rewards: Record<string, () => Claim[] | Promise<Claim[]>> = {
  'signing in': () => claim(WeekSignRequest, ...upTo(FULL_WEEK).map((day) => ({ day, isPaid: 0 }))),
  'the first days': () => claim(SevenDayGetRequest, ...upTo(7).map((day) => ({ day }))),
  'a code': () => claim(GiftCodeRequest, { code: 'JIANGHU2026' }, { code: 'jianghu2026' }),
  'a welcome': () => claim(WelcomeGiftRequest, {}),
  'an expansion': () => claim(ExpansionGiftRequest, { value: 0 }),
  levels: () => claim(LevelGiftRequest, ...upTo(300, 5).map((level) => ({ level }))),
  'staying in the game': () => {
    host.pass(MS.minute)
    return claim(TimedRewardRequest, {})
  },
  achievements: () => {
    host.passSeconds(3)
    return claim(
      AchievementAwardRequest,
      ...[...host.realm.templates.achieveTemplateList.byId.keys()].map((id) => ({ id })),
    )
  },
  'a full day': () => {
    const { player } = role
    for (const id of host.realm.templates.dailyTemplateList.records.keys()) if (player) countForToday(player, id, 99)
    return claim(LivenessAwardRequest, ...upTo(200, 5).map((points) => ({ points })))
  },
  mails: () => {
    const mailIds = [...boxOf(role).keys()]
    return claim(MailTakeRequest, { mailIds: [...mailIds, ...mailIds] }, { mailIds })
  },
  recharges: async () => {
    for (let i = 0; i < 3; i++) await host.ask(`/game/api/pay_order.php?roleId=${role.roleId}&price=648&count=6480`)
    const { openActivityTemplateList } = host.realm.templates
    return claim(ActivityAwardRequest, ...openActivityTemplateList.recordsInOrder.map(({ id }) => ({ id })))
  },
  'the ingot plan': () => {
    const { ybInvestList } = host.realm.templates.openYBPlanTemplateList
    for (const planLevel of Object.keys(ybInvestList).map(Number)) visitor.send(IngotPlanRequest, { planLevel })
    return claim(IngotPlanAwardRequest, ...upTo(100).map((id) => ({ id })))
  },
  'the month card': () => {
    visitor.send(MonthCardRequest, { kind: MonthCardOrder.buy })
    return claim(MonthCardAwardRequest, ...upTo(100).map((id) => ({ id })))
  },
  'the seven investments': () => {
    visitor.send(SevenInvestRequest, { price: 0 })
    return claim(SevenInvestAwardRequest, ...upTo(7).flatMap((day) => [0, 1].map((kind) => ({ day, kind }))))
  },
  'the ingot gift': () => {
    if (role.player) extendIngotGift(role.player)
    return claim(IngotGiftRequest, {})
  },
  'red packets over the map': () => {
    host.pass(30 * MS.minute)
    return claim(HongbaoClaimRequest, ...Array(PACKETS).fill({}))
  },
  'the contest of guilds': () => {
    const { winner } = honoursOf(host.realm)
    if (winner) addMember(winner, role, ClubJob.member)
    return claim(ContestDailyAwardRequest, {})
  },
  bravery: () => {
    pavilionOf(role).bravery = 100_000
    return claim(PavilionAwardRequest, ...upTo(10_000, 50).map((bravery) => ({ bravery })))
  },
}

it.each(Object.entries(rewards))('%s: the reward is paid once, also over a new connection', async (_, prepare) => {
  const claims = await prepare()
  await visitor.settled()
  const gainOf = async (from: Visitor) => {
    const before = holdingsOf(role)
    for (const [message, values] of claims) from.send(message, values)
    await from.settled()
    return [...holdingsOf(role)].filter(([what, count]) => count > (before.get(what) ?? 0))
  }
  expect(await gainOf(visitor)).not.toEqual([])
  expect(await gainOf(visitor)).toEqual([])
  const back = await host.enterAgain(role)
  await back.arrive()
  expect(await gainOf(back)).toEqual([])
})
