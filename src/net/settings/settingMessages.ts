import { bool, byte, list, long, text, ubyte } from '../../core/kinds'
import { message } from '../../core/message'
import { record } from '../../core/record'
import { MESSAGETYPE } from '../../data/types/MessageType'
import { optional } from '../wire/optional'

export class ServiceRequest extends message(MESSAGETYPE.SETTING_SERVICE, { agentId: long }) {}
/** Contacts of the customer service. */
export class ServiceAnswer extends message(MESSAGETYPE.SETTING_SERVICE, {
  contacts: optional(
    list(
      ubyte,
      record({
        /** 1 = phone, 2 = WeChat, 3 = QQ. */
        kind: ubyte,
        isDisplay: bool,
        serviceNumber: text,
      }),
    ),
  ),
}) {}
/** Contacts for players who have paid a lot. */
export class ZhiZunServiceAnswer extends message(MESSAGETYPE.SETTING_ZHIZUN_SERVICE, {
  services: optional(
    list(
      ubyte,
      record({
        /** Recharge totals at which the service is offered and at which its number is shown. */
        oneCondition: long,
        twoCondition: long,
        serviceNumber: text,
      }),
    ),
  ),
}) {}

/** Changes a setting that the server needs to know. */
export class ServerSettingRequest extends message(MESSAGETYPE.TUISONG_SETTING, { key: byte, value: bool }) {}
export class ServerSettingsAnswer extends message(MESSAGETYPE.TUISONG_SETTING, {
  switches: list(ubyte, record({ key: ubyte, value: bool })),
}) {}

/** Settings as "key,value|key,value". The server only stores them. */
export class ClientSettingsRequest extends message(MESSAGETYPE.SETTING_DATA, { text }) {}
export class ClientSettingsAnswer extends message(MESSAGETYPE.SETTING_DATA, { text }) {}
