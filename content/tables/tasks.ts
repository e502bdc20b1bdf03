import { TaskTemplateInfo } from '../../src/data/tables/TaskTemplateInfo'
import { TASKTYPE } from '../../src/data/types/TaskType'
import { copper, experience, insight } from './currencies'
import { CAREER_LEVELS, careers, equipId, jewellery } from './equipment'
import { slay, stars, strengthen, talk } from './goals'
import { item } from './goods'
import { journey } from './journey'
import { totalExperience } from './levels'
import { wildMonsters } from './monsters'
import { beauties, type PersonName, person } from './people'
import { idsByName, type Row, rows, upTo } from './rows'
import { branches, type Story, story } from './story'
import { addText } from './texts'
import { walkToNpc } from './triggers'

// The story. In the first lands, each task brings exactly the experience that the next one needs; later tasks bring
// half of it

const FIRST_ID = 1001
const mainStory = [...story, ...journey]
export type StoryTitle = (typeof mainStory)[number]['title']
/** Returns the id of a task of the main story. */
export const storyTask = idsByName<StoryTitle>(mainStory.map(({ title }, i) => ({ id: FIRST_ID + i, name: title })))
/** Below this level, players walk, so that they get to know the land. */
const FLIGHT_LEVEL = 10

/** Returns the rows of a reward. Equipment has one for each career. */
const awardRows = (award: NonNullable<Story['award']>[number]) => {
  const row = { count: 1, qhLevel: 0, quality: 0, career: 0 }
  if (typeof award === 'string') return [{ ...row, templateId: item(award) }]
  if (jewellery.includes(award.category)) return [{ ...row, templateId: equipId(award) }]
  return careers.map((career) => ({
    ...row,
    templateId: equipId({ ...award, career }),
    quality: award.quality,
    career,
  }))
}
const pay = (templateId: number, count: number) => ({ templateId, count, qhLevel: 0, quality: 0, career: 0 })

type Task = Row<typeof TaskTemplateInfo>
const toTask = (id: number, { title, from, to, goal, aim, ...texts }: Omit<Story, 'level'>): Task => ({
  id,
  title: [title],
  acceptTargetContent: aim,
  targetContent: aim,
  condition: goal.condition ?? 0,
  targets: goal.targets,
  acceptNpcId: person(from),
  acceptTalkKey: addText(`task${id}`, texts.talk),
  submitNpcId: person(to),
  submitTalkKey: addText(`task${id}done`, texts.thanks),
  maxLevel: 999,
  acceptTriggers: goal.opening ?? (goal.go ? [goal.go] : []),
  progressTriggers: goal.opening && goal.go ? [goal.go] : [],
  completeTriggers: [goal.end ?? walkToNpc(person(to))],
  canFly: 1,
})

const main = mainStory.map((task: Story, i): Task => {
  const id = FIRST_ID + i
  const next = mainStory[i + 1]
  const way = totalExperience(next?.level ?? task.level + 1) - totalExperience(task.level)
  const gain = i < story.length ? way : Math.round(way / 2)
  return {
    ...toTask(id, task),
    groupId: 1,
    type: TASKTYPE.MAINTASK,
    minLevel: task.level,
    canFly: Number(task.level >= FLIGHT_LEVEL),
    preTaskIds: i ? [id - 1] : [],
    nextTaskIds: next ? [id + 1] : [],
    submitTriggers: [...(task.after ?? []), ...(next ? [walkToNpc(person(next.from))] : [])],
    awards: [pay(experience, gain), pay(copper, task.level * 1000), ...(task.award ?? []).flatMap(awardRows)],
  }
})

// Career levels. The ids of their tasks ascend, and the hundreds of the required level are the career level

interface CareerTask extends Omit<Story, 'level' | 'from' | 'to'> {
  career: number
}
const career: CareerTask[] = [
  {
    career: 1,
    title: '筋骨之试',
    goal: slay('守冢石人', 20),
    aim: '击败守冢石人',
    talk: '一转练筋骨。古剑冢的石人不会疼，你会。',
    thanks: '骨头响了，是好事。',
  },
  {
    career: 1,
    title: '破军之令',
    goal: slay('蛛后', 1),
    aim: '击败蛛后',
    talk: '蛛后的丝缠上来，腿先软了。你的腿，为师看着呢。',
    thanks: '一转已成！今后，江湖人要叫你一声师傅了。',
    award: ['一转信物'],
  },
  {
    career: 2,
    title: '真气之试',
    goal: slay('赤脊蜥', 30),
    aim: '击败赤脊蜥',
    talk: '二转练真气。赤脊蜥一口热气憋三天，你学着点。',
    thanks: '气沉丹田，不错不错。',
  },
  {
    career: 2,
    title: '战象之牙',
    goal: slay('披甲战象', 1),
    aim: '击败披甲战象',
    talk: '那头战象，牙比你人还长。你去，请它让一让。',
    thanks: '二转已成！掌门说，想见见你。',
    award: ['二转信物'],
  },
  {
    career: 3,
    title: '星宿之试',
    goal: stars(10),
    aim: '装备总星数达到十星',
    talk: '三转练的是缘分。身上无星光，天罡不收。',
    thanks: '十点星光，够照一段夜路。',
  },
  {
    career: 3,
    title: '千锤之试',
    goal: strengthen(100),
    aim: '强化总等级达到一百',
    talk: '一百锤下去，铁都开窍了，何况是你。',
    thanks: '好，好，好。三声好，给三转。',
  },
  {
    career: 3,
    title: '无双',
    goal: slay('大元帅', 1),
    aim: '击败大元帅',
    talk: '最后一关。大元帅一生不败，就等一个能让他倒下的人。',
    thanks: '三转已成！为师没什么可教的了，倒是想跟你学学。',
    award: ['三转信物'],
  },
]
/** Chosen so that the tasks about stars and strengthening get the ids that the client expects. */
const FIRST_CAREER = TASKTYPE.STAR_ID - career.findIndex(({ title }) => title === '星宿之试')
/** The last task of each career level, for the cost table. */
export const lastCareerTasks = upTo(CAREER_LEVELS).map(
  (level) => FIRST_CAREER + career.findLastIndex((task) => task.career === level),
)
/** All in one group, so that players cannot start in the middle. */
const CAREER_GROUP = 1000
const careerTasks = career.map((task, i): Task => {
  const id = FIRST_CAREER + i
  const isIn = (other?: CareerTask) => other?.career === task.career
  return {
    ...toTask(id, { ...task, from: '传功长老', to: '传功长老' }),
    groupId: CAREER_GROUP,
    type: TASKTYPE.CAREERTASK,
    minLevel: task.career * 100,
    preTaskIds: isIn(career[i - 1]) ? [id - 1] : [],
    nextTaskIds: isIn(career[i + 1]) ? [id + 1] : [],
    submitTriggers: [walkToNpc(person('传功长老'))],
    awards: [
      pay(copper, task.career * 100_000),
      pay(insight, task.career * 2000),
      ...(task.award ?? []).flatMap(awardRows),
    ],
  }
})

// Side stories

const branchTasks = branches.map(
  (task, i): Task => ({
    ...toTask(2001 + i, task),
    groupId: 2001 + i,
    type: TASKTYPE.BRANCHTASK,
    minLevel: task.level,
    awards: [
      pay(experience, Math.round((totalExperience(task.level + 1) - totalExperience(task.level)) / 2)),
      pay(insight, task.level * 20),
      ...(task.award ?? []).flatMap(awardRows),
    ],
    dropBagId: task.bag ?? 0,
  }),
)

// Rings of ten tasks. The first one opens the ring, the others are its rounds for certain levels

interface Ring {
  /** The id of the first task. */
  first: number
  type: number
  level: number
  title: string
  npc: PersonName
  talk: string
}
const rings: Ring[] = [
  {
    first: TASKTYPE.DAILYTASK_PRE_ID,
    type: TASKTYPE.DAILYTASK,
    level: 12,
    title: '江湖轶事',
    npc: '说书先生',
    talk: '今日的江湖，又有新鲜事。替老夫去瞧瞧，回来好编下一回。',
  },
  {
    first: TASKTYPE.CLUBTASK_PRE_ID,
    type: TASKTYPE.CLUBTASK,
    level: 15,
    title: '帮派建设',
    npc: '镇长',
    talk: '帮派要立足，一砖一瓦都得有人搬。',
  },
  {
    first: 150000,
    type: TASKTYPE.XUANSHANGTASK,
    level: 18,
    title: '悬赏告示',
    npc: '客栈老板娘',
    talk: '墙上又贴了新告示，赏钱不少，敢不敢揭？',
  },
]
const ringTasks = rings.flatMap(({ first, type, level, title, npc, talk: words }) => {
  // Shown before the first round. The rounds themselves end without a dialog.
  const texts = { title, from: npc, to: npc, talk: words, thanks: '一件一件来。头一件，这就去办。' }
  const opening = {
    ...toTask(first, { ...texts, goal: talk, aim: `了解${title}` }),
    groupId: first,
    type,
    minLevel: level,
  }
  const rounds = wildMonsters.map((monster, i) => {
    const task = toTask(first + 1 + i, { ...texts, goal: slay(monster.name, 10), aim: `击败${monster.name}` })
    const last = (wildMonsters[i + 1]?.level ?? 1000) - 1
    return {
      ...task,
      groupId: first + 1,
      type,
      minLevel: Math.max(level, monster.level),
      maxLevel: last,
      preTaskIds: [first],
      // Nobody offers a round. It starts and ends automatically.
      acceptNpcId: 0,
      completeTriggers: [],
      is_A_Accept: true,
      is_A_Submit: true,
    }
  })
  return [opening, ...rounds.filter(({ minLevel, maxLevel }) => minLevel <= maxLevel)]
})

const escorts = TASKTYPE.HUSONGTASKS.map(
  (id, i): Task => ({
    ...toTask(id, {
      title: beauties[i]?.name ?? '',
      from: '云娘',
      to: '临溪镖头',
      goal: talk,
      aim: `护送${beauties[i]?.name}前往临溪村`,
      talk: '山高路远，有劳少侠。',
      thanks: '一路平安，多谢少侠。',
    }),
    groupId: 800001,
    type: TASKTYPE.HUSONGTASK,
    minLevel: 13,
    awards: [pay(experience, 10_000 * (i + 1)), pay(copper, 10_000 * (i + 1))],
  }),
)
const goldTouches = (
  [
    [TASKTYPE.DIANJIN_TASK1, '铁面刀手'],
    [TASKTYPE.DIANJIN_TASK2, '藤牌手'],
  ] as const
).map(
  ([id, name]): Task => ({
    ...toTask(id, {
      title: '点石成金',
      from: '说书先生',
      to: '说书先生',
      goal: slay(name, 20),
      aim: `击败${name}`,
      talk: '传说寨中有块石头，点什么什么成金。',
      thanks: '原来点的是你的拳头。',
    }),
    groupId: id,
    type: TASKTYPE.GOLDTASK,
    minLevel: 20,
    awards: [pay(copper, 200_000)],
  }),
)

/** The first row must be the start of the story. */
export const tasks = rows(TaskTemplateInfo, [
  ...[main, branchTasks, careerTasks, ringTasks].flat(),
  ...[escorts, goldTouches].flat(),
])
