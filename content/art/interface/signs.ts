import { lettering } from '../lettering'
import { colour, darker, lighter } from '../palette'
import { around, brush, dot, down, glyph, lit, move, oval, rect, rim, turned, wash } from '../picture'
import { type Drawn, drawn, numbered } from './drawn'
import { enamel, icon } from './items'
import { disc, functionIcon, picture, round, star } from './parts'

const { gold, goldDeep, goldLight, jade, vermilion, indigo, plum, steel, wood, cream } = colour
const green = '#5fa348'
const grey = '#9d958a'
const ink = '#3a211a'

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
    turned(
      quarters * 90,
      move(0, 0, wash('M-9-15 13 0-9 15-3 0z', lit(base), `stroke-linejoin="round" ${rim(ink, 2.5)}`), size / 40),
    ),
  )
const sign = (size: number, path: string, base: string, width = 7) =>
  round(size, move(0, 0, brush(path, darker(base, 0.7), width + 5) + brush(path, base, width), size / 48))

const ingot = (size: number, base: string) => {
  const edge = `stroke-linejoin="round" ${rim(darker(base, 0.7), 2.4)}`
  return round(
    size,
    move(
      0,
      0,
      wash('M-18-5Q-13-2-8-1H8Q13-2 18-5 18 13 7 14H-7Q-18 13-18-5z', lit(base, 0.3, 0.25), edge) +
        oval(0, -3, 9, 8, lit(lighter(base, 0.25), 0.4, 0.1), edge) +
        oval(-3, -6, 3, 2, '#ffffffb0'),
      size / 40,
    ),
  )
}
const coin = (size: number, base: string) =>
  round(
    size,
    move(
      0,
      0,
      dot(0, 0, 16, lit(base, 0.3, 0.2), rim(darker(base, 0.7), 2.4)) +
        dot(0, 0, 12, 'none', rim(darker(base, 0.3), 1.6)) +
        rect(-4.5, -4.5, 9, 9, 1, darker(base, 0.75)),
      size / 40,
    ),
  )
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

/** Glyphs, arrows, coins and stars, without ".png". */
export const signs: Drawn[] = [
  ...drawn(
    functionIcon,
    Object.fromEntries(Object.entries(functions).map(([type, values]) => [`sceneIconNew/mainmenu_btn${type}`, values])),
  ),
  ...drawn(functionIcon, {
    'sceneIconNew/ui_copyExp_drug': ['medicine-pills', '经验丹', jade],
    'sceneIconNew/ui_copyExp_guwu': ['drum', '鼓舞', vermilion],
    'sceneIconNew/ui_copyJianGe_rank': ['trophy-cup', '排行', gold],
    'sceneIconNew/ui_copyJianGe_send': ['magic-portal', '传送', indigo],
    'btnNew/ui_xunBaoCangKu': ['locked-chest', '寻宝仓库', vermilion],
    'btnNew/ui_xunBaoShuoMing': ['help', '玩法说明', gold],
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
    'chengjiu/ui_chengjiuIcon': ['laurels-trophy', '', gold],
    'daily/datebg': ['calendar', '周历', jade],
  }),
  [
    'btnNew/ui_chatFaceBtn',
    () => {
      const eyes = dot(-7, -5, 2.8, ink) + dot(7, -5, 2.8, ink)
      return round(54, disc(54, around('#fff3b0', '#ffd766', '#e5a02c')) + eyes + brush('M-11 5q11 12 22 0', ink, 3))
    },
  ],
  ...drawn(roundSign, {
    'btnNew/ui_chatBagBtn': [54, 'backpack'],
    'btnNew/ui_chatVoiceBtn': [54, 'microphone', jade],
    'btnNew/ui_randomNameBtn': [52, 'perspective-dice-six-faces-random', vermilion],
    'sceneIconNew/ui_addFriendIcon': [58, 'heart-plus', vermilion],
    'sceneIconNew/ui_hasMailIcon': [58, 'envelope'],
    'sceneIconNew/ui_hasHBIcon': [58, 'present', vermilion],
    'sceneIconNew/ui_hasChatIcon': [58, 'chat-bubble', jade],
    'sceneIconNew/ui_teamAddIcon': [58, 'three-friends', indigo],
    'sceneIconNew/ui_friendsChatIcon': [62, 'talk', jade],
    'sceneIconNew/ui_clubChatIcon': [54, 'castle'],
    'sceneIconNew/ui_teamChatIcon': [54, 'three-friends', jade],
    'sceneIconNew/ui_flyIcon2': [56, 'winged-leg', indigo],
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
  ['iconNew/ui_priceLine', () => picture(40, 6, rect(1, 1, 38, 4, 2, vermilion, rim(cream, 1)))],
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
    'iconNew/ui_xunBaoLing': [32, 'key', gold],
    'iconNew/ui_xunBaoJiFen': [32, 'round-star', gold],
    'iconNew/ui_longWenShi': [32, 'stone-block', indigo],
    'iconNew/ui_longWenXunBaoLing': [32, 'rune-stone', gold],
    'iconNew/ui_longWenSuiPian': [32, 'broken-tablet', gold],
    'iconNew/ui_lockBigIcon': [56, 'plain-padlock', gold],
    'iconNew/ui_lockIcon': [32, 'plain-padlock', gold],
    'iconNew/ui_lockIcon1': [44, 'plain-padlock', gold],
    'iconNew/ui_smallLockIcon': [22, 'plain-padlock', gold],
    'iconNew/ui_smallUnLockIcon': [22, 'padlock-open', grey],
    'daily/lock': [56, 'plain-padlock', gold],
    'iconNew/ui_mapBossIcon': [40, 'daemon-skull', vermilion],
    'iconNew/ui_smallMonsterIcon': [28, 'daemon-skull', gold],
    'iconNew/ui_moneyIcon3': [34, 'medal', gold],
    'iconNew/ui_swordIcon3': [32, 'broadsword', steel],
    'iconNew/ui_transferDoor': [34, 'magic-portal', indigo],
    'sceneIconNew/ui_monsterFire': [26, 'flame', vermilion],
    'boss/headOwner': [40, 'crown', gold],
    diamondImg: [150, 'cut-diamond', indigo],
  }),
  ...drawn(plain, {
    'iconNew/roleIcon0': [34, 'person', `${grey}90`],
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
    arrowsImg: [90, 3, vermilion],
  }),
  [
    'guideRiderArrow',
    () => picture(240, 130, move(75, 0, arrow(90, 3, gold).body) + lettering(120, 108, '向上滑动上马', 32, cream, ink)),
  ],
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
  ...drawn((base: string) => round(26, dot(0, 0, 11.5, ink) + dot(0, 0, 9, lit(base), rim('#fff6e0', 3.5))), {
    'iconNew/ui_playerGreen': [green],
    'iconNew/ui_playerRed': [vermilion],
  }),
  ...numbered(
    'iconNew/ui_startIcon#',
    ['', gold, '#4f8fd0', '#9a5cc4', '#f08a2c', '#e0483a', '#e86ac0'],
    (base) => star(38, base),
    0,
  ),
  ...numbered('iconNew/ui_starLevel#', ['', gold, '#e0483a'], (base) => star(26, base)),
  ...numbered(
    'iconNew/ui_copyStar#',
    [0, 1, 2, 3],
    (stars) => picture(96, 32, [0, 1, 2].map((i) => move(i * 32, 0, star(32, i < stars ? gold : '').body)).join('')),
    0,
  ),
  ['iconNew/ui_smallStar', () => star(19, gold)],
  // Where the stars that were won fall: each one higher than the last, and smaller.
  [
    'jieSuan/blackstar',
    () =>
      picture(
        200,
        116,
        move(36, 45, star(68, '').body) + move(93, 23, star(58, '').body) + move(148, 9, star(48, '').body),
      ),
  ],
  ...numbered('iconNew/ui_chatVoiceIcon#', [1, 2, 3], (waves) =>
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
  ...numbered('iconNew/ui_boxIcon#', [wood, green, indigo, plum, gold], (base) => icon(72, 'locked-chest', base)),
]
