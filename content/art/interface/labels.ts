import { CAREERSEXTYPE } from '../../../src/data/types/CareerSexType'
import { NAMETYPE } from '../../../src/data/types/NameType'
import { spaced } from '../../../src/ui/text/spaced'
import { lettering, print, writtenWidth } from '../lettering'
import { color, darker, qualityColors } from '../palette'
import { around, brush, dot, down, lit, move, type Picture, rect, rim, wash } from '../picture'
import { type Drawn, drawn, numbered } from './drawn'
import { inkTitle, windowTitle } from './manuals'
import { board, button, digits, disc, label, picture, plaque, round, seal, tab, tag } from './parts'
import { skillPictures } from './skills'

const { gold, goldDeep, jade, vermilion, indigo, plum, wood, cream, lacquer } = color
const green = '#5fa348'
const gray = '#9d958a'
const ink = '#3a211a'

const numeral = (value: number) =>
  value > 10
    ? `${value > 19 ? '二' : ''}十${'一二三四五六七八九'[(value % 10) - 1] ?? ''}`
    : ('零一二三四五六七八九十'[value] ?? '')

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
    move(0, size / -30, body + lettering(0, -5, '一二三四五六'[place - 1] ?? '', 18, cream, ink), size / 60),
  )
}
const toggle = (on: boolean) =>
  picture(
    64,
    32,
    rect(1, 3, 62, 26, 13, on ? lit(green, 0.2, 0.2) : down('#8c8278', '#b3a99d'), rim(lacquer, 2)) +
      dot(on ? 48 : 16, 16, 13, around('#fffaf0', '#f0dcb4', '#cfa769'), rim(lacquer, 2)),
  )
const ballot = (quality: number) =>
  picture(
    19,
    19,
    dot(
      9.5,
      9.5,
      8.5,
      around('#ffffff', qualityColors[quality] ?? gold, darker(qualityColors[quality] ?? gold, 0.35)),
      rim(ink, 1),
    ),
  )

/** Words on a button that also shows something else. */
const caption = (words: string, size: number) => {
  const [width, height] = [Math.ceil(writtenWidth(words, size)) + 4, size + 6]
  return picture(width, height, lettering(width / 2, height / 2, words, size, '#5a2018'))
}

/** A button with its words in the picture. It stands beside buttons whose captions are texts. */
const printedButton = (width: number, height: number, tone: Parameters<typeof button>[2], words: string): Picture => {
  const plain = button(width, height, tone)
  const size = words.length > 3 ? 20 : 22
  return { ...plain, body: plain.body + print(width / 2, height / 2, spaced(words), size, '#421f14') }
}

/** Words on seals, tags and buttons, and what depends on the career, without ".png". */
export const labels: Drawn[] = [
  ...drawn(windowTitle, {
    // It hangs lower than the others.
    'jysg/titleImg': ['九阳神功', 5],
    ui_xunbaoTitle: ['寻宝'],
    'openActivity/ui_openChongBang_title': ['全民冲榜'],
    'openActivity/ui_openKuangHuan_title': ['开服狂欢'],
    'pay/ui_pay_title': ['充值'],
    'pay/ui_vip_title': ['贵宾特权'],
    'flagNew/openFunctionWord1': ['圣器现世'],
    'flagNew/openFunctionWord2': ['功能开启'],
    'flagNew/openFunctionWord3': ['习得绝技'],
  }),
  ...drawn(inkTitle, {
    'firstCharge/title': ['首充豪礼', 50],
    'war/sportTitle': ['武林争锋', 48],
    'war/jiangeTitle': ['藏剑阁', 48],
    war2v2Title: ['双雄会', 48],
  }),
  ...drawn(seal, {
    'flagNew/ui_hasGotFlag': ['已领取'],
    'everyDayCharge/ui_hasGotFlag': ['已领取'],
    'flagNew/ui_isDone': ['已完成'],
    'flagNew/ui_learnedFlag': ['已领悟'],
    'flagNew/ui_notFinishFlag': ['未达成', gray],
    noActiveFlag: ['未激活', gray],
    'flagNew/ui_missFlag': ['已售罄', gray],
    'flagNew/ui_buqianFlag': ['补签', indigo],
    'flagNew/ui_hasAllotFlag': ['已分配', indigo],
    'flagNew/ui_flag_attent': ['关注'],
    'flagNew/ui_clothingFlag': ['穿戴中', green],
    'transferName/transferSuccessfully': ['已转职'],
    'pay/ui_payFirstFlag': ['首充双倍'],
  }),
  ...drawn(tag, {
    'flagNew/ui_hasGotFlag2': ['已领', vermilion],
    'flagNew/ui_equipFlag': ['装', jade, 24],
    'flagNew/ui_petPlayFlag': ['出战', jade],
    'flagNew/tiyan': ['体验', jade, 24],
    'flagNew/weikaitong': ['未开', gray, 24],
    'flagNew/huSongTwoAward': ['双倍', vermilion],
    'number/percentImg0': ['+0%', gray],
    'number/percentImg15': ['+15%', green],
    'number/percentImg30': ['+30%', green],
    'flagNew/act_discount_100': ['热卖', vermilion],
    'flagNew/act_discount_101': ['新品', jade],
  }),
  ...numbered('flagNew/act_discount_#', [...'一二三四五六七八九'], (word) => tag(`${word}折`, vermilion)),
  ...numbered('flagNew/fashionFlag#', ['时装', '神兵', '坐骑', '披风', '剑匣', '足迹', '背饰'], (words) =>
    tag(words, plum),
  ),
  ...numbered('flagNew/ui_flag#', ['系统', '世界', '公共', '招募', '队伍', '喇叭', '帮派'], (words, i) =>
    tag(words, [vermilion, '#3f7fa8', jade, '#b3762c', indigo, '#c8503f', green][i] ?? gold),
  ),
  ...numbered(
    'flagNew/ui_clubJob#',
    NAMETYPE.clubJobName,
    (words, i) => tag(words, [gray, wood, jade, indigo, vermilion][i] ?? gold),
    0,
  ),
  ...numbered('flagNew/touXian#', NAMETYPE.touxianNames.slice(1), (words, i) =>
    plaque(words, qualityColors[2 + Math.floor(i / 3)] ?? gold),
  ),
  ...numbered(
    'flagNew/ui_vip#',
    Array.from({ length: 15 }, (_, i) => i + 1),
    (level) => tag(`VIP${level}`, [jade, indigo, plum, '#c96a2c', vermilion][Math.floor((level - 1) / 3)] ?? gold),
  ),
  ...numbered('flagNew/zhangChangRankIcon#', [1, 2, 3, 4, 5, 6], (place) => medal(place, 56)),
  ...numbered('rank_itemIcon#', [1, 2, 3], (place) => medal(place, 64)),
  ['flagNew/ui_flag50', () => picture(23, 22, dot(11.5, 11, 10.5, '#3b241c', rim(gold, 1.2)))],
  ...numbered('flagNew/ui_flag#', [2, 3, 4, 5, 6, 7], ballot, 51),
  ...drawn(label, {
    'boardNew/ui_battlePower0': ['战力'],
    'boardNew/ui_battlePower2': ['战力'],
    'boardNew/ui_battlePower3': ['战力'],
    'scene/bloodMiss': ['闪避'],
    'scene/bloodNum0_hit': ['暴击'],
    'scene/bloodNum5_W': ['万'],
    'scene/bloodNum5_Y': ['亿'],
    'scene/bloodNum5_exp': ['经验'],
    'boss/angerLabel': ['怒气', 22],
    'flagNew/victroyWardFlag': ['胜利', 90],
    'flagNew/failWardFlag': ['失败', 90],
    'jieSuan/failed': ['挑战失败', 64],
    'jieSuan/newrecord': ['新纪录', 34],
    jiesuan_0: ['胜利', 80],
    jiesuan_1: ['平局', 80],
    jiesuan_2: ['不战而胜', 64],
    jiesuan_3: ['惜败', 80],
    'guide/guideOpenWord': ['新功能开启', 40],
    'guide/guideSkillWord': ['习得新技能', 40],
    congratulation: ['恭喜获得', 52],
    open_reward: ['解锁龙纹', 52],
    sweepSuccessBg: ['扫荡完成', 52],
    'commonAwardPanel/award1': ['获得奖励', 40],
    taskFinishWord: ['任务完成', 52],
    'shop/buySuccessWord': ['购买成功', 34],
    'husong/huSongResultTitle': ['护送完成', 52],
    'husong/huSongResultWord1': ['获得奖励', 30],
    'transferName/transferSuccessFont1': ['脱胎换骨', 76],
    'transferName/transferSuccessFont2': ['转职成功', 76],
    'boss/expellNote': ['即将离开首领领地', 32],
    'welfare/signToday': ['今日签到', 28],
    'welfare/signTomorrow': ['明日再来', 28],
    'welfare/sevenDayTextBg': ['七日豪礼', 40],
    ui_campName1: ['红方'],
    ui_campName2: ['蓝方'],
  }),
  ...numbered('welfare/levelSurplus_#', ['仅剩一份', '仅剩两份', '仅剩三份'], (words) => tag(words, vermilion)),
  ...numbered('husong/num#', ['一倍', '双倍'], (words) => label(words, 40)),
  ...drawn(caption, {
    'flagNew/jihuoVIP': ['激活特权', 30],
    'flagNew/lijitiyan': ['立即体验', 30],
    'flagNew/ui_openActBtnTitle_1': ['领取奖励', 30],
    'flagNew/ui_openActBtnTitle_3': ['前往充值', 30],
    'flagNew/ui_openActBtnTitle_4': ['掷骰前行', 30],
    'flagNew/ui_openActBtnTitle_5': ['重置秘境', 30],
    xunBaoOnce: ['寻宝一次', 26],
    xunBaoTen: ['寻宝十次', 26],
    xunBaoFTen: ['寻宝五十次', 26],
    freeXunBao: ['免费寻宝', 34],
    daojishiBg: ['后免费', 24],
  }),
  ...drawn(printedButton, {
    'btnNew/ui_btn7_1': [108, 44, 'gold', '幻化'],
    'btnNew/ui_btn7_2': [108, 44, 'gray', '已幻化'],
    'sceneIconNew/ui_btn_goToBuy': [108, 44, 'paper', '前往购买'],
    'shop/chargeBtn': [125, 51, 'gold', '充值'],
  }),
  ...drawn(button, {
    'btnNew/ui_btn17': [125, 50, 'red'],
    'btnNew/ui_btn72': [125, 51, 'paper'],
    'btnNew/ui_btn13': [125, 44, 'paper'],
    'btnNew/ui_btn62': [38, 38, 'paper'],
    'everyDayCharge/chargeBtn': [200, 66, 'gold', '前往充值'],
    'firstCharge/firstChargeBtn': [210, 70, 'gold'],
    'sevenDay/sevenDayGetBtn': [200, 66, 'gold', '领取奖励'],
    'loginView/loginBtn': [250, 76, 'gold', '进入江湖'],
  }),
  ...numbered(
    'sceneIconNew/ui_pkBtn#',
    ['和平', '强制', '全体', '阵营'],
    (words, i) => tag(words, [green, indigo, vermilion, plum][i] ?? gold, 28),
    0,
  ),
  ...skillPictures.map(([id, draw]): Drawn => [`sceneSkillIcon/${id}`, draw]),
  ['btnNew/ui_btn15', () => round(84, disc(84, around('#f4ebdc', '#d5c3a8', '#9a8468')))],
  ['btnNew/ui_btn16', () => round(84, disc(84, around('#ffe9a8', '#f2c04c', '#b8741e')))],
  [
    'btnNew/ui_btn59',
    () => round(40, disc(40, around('#fffaf0', '#f0dcb4', '#cfa769')) + brush('M-5-6V6M0-6V6M5-6V6', goldDeep, 2)),
  ],
  ...drawn(toggle, { 'btnNew/ui_btn103': [false], 'btnNew/ui_btn103_1': [true] }),
  ...numbered(
    'btnNew/ui_slide_btn_bg_#',
    [
      ['#8c8278', '#b3a99d'],
      ['#4f8f3c', '#8cc96a'],
    ],
    (paint) => picture(92, 40, rect(1, 4, 90, 32, 16, down(...paint), rim(lacquer, 2))),
  ),
  ...drawn(tab, {
    'btnNew/ui_btn60': [260, 44, true],
    'btnNew/ui_btn61': [260, 44, false],
    'btnNew/ui_btn1_4': [125, 46, true],
  }),
  ...numbered('btnNew/ui_btn#', ['lacquer', 'paper', 'chosen'] as const, (style) => board(132, 150, style), 100),
  ...numbered('btnNew/ui_btn#', ['chosen', 'row'] as const, (style) => board(150, 48, style), 70),

  ...([1, 2, 3] as const).flatMap((career) => {
    const names = Array.from({ length: 6 }, (_, level) => CAREERSEXTYPE.getCareerName(career, level))
    const shown = [...names.slice(1), ...names.slice(5)]
    return numbered(`transferName/transferName#${career}`, shown, (words) => label(words, 48))
  }),
  ...numbered(
    'cloak/cloakNameCareerLv#',
    ['青云', '流霞', '惊鸿', '踏浪', '追月', '凌霄', '无双'],
    (words) => label(words, 30),
    0,
  ),
  ...numbered(
    'stageIcon/ui_stageIcon#',
    Array.from({ length: 21 }, (_, i) => i),
    (stage) => plaque(`${numeral(stage)}阶`, qualityColors[Math.min(7, 2 + Math.floor(stage / 4))] ?? gold),
    0,
  ),
  ...numbered('chengjiu/ui_Honor_Level#', [...'一二三四五六七八九十'], (word, i) =>
    plaque(`${word}品`, qualityColors[Math.min(7, 2 + (i >> 1))] ?? gold),
  ),
  ...numbered(
    'chat/chatVolume#',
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
]
