import { color } from '../../palette'
import { move } from '../../picture'
import { type Drawn, drawn } from '../drawn'
import { good } from '../goods/drawnGoods'
import { type Draw, iron, silk, wood } from '../goods/kit'
import * as fighting from './fighting'
import { functionIcon, roundSign } from './frame'
import * as living from './living'
import { redPacket } from './packets'
import * as papers from './papers'
import * as places from './places'
import * as riches from './riches'
import * as things from './things'

const { vermilion, jade, indigo } = color
const gray = '#a39b90'
const item =
  (number: number, size?: number): Draw =>
  () =>
    good(number, size)
/** Smaller, for things that would hide their disc. */
const small = (draw: Draw) => () => move(0, 0, draw(), 0.88)
const resting = silk(gray)

/** The drawings and words of function icons, by their types. */
const functions: Record<string, Parameters<typeof functionIcon>> = {
  3: [fighting.forge, '炼器'],
  6: [fighting.flag, '帮派'],
  11: [fighting.helmet, '战场'],
  12: [small(places.cave), '副本'],
  101: [fighting.demon, '打宝'],
  102: [places.pagoda, '万象塔'],
  103: [riches.scales, '交易'],
  104: [places.shop, '商城'],
  105: [riches.recharge, '充值'],
  '105_1': [riches.firstGift, '首充'],
  107: [papers.map, '地图'],
  108: [small(papers.ranking), '排行'],
  109: [things.tripod, '争霸'],
  110: [riches.treasure, '寻宝'],
  111: [item(300207, 0.9), '福利'],
  112: [() => papers.calendar('日'), '日常'],
  113: [small(places.cave), '副本'],
  114: [things.bell, '预告'],
  116: [small(papers.secretBook), '绝学'],
  117: [living.horse, '坐骑'],
  118: [living.role, '角色'],
  119: [things.furnace, '合成'],
  120: [fighting.cape, '披风'],
  121: [fighting.forge, '炼器'],
  122: [riches.honour, '成就'],
  123: [fighting.divineSword, '神兵'],
  124: [fighting.flag, '帮派'],
  125: [fighting.swordCase, '剑匣'],
  126: [living.partner, '伙伴'],
  127: [things.office, '转职'],
  128: [fighting.helmet, '战场'],
  129: [small(living.tiger), '圣兽'],
  130: [riches.pile, '累充'],
  131: [riches.luckyCloud, '云购'],
  132: [item(319, 0.9), '套装'],
  133: [things.drops, '洗炼'],
  134: [things.lantern, '开服'],
  137: [riches.daily, '日充'],
  304: [fighting.crossed, '挂机'],
  '304_1': [fighting.crossed, '挂机中', 'green'],
  '304_2': [() => fighting.crossed(resting, resting, resting), '已暂停', 'gray'],
  314: [item(300206), '背包'],
  402: [small(places.exit), '离开'],
}

const functionFrames = Object.fromEntries(
  Object.entries(functions).map(([type, values]) => [`sceneIconNew/mainmenu_btn${type}`, values]),
)
export const functionPictures = Object.keys(functionFrames).map((name) => `${name}.png`)

/** Pictures on discs, without ".png". */
export const functionSigns: Drawn[] = [
  ...drawn(functionIcon, functionFrames),
  ['sceneIconNew/ui_ybInvestIcon', () => ({ ...functionIcon(riches.investment, '投资'), height: 76 })],
  ...drawn(functionIcon, {
    'sceneIconNew/ui_copyExp_drug': [item(200000), '经验丹'],
    'sceneIconNew/ui_copyExp_guwu': [fighting.drum, '鼓舞'],
    'sceneIconNew/ui_copyJianGe_rank': [small(papers.ranking), '排行'],
    'sceneIconNew/ui_copyJianGe_send': [places.portal, '传送'],
    'btnNew/ui_xunBaoCangKu': [() => riches.chest(wood, iron), '寻宝仓库'],
    'btnNew/ui_xunBaoShuoMing': [small(papers.explanation), '玩法说明'],
    'btnNew/ui_longWenDuiHuan': [small(things.dragonExchange), '龙纹兑换'],
    'btnNew/ui_longWenLieBiao': [small(papers.dragonList), '龙纹列表'],
    btnFashion: [item(309, 0.9), '时装'],
    btnMarry: [item(1101), '姻缘'],
    btnQiang: [fighting.hammer, '强化'],
    btnStar: [things.star, '升星'],
    btnTou: [things.officialHat, '头衔'],
    ui_horseNeidan: [things.core('#d8402f'), '内丹'],
    ui_partnerNeidanIcon: [things.core('#3f9a72'), '内丹'],
    ui_partnerBreakIcon: [things.breakthrough, '突破'],
    'boss/bossbtn_award': [riches.loot, '掉落'],
    'boss/btn_info': [small(papers.properties), '属性'],
    'boss/btn_kill': [small(fighting.skull), '击杀记录'],
    'loginView/ui_loginView_noticeIcon': [small(papers.notice), '公告'],
    'chengjiu/ui_chengjiuIcon': [riches.honour],
    'daily/datebg': [() => papers.calendar('周'), '周历'],
  }),
  ...drawn(roundSign, {
    'btnNew/ui_chatBagBtn': [54, item(300206)],
    'btnNew/ui_chatVoiceBtn': [54, things.microphone],
    ui_modifyBtn: [40, papers.pen],
    'btnNew/ui_randomNameBtn': [52, things.die],
    'sceneIconNew/ui_addFriendIcon': [58, living.newFriend],
    'sceneIconNew/ui_hasMailIcon': [58, papers.letter],
    'sceneIconNew/ui_hasHBIcon': [58, redPacket],
    'sceneIconNew/ui_hasChatIcon': [58, papers.talk(indigo)],
    'sceneIconNew/ui_teamAddIcon': [58, living.fellows],
    'sceneIconNew/ui_friendsChatIcon': [62, papers.talk(jade)],
    'sceneIconNew/ui_clubChatIcon': [54, fighting.flag],
    'sceneIconNew/ui_teamChatIcon': [54, living.fellows],
    'sceneIconNew/ui_flyIcon2': [56, item(142318)],
    'iconNew/ui_moveIcon0': [46, fighting.crossed],
    'iconNew/ui_menuIcon4': [56, things.magnifier],
    'iconNew/ui_menuIcon7': [56, things.eye],
    'iconNew/ui_menuIcon6': [56, papers.talk(jade)],
    'iconNew/ui_menuIcon8': [56, things.heart(gray, things.crack)],
    'iconNew/ui_menuIcon10': [56, things.heart(vermilion, things.plus)],
    'iconNew/ui_menuIcon11': [56, things.rise],
    'iconNew/ui_menuIcon12': [56, things.fall],
    'iconNew/ui_menuIcon13': [56, things.boot],
  }),
]
