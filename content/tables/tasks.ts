import { TaskTemplateInfo } from '../../src/data/tables/TaskTemplateInfo'
import type { TriggerInfo } from '../../src/data/triggers/TriggerInfo'
import { CATEGORYTYPE } from '../../src/data/types/CategoryType'
import { COPYTYPE } from '../../src/data/types/CopyType'
import { TASKTYPE } from '../../src/data/types/TaskType'
import { careers, equipId } from './equipment'
import { totalExperience } from './levels'
import { wildMonsters } from './monsters'
import { beauties } from './people'
import { rows, upTo } from './rows'
import { say } from './texts'
import { enterCopy, openTab, walkToCollect, walkToMonster, walkToNpc } from './triggers'

const EXPERIENCE = 100002
const COPPER = 100003

// What there is to do. A target is a monster, a find, a dungeon, or the category of a piece to wear; with a third number
// the client counts by itself.

interface Goal {
  targets: number[][]
  /** Leads the player there. */
  go?: TriggerInfo
  condition?: number
}
const talk: Goal = { targets: [] }
const slay = (monster: number, count: number): Goal => ({ targets: [[monster, count]], go: walkToMonster(monster) })
const gather = (find: number, count: number): Goal => ({ targets: [[find, count]], go: walkToCollect(find) })
const wear = (category: number): Goal => ({ targets: [[category, 1]], go: openTab(301) })
const visit = (copy: number): Goal => ({ targets: [[copy, 1]], go: enterCopy(copy) })
const counted = (kind: number, count: number, tab: number): Goal => ({
  targets: [[0, count, kind]],
  go: openTab(tab),
  condition: TASKTYPE.CLIENT_CHECK,
})
const strengthen = (levels: number) => counted(1004, levels, 401)
const stars = (count: number) => counted(1005, count, 301)

// The story: each task brings just the experience that the next one asks for

interface Story {
  level: number
  title: string
  /** Who gives it and who awaits the player afterwards. */
  from: number
  to: number
  goal: Goal
  aim: string
  talk: string
  thanks: string
  award?: (number | { category: number; stage: number; quality: number })[]
}
const { WUQI, YIFU, XIEZI, TOUKUI, KUZI, HUJIAN, JIEZI, SHOUZHUO, XIANGLIAN, ANQI } = CATEGORYTYPE
const starter = (category: number, quality = 2, stage = 1) => ({ category, stage, quality })
const [escort, herbalist, monk, mayor, smith, hostess, teller, fisher, master] = [
  100101, 100102, 100103, 100201, 100202, 100203, 100204, 100205, 100206,
]

const story: Story[] = [
  {
    level: 1,
    title: '林中醒来',
    from: escort,
    to: escort,
    goal: talk,
    aim: '与老镖头交谈',
    talk: '镖丢了，人没了，就剩你我两个喘气的。来，先把家伙拿稳。',
    thanks: '手没抖，是块料。这件兵器归你，别丢镖局的脸。',
    award: [starter(WUQI)],
  },
  {
    level: 2,
    title: '兵器在手',
    from: escort,
    to: escort,
    goal: wear(WUQI),
    aim: '装备一件武器',
    talk: '包袱里那件兵器，佩上试试。江湖上，空手的人说话没人听。',
    thanks: '这才像样。往后刀口舔血的日子，长着呢。',
    award: [starter(YIFU)],
  },
  {
    level: 3,
    title: '狼烟四起',
    from: escort,
    to: escort,
    goal: slay(200101, 5),
    aim: '击败灰狼',
    talk: '狼群闻着血味来了。五只，一只别放过。',
    thanks: '干净利落！去找采药女，她见过劫镖的人。',
    award: [starter(XIEZI)],
  },
  {
    level: 4,
    title: '草药换消息',
    from: herbalist,
    to: herbalist,
    goal: gather(800001, 3),
    aim: '采集止血草',
    talk: '想打听事？先替我采三株止血草。消息也是要本钱的。',
    thanks: '劫镖的人戴着铁面，往南去了。喏，路上备着。',
    award: [200001],
  },
  {
    level: 5,
    title: '竹叶青',
    from: herbalist,
    to: herbalist,
    goal: slay(200102, 6),
    aim: '击败竹叶青',
    talk: '南边小路盘着一窝竹叶青。我抓药，你抓蛇。',
    thanks: '蛇胆归我，路归你。前面桥头有位和尚，脾气怪，心不坏。',
    award: [starter(TOUKUI)],
  },
  {
    level: 6,
    title: '和尚与野猪',
    from: monk,
    to: monk,
    goal: slay(200103, 6),
    aim: '击败偷笋野猪',
    talk: '阿弥陀佛。那几头野猪偷吃贫僧的笋，烦请施主替我……念念经。',
    thanks: '善哉善哉。它们睡得很安详。这条腰带，还有山道上捡的血书，施主都收着。',
    award: [starter(KUZI), 230001],
  },
  {
    level: 8,
    title: '血书',
    from: monk,
    to: mayor,
    goal: slay(200104, 8),
    aim: '击败剪径喽啰',
    talk: '写血书的人，八成栽在剪径喽啰手里。打散他们，把信送去望江镇。',
    thanks: '这字迹……是我派出去的人！少侠，镇上要出大事了。',
    award: [starter(HUJIAN)],
  },
  {
    level: 10,
    title: '初到望江',
    from: mayor,
    to: hostess,
    goal: talk,
    aim: '向客栈老板娘打听',
    talk: '铁面人在镇上露过脸。客栈老板娘眼尖，去问问她。',
    thanks: '铁面？欠我三坛女儿红那个！坐，我慢慢讲。',
    award: [200201],
  },
  {
    level: 11,
    title: '先磨刀',
    from: hostess,
    to: smith,
    goal: talk,
    aim: '拜访铁匠阿牛',
    talk: '就你这身行头？先去找阿牛，他的炉子三天没熄了。',
    thanks: '来得好！这只镯子刚出炉，烫手也得戴。',
    award: [starter(ANQI), starter(SHOUZHUO)],
  },
  {
    level: 12,
    title: '百炼成钢',
    from: smith,
    to: smith,
    goal: strengthen(3),
    aim: '身上装备强化总等级达到三级',
    talk: '铁要打，人要练。挑件顺手的，敲它三回。',
    thanks: '听这声儿！脆！拿去，别说是我白送的。',
    award: [starter(JIEZI), 210001],
  },
  {
    level: 13,
    title: '说书人的线索',
    from: teller,
    to: teller,
    goal: gather(800002, 3),
    aim: '采集竹荪',
    talk: '要听铁面人的来历？老夫嗓子干，采些竹荪来煲汤。',
    thanks: '鲜！话说那铁面人，原是朝廷的锻甲匠……',
    award: [starter(XIANGLIAN)],
  },
  {
    level: 14,
    title: '江边一叟',
    from: teller,
    to: fisher,
    goal: talk,
    aim: '拜访钓叟',
    talk: '铁面寨的水路，只有江边那位钓叟知道。记得别大声。',
    thanks: '嘘……寨门在南，弓手在上，胆子在你身上。',
    award: [200002],
  },
  {
    level: 15,
    title: '夜探寨门',
    from: fisher,
    to: fisher,
    goal: slay(200301, 8),
    aim: '击败寨门弓手',
    talk: '先把寨门那几张弓摘了，箭可不认得好人坏人。',
    thanks: '江风都清净了。再往里，可就没有鱼给你报信了。',
    award: [starter(WUQI, 3, 2)],
  },
  {
    level: 17,
    title: '失落的镖箱',
    from: escort,
    to: escort,
    goal: gather(800004, 4),
    aim: '找回镖局木箱',
    talk: '咱们的镖，就堆在寨子里！箱子上烙着“镇远”二字。',
    thanks: '四箱，一箱不少！镖局的招牌，你给扶起来了。',
    award: [starter(YIFU, 3, 2), 143001],
  },
  {
    level: 19,
    title: '刀手的规矩',
    from: mayor,
    to: mayor,
    goal: slay(200302, 10),
    aim: '击败铁面刀手',
    talk: '寨中刀手十人一队，见面先喊话。你就别喊了。',
    thanks: '好！镇上的狗今晚都没叫。',
    award: [starter(TOUKUI, 3, 2), 181001],
  },
  {
    level: 21,
    title: '万象初窥',
    from: master,
    to: master,
    goal: visit(COPYTYPE.COPY_LONG_WEN),
    aim: '挑战一次万象塔',
    talk: '想赢铁面人，先去万象塔照照自己。塔里那个，比你狠。',
    thanks: '出来时眼神不一样了。很好，没白挨打。',
    award: [401001, 181100],
  },
  {
    level: 23,
    title: '力士拦路',
    from: master,
    to: mayor,
    goal: slay(200303, 10),
    aim: '击败铁面力士',
    talk: '力士皮厚，打他不如绕他。绕不过？那就打。',
    thanks: '听说你把寨墙都打塌了半边？修墙的钱，老朽出！',
    award: [starter(HUJIAN, 4, 2)],
  },
  {
    level: 26,
    title: '铁面之下',
    from: mayor,
    to: mayor,
    goal: slay(220001, 1),
    aim: '击败铁面人',
    talk: '寨子最深处，就是他。少侠，望江镇三百口人，等你回来吃饭。',
    thanks: '面具下面……竟是失踪多年的老铁匠！少侠，镇上欠你一碗热汤。',
    award: [starter(WUQI, 4, 2), 230002, 100101],
  },
  {
    level: 30,
    title: '江湖路远',
    from: mayor,
    to: master,
    goal: talk,
    aim: '拜见传功长老',
    talk: '半张藏宝图，指向落雁坡。临行前，去见见传功长老吧。',
    thanks: '江湖路远，为师送你一句话：打不过，就跑。跑不过，就笑。',
    award: [140100, 140100],
  },
]
const FIRST = 1001
const lastLevel = 35

/** An award of equipment is a row for each career. */
const awardRows = (award: NonNullable<Story['award']>[number]) => {
  const row = { count: 1, qhLevel: 0, quality: 0, career: 0 }
  if (typeof award === 'number') return [{ ...row, templateId: award }]
  if ([SHOUZHUO, JIEZI, XIANGLIAN].some((category) => category === award.category))
    return [{ ...row, templateId: equipId(award) }]
  return careers.map((career) => ({
    ...row,
    templateId: equipId({ ...award, career }),
    quality: award.quality,
    career,
  }))
}
const pay = (templateId: number, count: number) => ({ templateId, count, qhLevel: 0, quality: 0, career: 0 })

type Task = Partial<Parameters<typeof TaskTemplateInfo.write>[1]>
const toTask = (id: number, { title, from, to, goal, aim, ...texts }: Omit<Story, 'level'>): Task => ({
  id,
  title: [title],
  acceptTargetContent: aim,
  targetContent: aim,
  condition: goal.condition ?? 0,
  targets: goal.targets,
  acceptNpcId: from,
  acceptTalkKey: say(`task${id}`, texts.talk),
  submitNpcId: to,
  submitTalkKey: say(`task${id}done`, texts.thanks),
  maxLevel: 999,
  acceptTriggers: goal.go ? [goal.go] : [],
  completeTriggers: [walkToNpc(to)],
  canFly: 1,
})

const main = story.map((task, i): Task => {
  const id = FIRST + i
  const next = story[i + 1]
  const gain = totalExperience(next?.level ?? lastLevel) - totalExperience(task.level)
  return {
    ...toTask(id, task),
    groupId: 1,
    type: TASKTYPE.MAINTASK,
    minLevel: task.level,
    preTaskIds: i ? [id - 1] : [],
    nextTaskIds: next ? [id + 1] : [],
    submitTriggers: next ? [walkToNpc(next.from)] : [],
    awards: [pay(EXPERIENCE, gain), pay(COPPER, task.level * 1000), ...(task.award ?? []).flatMap(awardRows)],
  }
})

// Career levels: their tasks have ascending ids, and the hundreds of the player's level are the career level

interface CareerTask extends Omit<Story, 'level' | 'from' | 'to'> {
  career: number
}
const career: CareerTask[] = [
  {
    career: 1,
    title: '筋骨之试',
    goal: slay(200601, 20),
    aim: '击败守冢石人',
    talk: '一转练筋骨。古剑冢的石人不会疼，你会。',
    thanks: '骨头响了，是好事。',
  },
  {
    career: 1,
    title: '破军之令',
    goal: slay(220101, 1),
    aim: '击败血目狼王',
    talk: '狼王的一声嚎，能把腿吓软。你的腿，为师看着呢。',
    thanks: '一转已成！今后，江湖人要叫你一声师傅了。',
    award: [141601],
  },
  {
    career: 2,
    title: '真气之试',
    goal: slay(200901, 30),
    aim: '击败龙脊巨蟒',
    talk: '二转练真气。巨蟒吐纳百年，你偷它一口。',
    thanks: '气沉丹田，不错不错。',
  },
  {
    career: 2,
    title: '蛟龙之珠',
    goal: slay(220102, 1),
    aim: '击败独角蛟',
    talk: '独角蛟嘴里含着珠子，你去，请它吐出来。',
    thanks: '二转已成！掌门说，想见见你。',
    award: [141602],
  },
  {
    career: 3,
    title: '星宿之试',
    goal: stars(10),
    aim: '身上装备总星数达到十星',
    talk: '三转练的是缘分。身上无星光，天罡不收。',
    thanks: '十点星光，够照一段夜路。',
  },
  {
    career: 3,
    title: '千锤之试',
    goal: strengthen(100),
    aim: '身上装备强化总等级达到一百级',
    talk: '一百锤下去，铁都开窍了，何况是你。',
    thanks: '好，好，好。三声好，给三转。',
  },
  {
    career: 3,
    title: '无双',
    goal: slay(220104, 1),
    aim: '击败千年石将',
    talk: '最后一关。石将守了一千年，就等一个能让他倒下的人。',
    thanks: '三转已成！为师没什么可教的了，倒是想跟你学学。',
    award: [141603],
  },
]
/** So that the tasks about stars and strengthening have the ids by which the client knows them. */
const FIRST_CAREER = TASKTYPE.STAR_ID - career.findIndex(({ title }) => title === '星宿之试')
/** The highest id of each career level, as the cost table tells it. */
export const lastCareerTasks = upTo(3).map(
  (level) => FIRST_CAREER + career.findLastIndex((task) => task.career === level),
)
const careerTasks = career.map((task, i): Task => {
  const id = FIRST_CAREER + i
  const isIn = (other?: CareerTask) => other?.career === task.career
  return {
    ...toTask(id, { ...task, from: master, to: master }),
    groupId: 1000 + task.career,
    type: TASKTYPE.CAREERTASK,
    minLevel: task.career * 100,
    preTaskIds: isIn(career[i - 1]) ? [id - 1] : [],
    nextTaskIds: isIn(career[i + 1]) ? [id + 1] : [],
    submitTriggers: [walkToNpc(master)],
    awards: [pay(COPPER, task.career * 100_000), ...(task.award ?? []).flatMap(awardRows)],
  }
})

// Beside the story

const branches: Story[] = [
  {
    level: 11,
    title: '阿牛的矿石',
    from: smith,
    to: smith,
    goal: gather(800003, 5),
    aim: '开采寒铁矿',
    talk: '寨子里有寒铁矿，敲五块回来，少不了你的。',
    thanks: '冰手！正宗！',
    award: [240401, 210001],
  },
  {
    level: 25,
    title: '三坛女儿红',
    from: hostess,
    to: hostess,
    goal: slay(200304, 6),
    aim: '击败黑衣刺客',
    talk: '那几个黑衣人喝了我的酒，翻窗跑了。你替我……收账。',
    thanks: '连本带利！姐姐请你喝一盅。',
    award: [200201, 200201],
  },
  {
    level: 35,
    title: '钓叟的愿望',
    from: fisher,
    to: fisher,
    goal: slay(200401, 10),
    aim: '击败落雁恶狼',
    talk: '恶狼把雁都吓跑了，没有雁，江上多寂寞。',
    thanks: '听，雁回来了。',
    award: [186003, 186003],
  },
]
const branchTasks = branches.map(
  (task, i): Task => ({
    ...toTask(2001 + i, task),
    groupId: 2001 + i,
    type: TASKTYPE.BRANCHTASK,
    minLevel: task.level,
    awards: [
      pay(EXPERIENCE, Math.round((totalExperience(task.level + 1) - totalExperience(task.level)) / 2)),
      ...(task.award ?? []).flatMap(awardRows),
    ],
  }),
)

// Rings of ten: the first task opens the ring, the others are its rounds for players of some level

const rings = [
  {
    first: TASKTYPE.DAILYTASK_PRE_ID,
    type: TASKTYPE.DAILYTASK,
    level: 12,
    title: '江湖轶事',
    npc: teller,
    talk: '今日的江湖，又有新鲜事。替老夫去瞧瞧，回来好编下一回。',
  },
  {
    first: TASKTYPE.CLUBTASK_PRE_ID,
    type: TASKTYPE.CLUBTASK,
    level: 15,
    title: '帮派建设',
    npc: mayor,
    talk: '帮派要立足，一砖一瓦都得有人搬。',
  },
  {
    first: 150000,
    type: TASKTYPE.XUANSHANGTASK,
    level: 18,
    title: '悬赏告示',
    npc: hostess,
    talk: '墙上又贴了新告示，赏钱不少，敢不敢揭？',
  },
]
const ringTasks = rings.flatMap(({ first, type, level, title, npc, talk: words }) => {
  const texts = { title, from: npc, to: npc, talk: words, thanks: '辛苦了，歇口气，还有下一件。' }
  const opening = {
    ...toTask(first, { ...texts, goal: talk, aim: `了解${title}` }),
    groupId: first,
    type,
    minLevel: level,
  }
  const rounds = wildMonsters.map((monster, i) => {
    const task = toTask(first + 1 + i, { ...texts, goal: slay(monster.id, 10), aim: `击败${monster.name}` })
    const last = (wildMonsters[i + 1]?.level ?? 1000) - 1
    return {
      ...task,
      groupId: first + 1,
      type,
      minLevel: Math.max(level, monster.level),
      maxLevel: last,
      preTaskIds: [first],
      is_A_Accept: true,
      is_A_Submit: true,
    }
  })
  return [opening, ...rounds.filter(({ minLevel, maxLevel }) => minLevel <= maxLevel)]
})

const escorts = TASKTYPE.HUSONGTASKS.map(
  (id, i): Task => ({
    ...toTask(id, {
      title: '护送佳人',
      from: 100510,
      to: 100309,
      goal: talk,
      aim: `护送${beauties[i]?.name}前往临溪村`,
      talk: '山高路远，有劳少侠。',
      thanks: '一路平安，多谢少侠。',
    }),
    groupId: 800001,
    type: TASKTYPE.HUSONGTASK,
    minLevel: 13,
    awards: [pay(EXPERIENCE, 10_000 * (i + 1)), pay(COPPER, 10_000 * (i + 1))],
  }),
)
const goldTouches = [TASKTYPE.DIANJIN_TASK1, TASKTYPE.DIANJIN_TASK2].map(
  (id): Task => ({
    ...toTask(id, {
      title: '点石成金',
      from: teller,
      to: teller,
      goal: slay(200302, 20),
      aim: '击败铁面刀手',
      talk: '传说寨中有块石头，点什么什么成金。',
      thanks: '原来点的是你的拳头。',
    }),
    groupId: id,
    type: TASKTYPE.GOLDTASK,
    minLevel: 20,
    awards: [pay(COPPER, 200_000)],
  }),
)

/** The story begins with the first row. */
export const tasks = rows(TaskTemplateInfo, [
  ...[main, branchTasks, careerTasks, ringTasks].flat(),
  ...[escorts, goldTouches].flat(),
])
