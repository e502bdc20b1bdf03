import { bool, byte, list, long, text, ubyte } from '../../core/kinds'
import { message } from '../../core/message'
import { record } from '../../core/record'
import { MESSAGETYPE } from '../../data/types/MessageType'
import { optional } from '../wire/optional'

export class ServiceRequest extends message(MESSAGETYPE.SETTING_SERVICE, { agentId: long }) {}
/** Where players find help. */
export class ServiceAnswer extends message(MESSAGETYPE.SETTING_SERVICE, {
  contacts: optional(
    list(
      ubyte,
      record({
        /** 1 telephone, 2 WeChat, 3 QQ. */
        kind: ubyte,
        isDisplay: bool,
        serviceNumber: text,
      }),
    ),
  ),
}) {}
/** The same for those who have paid much. */
export class ZhiZunServiceAnswer extends message(MESSAGETYPE.SETTING_ZHIZUN_SERVICE, {
  services: optional(
    list(
      ubyte,
      record({
        /** Recharge totals from which the service is offered, and from which its number is told. */
        oneCondition: long,
        twoCondition: long,
        serviceNumber: text,
      }),
    ),
  ),
}) {}

/** A switch that the server acts on. */
export class ServerSettingRequest extends message(MESSAGETYPE.TUISONG_SETTING, { key: byte, value: bool }) {}
export class ServerSettingsAnswer extends message(MESSAGETYPE.TUISONG_SETTING, {
  switches: list(ubyte, record({ key: ubyte, value: bool })),
}) {}

/** "key,value|key,value": kept by the server, which does not know what it means. */
export class ClientSettingsRequest extends message(MESSAGETYPE.SETTING_DATA, { text }) {}
export class ClientSettingsAnswer extends message(MESSAGETYPE.SETTING_DATA, { text }) {}
