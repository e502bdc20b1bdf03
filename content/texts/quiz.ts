interface Question {
  text: string
  /** The first option is correct. The table mixes them. */
  options: [right: string, ...wrong: string[]]
}

/** Each has a single answer in a few signs, because players of the guild's quiz type it without seeing the options. */
const questions: Question[] = [
  { text: '“十步杀一人，千里不留行”出自哪位诗人？', options: ['李白', '杜甫', '王维', '白居易'] },
  { text: '兵器中被称为“百兵之君”的是？', options: ['剑', '刀', '枪', '棍'] },
  { text: '兵器中被称为“百兵之王”的是？', options: ['枪', '剑', '戟', '鞭'] },
  { text: '成语“百步穿杨”说的是哪种本领？', options: ['射箭', '使枪', '轻功', '暗器'] },
  { text: '“风萧萧兮易水寒”是为谁送行？', options: ['荆轲', '聂政', '专诸', '豫让'] },
  { text: '太极图中黑白相抱，二者称为？', options: ['阴阳', '乾坤', '日月', '水火'] },
  { text: '“文房四宝”中，磨墨用的是？', options: ['砚', '笔', '纸', '镇纸'] },
  { text: '五行之中，能克火的是？', options: ['水', '木', '土', '金'] },
  { text: '“桃园三结义”中年纪最小的是？', options: ['张飞', '关羽', '刘备', '赵云'] },
  { text: '端午节吃粽子，相传是为了纪念谁？', options: ['屈原', '伍子胥', '介子推', '孔子'] },
  { text: '古人把一昼夜分成十二个什么？', options: ['时辰', '更', '刻', '旬'] },
  { text: '“三更”是十二时辰中的哪一个？', options: ['子时', '丑时', '寅时', '亥时'] },
  { text: '“破釜沉舟”的主人公是？', options: ['项羽', '刘邦', '韩信', '曹操'] },
  { text: '中秋赏月，月中砍树的人是？', options: ['吴刚', '后羿', '夸父', '刑天'] },
  { text: '替父从军的女子是？', options: ['花木兰', '穆桂英', '梁红玉', '樊梨花'] },
  { text: '茶圣是哪一位？', options: ['陆羽', '苏轼', '欧阳修', '米芾'] },
  { text: '棋盘上写着“楚河汉界”的是哪种棋？', options: ['象棋', '围棋', '五子棋', '跳棋'] },
  { text: '古人把二十岁的男子称作什么？', options: ['弱冠', '而立', '不惑', '知命'] },
  { text: '唐代以飞快旋转闻名的舞，叫什么？', options: ['胡旋舞', '剑器舞', '绿腰舞', '霓裳舞'] },
  { text: '“四大发明”中，为航船指路的是？', options: ['指南针', '造纸术', '印刷术', '火药'] },
]

const FIRST_ID = 300_010
/** The ids of questions and options are also the keys of their texts. */
export const quiz = questions.map(({ text, options }, i) => {
  const id = FIRST_ID + i * 10
  return { id, text, options: options.map((option, k) => ({ id: id + k + 1, text: option })), right: id + 1 }
})
export const quizTexts: Record<string, string> = Object.fromEntries(
  quiz.flatMap(({ id, text, options }) => [[id, text], ...options.map((option) => [option.id, option.text])]),
)
