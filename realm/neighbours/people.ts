import type { MapName } from '../../content/tables/places'
import { commonLink } from '../../src/data/chat/links'
import { TRIGGEREVENTTYPE } from '../../src/data/types/TriggerEventType'
export interface Person {
  name: string
  /** The map on which this neighbour lives. */
  home: MapName
  level: number
  career: number
  careerLevel: number
  /** The name of the guild and the post in it. */
  club?: [name: string, job: number]
  /** Public remarks. */
  sayings: readonly string[]
  /** Answers to players who speak to the neighbour. */
  answers: readonly string[]
  /** A letter to a new friend. */
  letter: string
}

export const clubs: readonly string[] = ['青云阁', '铁衣帮']
const [azure = '', iron = ''] = clubs

/** Answers to common questions of new players. */
const tips: readonly [about: RegExp, tip: string][] = [
  [/装备|武器|兵器/, '好装备都在首领身上，点开打宝，看谁醒着。'],
  [/升级|练级|等级|经验/, '升级？支线、日常一件件做，累了就挂机。'],
  [/战力|变强|打不过/, '先强化，再镶宝石，神兵、坐骑也别饿着。'],
  [/副本|组队/, '副本里点自动匹配，总有人闲着。'],
  [/帮派|帮会/, '点开帮派挑一家申请，大门都开着。'],
  [/铜币|元宝|赚钱/, '护送佳人、每日签到，钱袋子自己会鼓。'],
]
/** Returns an answer if the text is a question about the game, otherwise `undefined`. */
export const tipAbout = (text: string) =>
  /[？?]|哪|怎|何/.test(text) ? tips.find(([about]) => about.test(text))?.[1] : undefined

const toGuilds = commonLink(TRIGGEREVENTTYPE.clubCommonTigger, '去看看')
export const people: readonly Person[] = [
  {
    name: '叶惊鸿',
    home: '望江镇',
    level: 186,
    career: 3,
    careerLevel: 3,
    club: [azure, 4],
    sayings: [
      '一箭封喉，两箭就是手艺退步了。',
      `青云阁收人，只看胆色，不看荷包。${toGuilds}`,
      '今夜风大，宜射箭，忌放风筝。',
    ],
    answers: ['说重点。', '箭比话快，容我想想。', '你的事我记下了，箭记得比我牢。'],
    letter: '既是朋友，往后你的敌人，得先问过我的弓。随信一点盘缠，不必谢。',
  },
  {
    name: '花满蹊',
    home: '望江镇',
    level: 92,
    career: 3,
    careerLevel: 1,
    club: [azure, 2],
    sayings: ['阁里的海棠开了，谁来帮我赶蜜蜂？', '煮了梅子酒，打输的先喝，打赢的洗杯子。'],
    answers: ['慢慢说，茶还热着。', '嗯嗯，我在听，手上在浇花。', '这事呀，等花开了再愁也不迟。'],
    letter: '见信如晤。信封里夹了两片海棠，若只剩铜钱，便是驿卒爱花。',
  },
  {
    name: '石敢当',
    home: '望江镇',
    level: 140,
    career: 1,
    careerLevel: 2,
    club: [iron, 4],
    sayings: [
      '铁衣帮的规矩：先打架，后讲理，最后吃饭！',
      '谁拿了我的枪？那是我晾衣服用的！',
      '演武场三缺一，少一个挨打的。#ac',
    ],
    answers: ['哈哈哈哈！说得好！刚才说什么？', '废话少说，喝酒去！', '有人欺负你？报我名字！不管用就跑！'],
    letter: '兄弟！字写得丑，心是真的！钱拿去买肉！',
  },
  {
    name: '莫小蛮',
    home: '临溪村',
    level: 61,
    career: 2,
    careerLevel: 1,
    club: [iron, 1],
    sayings: ['收烧饼，芝麻的加钱。', '我的炮没有走火，是它自己想出去看看。#ad', '有没有人一起下副本？我负责喊加油。'],
    answers: ['你有吃的吗？', '好呀好呀，先吃饭。', '嘘，帮主睡着了，他打呼噜比我开炮还响。'],
    letter: '我们是朋友啦！这是我攒的零花钱，借你的，要还，还烧饼也行。',
  },
  {
    name: '老算盘',
    home: '临溪村',
    level: 115,
    career: 2,
    careerLevel: 2,
    sayings: ['宝石涨了，人情跌了，老夫两样都囤着。', '一手交钱，一手交货，第三只手请收回去。'],
    answers: ['问价免费，答价三文。', '这笔账嘛，得从长计议，利息从短。', '便宜没好货，好货老夫自己留着。'],
    letter: '小小心意，已入账。朋友二字，老夫记在“不动产”一栏。',
  },
  {
    name: '阿丘',
    home: '青竹林',
    level: 12,
    career: 1,
    careerLevel: 0,
    sayings: [
      '请问望江镇怎么走？我在望江镇。',
      '这头野猪我追了三天，它今天回头了。#ae',
      '大侠们，轻功是先学起跳还是先学落地？',
    ],
    answers: ['前辈！……啊，你也是新来的？', '原来如此！我听不懂，但我记下来了。', '我娘说，江湖上肯回话的都是好人。'],
    letter: '这是我第一次给朋友写信，也是第一次有朋友。里面的钱是我卖野猪牙换的！',
  },
]
