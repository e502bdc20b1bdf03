import { SECONDS } from '../../src/core/utils/times'
import { ItemTemplateInfo } from '../../src/data/tables/ItemTemplateInfo'
import { CATEGORYTYPE } from '../../src/data/types/CategoryType'
import { PANELTABTYPE } from '../../src/data/types/PanelTabType'
import { cellGlow, dropGlow } from './equipment'
import { pictures } from './icons'
import { eight, type Row, rows, upTo } from './rows'
import { say } from './texts'
import { openTab } from './triggers'

const tab = PANELTABTYPE
type More = Row<typeof ItemTemplateInfo>
/**
 * The icon is the category and two digits for the picture; `more` can set another category. The meaning of the numbers
 * in `does` depends on the category: amounts, percent, minutes, or the id of what the item brings.
 */
export type Good<Name extends string = string> = readonly [
  id: number,
  icon: number,
  name: Name,
  quality: number,
  price: number,
  text: string,
  does?: readonly number[],
  more?: More,
]

const use: More = { canuse: true, batchUse: true }
const quick: More = { ...use, canQuickUse: 1 }
const gift: More = { ...use, category: CATEGORYTYPE.GOODSBOX }
const compose = (tab: number): More => ({ canHeCheng: true, triggers: [openTab(tab)] })
/** Adds this much experience to something that grows. */
const feeds = (smelterExp: number, more?: More): [number[], More] => [[smelterExp], { smelterExp, ...more }]

// biome-ignore format: a table
const byOrigin = {
  '四处皆有': [
    [100002, 140100, '经验', 4, 0, '走过的路，挨过的打，都算数。', [1]],
    [100003, 140201, '铜币', 3, 0, '江湖通行，认钱不认人。', [1]],
    [100004, 140502, '元宝', 6, 0, '沉甸甸的，听个响都安心。', [1]],
    [100008, 140401, '绑定元宝', 5, 0, '刻了名字的元宝，偷去也花不掉。', [1]],
    [100005, 140800, '阅历', 4, 0, '见得多了，拳脚自然就通了。', [1]],
    [100006, 141200, '帮贡', 4, 0, '为帮派添砖加瓦，兄弟们都记着。', [1]],
    [100007, 141201, '侠义值', 5, 0, '路见不平时攒下的名声。', [1]],
  ],
  '商城、每日活动': [
    [100101, 300206, '江湖行囊', 4, 0, '初入江湖的全部家当，打开看看吧。', [7, 100101], quick],
    [181201, 300207, '新秀礼盒', 5, 0, '听说里面有把好家伙。', [3, 181201], quick],
    [140147, 142101, '六十级经验丹', 5, 0, '一颗下肚，十年苦功。五十到五十九级服用，立升一级。', [1, 60], { ...use, useLevel: 50, dayLimitUse: [1, 5] }],
    [140100, 142102, '破境金丹', 6, 0, '服下后立升十级。丹炉只开过一次，省着点吃。', [10], use],
    [180001, 142301, '改名帖', 5, 0, '换个名字，重新做人。', [], { canuse: true, triggersUse: [openTab(tab.rename)] }],
    [180002, 142305, '帮派改名帖', 5, 0, '旗号一换，气象一新。', [], { canuse: true, triggersUse: [openTab(tab.clubRename)] }],
    [181001, 142304, '装备寻宝令', 5, 0, '凭此令可入神兵冢寻一次装备。', [], { triggers: [openTab(tab.jpxbPanelTab)] }],
    [181100, 142300, '龙纹寻宝令', 5, 0, '凭此令可入龙潭寻一次龙纹。', [], { triggers: [openTab(tab.lwxbPanelTab)] }],
    [182101, 142302, '护送令', 4, 0, '镖局的凭证，可请更体面的佳人同行。'],
    [185101, 142316, '秘境残卷', 5, 0, '集齐残卷，可向守阁人换些好东西。', [], { sourceText: '秘境' }],
    [185007, 142312, '扫荡符', 4, 0, '懒得动手的时候，烧一张。'],
    [186002, 141100, '千里传音', 4, 100, '一声吼，整座江湖都听得见。'],
    [186003, 142318, '小飞鞋', 4, 100, '穿上就走，落地即到。'],
    [142701, 142701, '赦免令', 4, 100, '官府盖印，洗去十点杀气。', [10], use],
    [143001, 143003, '离线挂机卡', 4, 100, '人在家中坐，经验天上来。加两个时辰。', [240], use],
    [143002, 143007, '离线挂机金卡', 5, 200, '加十个时辰，睡个好觉。', [1200], use],
    [143601, 143603, '悟道香', 4, 100, '点燃片刻，得经验{0}。', [100], use],
    [210001, 220210, '洗炼石', 4, 200, '以石磨兵，去旧换新。'],
    [210002, 220212, '锁灵石', 5, 200, '锁住伙伴一门绝技，学新不忘旧。', [], { category: 2202 }],
  ],
  '商城、药铺': [
    [200001, 200000, '小还丹', 2, 20, '少林方子，止血回气。回复三成生命。', [30], { ...use, category: 2001 }],
    [200002, 200001, '大还丹', 3, 60, '回复七成生命，苦得很。', [70], { ...use, category: 2001 }],
    [200101, 200002, '一倍经验药水', 3, 50, '半个时辰内，杀怪经验加一倍。', [200101, 10_000], quick],
    [200102, 200003, '两倍经验药水', 4, 100, '半个时辰内，杀怪经验加两倍。', [200102, 20_000], quick],
    [200103, 200004, '三倍经验药水', 5, 200, '半个时辰内，杀怪经验加三倍。', [200103, 30_000], quick],
    [200201, 200005, '女儿红', 3, 40, '埋了十八年的好酒，喝下去胆气陡生：十分钟内攻击高一成。', [200201, 10], { ...use, category: 2002 }],
    [220205, 223600, '蟠桃', 3, 10, '桃花村后山结的，甜。回复一成生命。', [10], { ...use, category: 2001 }],
    [220206, 223604, '叫花酒', 3, 10, '丐帮秘酿，三碗不过河。一碗壮胆十分钟。', [200201, 10], { ...use, category: 2002 }],
  ],
  '藏剑阁': (['一', '二', '三', '四', '五', '六'] as const).map((word, i): Good<`${typeof word}重剑匣`> => [100026 + i, 300200 + i, `${word}重剑匣`, Math.min(7, 2 + i), 0, '藏剑阁的机关匣，一重比一重难开。', [3, 100026 + i], use]),
  '野外采集': [
    [220201, 220200, '止血草', 2, 5, '叶背有绒毛，嚼碎敷上便能止血。'],
    [220202, 220203, '竹荪', 2, 5, '雨后竹林里的小白伞。'],
    [220203, 220201, '寒铁矿', 3, 20, '摸着冰手的铁矿，铁匠见了眼睛发亮。'],
    [220204, 220209, '狼牙', 2, 5, '还带着凉意的狼牙。', [], { sourceText: '野外狼群' }],
    [220207, 220202, '莲花', 3, 10, '出淤泥而不染，入汤锅而更香。'],
    [220208, 220213, '竹笋', 2, 5, '破土三日的嫩笋，晚一步就归了野猪。'],
  ],
  '主线任务': [
    [200003, 200014, '一碗热汤', 4, 0, '望江镇三百口人凑的料，喝了浑身是劲。三日之内趁热喝，凉了就倒掉。', [100], { ...use, category: 2001, maxCount: 1, expireTime: 3 * SECONDS.day }],
    [230001, 142310, '血书', 5, 0, '字迹潦草，只认得出“竹林”“铁面”四个字。'],
    [230002, 142317, '半张藏宝图', 5, 0, '铁面人贴身藏着的图，指向落雁坡。另一半呢？'],
  ],
  '转职任务': [
    [141601, 141600, '一转信物', 5, 0, '师门认可的凭证。'],
    [141602, 141601, '二转信物', 6, 0, '掌门亲手交付的凭证。'],
    [141603, 141602, '三转信物', 7, 0, '天下英雄共推的凭证。'],
  ],
  '坐骑副本、商城': [
    [190001, 220214, '驯兽草', 3, 20, '马儿闻见就走不动道，训练坐骑加一百点经验。', ...feeds(100)],
    [190101, 200006, '赤血丹', 4, 100, '喂给坐骑，气血大增。', [], { category: 2236 }],
    [190102, 200007, '金刚丹', 4, 100, '喂给坐骑，筋骨如铁。', [], { category: 2236 }],
    [190103, 200010, '疾风丹', 5, 100, '喂给坐骑，爪牙更利。', [], { category: 2236 }],
    [190104, 200011, '踏雪丹', 5, 100, '喂给坐骑，腾挪更轻。', [], { category: 2236 }],
    [104701, 104700, '兽晶', 4, 50, '强化坐骑装备的晶石。', ...feeds(100)],
    [104702, 104704, '大兽晶', 5, 200, '强化坐骑装备的晶石，顶五颗小的。', ...feeds(500)],
  ],
  '世界首领、商城': [
    [221001, 223601, '灵米糕', 3, 20, '伙伴最爱的点心，加一百点成长。', ...feeds(100, { category: 2210 })],
    [221002, 223603, '百果盘', 4, 60, '伙伴见了会转圈，加五百点成长。', ...feeds(500, { category: 2210 })],
    [191101, 200009, '灵犀丹', 4, 100, '喂给伙伴，与主人心意相通。', [], { category: 2236 }],
    [191102, 200012, '明目丹', 4, 100, '喂给伙伴，出手更准。', [], { category: 2236 }],
    [191103, 200013, '凝神丹', 5, 100, '喂给伙伴，定力更强。', [], { category: 2236 }],
    [191104, 200008, '沸血丹', 5, 100, '喂给伙伴，招招要命。', [], { category: 2236 }],
    [222101, 222108, '灵晶', 4, 50, '强化伙伴装备的晶石。', ...feeds(100)],
    [222102, 222109, '大灵晶', 5, 200, '强化伙伴装备的晶石，顶五颗小的。', ...feeds(500)],
  ],
  '商城': [
    [176001, 220207, '流霞线', 3, 20, '绣进披风里，加一百点成长。', ...feeds(100, { category: 2202, sourceText: '秘境' })],
    [176002, 220206, '冰蚕丝', 4, 60, '绣进披风里，加五百点成长。', ...feeds(500, { category: 2202 })],
    [176003, 223504, '天孙锦', 5, 200, '绣进披风里，加两千点成长。', ...feeds(2000, { category: 2202 })],
    [177001, 220205, '紫檀木', 3, 20, '嵌入剑匣，加一百点成长。', ...feeds(100, { sourceText: '秘境' })],
    [177002, 220204, '沉香木', 4, 60, '嵌入剑匣，加五百点成长。', ...feeds(500)],
    [177003, 220208, '万年玉髓', 5, 200, '嵌入剑匣，加两千点成长。', ...feeds(2000)],
  ],
  '商城、任务': [
    [175001, 142100, '熔炼丹', 3, 20, '投入神兵炉，得一百点真气。', ...feeds(100, { category: 2222 })],
    [175002, 142103, '中级熔炼丹', 4, 60, '投入神兵炉，得五百点真气。', ...feeds(500, { category: 2222 })],
    [175003, 142106, '高级熔炼丹', 5, 200, '投入神兵炉，得两千点真气。', ...feeds(2000, { category: 2222, exchangeIntegral: 100 })],
  ],
  '首领、副本': [
    [240001, 220218, '侠客石', 5, 100, '打造侠客套装的灵石。', [], compose(tab.composeSuit)],
    [240002, 220215, '宗师石', 6, 300, '打造宗师套装的灵石。', [], compose(tab.composeSuit)],
    [240101, 220102, '晋升令牌', 5, 100, '头衔晋升的凭证，武林盟颁发。', [], { ...compose(tab.composeItem), category: 1423 }],
    [240102, 220105, '高阶令牌', 6, 200, '五枚晋升令牌合成，可晋升高阶头衔。', [], { category: 1423, sourceText: '合成' }],
    [240201, 142313, '试炼残票', 3, 20, '撕成两半的门票，拼起来还能用。', [], compose(tab.composeItem)],
    [240202, 142314, '试炼门票', 4, 50, '凭票入试炼副本。', [], { sourceText: '商城、合成' }],
    [240203, 142311, '绝学残页', 5, 200, '残缺的秘籍，参悟突破时用得上。'],
    [240301, 142315, '首领门票', 5, 100, '虚无境地的入场券。', [], { sourceText: '商城' }],
    [240401, 220216, '锻造精铁', 4, 50, '装备合成的主料。', [], compose(tab.composeChangQiang)],
    [240402, 220219, '永恒之心', 6, 500, '锻造永恒装备的主料，摸着是热的。', [], { sourceText: '装备寻宝' }],
  ],
  '商城、合成': [
    [140001, 223605, '灵宠零嘴', 4, 50, '能唤来第一只灵宠；跟着你的灵宠吃了，都肯多留七天。'],
    [250101, 220211, '一朵鲜花', 3, 10, '小黄闻香而来，一朵便能唤它。九朵可扎成一束。', [1], { ...compose(tab.composeItem), category: 1423 }],
    [250102, 220217, '九朵鲜花', 4, 90, '九朵，长长久久。', [9], { category: 1423, ...compose(tab.composeItem), canuse: true }],
    [250103, 220220, '九十九朵鲜花', 5, 900, '抱都抱不下。', [99], { category: 1423, canuse: true }],
  ],
  '集字活动': [...'江湖有你'].map((word, i): Good<`“${string}”字帖`> => [260001 + i, 143401 + i, `“${word}”字帖`, 4, 0, '集齐“江湖有你”四字，可换大礼。']),
  // The shop of the treasure hunts shows and gives the first item of each box.
  '积分商店': [
    [270011, 300212, '锁灵石匣', 5, 0, '匣子不大，两个人才抬得动。', [2, 270011], use],
    [270012, 300213, '玉髓匣', 5, 0, '打开时，屋里亮了一瞬。', [2, 270012], use],
    [270013, 300214, '残页匣', 5, 0, '虫子吃剩的，都是精华。', [2, 270013], use],
    [270014, 300215, '令牌匣', 5, 0, '寻宝得来的令，再去寻宝。', [2, 270014], use],
  ],
  '七日登录': [
    [270021, 142306, '合欢魔铃', 5, 0, '铃声一响，谁家的灵兽都跑过来。打开便得引兽的吃食。', [2, 270021], gift],
    [270022, 142105, '彼岸灵花', 5, 0, '花开不见叶。花心里结着几颗宝石。', [2, 270022], gift],
    [270023, 142309, '九仪神鼎', 6, 0, '鼎还温着，里头炼好了一炉丹。', [2, 270023], gift],
  ],
  '活动、商城': [
    [270001, 300208, '首充豪礼', 6, 0, '掌柜的一点心意。', [4, 270001], use],
    [270002, 300209, '七日宝箱', 5, 0, '坚持七天的奖赏。', [3, 270002], use],
    [270003, 300210, '物资木箱', 3, 0, '镖局丢下的木箱，撬开看看。', [3, 270003], use],
    [270004, 300211, '龙纹匣', 5, 0, '匣里压着三道龙纹，隔着木头也听得见龙吟。', [3], { ...use, category: CATEGORYTYPE.LONGWENBOX }],
    [270101, 220100, '黄金贵宾卡', 5, 0, '七日黄金贵宾。', [1], { ...use, category: 1406 }],
    [270102, 220101, '白金贵宾卡', 6, 0, '三十日白金贵宾。', [2], { ...use, category: 1406 }],
    [270103, 220104, '至尊贵宾卡', 7, 0, '九十日至尊贵宾，掌柜见了也要作揖。', [3], { ...use, category: 1406 }],
  ],
} as const satisfies Record<string, readonly Good[]>

// Gems: three of a level make one of the next level

export const gemKinds = [
  {
    category: CATEGORYTYPE.STONEATTACK,
    first: 250000,
    name: '红宝石',
    icon: 141900,
    text: '火一般的红，嵌上便添攻击。',
  },
  {
    category: CATEGORYTYPE.STONELIFE,
    first: 251000,
    name: '绿宝石',
    icon: 142000,
    text: '春水一般的绿，嵌上便添生命。',
  },
] as const
const gems = gemKinds.flatMap(({ first, name, icon, text }) =>
  upTo(10).map((level): Good<`${number}级${typeof name}`> => {
    const more = {
      ...compose(tab.composeStone),
      triggers: [openTab(tab.weaponStone), openTab(tab.composeStone)],
      level,
    }
    return [
      first + level,
      icon + (level - 1),
      `${level}级${name}`,
      Math.min(7, 2 + Math.floor(level / 2)),
      20 * 3 ** Math.floor(level / 2),
      text,
      [level],
      more,
    ]
  }),
)

// Dragon patterns: the first number contains their attributes as bits

/** Category, name and attributes of the patterns. The last ones have two attributes. */
export const patterns = [
  { category: 1201, name: '破军', attributes: [3] },
  { category: 1202, name: '长生', attributes: [1] },
  { category: 1203, name: '玄武', attributes: [2] },
  { category: 1204, name: '鹰眼', attributes: [4] },
  { category: 1205, name: '流影', attributes: [5] },
  { category: 1206, name: '裂甲', attributes: [6] },
  { category: 1207, name: '狂澜', attributes: [7] },
  { category: 1208, name: '磐石', attributes: [8] },
  { category: 1301, name: '龙战', attributes: [3, 7] },
  { category: 1302, name: '龙息', attributes: [1, 2] },
  { category: 1303, name: '龙影', attributes: [4, 5] },
]
export const patternId = (index: number, quality: number) => 402000 + index * 10 + quality
const RUNE_ICONS = 1200
const runes = patterns.flatMap(({ category, name, attributes }, i) =>
  upTo(6, 3).map((quality): Good => {
    const bits = attributes.reduce((sum, id) => sum + 2 ** id, 0)
    const icon = (RUNE_ICONS + i) * 100 + quality - 2
    return [
      patternId(i, quality),
      icon,
      `${name}龙纹`,
      quality,
      0,
      '龙鳞上剥落的纹路，嵌入神兵便会发烫。',
      [bits],
      { category, smelterExp: 20 * quality, triggers: [openTab(tab.longwenTab0)] },
    ]
  }),
)
const dragonGoods = [
  [401001, 120005, '龙纹精华', 4, 0, '龙纹化开后的一点金芒，用来升级龙纹。', [1], { category: 1351, smelterExp: 10 }],
  [401002, 120006, '龙纹魔晶', 5, 0, '可兑换龙纹的碎晶。', [1], { category: 1352 }],
  [401003, 120105, '龙纹石', 6, 0, '龙潭深处的奇石，可兑龙纹。', [1], { category: 1353 }],
  [401004, 120205, '随机龙纹', 5, 0, '是福是祸，摸了才知道。', [], { ...use, category: 1343, sourceText: '虚无境地' }],
] as const satisfies readonly Good[]

/** Returns rows of the item table. `origin` tells players where to get the items. */
export const stock = (origin: string, list: readonly Good[]) =>
  rows(
    ItemTemplateInfo,
    list.map(([templateId, icon, name, quality, price, text, does = [], more]) => ({
      category: Math.floor(icon / 100),
      templateId,
      name,
      ...pictures(icon),
      descriptionKey: say(`item${templateId}`, text),
      sourceText: origin,
      quality,
      useLevel: 1,
      sellPrice: price,
      tradeFlags: price ? 3 : 0,
      cansell: price > 0,
      sellNotice: quality > 3,
      maxCount: 9999,
      effectParams: eight(...does).with(4, cellGlow(quality)),
      dropEffectId: dropGlow(quality),
      ...more,
    })),
  )

export const goods = [
  ...Object.entries(byOrigin).flatMap(([origin, list]) => stock(origin, list)),
  ...stock('宝石合成、商城', gems),
  ...stock('万象塔、龙纹寻宝', [...dragonGoods, ...runes]),
]

type NameIn<List extends readonly Good[]> = List[number][2]
/** The names of all items, as players read them. Misspelt ones do not compile. */
export type GoodName = NameIn<(typeof byOrigin)[keyof typeof byOrigin]> | NameIn<typeof gems | typeof dragonGoods>
const ids = new Map(goods.map(({ templateId, name }) => [name, templateId]))
export function item(name: GoodName) {
  const id = ids.get(name)
  if (!id) throw new Error(`Nothing is called ${name}`)
  return id
}
/** A value for each of several items, in this order. Names that start with a digit need quotes: "3级红宝石". */
export type ByGood<Value> = { readonly [Name in GoodName]?: Value }
export const perGood = <Value>(list: ByGood<Value>) =>
  Object.entries(list).map(([name, value]) => [item(name as GoodName), value as Value] as const)
