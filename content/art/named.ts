import { CAREERSEXTYPE } from '../../src/data/types/CareerSexType'
import { NAMETYPE } from '../../src/data/types/NameType'
import { enamel, icon } from './items'
import { lettering } from './lettering'
import { colour, darker, lighter, qualityColours } from './palette'
import {
  banner,
  bar,
  board,
  button,
  digits,
  disc,
  functionIcon,
  label,
  pearl,
  picture,
  plaque,
  popup,
  round,
  seal,
  skillIcon,
  star,
  tab,
  tag,
} from './parts'
import { around, brush, dot, down, glyph, lit, move, oval, type Picture, rect, rim, turned, wash } from './picture'
import { skillLooks } from './skills'

const { gold, goldDeep, goldLight, jade, vermilion, indigo, plum, steel, wood, bone, cream, lacquer, lacquerLight } =
  colour
const green = '#5fa348'
const grey = '#9d958a'
const [night, ink] = ['#2c3a44', '#3a211a']

type Table<T extends unknown[]> = Record<string, T>
type Drawn = [name: string, draw: () => Picture]
const drawn = <T extends unknown[]>(draw: (...values: T) => Picture, table: Table<T>): Drawn[] =>
  Object.entries(table).map(([name, values]) => [name, () => draw(...values)])
const row = <T>(
  name: (i: number) => string,
  values: readonly T[],
  draw: (value: T, i: number) => Picture,
  first = 1,
): Drawn[] => values.map((value, i) => [name(i + first), () => draw(value, i)])

const numeral = (value: number) =>
  value > 10
    ? `${value > 19 ? '二' : ''}十${'一二三四五六七八九'[(value % 10) - 1] ?? ''}`
    : ('零一二三四五六七八九十'[value] ?? '')

/** A glyph on a round button of the main screen. */
const roundSign = (size: number, chosen: string, base: string = goldDeep) =>
  round(
    size,
    disc(size, around('#fffaf0', '#f5e5c3', '#dfc28c')) +
      move(size * -0.33, size * -0.33, enamel(chosen, size * 0.66, base)),
  )
const darkSign = (size: number, chosen: string) =>
  round(
    size,
    disc(size, around('#7a5042', '#4a2f28')) +
      move(size * -0.3, size * -0.3, wash(glyph(chosen), goldLight), (size * 0.6) / 512),
  )
const plain = (size: number, chosen: string, paint: string) =>
  picture(size, size, wash(glyph(chosen), paint, `transform="scale(${size / 512})"`))
/** Points to the right; turned by quarters. */
const arrow = (size: number, quarters: number, base: string) =>
  round(
    size,
    `<g transform="rotate(${quarters * 90}) scale(${size / 40})">${wash('M-9-15 13 0-9 15-3 0z', lit(base), `stroke-linejoin="round" ${rim(ink, 2.5)}`)}</g>`,
  )
const sign = (size: number, path: string, base: string, width = 7) =>
  round(
    size,
    `<g transform="scale(${size / 48})">${brush(path, darker(base, 0.7), width + 5)}${brush(path, base, width)}</g>`,
  )

const ingot = (size: number, base: string) => {
  const edge = `stroke-linejoin="round" ${rim(darker(base, 0.7), 2.4)}`
  return round(
    size,
    `<g transform="scale(${size / 40})">${wash('M-18-5Q-13-2-8-1H8Q13-2 18-5 18 13 7 14H-7Q-18 13-18-5z', lit(base, 0.3, 0.25), edge)}${oval(0, -3, 9, 8, lit(lighter(base, 0.25), 0.4, 0.1), edge)}${oval(-3, -6, 3, 2, '#ffffffb0')}</g>`,
  )
}
const coin = (size: number, base: string) =>
  round(
    size,
    `<g transform="scale(${size / 40})">${dot(0, 0, 16, lit(base, 0.3, 0.2), rim(darker(base, 0.7), 2.4))}${dot(0, 0, 12, 'none', rim(darker(base, 0.3), 1.6))}${rect(-4.5, -4.5, 9, 9, 1, darker(base, 0.75))}</g>`,
  )
const card = (words: string, paint: string[]) =>
  picture(
    104,
    70,
    rect(1.5, 1.5, 101, 67, 8, down(...paint), rim(ink, 2.5)) +
      rect(5, 5, 94, 60, 5, 'none', rim('#ffffff', 1.2, 0.6)) +
      lettering(52, 35, words, 32, cream, ink),
  )
const medal = (place: number, size: number) => {
  const base = [gold, '#b9c0c4', '#c08552', jade, indigo, plum][place - 1] ?? wood
  const ribbon = wash(
    'M-13 4-19 24-9 21-4 28 2 10M13 4 19 24 9 21 4 28-2 10',
    lit(place < 4 ? vermilion : indigo, 0.2, 0.3),
    rim(ink, 1.6),
  )
  const body =
    ribbon +
    dot(0, -5, 17, lit(base, 0.35, 0.2), rim(darker(base, 0.65), 2.4)) +
    dot(0, -5, 12.5, 'none', rim('#ffffff', 1.2, 0.7))
  return round(
    size,
    `<g transform="scale(${size / 60}) translate(0 -2)">${body}${lettering(0, -5, '一二三四五六'[place - 1] ?? '', 18, cream, ink)}</g>`,
  )
}
const toggle = (on: boolean) =>
  picture(
    64,
    32,
    rect(1, 3, 62, 26, 13, on ? lit(green, 0.2, 0.2) : down('#8c8278', '#b3a99d'), rim(lacquer, 2)) +
      dot(on ? 48 : 16, 16, 13, around('#fffaf0', '#f0dcb4', '#cfa769'), rim(lacquer, 2)),
  )
const battery = (level: string) => picture(24, 10, rect(0, 0, 24, 10, 2, lit(level, 0.3, 0.1)))
const ring = (base: string) =>
  picture(
    130,
    66,
    `<g transform="translate(65 33) scale(1 .5)">${dot(0, 0, 56, around(`${base}00`, `${base}18`, `${base}70`), rim(base, 6, 0.85))}${dot(0, 0, 47, 'none', rim('#fff6e0', 2, 0.7))}</g>`,
  )
const ballot = (quality: number) =>
  picture(
    19,
    19,
    dot(
      9.5,
      9.5,
      8.5,
      around('#ffffff', qualityColours[quality] ?? gold, darker(qualityColours[quality] ?? gold, 0.35)),
      rim(ink, 1),
    ),
  )
/** What a bar fills. */
const trough = (width: number, height: number): Picture => {
  const body = rect(
    0.5,
    0.5,
    width - 1,
    height - 1,
    height / 2 - 0.5,
    down('#1d1210d0', '#4a3329d0'),
    rim('#a27c4a', 1),
  )
  return { ...picture(width, height, body), insets: { x: width >> 1, y: height >> 1, width: 1, height: 1 } }
}
/** A strip of shadow whose ends fade. */
const shade = (width: number, height: number) => ({
  ...banner(width, height),
  insets: { x: width >> 1, y: height >> 1, width: 1, height: 1 },
})
/** Its tail points to whoever speaks: on the left, or the own player on the right. */
const speech = (ground: [string, string], edge: string, isOwn = false): Picture => ({
  ...board(45, 39, 'paper'),
  body: move(
    isOwn ? 45 : 0,
    0,
    wash('M9 10 1 14 9 20z', ground[1], rim(edge, 1.5)) + rect(7, 2, 36, 35, 8, down(...ground), rim(edge, 1.5)),
    isOwn ? -1 : 1,
    1,
  ),
})

/** [glyph, words] of the icons over the map, by their types. */
const functions: Record<string, [chosen: string, words: string, base?: string]> = {
  3: ['anvil', '炼器'],
  6: ['castle', '帮派'],
  11: ['crossed-swords', '战场'],
  12: ['dungeon-gate', '副本'],
  101: ['daemon-skull', '打宝', vermilion],
  102: ['pagoda', '万象塔', indigo],
  103: ['scales', '交易'],
  104: ['shop', '商城', vermilion],
  105: ['coins', '充值', gold],
  '105_1': ['present', '首充', vermilion],
  107: ['treasure-map', '地图'],
  108: ['trophy-cup', '排行', gold],
  109: ['imperial-crown', '争霸', gold],
  110: ['locked-chest', '寻宝', vermilion],
  111: ['present', '福利', jade],
  112: ['calendar', '日常'],
  113: ['dungeon-gate', '副本'],
  114: ['ringing-bell', '预告', gold],
  116: ['secret-book', '绝学', indigo],
  117: ['horse-head', '坐骑'],
  118: ['cowled', '角色', indigo],
  119: ['cauldron', '合成', jade],
  120: ['cape', '披风', vermilion],
  121: ['anvil', '炼器'],
  122: ['laurels-trophy', '成就', gold],
  123: ['rune-sword', '神兵', indigo],
  124: ['castle', '帮派'],
  125: ['sword-hilt', '剑匣', plum],
  126: ['shaking-hands', '伙伴', jade],
  127: ['upgrade', '转职', vermilion],
  128: ['crossed-swords', '战场'],
  129: ['tiger-head', '圣兽', gold],
  130: ['coins-pile', '累充', gold],
  131: ['sun-cloud', '云购', indigo],
  132: ['layered-armor', '套装', plum],
  133: ['droplets', '洗炼', indigo],
  134: ['firework-rocket', '开服', vermilion],
  137: ['two-coins', '日充', gold],
  304: ['crossed-swords', '挂机'],
  '304_1': ['crossed-swords', '挂机中', green],
  '304_2': ['crossed-swords', '已暂停', grey],
  314: ['backpack', '背包'],
  402: ['exit-door', '离开', vermilion],
}

/** Pictures whose names mean something, without ".png". What is not here belongs to a family. */
export const named = new Map<string, () => Picture>([
  ...drawn(
    functionIcon,
    Object.fromEntries(Object.entries(functions).map(([type, values]) => [`sceneIconNew/mainmenu_btn${type}`, values])),
  ),
  ...drawn(functionIcon, {
    'sceneIconNew/ui_copyExp_drug': ['medicine-pills', '经验丹', jade],
    'sceneIconNew/ui_copyExp_guwu': ['drum', '鼓舞', vermilion],
    'sceneIconNew/ui_copyJianGe_rank': ['trophy-cup', '排行', gold],
    'sceneIconNew/ui_copyJianGe_send': ['magic-portal', '传送', indigo],
    'sceneIconNew/ui_chargeIcon': ['imperial-crown', 'VIP', gold],
    'sceneIconNew/ui_ybInvestIcon': ['gold-stack', '投资', gold],
    'btnNew/ui_longWenDuiHuan': ['cycle', '龙纹兑换', indigo],
    'btnNew/ui_longWenLieBiao': ['rune-stone', '龙纹列表', indigo],
    btnFashion: ['robe', '时装', plum],
    btnMarry: ['linked-rings', '姻缘', vermilion],
    btnQiang: ['flat-hammer', '强化'],
    btnStar: ['round-star', '升星', gold],
    btnTou: ['medal', '头衔', gold],
    ui_horseNeidan: ['potion-ball', '内丹', vermilion],
    ui_partnerNeidanIcon: ['potion-ball', '内丹', jade],
    ui_partnerBreakIcon: ['upgrade', '突破', indigo],
    'boss/bossbtn_award': ['open-treasure-chest', '掉落', gold],
    'boss/btn_info': ['scroll-unfurled', '属性'],
    'boss/btn_kill': ['skull-crossed-bones', '击杀记录'],
    'loginView/ui_loginView_noticeIcon': ['scroll-unfurled', '公告', vermilion],
    'loginView/ui_loginView_protocolIcon': ['checklist', '协议', indigo],
    'chengjiu/ui_chengjiuIcon': ['laurels-trophy', '', gold],
    'daily/datebg': ['calendar', '周历', jade],
  }),
  ...drawn(roundSign, {
    'btnNew/ui_randomNameBtn': [52, 'perspective-dice-six-faces-random', vermilion],
    'sceneIconNew/ui_addFriendIcon': [58, 'heart-plus', vermilion],
    'sceneIconNew/ui_hasMailIcon': [58, 'envelope'],
    'sceneIconNew/ui_hasHBIcon': [58, 'present', vermilion],
    'sceneIconNew/ui_hasChatIcon': [58, 'chat-bubble', jade],
    'sceneIconNew/ui_teamAddIcon': [58, 'three-friends', indigo],
    'sceneIconNew/ui_friendsChatIcon': [62, 'talk', jade],
    'sceneIconNew/ui_clubChatIcon': [50, 'castle'],
    'sceneIconNew/ui_teamChatIcon': [50, 'three-friends', indigo],
    ui_exchangeSkilBtn: [64, 'convergence-target', vermilion],
    'sceneIconNew/ui_flyIcon2': [40, 'winged-leg', indigo],
    'iconNew/ui_moveIcon0': [46, 'crossed-swords', vermilion],
    'iconNew/ui_menuIcon4': [56, 'magnifying-glass'],
    'iconNew/ui_menuIcon7': [56, 'semi-closed-eye'],
    'iconNew/ui_menuIcon6': [56, 'chat-bubble', jade],
    'iconNew/ui_menuIcon8': [56, 'broken-heart', grey],
    'iconNew/ui_menuIcon10': [56, 'heart-plus', vermilion],
    'iconNew/ui_menuIcon11': [56, 'team-upgrade', green],
    'iconNew/ui_menuIcon12': [56, 'team-downgrade', grey],
    'iconNew/ui_menuIcon13': [56, 'boot-kick', vermilion],
    ui_modifyBtn: [40, 'scroll-quill'],
  }),
  ...drawn(darkSign, {
    'sceneIconNew/ui_settingIcon': [44, 'cog'],
    'sceneIconNew/ui_assistSkillChangeIcon': [28, 'cycle'],
    'iconNew/ui_iconImg2': [36, 'help'],
  }),
  ...drawn((size: number, chosen: string, base: string) => icon(size, chosen, base), {
    'iconNew/mailIcon_1': [44, 'envelope', gold],
    'iconNew/mailIcon_2': [44, 'envelope', grey],
    'iconNew/roleIcon1': [34, 'person', gold],
    'iconNew/stoneType_1': [40, 'saphir', vermilion],
    'iconNew/stoneType_2': [40, 'emerald', jade],
    'iconNew/ui_club_cang': [30, 'medal', jade],
    'iconNew/ui_icon_sweep': [32, 'fast-forward-button', gold],
    'iconNew/ui_flagIcon1': [44, 'flying-flag', indigo],
    'iconNew/ui_flagIcon2': [44, 'flying-flag', vermilion],
    'iconNew/ui_flagIcon3': [44, 'flying-flag', grey],
    ui_ourCampIcon: [56, 'castle', green],
    ui_enemyCampIcon: [56, 'castle', vermilion],
    'iconNew/ui_jinghua': [32, 'crystal-shine', indigo],
    'iconNew/yi_mojing': [32, 'crystal-cluster', plum],
    'iconNew/ui_longWenXunBaoLing': [32, 'rune-stone', gold],
    'iconNew/ui_lockBigIcon': [56, 'plain-padlock', gold],
    'iconNew/ui_lockIcon': [32, 'plain-padlock', gold],
    'iconNew/ui_lockIcon1': [44, 'plain-padlock', gold],
    'iconNew/ui_skillLock1': [34, 'plain-padlock', gold],
    'iconNew/ui_smallLockIcon': [22, 'plain-padlock', gold],
    'iconNew/ui_smallUnLockIcon': [22, 'padlock-open', grey],
    'daily/lock': [56, 'plain-padlock', gold],
    'iconNew/ui_mapBossIcon': [34, 'daemon-skull', vermilion],
    'iconNew/ui_smallMonsterIcon': [20, 'daemon-skull', wood],
    'iconNew/ui_moneyIcon3': [34, 'medal', gold],
    'iconNew/ui_swordIcon3': [32, 'broadsword', steel],
    'iconNew/ui_transferDoor': [34, 'magic-portal', indigo],
    'sceneIconNew/ui_monsterFire': [38, 'flame', vermilion],
    'boss/headOwner': [40, 'crown', gold],
    littleBoat: [220, 'sailboat', wood],
    diamondImg: [150, 'cut-diamond', indigo],
  }),
  ...drawn(plain, {
    'iconNew/roleIcon0': [34, 'person', `${grey}90`],
    'sceneIconNew/wifiIcon': [18, 'wifi-router', goldLight],
    'sceneIconNew/dataIcon': [18, 'aerial-signal', goldLight],
    'sceneIconNew/batteryChargeIcon': [16, 'power-lightning', goldLight],
    'iconNew/ui_iconImg1': [46, 'health-normal', `${wood}80`],
  }),
  ...drawn(arrow, {
    'iconNew/ui_arrowIcon2': [52, 2, gold],
    'iconNew/ui_arrowIcon3': [52, 0, gold],
    'iconNew/ui_arrowIcon12': [52, 2, grey],
    'iconNew/ui_arrowIcon13': [52, 0, grey],
    'iconNew/ui_moveIcon1': [28, 2, vermilion],
    'iconNew/ui_moveIcon2': [28, 0, vermilion],
    'flagNew/ui_arrowIcon2': [26, 0, gold],
    'flagNew/ui_arrowIcon3': [26, 1, gold],
    'sceneIconNew/ui_menuBtn1': [46, 3, gold],
    'sceneIconNew/ui_menuBtn2': [46, 3, gold],
    'sceneIconNew/ui_menuBtn3': [40, 2, gold],
    guideRiderArrow: [90, 1, gold],
    arrowsImg: [90, 3, vermilion],
  }),
  ...drawn(sign, {
    'iconNew/ui_addIcon': [36, 'M0-12V12M-12 0H12', gold],
    'iconNew/ui_equalsIcon': [36, 'M-12-6H12M-12 6H12', gold],
    'iconNew/ui_npcTaskIcon1': [54, 'M-7-9a7 7 0 1 1 9 7Q0 0 0 4m0 9v.5', '#c9c4ba', 6],
    'iconNew/ui_npcTaskIcon2': [54, 'M0-14V4m0 9v.5', '#ffd452'],
    'iconNew/ui_npcTaskIcon3': [54, 'M-7-9a7 7 0 1 1 9 7Q0 0 0 4m0 9v.5', '#ffd452', 6],
  }),
  ...drawn(ingot, {
    'iconNew/ui_moneyIcon0': [36, '#f2bd3a'],
    'iconNew/ui_moneyIcon1': [36, '#b9c4cf'],
    'iconNew/ui_moneyIconSmall0': [26, '#f2bd3a'],
  }),
  ...drawn(coin, { 'iconNew/ui_moneyIcon2': [36, '#c98a45'] }),
  [
    'iconNew/ui_xaiyi',
    () => round(36, rect(-14, -14, 28, 28, 6, lit(vermilion), rim(ink, 2)) + lettering(0, 0, '侠', 23, cream)),
  ],
  [
    'btnNew/ui_backBtn1',
    () => round(62, disc(62, around('#7a5042', '#4a2f28')) + brush('M13 0H-13M-3-11-14 0-3 11', goldLight, 6)),
  ],
  ['sceneIconNew/mainmenu_btnBg', () => round(72, disc(72, around('#fffaf0', '#f5e5c3', '#dfc28c')))],
  ['iconNew/ui_icon_exp', () => round(32, dot(0, 0, 14, lit(green), rim(ink, 2)) + lettering(0, 0, '验', 20, cream))],
  [
    'iconNew/ui_numTipIcon',
    () =>
      round(
        26,
        dot(0, 0, 12, '#fff3dc') + dot(0, 0, 10, down('#e8614b', vermilion)) + brush('M0-5V1M0 5v.3', cream, 3),
      ),
  ],
  [
    'iconNew/ui_chainIcon',
    () =>
      picture(
        62,
        72,
        move(
          -3,
          2,
          wash(
            glyph('crossed-chains'),
            lit('#8d8a86', 0.3, 0.2),
            `stroke-linejoin="round" ${rim(ink, 26)} paint-order="stroke"`,
          ),
          0.133,
        ),
      ),
  ],
  ...drawn((base: string) => round(18, dot(0, 0, 7.5, lit(base), rim('#fff6e0', 2.5))), {
    'iconNew/ui_playerGreen': [green],
    'iconNew/ui_playerRed': [vermilion],
  }),
  ...row(
    (i) => `iconNew/ui_startIcon${i}`,
    ['', gold, '#4f8fd0', '#9a5cc4', '#f08a2c', '#e0483a', '#e86ac0'],
    (base) => star(38, base),
    0,
  ),
  ...row(
    (i) => `iconNew/ui_starLevel${i}`,
    ['', gold, '#e0483a'],
    (base) => star(26, base),
  ),
  ...row(
    (i) => `iconNew/ui_copyStar${i}`,
    [0, 1, 2, 3],
    (stars) => picture(96, 32, [0, 1, 2].map((i) => move(i * 32, 0, star(32, i < stars ? gold : '').body)).join('')),
    0,
  ),
  ['iconNew/ui_smallStar', () => star(19, gold)],
  ['jieSuan/blackstar', () => picture(300, 100, [0, 1, 2].map((i) => move(i * 100, 0, star(100, '').body)).join(''))],
  ...row(
    (i) => `iconNew/ui_chatVoiceIcon${i}`,
    [1, 2, 3],
    (waves) =>
      picture(
        30,
        26,
        dot(6, 13, 3, wood) +
          brush(
            ['M11 7a8 8 0 0 1 0 12', 'M16 4a13 13 0 0 1 0 18', 'M21 1.5a17 17 0 0 1 0 23'].slice(0, waves).join(''),
            wood,
            3,
          ),
      ),
  ),
  ...row(
    (i) => `iconNew/ui_boxIcon${i}`,
    [wood, green, indigo, plum, gold],
    (base) => icon(72, 'locked-chest', base),
  ),
  ...drawn(card, {
    'iconNew/ui_vipCard_zz': ['至尊', ['#b04a8c', '#5a2458']],
    'iconNew/ui_vipCard_bj': ['白金', ['#c9d2d8', '#76848e']],
    'iconNew/ui_vipCard_hj': ['黄金', ['#f2c45a', '#a86f24']],
  }),

  // Words on seals, tags and buttons
  ...drawn(seal, {
    'flagNew/ui_hasGotFlag': ['已领取'],
    'everyDayCharge/ui_hasGotFlag': ['已领取'],
    'flagNew/ui_isDone': ['已完成'],
    'flagNew/ui_notFinishFlag': ['未达成', grey],
    noActiveFlag: ['未激活', grey],
    'flagNew/ui_missFlag': ['已售罄', grey],
    'flagNew/ui_buqianFlag': ['补签', indigo],
    'flagNew/ui_hasAllotFlag': ['已分配', indigo],
    'flagNew/weikaitong': ['未开通', grey],
    'flagNew/ui_flag_attent': ['关注'],
    'flagNew/ui_clothingFlag': ['穿戴中', green],
    'transferName/transferSuccessfully': ['已转职'],
    'pay/ui_payFirstFlag': ['首充双倍'],
  }),
  ...drawn(tag, {
    'flagNew/ui_hasGotFlag2': ['已领', vermilion],
    'flagNew/ui_equipFlag': ['装', jade, 24],
    'flagNew/tiyan': ['体验', jade],
    'flagNew/huSongTwoAward': ['双倍', vermilion],
    'flagNew/ui_jiIcon': ['级', lacquerLight],
    'number/percentImg0': ['+0%', grey],
    'number/percentImg15': ['+15%', green],
    'number/percentImg30': ['+30%', green],
    'flagNew/act_discount_100': ['热卖', vermilion],
    'flagNew/act_discount_101': ['新品', jade],
  }),
  ...row(
    (i) => `flagNew/act_discount_${i}`,
    [...'一二三四五六七八九'],
    (word) => tag(`${word}折`, vermilion),
  ),
  ...row(
    (i) => `flagNew/fashionFlag${i}`,
    ['时装', '神兵', '坐骑', '披风', '剑匣', '伙伴'],
    (words) => tag(words, plum),
  ),
  ...row(
    (i) => `flagNew/ui_flag${i}`,
    ['系统', '世界', '公共', '招募', '队伍', '喇叭', '帮派'],
    (words, i) => tag(words, [vermilion, '#3f7fa8', jade, '#b3762c', indigo, '#c8503f', green][i] ?? gold),
  ),
  ...row(
    (i) => `flagNew/ui_clubJob${i}`,
    NAMETYPE.clubJobName,
    (words, i) => tag(words, [grey, wood, jade, indigo, vermilion][i] ?? gold),
    0,
  ),
  ...row(
    (i) => `flagNew/touXian${i}`,
    NAMETYPE.touxianNames.slice(1),
    (words, i) => plaque(words, qualityColours[2 + Math.floor(i / 3)] ?? gold),
  ),
  ...row(
    (i) => `flagNew/ui_vip${i}`,
    Array.from({ length: 15 }, (_, i) => i + 1),
    (level) => tag(`VIP${level}`, [jade, indigo, plum, '#c96a2c', vermilion][Math.floor((level - 1) / 3)] ?? gold),
  ),
  ...row(
    (i) => `flagNew/zhangChangRankIcon${i}`,
    [1, 2, 3, 4, 5, 6],
    (place) => medal(place, 56),
  ),
  ...row(
    (i) => `rank_itemIcon${i}`,
    [1, 2, 3],
    (place) => medal(place, 64),
  ),
  ['flagNew/ui_flag50', () => picture(23, 22, dot(11.5, 11, 10.5, '#3b241c', rim(gold, 1.2)))],
  ...row((i) => `flagNew/ui_flag${i}`, [2, 3, 4, 5, 6, 7], ballot, 51),
  ...drawn(label, {
    'boardNew/ui_battlePower0': ['战力'],
    'boardNew/ui_battlePower2': ['战力'],
    'boardNew/ui_battlePower3': ['战力'],
    'scene/bloodMiss': ['闪避'],
    'scene/bloodNum0_hit': ['暴击'],
    'scene/bloodNum5_W': ['万'],
    'scene/bloodNum5_Y': ['亿'],
    'scene/bloodNum5_exp': ['经验'],
    'flagNew/ui_zhanFlag': ['连斩', 52],
    'boss/angerLabel': ['怒气', 22],
    'flagNew/jihuoVIP': ['激活特权'],
    'flagNew/lijitiyan': ['立即体验'],
    'flagNew/openFunctionWord1': ['圣器现世', 44],
    'flagNew/openFunctionWord2': ['功能开启', 44],
    'flagNew/openFunctionWord3': ['习得绝技', 44],
    'flagNew/ui_openActBtnTitle_1': ['领取奖励'],
    'flagNew/ui_openActBtnTitle_3': ['前往充值'],
    'flagNew/ui_openActBtnTitle_4': ['掷骰前行'],
    'flagNew/ui_openActBtnTitle_5': ['重置秘境'],
    'flagNew/victroyWardFlag': ['胜利', 90],
    'flagNew/failWardFlag': ['失败', 90],
    'jieSuan/success': ['挑战成功', 64],
    'jieSuan/failed': ['挑战失败', 64],
    'jieSuan/newrecord': ['新纪录', 34],
    jiesuan_0: ['胜利', 80],
    jiesuan_1: ['平局', 80],
    jiesuan_2: ['不战而胜', 64],
    jiesuan_3: ['惜败', 80],
    'guide/guideOpenWord': ['新功能开启', 40],
    'guide/guideSkillWord': ['习得新技能', 40],
    congratulation: ['恭喜获得', 52],
    open_reward: ['开启奖励', 52],
    sweepSuccessBg: ['扫荡完成', 52],
    'commonAwardPanel/award1': ['获得奖励', 40],
    taskFinishWord: ['任务完成', 52],
    'shop/buySuccessWord': ['购买成功', 34],
    'husong/huSongResultTitle': ['护送完成', 52],
    'husong/huSongResultWord1': ['获得奖励', 30],
    'transferName/transferSuccessFont1': ['脱胎换骨', 76],
    'transferName/transferSuccessFont2': ['转职成功', 76],
    'boss/expellNote': ['即将离开首领领地', 32],
    ui_xunbaoTitle: ['寻宝', 34],
    'jysg/titleImg': ['九阳神功', 34],
    'loginView/ui_phoneLogo': ['江湖', 60],
    'juexue/ui_juexueTitle': ['绝学', 34],
    'war/sportTitle': ['武林争锋', 48],
    'war/jiangeTitle': ['藏剑阁', 48],
    war2v2Title: ['双雄会', 48],
    'openActivity/ui_openChongBang_title': ['全民冲榜', 34],
    'openActivity/ui_openKuangHuan_title': ['开服狂欢', 34],
    'pay/ui_pay_title': ['充值', 34],
    'pay/ui_vip_title': ['贵宾特权', 34],
    'welfare/signToday': ['今日签到', 28],
    'welfare/signTomorrow': ['明日再来', 28],
    'welfare/sevenDayTextBg': ['七日豪礼', 40],
    ui_campName1: ['我方'],
    ui_campName2: ['敌方'],
    'pay/ui_fanbeijiangli': ['翻倍奖励'],
    'pay/ui_jiasushengji': ['加速升级'],
    'pay/ui_jingyantisheng': ['经验提升'],
    'pay/ui_mianfeichuansong': ['免费传送'],
    'pay/ui_zhuanshuBoss': ['专属首领'],
    'pay/ui_zhuanshubodong': ['专属波动'],
    actChuanShuoMiJingTips: ['传说秘境', 34],
  }),
  ...row(
    (i) => `welfare/levelSurplus_${i}`,
    ['仅剩一份', '仅剩两份', '仅剩三份'],
    (words) => tag(words, vermilion),
  ),
  ...row(
    (i) => `husong/num${i}`,
    ['一倍', '双倍'],
    (words) => label(words, 40),
  ),
  ...drawn(button, {
    'btnNew/ui_btn7_1': [108, 44, 'gold', '幻化'],
    'btnNew/ui_btn7_2': [108, 44, 'grey', '已幻化'],
    'btnNew/ui_btn17': [125, 50, 'red'],
    'btnNew/ui_btn72': [125, 51, 'red'],
    'btnNew/ui_btn13': [125, 44, 'paper'],
    'btnNew/ui_btn62': [38, 38, 'paper'],
    'sceneIconNew/ui_btn_goToBuy': [150, 56, 'gold', '前往购买'],
    xunBaoOnce: [170, 64, 'gold', '寻宝一次'],
    xunBaoTen: [170, 64, 'gold', '寻宝十次'],
    xunBaoFTen: [170, 64, 'red', '寻宝五十次'],
    'everyDayCharge/chargeBtn': [200, 66, 'gold', '前往充值'],
    'firstCharge/firstChargeBtn': [210, 70, 'gold'],
    'shop/chargeBtn': [125, 51, 'gold', '充值'],
    'sevenDay/sevenDayGetBtn': [200, 66, 'gold', '领取奖励'],
    'loginView/loginBtn': [250, 76, 'gold', '进入江湖'],
  }),
  ...row(
    (i) => `sceneIconNew/ui_pkBtn${i}`,
    ['和平', '强制', '全体', '阵营'],
    (words, i) => tag(words, [green, indigo, vermilion, plum][i] ?? gold, 28),
    0,
  ),
  ['sceneIconNew/ui_buffBtn', () => tag('状态', lacquerLight, 28)],
  ...Object.entries(skillLooks).map(
    ([id, [chosen, base]]): Drawn => [`sceneSkillIcon/${id}`, () => skillIcon(78, chosen, base)],
  ),
  ...row(
    (i) => `btnNew/ui_btn${i}`,
    ['发', '开'],
    () => round(84, disc(84, around('#ffe9a8', '#f2c04c', '#b8741e'))),
    15,
  ),
  [
    'btnNew/ui_btn59',
    () => round(40, disc(40, around('#fffaf0', '#f0dcb4', '#cfa769')) + brush('M-5-6V6M0-6V6M5-6V6', goldDeep, 2)),
  ],
  ...drawn(toggle, { 'btnNew/ui_btn103': [false], 'btnNew/ui_btn103_1': [true] }),
  ...row(
    (i) => `btnNew/ui_slide_btn_bg_${i}`,
    [
      ['#8c8278', '#b3a99d'],
      ['#4f8f3c', '#8cc96a'],
    ],
    (paint) => picture(92, 40, rect(1, 4, 90, 32, 16, down(...paint), rim(lacquer, 2))),
  ),
  ...drawn(tab, {
    'btnNew/ui_btn60': [260, 44, true],
    'btnNew/ui_btn61': [260, 44, false],
    'btnNew/ui_btn70': [150, 48, true],
    'btnNew/ui_btn71': [150, 48, false],
    'btnNew/ui_btn1_4': [125, 46, true],
  }),
  ...row(
    (i) => `btnNew/ui_btn${i}`,
    ['mist', 'paper', 'chosen'] as const,
    (style) => board(132, 150, style),
    100,
  ),

  // Boards, bars and marks with a place of their own
  ['boardNew/ui_battlePower1', () => picture(14, 26, dot(7, 13, 4, goldLight, rim(ink, 2)))],
  ['boardNew/ui_battlePowerBack', () => shade(300, 44)],
  ['boardNew/ui_board1', popup],
  ['boardNew/ui_board17', () => picture(44, 44, rect(2, 2, 40, 40, 6, '#2c1b18d0', rim(gold, 1.6)))],
  ...drawn(board, {
    'boardNew/ui_board26': [222, 40, 'row'],
    'boardNew/ui_board27': [222, 40, 'chosen'],
    'boardNew/ui_board38': [81, 41, 'row'],
    'boardNew/ui_board39': [81, 41, 'paper'],
    'boardNew/ui_board105': [61, 70, 'chosen'],
    'boardNew/ui_board22': [13, 13, 'glow'],
    'boardNew/ui_board207': [41, 41, 'glow'],
    'boardNew/ui_questionBoard': [13, 13, 'paper'],
    'boardNew/ui_peChatBoard': [81, 51, 'paper'],
    'boardNew/ui_board212': [41, 41, 'mist'],
    'boardNew/ui_juexue10': [330, 60, 'row'],
    'bar/ui_bar47': [27, 57, 'paper'],
  }),
  ...drawn((base: string) => pearl(30, base), {
    'boardNew/ui_board27_1': [vermilion],
    'boardNew/ui_board27_2': [lacquerLight],
    'sceneIconNew/ui_selfLevelBg': [vermilion],
    'sceneIconNew/ui_selfLevelBg2': [lacquerLight],
    'sceneIconNew/ui_monsterLevelBg': [night],
  }),
  ...drawn((base: string) => tag('', base, 26, 62), {
    'boardNew/ui_board50': [lacquerLight],
    'boardNew/ui_board51': [vermilion],
  }),
  [
    'boardNew/ui_board52',
    () =>
      picture(58, 40, wash('M4 4H54V30H35L29 38 23 30H4z', '#2c1b18e8', `stroke-linejoin="round" ${rim(gold, 1.4)}`)),
  ],
  ['boardNew/ui_point1', () => round(16, dot(0, 0, 6, '#5a4a40', rim(ink, 1.5)))],
  ['boardNew/ui_point2', () => round(16, dot(0, 0, 6, around('#ffffff', '#ffd452', '#e08a24'), rim(ink, 1.5)))],
  ['boardNew/ui_chartTxtBg', () => speech(['#fffaf0', '#f4e6c8'], '#b99766')],
  ['boardNew/ui_chatTxtBg2', () => speech(['#e6f2d2', '#cfe3b0'], '#86a35e', true)],
  [
    'barNew/ui_bar2',
    () => ({
      ...picture(81, 3, rect(0, 1, 81, 1.4, 0, 'url(#across-8f653000-8f6530)')),
      insets: { x: 40, y: 1, width: 1, height: 1 },
    }),
  ],
  ...drawn(shade, { 'barNew/ui_bar9': [129, 34], 'barNew/ui_bar26': [317, 42] }),
  ['barNew/ui_bar23', () => ({ ...shade(137, 35), insets: { x: 10, y: 17, width: 117, height: 1 } })],
  ['barNew/ui_bar25', () => picture(76, 22, rect(0, 0, 76, 22, 11, '#1d1411a0'))],
  ...drawn((width: number, height: number, base: string) => bar(width, height, base), {
    'barNew/ui_collectBar': [23, 11, '#e0932c'],
    'barNew/ui_expBack1': [45, 18, green],
    'barNew/ui_expBar': [60, 6, '#9ad04a'],
    'barNew/ui_expBar2': [230, 12, '#e0932c'],
    'barNew/ui_expBar3': [230, 12, green],
    'barNew/ui_bar27': [230, 14, '#e0932c'],
    'barNew/ui_dailyBar1': [552, 24, green],
    'barNew/ui_bar200': [150, 14, vermilion],
    'barNew/ui_fightBar1': [104, 18, '#3f86a8'],
    'barNew/ui_fightBar2': [104, 18, vermilion],
    'barNew/ui_sceneHpBar': [86, 7, vermilion],
    'barNew/ui_sceneHpTmpBar': [86, 7, '#f2c45a'],
  }),
  ...drawn(trough, {
    'barNew/ui_bar4': [199, 21],
    'barNew/ui_bar28': [232, 18],
    'barNew/ui_collectBg': [41, 21],
    'barNew/ui_expBack0': [41, 19],
    'barNew/ui_expBack4': [41, 21],
    'barNew/ui_expBarBg': [232, 16],
    'barNew/ui_sceneHpBg': [90, 11],
  }),
  ...drawn(battery, { 'barNew/batteryBar': [vermilion], 'barNew/batteryGreenBar': [green] }),
  [
    'sceneIconNew/batteryIcon',
    () => picture(30, 14, rect(1, 1, 26, 12, 3, '#1d141180', rim(goldLight, 1.4)) + rect(28, 4, 2, 6, 1, goldLight)),
  ],
  [
    'sceneIconNew/ui_hpBar',
    () =>
      picture(
        438,
        96,
        wash('M52 20H424q12 0 12 12l-4 34q-4 12-16 12H52z', 'url(#across-2a1a16f4-3c2620e8-3c2620a0)') +
          rect(101, 47, 330, 21, 10, '#0d0807b0', rim(gold, 1)) +
          move(53, 42, disc(96, bone)),
      ),
  ],
  ['skill_cd_mask', () => round(70, dot(0, 0, 35, '#1d1411b0'))],
  ['skill_rage_mask', () => round(90, dot(0, 0, 40, 'none', rim('#ffb43a', 6)))],
  ['ui_redBottom', () => ring('#e0483a')],
  ['ui_blueBottom', () => ring('#4f9fd8')],
  ...row(
    (i) => `cellNew/ui_ball${i}`,
    [vermilion, '#f08a2c', jade],
    (base) => pearl(62, base),
  ),
  ['cellNew/ui_cellImg9', () => pearl(62, grey)],
  ['cellNew/ui_cellImg14', () => icon(86, 'open-treasure-chest', gold)],
  ['cellNew/ui_cell4', () => round(90, disc(90, around('#5d6d6c', '#2c3433')))],
  ['cellNew/ui_cell8', () => round(98, disc(98, around('#5d6d6c', '#2c3433')))],
  ['chat/ui_chatIcon', () => picture(215, 37, rect(1, 1, 213, 35, 9, down('#fffaf0', '#efe0c0'), rim('#b99766', 1.5)))],
  ['effect/ui_timerImg1', () => round(120, dot(0, 0, 52, 'none', rim('#ffd452', 10)))],

  // What depends on the career
  ...([1, 2, 3] as const).flatMap((career): Drawn[] => {
    const weapon = ['spear-hook', 'cannon', 'bow-arrow'][career - 1] ?? ''
    const names = Array.from({ length: 6 }, (_, level) => CAREERSEXTYPE.getCareerName(career, level))
    return [
      [`sceneIconNew/ui_defaultAttackIcon_${career}`, () => picture(78, 78, enamel(weapon, 78, steel))],
      [`sceneIconNew/ui_attackIcon_${career}`, () => picture(78, 78, enamel(weapon, 78, '#ffd452'))],
      ...row(
        (level) => `mianHeadView/headName${level}${career}`,
        [...names, ...names.slice(5)],
        (words) => label(words, 24),
        0,
      ),
      ...row(
        (level) => `transferName/transferName${level}${career}`,
        [...names.slice(1), ...names.slice(5)],
        (words) => label(words, 48),
      ),
      [
        `warSportsCarrerImg${career}`,
        () => round(120, `${disc(120, around('#fffaf0', '#dfc28c'))}${move(-36, -36, enamel(weapon, 72, goldDeep))}`),
      ],
      [
        `shenBingWeapon${career}`,
        () => picture(360, 360, turned(0, enamel(weapon, 360, [vermilion, '#d9892f', jade][career - 1] ?? gold))),
      ],
    ]
  }),
  ...row(
    (i) => `cloak/cloakNameCareerLv${i}`,
    ['青云', '流霞', '惊鸿', '踏浪', '追月', '凌霄', '无双'],
    (words) => label(words, 30),
    0,
  ),
  ...row(
    (i) => `stageIcon/ui_stageIcon${i}`,
    Array.from({ length: 21 }, (_, i) => i),
    (stage) => plaque(`${numeral(stage)}阶`, qualityColours[Math.min(7, 2 + Math.floor(stage / 4))] ?? gold),
    0,
  ),
  ...row(
    (i) => `chengjiu/ui_Honor_Level${i}`,
    [...'一二三四五六七八九十'],
    (word, i) => plaque(`${word}品`, qualityColours[Math.min(7, 2 + (i >> 1))] ?? gold),
  ),
  ...row(
    (i) => `sevenDayIcon_${i}`,
    [...'一二三四五六七'],
    (word) => label(`第${word}天`, 30),
  ),
  ...row(
    (i) => `miJingNum${i}`,
    [1, 2, 3, 4, 5, 6],
    (face) => icon(96, `dice-six-faces-${['one', 'two', 'three', 'four', 'five', 'six'][face - 1]}`, gold),
  ),
  ...row(
    (i) => `chat/chatVolume${i}`,
    [0, 1, 2, 3, 4, 5, 6],
    (bars) =>
      picture(
        60,
        120,
        Array.from({ length: 6 }, (_, i) =>
          rect(8 + i, 100 - i * 18, 36 - i * 2, 11, 5, i < bars ? green : '#ffffff30'),
        ).join(''),
      ),
    0,
  ),
  ...drawn(digits, {
    'number/iconTip_wan': ['万'],
    'number/iconTip_day': ['天'],
    'number/iconTip_open': ['开启'],
    'number/iconTip_canAccept': ['可领取'],
    'number/iconTip_levelopen': ['级开启'],
    'number/iconTip_secopen': ['秒后开启'],
    'number/iconTip_jie': ['阶'],
    'number/iconTip_level': ['级'],
    'number/iconTip_8dayopen': ['八天后开启'],
    'number/iconTip_15dayopen': ['十五天后开启'],
    'number/iconTip_After': ['后'],
  }),
])
