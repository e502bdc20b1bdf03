import { gameData } from './app'

const PICTURES = 'res/imgs'
/** Sprite sheets with small icons: goods, skills, buffs and whatever floats over the scene. */
const ICONS = `${PICTURES}/icons`
const DATA = 'res/data'

/** Frame names by currency id: ingots, bound ingots, copper, chivalry points. */
const moneyIcons: Readonly<Record<number, string>> = {
  1: 'iconNew/ui_moneyIcon0.png',
  2: 'iconNew/ui_moneyIcon1.png',
  3: 'iconNew/ui_moneyIcon2.png',
  5: 'iconNew/ui_xaiyi.png',
  // Bound ingots if the player has enough of them, otherwise ingots.
  100: 'iconNew/ui_moneyIcon1.png',
}

/** The paths of all files, and the frame names in the shared sprite sheets. */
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
  /** The versions of the files that this device has downloaded. */
  getLocalVersionPath() {
    return `${DATA}/localVersion.txt`
  }
  /** The versions of the files on the download server. */
  getVersionConfigPath() {
    return `${DATA}/version.txt`
  }
  getPreloadAllFilesPath() {
    return `${DATA}/files.txt`
  }

  // Pictures of the interface

  /** A picture or sprite sheet of the user interface. */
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

  // Part of the agreed interface, not called yet

  /** The path without an extension, which several files share. */
  getAnimation(name: string) {
    return `${PICTURES}/animas/${name}/${name}`
  }
  /** The path without an extension, which several files share. */
  getSpinePath(name: string) {
    return `${PICTURES}/spine/${name}`
  }
}
