import { app, gameData } from '../../core/app'
import { EventDispatcher } from '../../core/EventDispatcher'
import { OneRequest } from '../../core/OneRequest'
import { PetAlert } from './PetAlert'
import type { PetInfoItem } from './PetInfoItem'

/** Players below this level get no alerts about expiring pets. */
const ALERT_LEVEL = 50
/** The item that extends the time of any pet also summons this one. */
const FIRST_PET = 1
/** Upgraded forms by plain pet. */
const upgrades: Record<number, number> = { 1: 3, 2: 4 }
const counterparts: Record<number, number> = { ...upgrades, 3: 1, 4: 2 }

/** The own player's companion pets. Only one can follow at a time. */
export class PetInfo extends EventDispatcher {
  /** By id. */
  petList: ReadonlyMap<number, PetInfoItem> = new Map()
  /** −1 = none. */
  currentIdInPlay = -1
  /** Pending while the player buys more days, because another request would buy even more. */
  readonly callRequest = new OneRequest()
  /** The item that extends the time of any pet. */
  readonly dogTimelyItemTempId = 140001
  /** Kinds of alerts that were shown. Each is shown only once until the client restarts, even for other roles. */
  private readonly shownAlerts = new Set<number>()

  init(pets: readonly PetInfoItem[]) {
    // Changing the following pet or a look causes the same message, but leaves the times as they are.
    if (pets.some(({ id, endTime }) => endTime !== this.petList.get(id)?.endTime)) this.callRequest.answered()
    this.petList = new Map(pets.map((pet) => [pet.id, pet]))
    this.currentIdInPlay = pets.findLast(({ isPlay }) => isPlay)?.id ?? -1
    this.announce(gameData.eventTypes.petInfo_update)
  }

  showAlertTips(kind: number, petId: number) {
    if (gameData.selfPlayerInfo.level < ALERT_LEVEL) return
    if ((kind !== PetAlert.expired && kind !== PetAlert.expiring) || this.shownAlerts.has(kind)) return
    this.shownAlerts.add(kind)
    app.eventBus.announce(gameData.eventTypes.rolePet_showAlertTips, [kind, petId])
  }

  getRecord(id: number) {
    return this.petList.get(id)
  }
  /** Returns the upgraded form if the player has it. */
  getPreInfoById(id: number) {
    return this.petList.get(upgrades[id] ?? 0)
  }
  /** Returns the upgraded form of a plain pet, or the plain form of an upgraded one. */
  getPreTempById(id: number) {
    return gameData.templates.petTemplateList.getRecord(counterparts[id] ?? 0)
  }
  isUpgraded(id: number) {
    return !(id in upgrades)
  }
  /** Whether the player can summon a new pet now. */
  canCall(id: number) {
    const { bagInfo, selfPlayerInfo, templates } = gameData
    const pet = templates.petTemplateList.getRecord(id)
    if (!pet || this.petList.has(id) || selfPlayerInfo.careerLevel < pet.active_career) return false
    if (this.isUpgraded(id) && !this.petList.has(counterparts[id] ?? 0)) return false
    return (
      bagInfo.hasItems(pet.itemList) || (id === FIRST_PET && bagInfo.getItemCountByTempId(this.dogTimelyItemTempId) > 0)
    )
  }
  /** Whether a pet has less than a day left and the bag has the items to extend it. */
  canExtend(id: number) {
    const pet = this.petList.get(id)
    const price = gameData.templates.petTemplateList.getRecord(id)?.itemList
    if (!pet || !price || pet.isBan || pet.isEnoughTime()) return false
    return gameData.bagInfo.hasItems(price)
  }

  resetData() {
    this.petList = new Map()
    this.currentIdInPlay = -1
    this.callRequest.answered()
  }
}
