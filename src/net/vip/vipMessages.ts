import { byte, int, list, short, ubyte } from '../../core/kinds'
import { message } from '../../core/message'
import { record } from '../../core/record'
import { MESSAGETYPE } from '../../data/types/MessageType'

export class VipCardRequest extends message(MESSAGETYPE.VIP_CARD, { cardType: byte }) {}
/** Starts the VIP trial, which every player has once. */
export class VipTrialRequest extends message(MESSAGETYPE.VIP_EXPERIENCE, {}) {}
export class VipInfoAnswer extends message(MESSAGETYPE.VIP_INFO, {
  level: ubyte,
  exp: int,
  /** Seconds until the rights end. */
  leftTime: int,
  /** One of `Trial`. */
  trialState: byte,
}) {}
export class VipLevelAnswer extends message(MESSAGETYPE.VIP_LEVEL, { level: short }) {}

export class PayInfoAnswer extends message(MESSAGETYPE.PAY_INFO, {
  /** How often each product was bought. */
  purchases: list(ubyte, record({ productId: int, count: ubyte })),
}) {}
