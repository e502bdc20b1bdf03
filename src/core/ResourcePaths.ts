import { gameData } from './app'

const PICTURES = 'res/imgs'
/** Sheets of small pictures: goods, skills, buffs and what flies over the scene. */
const ICONS = `${PICTURES}/icons`
const DATA = 'res/data'

/** Frames by the kind of money: ingots, bound ingots, copper, chivalry points. */
const moneyIcons: Readonly<Record<number, string>> = {
  1: 'iconNew/ui_moneyIcon0.png',
  2: 'iconNew/ui_moneyIcon1.png',
  3: 'iconNew/ui_moneyIcon2.png',
  5: 'iconNew/ui_xaiyi.png',
  // Bound ingots, as long as there are enough of them.
  100: 'iconNew/ui_moneyIcon1.png',
}

/** Where every file lies, and what the frames of the shared sheets are called. */
export class ResourcePaths {
  // Files

  getUIDataPath() {
    return 'res/GameUI/ui.data'
  }
  getTemplatePath() {
    return `${DATA}/nxvd.txt`
  }
  getDescriptionPath() {
    return `${DATA}/descriptC.txt`
  }
  getSoundPath(id: number) {
    return `res/music/${id}.mp3`
  }
  /** What this device has downloaded. */
  getLocalVersionPath() {
    return `${DATA}/localVersion.txt`
  }
  /** What there is to download. */
  getVersionConfigPath() {
    return `${DATA}/version.txt`
  }
  getPreloadAllFilesPath() {
    return `${DATA}/files.txt`
  }

  // Pictures of the interface

  /** A loose picture or sheet of the skin. */
  getOutpicSource(name: string) {
    const { isAndroid, isIOS } = gameData.gameConfig
    return `res/GameUI/outPic${isAndroid ? 'android' : isIOS ? 'ios' : ''}/${name}`
  }
  getMonsterHeadPath(id: number | string) {
    return this.getOutpicSource(`monsterhead/${id}.png`)
  }

  // Figures

  getFigureTexturePath(name: string) {
    const { isWin, isAndroid, isIOS, speSource } = gameData.gameConfig
    const format = (isWin && speSource) || (isAndroid ? 'android' : isIOS ? 'ios' : '')
    const ending = { android: 'pkm', ios: 'pvr.ccz', '': 'png' }[format]
    return `${PICTURES}/figures${format}/${name}.${ending}`
  }

  // Sheets of icons and the frames in them

  getGoodsSheetPath(sheet: number) {
    return `${ICONS}/${sheet}.png`
  }
  getGoodsIconFrame(icon: number | string) {
    return `goods/${icon}.png`
  }
  getSceneSkillIconSheetPath() {
    return `${ICONS}/sceneSkillIcon.png`
  }
  getSceneSkillIconFrame(icon: number | string) {
    return `sceneSkillIcon/${icon}.png`
  }
  getSkillIconSheetPath() {
    return `${ICONS}/skillIcon.png`
  }
  getSkillIcon(icon: number | string) {
    return `skillIcon/${icon}.png`
  }
  getBuffIconSheetPath() {
    return `${ICONS}/buffIcon.png`
  }
  getBuffIconFrame(icon: number | string) {
    return `buffIcon/${icon}.png`
  }
  getSceneIconSheetPath() {
    return `${ICONS}/sceneIcon.png`
  }
  getSceneIconFrame(icon: number | string) {
    return `sceneIcon/${icon}.png`
  }
  getTitleIconFrame(name: string) {
    return `title/${name}.png`
  }
  getMoneyIconPath(type: number) {
    return moneyIcons[type]
  }

  // Agreed on, not used yet

  /** To be followed by the ending of each of its files. */
  getAnimation(name: string) {
    return `${PICTURES}/animas/${name}/${name}`
  }
  /** To be followed by the ending of each of its files. */
  getSpinePath(name: string) {
    return `${PICTURES}/spine/${name}`
  }
}
