import { SECONDS } from '../../src/core/utils/times'
import { ItemTemplateInfo } from '../../src/data/tables/ItemTemplateInfo'
import { CATEGORYTYPE } from '../../src/data/types/CategoryType'
import { ItemQuality } from '../../src/data/types/ColorType'
import { PANELTABTYPE } from '../../src/data/types/PanelTabType'
import { buff } from './buffs'
import { cellGlow, dropGlow } from './equipment'
import { pictures } from './icons'
import { eight, type Row, rows, upTo } from './rows'
import { addText } from './texts'
import { openTab } from './triggers'

const tabs = PANELTABTYPE
type More = Row<typeof ItemTemplateInfo>
export interface Good<Name extends string = string> {
  id: number
  /** The category and two digits for the picture. `more` can set another category. */
  icon: number
  name: Name
  quality: number
  /** Copper for which players can sell it. Items without a price cannot be sold or traded. */
  price?: number
  text: string
  /** Depends on the category: amounts, percent, minutes, or the id of what the item brings. */
  does?: readonly number[]
  /** If true, `drops.ts` says what it contains. */
  isBox?: true
  more?: More
}

const use: More = { canuse: true, batchUse: true }
const quick: More = { ...use, canQuickUse: 1 }
const gift: More = { ...use, category: CATEGORYTYPE.GOODSBOX }
const compose = (tab: number): More => ({ canHeCheng: true, triggers: [openTab(tab)] })
/** Adds this much experience to something that grows. */
const feeds = (smelterExp: number, more?: More) => ({ does: [smelterExp], more: { smelterExp, ...more } })

/** The rewards of 藏剑阁, by its storeys. */
export const swordBoxes = ['一重剑匣', '二重剑匣', '三重剑匣', '四重剑匣', '五重剑匣', '六重剑匣'] as const

// biome-ignore format: a table
const byOrigin = {
  // Nothing gives these, because no window uses them.
  '': [
    { id: 104701, icon: 104700, name: '兽晶', quality: 4, price: 50, text: '强化坐骑装备的晶石。', ...feeds(100) },
    { id: 104702, icon: 104704, name: '大兽晶', quality: 5, price: 200, text: '强化坐骑装备的晶石，顶五颗小的。', ...feeds(500) },
  ],
  '四处皆有': [
    { id: 100002, icon: 140100, name: '经验', quality: 4, text: '走过的路，挨过的打，都算数。', does: [1] },
    { id: 100003, icon: 140201, name: '铜币', quality: 3, text: '江湖通行，认钱不认人。', does: [1] },
    { id: 100004, icon: 140502, name: '元宝', quality: 6, text: '沉甸甸的，听个响都安心。', does: [1] },
    { id: 100008, icon: 140401, name: '绑定元宝', quality: 5, text: '刻了名字的元宝，偷去也花不掉。', does: [1] },
    { id: 100005, icon: 140800, name: '阅历', quality: 4, text: '见得多了，拳脚自然就通了。', does: [1] },
    { id: 100006, icon: 141200, name: '帮贡', quality: 4, text: '为帮派添砖加瓦，兄弟们都记着。', does: [1] },
    { id: 100007, icon: 141201, name: '侠义值', quality: 5, text: '路见不平时攒下的名声。', does: [1] },
  ],
  '商城、每日活动': [
    { id: 100101, icon: 300206, name: '江湖行囊', quality: 4, text: '初入江湖的全部家当，打开看看吧。', isBox: true, more: quick },
    { id: 181201, icon: 300207, name: '新秀礼盒', quality: 5, text: '听说里面有把好家伙。', isBox: true, more: quick },
    { id: 140147, icon: 142101, name: '六十级经验丹', quality: 5, text: '一颗下肚，十年苦功。五十到五十九级服用，立升一级。', does: [1, 60], more: { ...use, useLevel: 50, dayLimitUse: [1, 5] } },
    { id: 140100, icon: 142102, name: '破境金丹', quality: 6, text: '服下后立升十级。丹炉只开过一次，省着点吃。', does: [10], more: use },
    { id: 180001, icon: 142301, name: '改名帖', quality: 5, text: '换个名字，重新做人。', more: { canuse: true, triggersUse: [openTab(tabs.rename)] } },
    { id: 180002, icon: 142305, name: '帮派改名帖', quality: 5, text: '旗号一换，气象一新。', more: { canuse: true, triggersUse: [openTab(tabs.clubRename)] } },
    { id: 181001, icon: 142304, name: '装备寻宝令', quality: 5, text: '凭此令可入神兵冢寻一次装备。', more: { triggers: [openTab(tabs.jpxbPanelTab)] } },
    { id: 181100, icon: 142300, name: '龙纹寻宝令', quality: 5, text: '凭此令可入龙潭寻一次龙纹。', more: { triggers: [openTab(tabs.lwxbPanelTab)] } },
    { id: 182101, icon: 142302, name: '护送令', quality: 4, text: '镖局的凭证，可请更体面的佳人同行。' },
    { id: 185101, icon: 142316, name: '秘境残卷', quality: 5, text: '集齐残卷，可在传说秘境换些好东西。', more: { sourceText: '秘境' } },
    { id: 185007, icon: 142312, name: '扫荡符', quality: 4, text: '懒得动手的时候，烧上三张。' },
    { id: 186002, icon: 141100, name: '千里传音', quality: 4, price: 100, text: '一声吼，整座江湖都听得见。' },
    { id: 186003, icon: 142318, name: '小飞鞋', quality: 4, price: 100, text: '穿上就走，落地即到。' },
    { id: 142701, icon: 142701, name: '赦免令', quality: 4, price: 100, text: '官府盖印，洗去十点杀气。', does: [10], more: use },
    { id: 143001, icon: 143003, name: '离线挂机卡', quality: 4, price: 100, text: '人在家中坐，经验天上来。加两个时辰。', does: [240], more: use },
    { id: 143002, icon: 143007, name: '离线挂机金卡', quality: 5, price: 200, text: '加十个时辰，睡个好觉。', does: [1200], more: use },
    { id: 143601, icon: 143603, name: '悟道香', quality: 4, price: 100, text: '点燃片刻，得经验{0}。', does: [100], more: use },
    { id: 210001, icon: 220210, name: '洗炼石', quality: 4, price: 200, text: '以石磨兵，去旧换新。' },
    { id: 210002, icon: 220212, name: '锁灵石', quality: 5, price: 200, text: '锁住伙伴一门绝技，学新不忘旧。', more: { category: 2202 } },
  ],
  '商城、药铺': [
    { id: 200001, icon: 200000, name: '小还丹', quality: 2, price: 20, text: '少林方子，止血回气。回复三成生命。', does: [30], more: { ...use, category: 2001 } },
    { id: 200002, icon: 200001, name: '大还丹', quality: 3, price: 60, text: '回复七成生命，苦得很。', does: [70], more: { ...use, category: 2001 } },
    { id: 200101, icon: 200002, name: '一倍经验药水', quality: 3, price: 50, text: '半个时辰内，杀怪经验加一倍。', does: [buff('一倍经验'), 10_000], more: quick },
    { id: 200102, icon: 200003, name: '两倍经验药水', quality: 4, price: 100, text: '半个时辰内，杀怪经验加两倍。', does: [buff('两倍经验'), 20_000], more: quick },
    { id: 200103, icon: 200004, name: '三倍经验药水', quality: 5, price: 200, text: '半个时辰内，杀怪经验加三倍。', does: [buff('三倍经验'), 30_000], more: quick },
    { id: 200201, icon: 200005, name: '女儿红', quality: 3, price: 40, text: '埋了十八年的好酒，喝下去胆气陡生：十分钟内攻击高一成。', does: [buff('酒意'), 10], more: { ...use, category: 2002 } },
    { id: 220205, icon: 223600, name: '蟠桃', quality: 3, price: 10, text: '桃花村后山结的，甜。回复一成生命。', does: [10], more: { ...use, category: 2001 } },
    { id: 220206, icon: 223604, name: '叫花酒', quality: 3, price: 10, text: '丐帮秘酿，三碗不过河。一碗壮胆十分钟。', does: [buff('酒意'), 10], more: { ...use, category: 2002 } },
  ],
  '藏剑阁': swordBoxes.map((name, i): Good<typeof name> => ({ id: 100026 + i, icon: 300200 + i, name, quality: Math.min(7, 2 + i), text: '藏剑阁的机关匣，一重比一重难开。', isBox: true, more: use })),
  '野外采集': [
    { id: 220201, icon: 220200, name: '止血草', quality: 2, price: 5, text: '叶背有绒毛，嚼碎敷上便能止血。' },
    { id: 220202, icon: 220203, name: '竹荪', quality: 2, price: 5, text: '雨后竹林里的小白伞。' },
    { id: 220203, icon: 220201, name: '寒铁矿', quality: 3, price: 20, text: '摸着冰手的铁矿，铁匠见了眼睛发亮。' },
    { id: 220204, icon: 220209, name: '狼牙', quality: 2, price: 5, text: '还带着凉意的狼牙。', more: { sourceText: '野外狼群' } },
    { id: 220207, icon: 220202, name: '莲花', quality: 3, price: 10, text: '出淤泥而不染，入汤锅而更香。' },
    { id: 220208, icon: 220213, name: '竹笋', quality: 2, price: 5, text: '破土三日的嫩笋，晚一步就归了野猪。' },
  ],
  '主线任务': [
    { id: 200003, icon: 200014, name: '一碗热汤', quality: 4, text: '望江镇三百口人凑的料，喝了浑身是劲。三日之内趁热喝，凉了就倒掉。', does: [100], more: { ...use, category: 2001, maxCount: 1, expireTime: 3 * SECONDS.day } },
    { id: 230001, icon: 142310, name: '血书', quality: 5, text: '字迹潦草，只认得出“竹林”“铁面”四个字。' },
    { id: 230002, icon: 142317, name: '半张藏宝图', quality: 5, text: '铁面人贴身藏着的图，指向落雁坡。另一半呢？' },
  ],
  '转职任务': [
    { id: 141601, icon: 141600, name: '一转信物', quality: 5, text: '师门认可的凭证。' },
    { id: 141602, icon: 141601, name: '二转信物', quality: 6, text: '掌门亲手交付的凭证。' },
    { id: 141603, icon: 141602, name: '三转信物', quality: 7, text: '天下英雄共推的凭证。' },
  ],
  '坐骑副本、商城': [
    { id: 190001, icon: 220214, name: '驯兽草', quality: 3, price: 20, text: '马儿闻见就走不动道，培养坐骑加一百点经验。', ...feeds(100) },
    { id: 190101, icon: 200006, name: '赤血丹', quality: 4, price: 100, text: '喂给坐骑，气血大增。', more: { category: 2236 } },
    { id: 190102, icon: 200007, name: '金刚丹', quality: 4, price: 100, text: '喂给坐骑，筋骨如铁。', more: { category: 2236 } },
    { id: 190103, icon: 200010, name: '疾风丹', quality: 5, price: 100, text: '喂给坐骑，爪牙更利。', more: { category: 2236 } },
    { id: 190104, icon: 200011, name: '踏雪丹', quality: 5, price: 100, text: '喂给坐骑，腾挪更轻。', more: { category: 2236 } },
  ],
  '世界首领、商城': [
    { id: 221001, icon: 223601, name: '灵米糕', quality: 3, price: 20, text: '伙伴最爱的点心，加一百点经验。', ...feeds(100, { category: CATEGORYTYPE.PARTNER_DEVELOP }) },
    { id: 221002, icon: 223603, name: '百果盘', quality: 4, price: 60, text: '伙伴见了会转圈，加五百点经验。', ...feeds(500, { category: CATEGORYTYPE.PARTNER_DEVELOP }) },
    { id: 191101, icon: 200009, name: '灵犀丹', quality: 4, price: 100, text: '喂给伙伴，与主人心意相通。', more: { category: 2236 } },
    { id: 191102, icon: 200012, name: '明目丹', quality: 4, price: 100, text: '喂给伙伴，出手更准。', more: { category: 2236 } },
    { id: 191103, icon: 200013, name: '凝神丹', quality: 5, price: 100, text: '喂给伙伴，定力更强。', more: { category: 2236 } },
    { id: 191104, icon: 200008, name: '沸血丹', quality: 5, price: 100, text: '喂给伙伴，招招要命。', more: { category: 2236 } },
    { id: 222101, icon: 222108, name: '灵晶', quality: 4, price: 50, text: '强化伙伴装备的晶石。', ...feeds(100) },
    { id: 222102, icon: 222109, name: '大灵晶', quality: 5, price: 200, text: '强化伙伴装备的晶石，顶五颗小的。', ...feeds(500) },
  ],
  '商城': [
    { id: 176001, icon: 220207, name: '流霞线', quality: 3, price: 20, text: '绣进披风里，加一百点经验。', ...feeds(100, { category: 2202, sourceText: '秘境' }) },
    { id: 176002, icon: 220206, name: '冰蚕丝', quality: 4, price: 60, text: '绣进披风里，加五百点经验。', ...feeds(500, { category: 2202 }) },
    { id: 176003, icon: 223504, name: '天孙锦', quality: 5, price: 200, text: '绣进披风里，加两千点经验。', ...feeds(2000, { category: 2202 }) },
    { id: 177001, icon: 220205, name: '紫檀木', quality: 3, price: 20, text: '嵌入剑匣，加一百点经验。', ...feeds(100, { sourceText: '秘境' }) },
    { id: 177002, icon: 220204, name: '沉香木', quality: 4, price: 60, text: '嵌入剑匣，加五百点经验。', ...feeds(500) },
    { id: 177003, icon: 220208, name: '万年玉髓', quality: 5, price: 200, text: '嵌入剑匣，加两千点经验。', ...feeds(2000) },
  ],
  '商城、任务': [
    { id: 175001, icon: 142100, name: '熔炼丹', quality: 3, price: 20, text: '投入神兵炉，得一百点真气。', ...feeds(100, { category: CATEGORYTYPE.SHENBING_EXP_DAN }) },
    { id: 175002, icon: 142103, name: '中级熔炼丹', quality: 4, price: 60, text: '投入神兵炉，得五百点真气。', ...feeds(500, { category: CATEGORYTYPE.SHENBING_EXP_DAN }) },
    { id: 175003, icon: 142106, name: '高级熔炼丹', quality: 5, price: 200, text: '投入神兵炉，得两千点真气。', ...feeds(2000, { category: CATEGORYTYPE.SHENBING_EXP_DAN, exchangeIntegral: 100 }) },
  ],
  '首领、副本': [
    { id: 240001, icon: 220218, name: '侠客石', quality: 5, price: 100, text: '打造侠客套装的灵石。', more: compose(tabs.composeSuit) },
    { id: 240002, icon: 220215, name: '宗师石', quality: 6, price: 300, text: '打造宗师套装的灵石。', more: compose(tabs.composeSuit) },
    { id: 240101, icon: 220102, name: '晋升令牌', quality: 5, price: 100, text: '头衔晋升的凭证，武林盟颁发。', more: { ...compose(tabs.composeItem), category: 1423 } },
    { id: 240102, icon: 220105, name: '高阶令牌', quality: 6, price: 200, text: '五枚晋升令牌合成，可晋升高阶头衔。', more: { category: 1423, sourceText: '合成' } },
    { id: 240201, icon: 142313, name: '试炼残票', quality: 3, price: 20, text: '撕成两半的门票，拼起来还能用。', more: compose(tabs.composeItem) },
    { id: 240202, icon: 142314, name: '试炼门票', quality: 4, price: 50, text: '凭票入试炼副本。', more: { sourceText: '商城、合成' } },
    { id: 240203, icon: 142311, name: '绝学残页', quality: 5, price: 200, text: '残缺的秘籍，参悟突破时用得上。' },
    { id: 240301, icon: 142315, name: '首领门票', quality: 5, price: 100, text: '试剑隐地的入场券。', more: { sourceText: '商城' } },
    { id: 240401, icon: 220216, name: '锻造精铁', quality: 4, price: 50, text: '装备合成的主料。', more: compose(tabs.composeChangQiang) },
    { id: 240402, icon: 220219, name: '永恒之心', quality: 6, price: 500, text: '锻造永恒装备的主料，摸着是热的。', more: { sourceText: '装备寻宝' } },
  ],
  '商城、合成': [
    { id: 140001, icon: 223605, name: '灵宠零嘴', quality: 4, price: 50, text: '能唤来第一只灵宠；跟着你的灵宠吃了，都肯多留七天。' },
    { id: 250101, icon: 220211, name: '一朵鲜花', quality: 3, price: 10, text: '小黄闻香而来，一朵便能唤它。九朵可扎成一束。', does: [1], more: { ...compose(tabs.composeItem), category: 1423 } },
    { id: 250102, icon: 220217, name: '九朵鲜花', quality: 4, price: 90, text: '九朵，长长久久。', does: [9], more: { category: 1423, ...compose(tabs.composeItem), canuse: true } },
    { id: 250103, icon: 220220, name: '九十九朵鲜花', quality: 5, price: 900, text: '抱都抱不下。', does: [99], more: { category: 1423, canuse: true } },
  ],
  '集字活动': [...'江湖有你'].map((word, i): Good<`“${string}”字帖`> => ({ id: 260001 + i, icon: 143401 + i, name: `“${word}”字帖`, quality: 4, text: '集齐“江湖有你”四字，可换大礼。' })),
  // The shop of the treasure hunts shows and gives the first item of each box.
  '积分商店': [
    { id: 270011, icon: 300212, name: '锁灵石匣', quality: 5, text: '匣子不大，两个人才抬得动。', isBox: true, more: use },
    { id: 270012, icon: 300213, name: '玉髓匣', quality: 5, text: '打开时，屋里亮了一瞬。', isBox: true, more: use },
    { id: 270013, icon: 300214, name: '残页匣', quality: 5, text: '虫子吃剩的，都是精华。', isBox: true, more: use },
    { id: 270014, icon: 300215, name: '令牌匣', quality: 5, text: '寻宝得来的令，再去寻宝。', isBox: true, more: use },
  ],
  '七日登录': [
    { id: 270021, icon: 142306, name: '合欢魔铃', quality: 5, text: '铃声一响，谁家的灵兽都跑过来。打开便得引兽的吃食。', isBox: true, more: gift },
    { id: 270022, icon: 142105, name: '彼岸灵花', quality: 5, text: '花开不见叶。花心里结着几颗宝石。', isBox: true, more: gift },
    { id: 270023, icon: 142309, name: '九仪神鼎', quality: 6, text: '鼎还温着，里头炼好了一炉丹。', isBox: true, more: gift },
  ],
  '活动、商城': [
    { id: 270001, icon: 300208, name: '首充豪礼', quality: 6, text: '掌柜的一点心意。', isBox: true, more: use },
    { id: 270002, icon: 300209, name: '七日宝箱', quality: 5, text: '坚持七天的奖赏。', isBox: true, more: use },
    { id: 270003, icon: 300210, name: '物资木箱', quality: 3, text: '镖局丢下的木箱，撬开看看。', isBox: true, more: use },
    { id: 270004, icon: 300211, name: '龙纹匣', quality: 5, text: '匣里压着三道龙纹，隔着木头也听得见龙吟。', does: [3], more: { ...use, category: CATEGORYTYPE.LONGWENBOX } },
    { id: 270101, icon: 220100, name: '黄金贵宾卡', quality: 5, text: '七日黄金贵宾。', does: [1], more: { ...use, category: CATEGORYTYPE.YBCARD } },
    { id: 270102, icon: 220101, name: '白金贵宾卡', quality: 6, text: '三十日白金贵宾。', does: [2], more: { ...use, category: CATEGORYTYPE.YBCARD } },
    { id: 270103, icon: 220104, name: '至尊贵宾卡', quality: 7, text: '九十日至尊贵宾，掌柜见了也要作揖。', does: [3], more: { ...use, category: CATEGORYTYPE.YBCARD } },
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
      ...compose(tabs.composeStone),
      triggers: [openTab(tabs.weaponStone), openTab(tabs.composeStone)],
      level,
    }
    return {
      id: first + level,
      icon: icon + (level - 1),
      name: `${level}级${name}`,
      quality: Math.min(7, 2 + Math.floor(level / 2)),
      price: 20 * 3 ** Math.floor(level / 2),
      text,
      does: [level],
      more,
    }
  }),
)

// Dragon patterns: the first number contains their attributes as bits

/**
 * Category, name and attributes of the patterns. The last ones have two attributes. Patterns that share an attribute
 * cannot be worn together.
 */
export const patterns = [
  { category: 1201, name: '破军', attributes: [3] },
  { category: 1202, name: '长生', attributes: [1] },
  { category: 1203, name: '玄武', attributes: [2] },
  { category: 1204, name: '鹰眼', attributes: [4] },
  { category: 1205, name: '流影', attributes: [5] },
  { category: 1206, name: '裂甲', attributes: [6] },
  { category: 1207, name: '狂澜', attributes: [7] },
  { category: 1208, name: '磐石', attributes: [8] },
  { category: 1301, name: '龙战', attributes: [10, 14] },
  { category: 1302, name: '龙息', attributes: [1, 2] },
  { category: 1303, name: '龙影', attributes: [4, 5] },
]
export const patternId = (index: number, quality: number) => 402000 + index * 10 + quality
const RUNE_ICONS = 1200
const runes = patterns.flatMap(({ category, name, attributes }, i) =>
  upTo(6, 3).map((quality): Good => {
    const bits = attributes.reduce((sum, id) => sum + 2 ** id, 0)
    const icon = (RUNE_ICONS + i) * 100 + quality - 2
    return {
      id: patternId(i, quality),
      icon,
      name: `${name}龙纹`,
      quality,
      text: '龙鳞上剥落的纹路，嵌入神兵便会发烫。',
      does: [bits],
      more: {
        category,
        smelterExp: 20 * quality,
        triggers: [openTab(tabs.longwenTab0)],
        // Neither the tower nor the hunt has these.
        ...(attributes.length > 1 && { sourceText: '龙纹兑换、龙纹匣' }),
      },
    }
  }),
)
const dragonGoods = [
  {
    id: 401001,
    icon: 120005,
    name: '龙纹精华',
    quality: 4,
    text: '龙纹化开后的一点金芒，用来升级龙纹。',
    does: [1],
    more: { category: 1351, smelterExp: 10 },
  },
  {
    id: 401002,
    icon: 120006,
    name: '龙纹魔晶',
    quality: 5,
    text: '可兑换龙纹的碎晶。',
    does: [1],
    more: { category: 1352 },
  },
  {
    id: 401003,
    icon: 120105,
    name: '龙纹石',
    quality: 6,
    text: '龙潭深处的奇石，可兑龙纹。',
    does: [1],
    more: { category: 1353 },
  },
  {
    id: 401004,
    icon: 120205,
    name: '随机龙纹',
    quality: 5,
    text: '是福是祸，摸了才知道。',
    more: { ...use, category: 1343, sourceText: '试剑隐地' },
  },
] as const satisfies readonly Good[]

/** Returns rows of the item table. `origin` tells players where to get the items. */
export const stock = (origin: string, list: readonly Good[]) =>
  rows(
    ItemTemplateInfo,
    list.map(({ id, icon, name, quality, price = 0, text, isBox, does = isBox ? [0, id] : [], more }) => ({
      category: Math.floor(icon / 100),
      templateId: id,
      name,
      ...pictures(icon),
      descriptionKey: addText(`item${id}`, text),
      sourceText: origin,
      quality,
      useLevel: 1,
      sellPrice: price,
      tradeFlags: price ? 3 : 0,
      cansell: price > 0,
      sellNotice: quality > ItemQuality.blue,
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

type NameIn<List extends readonly Good[]> = List[number]['name']
/** The names of all items, as players read them. Misspelt ones do not compile. */
export type GoodName = NameIn<(typeof byOrigin)[keyof typeof byOrigin]> | NameIn<typeof gems | typeof dragonGoods>
const ids = new Map(goods.map(({ templateId, name }) => [name, templateId]))
export function item(name: GoodName) {
  const id = ids.get(name)
  if (!id) throw new Error(`There is no item called ${name}`)
  return id
}
/** A value for each of several items, in this order. Names that start with a digit need quotes: "3级红宝石". */
export type ByGood<Value> = { readonly [Name in GoodName]?: Value }
export const perGood = <Value>(list: ByGood<Value>) =>
  Object.entries(list).map(([name, value]) => [item(name as GoodName), value as Value] as const)
