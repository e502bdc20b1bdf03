import type { TriggerInfo } from '../../src/data/triggers/TriggerInfo'
import { CATEGORYTYPE } from '../../src/data/types/CategoryType'
import { COPYTYPE } from '../../src/data/types/CopyType'
import { aBag } from './drops'
import { find } from './finds'
import { type Goal, gather, joinGuild, slay, strengthen, talk, visit, wear } from './goals'
import { type GoodName, item } from './goods'
import { guide, guideSoon } from './guides'
import type { PersonName } from './people'
import { arrivals, places } from './places'
import { darken, flyInto, leapToCollect, ride, rideBoat } from './triggers'

export interface Story {
  level: number
  title: string
  /** The people who give the task and who end it. */
  from: PersonName
  to: PersonName
  goal: Goal
  aim: string
  talk: string
  thanks: string
  award?: readonly (GoodName | { category: number; stage: number; quality: number })[]
  /** The id of an additional drop bag. */
  bag?: number
  /**
   * Triggers after the final dialog. Don't start a guide at a level that opens a function, because its announcement
   * would cover the guide.
   */
  after?: readonly TriggerInfo[]
}

const { WUQI, YIFU, XIEZI, TOUKUI, KUZI, HUJIAN, JIEZI, SHOUZHUO, XIANGLIAN, ANQI } = CATEGORYTYPE
/** A row of the triggers table: the cut-scene on the coast. */
export const PIRATES_COME = 602
/** Better than the equipment of a new role. */
const starter = (category: number, quality = 3, stage = 1) => ({ category, stage, quality })
/**
 * The main story in its order, which gives its tasks their ids from 1001 on; `journey.ts` continues it.
 */
export const story = [
  {
    level: 1,
    title: '林中醒来',
    from: '老镖头',
    to: '老镖头',
    goal: talk,
    aim: '与老镖头交谈',
    // New players have this task already, so the story begins with its final dialog.
    talk: '醒了？命硬。过来说话。',
    thanks: '醒了？镖丢了，人没了，就剩你我两个喘气的。这件兵器归你，手别抖，路还长。',
    award: [starter(WUQI)],
  },
  {
    level: 2,
    title: '兵器在手',
    from: '老镖头',
    to: '老镖头',
    goal: { ...wear(WUQI), opening: guide('weapon') },
    aim: '装备一件武器',
    talk: '包袱里那件兵器，佩上试试。你手里这件，吓唬麻雀还行。',
    thanks: '这才像样。往后刀口舔血的日子，长着呢。',
    award: [starter(YIFU)],
  },
  {
    level: 3,
    title: '狼烟四起',
    from: '老镖头',
    to: '老镖头',
    goal: slay('灰狼', 5),
    aim: '击败灰狼',
    talk: '狼群闻着血味来了。五只，一只别放过。',
    thanks: '干净利落！去找采药女，她见过劫镖的人。',
    award: [starter(XIEZI)],
  },
  {
    level: 4,
    title: '草药换消息',
    from: '采药女',
    to: '采药女',
    goal: gather('止血草', 3),
    aim: '采集止血草',
    talk: '想打听事？先替我采三株止血草。消息也是要本钱的。',
    thanks: '劫镖的人戴着铁面，往东去了。喏，路上备着。对了，驿差捎来你一封信。',
    award: ['小还丹'],
    after: guide('letter'),
  },
  {
    level: 5,
    title: '竹叶青',
    from: '采药女',
    to: '采药女',
    goal: slay('竹叶青', 6),
    aim: '击败竹叶青',
    talk: '南边小路盘着一窝竹叶青。我抓药，你抓蛇。',
    thanks: '蛇胆归我，路归你。前面桥头有位和尚，脾气怪，心不坏。',
    award: [starter(TOUKUI)],
  },
  {
    level: 6,
    title: '和尚与野猪',
    from: '竹林僧',
    to: '竹林僧',
    goal: slay('偷笋野猪', 6),
    aim: '击败偷笋野猪',
    talk: '阿弥陀佛。那几头野猪偷吃贫僧的笋，烦请施主替我……念念经。',
    thanks: '善哉善哉。它们睡得很安详。这条腰带，还有山道上捡的血书，施主都收着。',
    award: [starter(KUZI), '血书'],
  },
  {
    level: 7,
    title: '头一回上马',
    from: '竹林僧',
    to: '马夫',
    goal: { ...talk, end: ride },
    aim: '骑马去见马夫',
    talk: '望江镇路远，施主这双脚要起泡的。骑贫僧的马去，路口有位马夫，让他教你两手。',
    thanks: '没摔下来？有出息！马归你了，草料自备。今日的签到礼领了没有？',
    award: ['小还丹'],
    after: guide('signing'),
  },
  {
    level: 8,
    title: '血书',
    from: '马夫',
    to: '镇长',
    goal: slay('剪径喽啰', 8),
    aim: '击败剪径喽啰',
    talk: '这血书哪来的？写信的人，八成栽在剪径喽啰手里。打散他们，把信送去望江镇。',
    thanks: '这字迹……是我派出去的人！少侠，镇上要出大事了。',
    award: [starter(HUJIAN)],
  },
  {
    level: 10,
    title: '初到望江',
    from: '镇长',
    to: '客栈老板娘',
    goal: talk,
    aim: '向客栈老板娘打听',
    talk: '铁面人在镇上露过脸。客栈老板娘眼尖，去问问她。',
    thanks: '铁面？欠我三坛女儿红那个！坐，我慢慢讲。',
    award: ['女儿红'],
  },
  {
    level: 11,
    title: '先磨刀',
    from: '客栈老板娘',
    to: '铁匠阿牛',
    goal: talk,
    aim: '拜访铁匠阿牛',
    talk: '就你这身行头？先去找阿牛，他的炉子三天没熄了。',
    thanks: '来得好！这只镯子刚出炉，烫手也得戴。余下的废料丢进炉里，喂你的神兵。',
    award: [starter(ANQI), starter(SHOUZHUO), '熔炼丹'],
    after: guide('smelting'),
  },
  {
    level: 12,
    title: '百炼成钢',
    from: '铁匠阿牛',
    to: '铁匠阿牛',
    goal: { ...strengthen(3), opening: guideSoon('forge') },
    aim: '强化总等级达到三级',
    talk: '铁要打，人要练。挑件顺手的，敲它三回。',
    thanks: '听这声儿！脆！拿去，别说是我白送的。',
    award: [starter(JIEZI), '洗炼石'],
  },
  {
    level: 13,
    title: '说书人的线索',
    from: '说书先生',
    to: '说书先生',
    // On the other bank of the stream
    goal: { ...gather('竹荪', 3), opening: [leapToCollect(find('竹荪'), 24, { x: 1580, y: 1540 })] },
    aim: '采集竹荪',
    talk: '要听铁面人的来历？老夫嗓子干，采些竹荪来煲汤。',
    thanks: '鲜！话说那铁面人，原是朝廷的锻甲匠……',
    award: [starter(XIANGLIAN)],
  },
  {
    level: 14,
    title: '江边一叟',
    from: '说书先生',
    to: '钓叟',
    goal: talk,
    aim: '拜访钓叟',
    talk: '铁面寨的水路，只有江边那位钓叟知道。记得别大声。',
    thanks: '嘘……寨门在南，弓手在上，胆子在你身上。',
    award: ['大还丹'],
  },
  {
    level: 15,
    title: '听潮湾',
    from: '钓叟',
    to: '钓叟',
    goal: { ...slay('海盗', 5), opening: [darken(2000, '江上起雾了，船家解开缆绳……'), rideBoat] },
    aim: '击败海盗',
    talk: '海盗抢了老夫一船鱼。船在岸边等着，你替我去讨个说法。',
    thanks: '鱼是臭了，这口气总算顺了。',
    award: ['女儿红'],
  },
  {
    level: 16,
    title: '炮声又起',
    from: '钓叟',
    to: '钓叟',
    goal: { ...slay('海盗炮手', 5), opening: [flyInto(places.boatRide, arrivals.coast, PIRATES_COME)] },
    aim: '击败海盗炮手',
    talk: '听见没有？他们把炮也搬上岸了，鱼都吓得不咬钩。',
    thanks: '安静了。嘘，咬钩了……',
    award: ['女儿红', '洗炼石'],
  },
  {
    level: 17,
    title: '夜探寨门',
    from: '钓叟',
    to: '钓叟',
    goal: slay('寨门弓手', 8),
    aim: '击败寨门弓手',
    talk: '先把寨门那几张弓摘了，箭可不认得好人坏人。',
    thanks: '江风都清净了。再往里，可就没有鱼给你报信了。',
    award: [starter(WUQI, 3, 2)],
  },
  {
    level: 18,
    title: '失落的镖箱',
    from: '老镖头',
    to: '老镖头',
    goal: gather('镖局木箱', 4),
    aim: '找回镖局木箱',
    talk: '咱们的镖，就堆在寨子里！箱子上烙着“镇远”二字。',
    thanks: '四箱，一箱不少！镖局的招牌，你给扶起来了。看门的小黄非要跟你走，喏，它的零嘴。',
    award: [starter(YIFU, 3, 2), '离线挂机卡', '灵宠零嘴'],
    after: guide('pet'),
  },
  {
    level: 19,
    title: '刀手的规矩',
    from: '镇长',
    to: '镇长',
    goal: slay('铁面刀手', 10),
    aim: '击败铁面刀手',
    talk: '寨中刀手十人一队，见面先喊话。你就别喊了。',
    thanks: '好！镇上的狗今晚都没叫。你行囊里那几道龙纹，也该嵌到兵器上了。',
    award: [starter(TOUKUI, 3, 2), '装备寻宝令'],
    after: guide('pattern'),
  },
  {
    level: 21,
    title: '万象初窥',
    from: '传功长老',
    to: '传功长老',
    goal: { ...visit(COPYTYPE.COPY_LONG_WEN), opening: guide('tower') },
    aim: '挑战一次万象塔',
    talk: '想赢铁面人，先去万象塔照照自己。塔里那个，比你狠。',
    thanks: '出来时眼神不一样了。很好，没白挨打。',
    award: ['龙纹精华', '龙纹寻宝令'],
  },
  {
    level: 23,
    title: '力士拦路',
    from: '传功长老',
    to: '镇长',
    goal: slay('铁面力士', 10),
    aim: '击败铁面力士',
    talk: '力士皮厚，打他不如绕他。绕不过？那就打。',
    thanks: '听说你把寨墙都打塌了半边？修墙的钱，老朽出！',
    award: [starter(HUJIAN, 4, 2)],
  },
  {
    level: 26,
    title: '铁面之下',
    from: '镇长',
    to: '镇长',
    goal: slay('铁面人', 1),
    aim: '击败铁面人',
    talk: '寨子最深处，就是他。少侠，望江镇三百口人，等你回来吃饭。',
    thanks: '面具下面……竟是失踪多年的老铁匠！少侠，这碗热汤，全镇凑的。往后你就是望江镇的贵宾。',
    award: [starter(WUQI, 4, 2), '半张藏宝图', '江湖行囊', '一碗热汤'],
    after: guide('trial'),
  },
  {
    level: 30,
    title: '江湖路远',
    from: '镇长',
    to: '传功长老',
    goal: talk,
    aim: '拜见传功长老',
    talk: '半张藏宝图，指向落雁坡。临行前，去见见传功长老吧。',
    thanks: '江湖路远，为师送你一句话：打不过，就跑。跑不过，就笑。',
    award: ['破境金丹', '破境金丹', '绝学残页'],
    after: guide('manual'),
  },
] as const satisfies readonly Story[]

/** Side stories, which players can do in any order. */
export const branches: Story[] = [
  {
    level: 11,
    title: '阿牛的矿石',
    from: '铁匠阿牛',
    to: '铁匠阿牛',
    goal: gather('寒铁矿', 5),
    aim: '开采寒铁矿',
    talk: '寨子里有寒铁矿，敲五块回来，少不了你的。',
    thanks: '冰手！正宗！',
    award: ['锻造精铁', '洗炼石'],
  },
  {
    level: 20,
    title: '坛子会走路',
    from: '客栈老板娘',
    to: '客栈老板娘',
    goal: visit(COPYTYPE.COMMON_START),
    aim: '前往塔底酒窖',
    talk: '我藏在万象塔底的酒，半夜自己滚来滚去。你去看看，酒留下，鬼赶走。',
    thanks: '原来是镇塔灵兽馋酒！怪不得它打嗝带火星。',
    award: ['女儿红', '洗炼石'],
  },
  {
    level: 25,
    title: '三坛女儿红',
    from: '客栈老板娘',
    to: '客栈老板娘',
    goal: slay('黑衣刺客', 6),
    aim: '击败黑衣刺客',
    talk: '那几个黑衣人喝了我的酒，翻窗跑了。你替我……收账。',
    thanks: '连本带利！姐姐请你喝一盅。',
    award: ['女儿红', '女儿红'],
  },
  {
    level: 35,
    title: '钓叟的愿望',
    from: '钓叟',
    to: '钓叟',
    goal: slay('落雁恶狼', 10),
    aim: '击败落雁恶狼',
    talk: '恶狼把雁都吓跑了，没有雁，江上多寂寞。',
    thanks: '听，雁回来了。',
    award: ['小飞鞋', '小飞鞋'],
  },
  {
    level: 12,
    title: '拜个山头',
    from: '镇长',
    to: '镇长',
    goal: joinGuild,
    aim: '加入一个帮派',
    talk: '一个人打架叫斗殴，一群人打架叫江湖。镇上有两家帮派收人，去瞧瞧？',
    thanks: '好！往后有人替你撑腰，也有人等你去撑腰。这箱子是他们托我转交的。',
    bag: aBag([item('小飞鞋'), 3], [item('洗炼石'), 3], [item('女儿红'), 2]),
  },
  {
    level: 13,
    title: '稻草人挪窝',
    from: '老农',
    to: '老农',
    goal: slay('稻草人', 4),
    aim: '击败稻草人',
    talk: '田里的稻草人半夜自己挪了窝，还冲我笑。替我放倒它们，我要亲耳听见四声响。',
    thanks: '一、二、三、四。今晚我敢起夜了。',
    award: ['小还丹', '小还丹'],
  },
]
