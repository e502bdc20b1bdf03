import type { Drawn } from './drawn'
import { banner, board, picture, stage, titleLines, windowBoard } from './parts'

const styles = {
  /** A popup with room for its title. */
  window: (width: number, height: number) => windowBoard(width, height, 46),
  /** The same for a title that is a picture. */
  titled: (width: number, height: number) =>
    picture(width, height, windowBoard(width, height, 62).body + titleLines(width / 2, 35, 104, 150)),
  sheet: (width: number, height: number) => board(width, height, 'paper'),
  row: (width: number, height: number) => board(width, height, 'row'),
  dark: (width: number, height: number) => board(width, height, 'lacquer'),
  glow: (width: number, height: number) => board(width, height, 'glow'),
  ribbon: (width: number, height: number, words?: string) => banner(width, height, words),
  view: (width: number, height: number, name: string) => stage(name, width, height),
}
type Style = keyof typeof styles

/** Single files. Windows with another size stretch them. */
const grounds: Partial<Record<Style, Record<string, [width: number, height: number, words?: string]>>> = {
  titled: { 'pay/ui_payMainPanel': [1050, 690] },
  window: {
    ui_worldMapBg: [1050, 690],
    ui_panelBg1: [880, 550],
    'loginView/ui_loginNoticeBg': [780, 520],
    'pay/ui_vip_panel1': [560, 400],
    'xunBao/fuwenBg': [860, 520],
  },
  sheet: {
    commonPanelBack0: [760, 480],
    teamSureBG: [760, 300],
    'pay/ui_payItemBg': [234, 262],
    'pay/ui_vip_bg': [460, 388],
    'jysg/qysgSkillBg': [732, 81],
    'club/clubHongbaoImg2': [374, 88],
  },
  row: {
    'boss/dropLabelBg': [400, 60],
    'club/clubV6Img1': [180, 44],
    'club/clubHongbaoImg4': [200, 44],
    rank_itemBg4: [819, 70],
  },
  dark: {
    'pay/ui_vip_level_bg': [966, 130],
    jiesuanBlackBack: [700, 380],
    tipHeadBack: [326, 96],
    'dialog/dialogueBg': [600, 150],
    warClubLeagueScoreBack: [440, 90],
    ui_fightBarBg1: [587, 30],
    'chengjiu/chengjiuSucceedBg': [460, 110],
  },
  glow: { 'daily/ui_daily_select': [120, 480] },
  ribbon: {
    commonRewardPanelBg: [760, 230],
    'commonAwardPanel/awardBack': [1000, 300],
    jiesuan_back: [640, 120],
    matchTitleBg: [420, 64, '正在匹配'],
    'boss/expellPnlBg': [760, 190],
    'transferName/transferSuccessFontBg': [1000, 240],
    'transferName/transferNameBg': [300, 80],
    'guide/guideFigureWordBg': [56, 200],
    'club/winClubNameBg': [280, 50],
    xianWeiUpLevelBg: [480, 74, '仙位晋升'],
    warClubLeagueMatchBack0: [1100, 420],
    warClubLeagueMatchBack2: [1100, 420],
    ui_huanhuanName1_1: [220, 44, '幻化'],
  },
  view: {
    settingZhiZunBg: [620, 386],
    activityAlertPanelBg1: [760, 460],
    activityAlertPanelBg2: [760, 460],
    welcomePanelBg: [820, 500],
    'transferName/transferSuccessBg': [1050, 640],
  },
}

/** Pictures by file name, without ".png". */
export const backgrounds: Drawn[] = Object.entries(grounds).flatMap(([style, table]) =>
  Object.entries(table).map(
    ([name, [width, height, words]]): Drawn => [
      name,
      () => styles[style as Style](width, height, words ?? (style === 'view' ? name : '')),
    ],
  ),
)
