import { CAREERSEXTYPE } from '../../src/data/types/CareerSexType'

/** Key by key: "zhuan1function" and so on. */
const transfers: [function_: string, equip: string][] = [
  ['开启神兵之路，可习得怒气绝技', '可穿戴一转装备，属性大幅提升'],
  ['开启绝学第四式，轻功更上层楼', '可穿戴二转装备，附带职业专属属性'],
  ['开启圣器共鸣，伙伴可随身参战', '可穿戴三转装备，激活套装之力'],
  ['开启巅峰之境，等级上限提升', '可穿戴四转装备，品质可达赤品'],
  ['开启天人合一，绝技冷却缩短', '可穿戴五转装备，世间罕有其匹'],
]

/** The dragon patterns: what a chapter is called, how it begins, and its six stages. */
const chapters: [title: string, opening: string, stages: string[]][] = [
  ['潜龙在渊', '深潭之下，有龙长眠。', ['寒潭初探', '石壁残纹', '水府守卒', '暗流漩涡', '沉船疑云', '潭底龙影']],
  ['见龙在田', '龙纹现世，群雄并起。', ['荒田异光', '夜盗龙碑', '林中截杀', '古庙对峙', '碑文初解', '田间龙吟']],
  ['飞龙在天', '云开千丈，剑指苍穹。', ['云梯千级', '风口浪尖', '鹰愁绝壁', '雷池半步', '天门守将', '九霄龙战']],
  ['亢龙有悔', '盛极而衰，方知进退。', ['盛宴惊变', '故人反目', '血染残阳', '孤城困守', '雪夜归途', '龙归沧海']],
]

export const story: Record<string, string> = {
  ...Object.fromEntries(
    transfers.flatMap(([opens, wears], i) => [
      [`zhuan${i + 1}function`, opens],
      [`zhuan${i + 1}equip`, wears],
      ...[1, 2, 3].map((career) => [`zhuan${career}name${i + 1}`, CAREERSEXTYPE.getCareerName(career, i + 1)]),
    ]),
  ),
  // Lines above the bonuses of the first two transfers
  zhuan5function: `${transfers[4]?.[0]}`,
  zhuan6function: '解锁全新外观与称号',
  ...Object.fromEntries(
    chapters.flatMap(([title, opening, stages], i) => [
      [`longwenBig${i + 1}`, `${title}|${opening}`],
      ...stages.map((stage, k) => [`longwenSmall${i + 1}${k + 1}`, stage]),
    ]),
  ),
}
