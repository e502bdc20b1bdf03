import {
  ClientSettingsAnswer,
  ClientSettingsRequest,
  ServerSettingRequest,
  ServerSettingsAnswer,
  ServiceAnswer,
  ServiceRequest,
  ZhiZunServiceAnswer,
} from '../../src/net/settings/settingMessages'
import type { Realm } from '../Realm'
import { keepForRoles } from '../Role'

/** The player's settings on the server, and a text that the client stores there. */
const settingsOf = keepForRoles(() => ({ switches: new Map<number, boolean>(), text: '' }))

/** Short enough to fit into a message in any script. */
const LONGEST_TEXT = 10_000

const contacts = [
  { kind: 1, isDisplay: true, serviceNumber: '000-0000' },
  { kind: 3, isDisplay: true, serviceNumber: '10000000' },
]
/** Shown after the first sum was paid. The number appears after the second one. */
const services = [{ oneCondition: 1000, twoCondition: 5000, serviceNumber: '10000001' }]

export function settings(realm: Realm) {
  realm.onEnter((player) => {
    const { switches, text } = settingsOf(player.role)
    player.send(ServerSettingsAnswer, { switches: [...switches].map(([key, value]) => ({ key, value })) })
    player.send(ClientSettingsAnswer, { text })
    player.send(ZhiZunServiceAnswer, { services })
  })
  realm.on(ServerSettingRequest, ({ role }, { key, value }) => settingsOf(role).switches.set(key, value))
  realm.on(ClientSettingsRequest, ({ role }, { text }) => {
    if (text.length <= LONGEST_TEXT) settingsOf(role).text = text
  })
  realm.on(ServiceRequest, (player) => player.send(ServiceAnswer, { contacts }))
}
