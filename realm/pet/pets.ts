import { strSplitToInts } from '../../src/core/utils/splitText'
import { SECONDS } from '../../src/core/utils/times'
import { PetAlert } from '../../src/data/pet/PetAlert'
import { PetInfo } from '../../src/data/pet/PetInfo'
import { PetInfoItem } from '../../src/data/pet/PetInfoItem'
import type { PetTemplateInfo } from '../../src/data/tables/PetTemplateInfo'
import { COMMONSTATICTYPE } from '../../src/data/types/CommonStaticType'
import { MONEYTYPE } from '../../src/data/types/MoneyType'
import {
  PetAlertAnswer,
  PetCallRequest,
  PetLookRequest,
  PetPlayRequest,
  PetsAnswer,
} from '../../src/net/pet/petMessages'
import { bagOf } from '../bag/bagOf'
import { refuse } from '../chat/notices'
import { watchClock } from '../daily/days'
import { dress } from '../fashion/looks'
import type { Player } from '../Player'
import { onBuffs, sendBuffs } from '../player/buffs'
import { MONSTER_EXP, onGrow, sendAttributes } from '../player/growth'
import { pay } from '../purse'
import type { Realm } from '../Realm'
import { keepForRoles } from '../Role'
import { onArrive } from '../scene/onArrive'

/** The basic form of upgraded pets, by pet id. */
const plainForms: Record<number, number> = { 3: 1, 4: 2 }
/** This pet can also be summoned with the item that extends the time of all pets. */
const FIRST_PET = 1
const { dogTimelyItemTempId } = new PetInfo()

export const petsOf = keepForRoles(() => new Map<number, PetInfoItem>())

/** The last alert for each pet. Undefined until the first map, because the client closes windows before that. */
const alertsOf = keepForRoles(() => ({ given: undefined as Map<number, number> | undefined }))
onArrive(({ role, player }) => {
  alertsOf(role).given ??= new Map()
  if (player) alert(player)
})

/** Alerts the player once when a pet leaves within a day, and once when it has left. */
function alert(player: Player) {
  const { role } = player
  const { given } = alertsOf(role)
  if (!given) return
  for (const { id, endTime, isBan } of petsOf(role).values()) {
    const left = endTime - role.realm.seconds
    const kind = left > 0 ? PetAlert.expiring : PetAlert.expired
    if (isBan || left > SECONDS.day || given.get(id) === kind) continue
    given.set(id, kind)
    player.send(PetAlertAnswer, { kind, petId: id })
    if (kind === PetAlert.expired) sendAttributes(player)
  }
}

/** The type of pet that adds experience from monsters. */
const LEARNING_PET = 1
/** The experience that this pet adds, in ten-thousandths. */
const EXP_BONUS = 1000

/** All unexpired pets add attributes. The pet in play also adds those of its buff. */
onGrow((role) => {
  const { petTemplateList, buffTemplateList } = role.realm.templates
  return [...petsOf(role).values()].flatMap(({ id, isBan, isPlay, endTime }) => {
    const template = petTemplateList.getRecord(id)
    if (!template || isBan || endTime <= role.realm.seconds) return []
    if (!isPlay) return template.propertyList
    const [buffed = 0, value = 0] = strSplitToInts(buffTemplateList.getBuffById(template.buffId)?.script, ',')
    const lesson = template.type === LEARNING_PET ? [{ id: MONSTER_EXP, value: EXP_BONUS }] : []
    return [...template.propertyList, { id: buffed, value }, ...lesson]
  })
})

onBuffs((role) => {
  const pet = [...petsOf(role).values()].find(({ isPlay, endTime }) => isPlay && endTime > role.realm.seconds)
  const { buffId: id } = role.realm.templates.petTemplateList.getRecord(pet?.id ?? 0) ?? {}
  return pet && id ? [{ id, endTime: pet.endTime, level: 1 }] : []
})

/** Pets stay for a number of days. One at a time follows the player, and some can be upgraded. */
export function pets(realm: Realm) {
  realm.onEnter((player) => {
    alertsOf(player.role).given = undefined
    send(player)
  })
  watchClock(realm, (player) => {
    const expired = [...petsOf(player.role).values()].find(({ isPlay, endTime }) => isPlay && endTime <= realm.seconds)
    if (expired) {
      expired.isPlay = false
      send(player)
    }
    alert(player)
  })
  realm.on(PetCallRequest, call)
  realm.on(PetPlayRequest, (player, { petId }) => play(player, petId))
  realm.on(PetLookRequest, (player, { petId, isOn }) => {
    const pet = petsOf(player.role).get(petId)
    if (!pet?.isBan) return
    pet.lookApplied = isOn
    send(player)
  })
}

function send(player: Player) {
  const { role } = player
  const own = petsOf(role)
  const inPlay = [...own.values()].find(({ isPlay }) => isPlay)
  const lent = inPlay && own.get(plainForms[inPlay.id] ?? 0)
  const shown = role.realm.templates.petTemplateList.getRecord((lent?.lookApplied ? lent : inPlay)?.id ?? 0)
  dress(role, COMMONSTATICTYPE.style_Dog, shown?.style_bin ?? 0)
  player.send(PetsAnswer, { pets: [...own.values()] })
  sendBuffs(role)
}

/** Summons or upgrades a pet, or extends its time. */
function call(player: Player, { petId, withIngots }: PetCallRequest) {
  const { role } = player
  const { realm } = role
  const own = petsOf(role)
  const template = realm.templates.petTemplateList.getRecord(petId)
  const known = own.get(petId)
  const plain = own.get(plainForms[petId] ?? 0)
  if (!template || known?.isBan || role.careerLevel < template.active_career) return
  if (!known && plainForms[petId] && !plain) return
  const isPaid = withIngots
    ? known !== undefined && pay(player, MONEYTYPE.yb, template.yuanbaoConsume)
    : takeItems(player, template, known !== undefined)
  if (!isPaid) return
  const pet = known ?? new PetInfoItem({ id: petId, isPlay: false, isBan: false, lookApplied: false })
  pet.isAutoPick = template.isAutoPick
  pet.endTime = Math.max(realm.seconds, (known ?? plain)?.endTime ?? 0) + template.dayNum * SECONDS.day
  if (!known && plain) {
    pet.isPlay = plain.isPlay
    Object.assign(plain, { isBan: true, isPlay: false })
  }
  own.set(petId, pet)
  send(player)
  sendAttributes(player)
}
function takeItems(player: Player, { id, itemList }: PetTemplateInfo, isExtension: boolean) {
  const bag = bagOf(player.role)
  const isTaken =
    ((isExtension || id === FIRST_PET) && bag.take(dogTimelyItemTempId, 1)) ||
    (itemList.length > 0 && bag.takeAll(itemList))
  bag.send(player)
  return isTaken
}

/** Lets this pet follow the player instead of any other. */
function play(player: Player, petId: number) {
  const own = petsOf(player.role)
  const pet = own.get(petId)
  if (!pet || pet.isBan) return
  if (pet.endTime <= player.role.realm.seconds) return refuse(player, '随宠已过期，请先延长时间')
  for (const other of own.values()) other.isPlay = other === pet
  send(player)
  sendAttributes(player)
}
