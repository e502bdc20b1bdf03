import { gameData } from '../../core/app'
import type { RoleActionState } from '../../scene/infos/RoleActionState'
import { FigureStyleInfo } from './FigureStyleInfo'
import { RoleBaseData } from './RoleBaseData'

/** The guild in a role's record. */
interface ClubMembership {
  clubId: number
  clubName: string
  clubJob: number
  clubLevel: number
}

/** A player's permanent data. */
export class RoleInfo extends RoleBaseData {
  /** 0 = no guild. */
  clubId = 0
  clubName = ''
  clubJob = 0
  clubLevel = 0
  fightValue = 0
  /** 0 = no team. */
  teamId = 0
  married = 0
  marryType = 0
  spouseName = ''
  figureStyle = new FigureStyleInfo(this)
  /** Index in `immortalRankNames`, starting at 1. Lower values count as 1. */
  immortalRank = 0
  touXian = 0
  /** `undefined` while the role is not on the map. */
  stateInfo: RoleActionState | undefined

  override setCareer(career: number) {
    if (career === this.career) return
    this.career = career
    this.figureStyle.reflesh()
  }
  override setCareerLevel(level: number) {
    const old = this.careerLevel
    if (level === old) return
    this.careerLevel = level
    this.figureStyle.reflesh()
    const { eventTypes } = gameData
    this.announce(eventTypes.playerInfo_careerInfoUpdate, this.roleId)
    if (old !== -1) this.announce(eventTypes.playerInfo_careerLevelChange)
    this.announce(eventTypes.closeTransferPanel)
  }
  setRankTitleLevel(level: number) {
    if (level === this.touXian) return
    this.touXian = level
    this.announce(gameData.eventTypes.touxian_levelUpdate)
  }
  setFightValue(value: number) {
    this.fightValue = value
  }
  setClubInfo({ clubId, clubName, clubJob, clubLevel }: ClubMembership) {
    const isOther = clubId !== this.clubId
    Object.assign(this, { clubId, clubName, clubJob, clubLevel })
    if (isOther) this.onClubChange()
    this.announce(gameData.eventTypes.playerInfo_clubUpdate)
  }

  protected onClubChange() {}

  // The figure

  setFaceDirection(direction: number, notify = true) {
    this.figureStyle.setFaceDirection(direction, notify)
  }
  setRiding(isRiding: boolean) {
    this.figureStyle.setRiding(isRiding)
  }
  isRiding() {
    return this.figureStyle.isRiding()
  }
  getHorseFigureId() {
    return this.figureStyle.getHorseFigureId()
  }
  /** Call this for a new login with the same object. */
  resetFigureInfo() {
    this.figureStyle.dispose()
    this.figureStyle = new FigureStyleInfo(this)
  }

  override dispose() {
    this.figureStyle.dispose()
    this.stateInfo = undefined
    super.dispose()
  }
}
