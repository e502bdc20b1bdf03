import { app, gameData } from '../../core/app'
import { MAPTYPE } from './MapType'

const always = (_copyId: number) => true
const never = (_copyId: number) => false

/** Dungeons and battles, and their rules. An id of 0 means that the own role is in none. */
export const COPYTYPE = {
  COMMON_START: 50001,
  COMMON_END: 50999,
  /** The dragon-pattern dungeon. Eight missions form a chapter. */
  COPY_LONG_WEN: 70001,
  COPY_LONG_WEN_FIRST_MISSION_ID: 70001,
  COPY_EXP: 70002,
  /** In this dungeon, the client tells the server in which kind of area the own role is. */
  COPY_BAPT: 70003,
  COPY_HORSE: 70005,
  /** The bosses of the void realm. */
  COPY_XWJD: 70010,
  /** A tower, floor by floor. */
  COPY_WYMS: 72001,
  COPY_CLUBQUESTION: 73001,
  /** The trial, with a star rating. */
  COPY_SHILIAN: 75001,
  /** The sword pavilion. */
  WARJIANGE_ID: 80001,
  /** The guild contest, between two camps. */
  CLUB_ZHENGBA: 80002,
  WARSPORTS_ID: 80032,
  WAR2v2_ID: 80033,
  WAR_CLUB_LEAGUR: 80034,
  /** One against one. */
  MAN_ARENA: 80035,
  // Not opened yet: no dungeon has this id.
  WAR_3V3_ID: -1,
  COPYSPRING_ID: -1,

  getCopyTemplate(id: number) {
    return gameData.templates.copyTemplateList.getItem(id)
  },
  isCommonCopy(id: number) {
    return id >= this.COMMON_START && id <= this.COMMON_END
  },
  isCopy: (id: number) => id >= 70000 && id <= 79999,
  isWar: (id: number) => id >= 80000 && id <= 89999,
  isBossShiJian(id: number) {
    return id === this.COPY_XWJD
  },
  isWarJianGe(id: number) {
    return id === this.WARJIANGE_ID
  },
  isClubQuestionCopy(id: number) {
    return id === this.COPY_CLUBQUESTION
  },

  // What the own role can do

  canRide(id: number) {
    return id === this.CLUB_ZHENGBA || id === this.COPY_XWJD
  },
  canAutoAfk(id: number) {
    return id !== this.MAN_ARENA
  },
  isAutoAfkOnEnter(id: number) {
    return !MAPTYPE.isBossMap(gameData.currentMapId) && this.canAutoAfk(id)
  },
  /** Whether a countdown from three precedes the fight. */
  isBeforeCountDown(id: number) {
    return (
      !this.isCommonCopy(id) &&
      !this.isClubQuestionCopy(id) &&
      !MAPTYPE.isBossMap(gameData.currentMapId) &&
      gameData.copyInfo.needCountDown &&
      gameData.warInfo.sceneCleared
    )
  },
  /** Whether team members also need an entry. If not, they can enter without one to help others. */
  isCheckEnterTime(id: number) {
    return id !== this.COPY_SHILIAN && id !== this.COPY_WYMS
  },
  canShowRelivePanel(id: number) {
    return id !== this.WARSPORTS_ID && id !== this.MAN_ARENA
  },
  isNeedChangeAreaType(id: number) {
    return id === this.COPY_BAPT || id === this.CLUB_ZHENGBA
  },
  /** Returns the question to ask before the player leaves. */
  getExitTip(id: number) {
    if (!this.isCopy(id) && !this.isCommonCopy(id) && !this.isWar(id)) return ''
    const key = this.isBossShiJian(id) ? 'copy_exit_1004' : this.isWar(id) ? 'copy_exit_1003' : 'copy_exit_1002'
    return app.descriptionTable.getDescription(key)
  },

  canAttack: always,
  canAutoPick: always,
  canShowSkillPad: always,
  isShowAngerSkill: always,
  canHitBreakCollect: never,
  skipAreaRefresh: never,
  isAutoAFKnotOperate: never,

  // How other players and monsters are shown

  canClickPlayer(id: number) {
    return id !== this.MAN_ARENA
  },
  /** Whether the boss head bar shows a selected boss. */
  isCantBossHeadView(id: number) {
    return id !== this.WARSPORTS_ID
  },
  /** Whether the role head bar shows a selected role. */
  isCantPlayerHeadView(id: number) {
    return id !== this.WARSPORTS_ID && id !== this.MAN_ARENA
  },
  isShowOtherPlayerEffect(id: number) {
    return id === this.WARSPORTS_ID || id === this.MAN_ARENA
  },
  /** Whether roles are shown without title, cloak, pet and dog. */
  isLookHiddenCopy(id: number) {
    return id === this.WARJIANGE_ID || id === this.MAN_ARENA
  },
  /** Depends only on the dungeon, not on the player. */
  isPlayerLookHidden(_playerId: number) {
    return this.isLookHiddenCopy(gameData.copyInfo.copyId)
  },
  getCampIconPath(id: number, camp: number) {
    if (id !== this.CLUB_ZHENGBA) return undefined
    return camp === 1 ? 'iconNew/ui_flagIcon2.png' : camp === 2 ? 'iconNew/ui_flagIcon1.png' : undefined
  },
  canShowPet: always,
  isShowDog: always,
  canShowClubName: always,
  isAllRolesClickable: always,
} as const
