import { BuffEffectTemplateInfo } from '../../src/data/tables/BuffEffectTemplateInfo'
import { BuffTemplateInfo } from '../../src/data/tables/BuffTemplateInfo'
import { BUFFSTATE } from '../../src/data/world/buffRules'
import { effectFigures } from './figures'
import { beauties } from './people'
import { attackShare, lifeShare } from './properties'
import { idsByName, type Row, rows } from './rows'

/** Returns the figure of an effect. */
const shows = (effect: string) => effectFigures[effect] ?? 0

const SHOWS_FIGURE = 1
export const SCALES = 3
const FOLLOWER = 4
const SHOWS_TURNING_FIGURE = 5
const { rooted, disarmed, hidden, invincible, masked, noCollecting, escorting } = BUFFSTATE
/** One of the people who can be escorted follows the player. */
const followedBy = (id: number, grade: number) => ({
  id,
  type: FOLLOWER,
  states: [escorting],
  effect: beauties[grade]?.figureId ?? 0,
  priority: 9,
})
/** What buffs do to those who have them. Of several, only the one with the highest priority is shown. */
const states = {
  stunned: { id: 1, type: SHOWS_FIGURE, states: [rooted, disarmed], effect: shows('stun'), priority: 5 },
  strengthened: { id: 2, type: SHOWS_FIGURE, effect: shows('buff'), priority: 1 },
  enlarged: { id: 3, type: SCALES, effect: 130, priority: 2 },
  firstEscort: followedBy(4, 0),
  secondEscort: followedBy(41, 1),
  thirdEscort: followedBy(42, 2),
  bestEscort: followedBy(43, 3),
  shielded: { id: 5, type: SHOWS_FIGURE, effect: shows('shield'), priority: 2 },
  hastened: { id: 6, type: SHOWS_FIGURE, effect: shows('speed'), priority: 2 },
  healed: { id: 7, type: SHOWS_FIGURE, effect: shows('heal'), priority: 2 },
  poisoned: { id: 8, type: SHOWS_FIGURE, effect: shows('poison'), priority: 3 },
  enraged: { id: 9, type: SHOWS_FIGURE, effect: shows('rage'), priority: 3 },
  rooted: { id: 10, type: SHOWS_FIGURE, states: [rooted], effect: shows('root'), priority: 4 },
  asleep: { id: 11, type: SHOWS_FIGURE, states: [rooted, disarmed], effect: shows('sleep'), priority: 4 },
  frozen: { id: 12, type: SHOWS_FIGURE, states: [rooted, disarmed], effect: shows('frozen'), priority: 5 },
  hidden: { id: 13, type: SHOWS_TURNING_FIGURE, states: [hidden, masked], effect: shows('wake'), priority: 4 },
  invincible: { id: 14, type: SHOWS_FIGURE, states: [invincible], effect: shows('shield'), priority: 3 },
  masked: { id: 15, states: [masked], priority: 0 },
  numb: { id: 16, type: SHOWS_FIGURE, states: [noCollecting, disarmed], effect: shows('stun'), priority: 3 },
  /** Set while a role rushes to a find. */
  rushing: { id: 85, priority: 0 },
} as const satisfies Record<string, Row<typeof BuffEffectTemplateInfo>>
type State = keyof typeof states
/** Returns the id of a state. */
export const state = (name: State) => states[name].id
export const buffEffects = rows(BuffEffectTemplateInfo, Object.values(states))

interface Buff {
  id: number
  name: string
  icon: number
  text: string
  state?: State
  /** More experience from monsters, in ten-thousandths. */
  experience?: number
  /** An attribute, and how much of it the buff adds. */
  adds?: readonly [attribute: number, value: number]
}
// biome-ignore format: a table
const buffList = [
  { id: 120001, name: '红名', icon: 15, text: '手上沾了血。一点杀气，过半个时辰才散。' },
  { id: 130001, name: '盟主之威', icon: 24, text: '帮派争霸的胜者，生命、攻击、防御皆增。', state: 'enlarged' },
  { id: 140001, name: '世界等级', icon: 5, text: '江湖后浪推前浪，低于世界等级时经验更多。' },
  { id: 761001, name: '复活疲劳', icon: 7, text: '在首领面前倒下五次，起身就慢了。' },
  { id: 200101, name: '一倍经验', icon: 23, text: '杀怪经验加一倍。', experience: 10_000 },
  { id: 200102, name: '两倍经验', icon: 35, text: '杀怪经验加两倍。', experience: 20_000 },
  { id: 200103, name: '三倍经验', icon: 10, text: '杀怪经验加三倍。', experience: 30_000 },
  { id: 200201, name: '酒意', icon: 13, text: '酒壮侠胆，攻击提高一成。', state: 'strengthened', adds: [attackShare, 1000] },
  { id: 6001, name: '金钟罩', icon: 22, text: '受到的伤害减少。', state: 'shielded' },
  { id: 6002, name: '疾风步', icon: 19, text: '移动更快。', state: 'hastened' },
  { id: 6003, name: '回春诀', icon: 3, text: '生命持续回复。', state: 'healed' },
  { id: 720001, name: '眩晕', icon: 9, text: '眼前全是星星。', state: 'stunned' },
  { id: 720002, name: '中毒', icon: 14, text: '生命一点点流走。', state: 'poisoned' },
  { id: 720003, name: '狂怒', icon: 16, text: '攻击大增，谁劝也不听。', state: 'enraged' },
  { id: 720004, name: '缠绕', icon: 17, text: '藤蔓绊住了脚。', state: 'rooted' },
  { id: 720005, name: '昏睡', icon: 18, text: '刀山火海，先睡一觉。', state: 'asleep' },
  { id: 720006, name: '冰冻', icon: 20, text: '连眉毛都动不了。', state: 'frozen' },
  { id: 720007, name: '隐身', icon: 31, text: '风过无痕，人过无影。', state: 'hidden' },
  { id: 720008, name: '金刚不坏', icon: 32, text: '刀剑加身，只当挠痒。', state: 'invincible' },
  { id: 720009, name: '幽影', icon: 33, text: '身形若有若无。', state: 'masked' },
  { id: 720010, name: '手麻', icon: 29, text: '使不上劲，连草都拔不动。', state: 'numb' },
  { id: 710001, name: '鼓舞', icon: 36, text: '鼓声一响，攻击提高。', state: 'strengthened' },
  { id: 165001, name: '小黄的陪伴', icon: 34, text: '杀怪经验多一成，生命提高，并自动拾取。', adds: [lifeShare, 500] },
  { id: 165002, name: '赤狐的机灵', icon: 12, text: '杀怪经验多一成，攻击提高，并自动拾取。', adds: [attackShare, 500] },
  { id: 165003, name: '玉兔的祝福', icon: 39, text: '生命提高。', adds: [lifeShare, 1000] },
  { id: 165004, name: '滚滚的力气', icon: 38, text: '攻击提高。', adds: [attackShare, 1000] },
] as const satisfies readonly Buff[]
type BuffName = (typeof buffList)[number]['name']
/** Returns the id of a buff. */
export const buff = idsByName<BuffName>(buffList)

const EXPERIENCE = 3
export const buffs = rows(
  BuffTemplateInfo,
  buffList.map(({ id, name, icon, text, state: effect, experience, adds }: Buff) => ({
    templateId: id,
    name,
    type: experience ? EXPERIENCE : 0,
    script: (experience ? [0, experience] : (adds ?? [])).join(),
    icon: `${icon}`,
    description: text,
    buffEffectId: effect ? state(effect) : 0,
  })),
)
