interface Question {
  text: string
  /** The first option is correct. The table mixes them. */
  options: [right: string, ...wrong: string[]]
}

/** The questions of the quiz. */
const questions: Question[] = [
  { text: '“十步杀一人，千里不留行”出自哪位诗人？', options: ['李白', '杜甫', '王维', '白居易'] },
  { text: '兵器中被称为“百兵之君”的是？', options: ['剑', '刀', '枪', '棍'] },
  { text: '兵器中被称为“百兵之王”的是？', options: ['枪', '剑', '戟', '鞭'] },
  { text: '成语“百步穿杨”说的是哪种本领？', options: ['射箭', '使枪', '轻功', '暗器'] },
  { text: '“风萧萧兮易水寒”是为谁送行？', options: ['荆轲', '聂政', '专诸', '豫让'] },
  { text: '太极图中黑白相抱，二者称为？', options: ['阴阳', '乾坤', '日月', '水火'] },
  { text: '下列哪一种属于“文房四宝”？', options: ['砚', '琴', '棋', '剑'] },
  { text: '五行之中，能克火的是？', options: ['水', '木', '土', '金'] },
  { text: '“桃园三结义”中年纪最小的是？', options: ['张飞', '关羽', '刘备', '赵云'] },
  { text: '端午节吃粽子，相传是为了纪念谁？', options: ['屈原', '伍子胥', '介子推', '孔子'] },
  { text: '一柱香大约是多长时间？', options: ['半个时辰以内', '一个时辰', '三个时辰', '一整天'] },
  { text: '“三更”大约是什么时候？', options: ['子夜', '黄昏', '清晨', '正午'] },
  { text: '“破釜沉舟”的主人公是？', options: ['项羽', '刘邦', '韩信', '曹操'] },
  { text: '中秋赏月，月中砍树的人是？', options: ['吴刚', '后羿', '夸父', '刑天'] },
  { text: '“花木兰”替谁从军？', options: ['父亲', '兄长', '丈夫', '弟弟'] },
  { text: '茶圣是哪一位？', options: ['陆羽', '苏轼', '欧阳修', '米芾'] },
  { text: '围棋棋盘纵横各有多少条线？', options: ['十九条', '十七条', '二十一条', '十五条'] },
  { text: '古人说“弱冠”，指的是多少岁？', options: ['二十岁', '十五岁', '三十岁', '四十岁'] },
  { text: '“胡旋舞”最讲究的是？', options: ['旋转', '跳跃', '长袖', '剑舞'] },
  { text: '火药最初来自谁的试炼？', options: ['炼丹方士', '铁匠', '画师', '农夫'] },
]

const FIRST = 300_010
/** The ids of questions and options are also the keys of their texts. */
export const quiz = questions.map(({ text, options }, i) => {
  const id = FIRST + i * 10
  return { id, text, options: options.map((option, k) => ({ id: id + k + 1, text: option })), right: id + 1 }
})
export const quizTexts: Record<string, string> = Object.fromEntries(
  quiz.flatMap(({ id, text, options }) => [[id, text], ...options.map((option) => [option.id, option.text])]),
)
