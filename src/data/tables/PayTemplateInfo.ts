import { byte, int, short, text } from '../../core/kinds'
import { record } from '../../core/record'

export const payFields = {
  id: int,
  groupKey: byte,
  /** 1 and 30 are sold as ingots; from 10 on there is an offer with it. */
  payType: byte,
  /** The unit of the price. */
  unit: text,
  /** Ingots. */
  count: int,
  /** More ingots with the first purchase. */
  firstBonus: int,
  extraValue: int,
  price: int,
  sort: byte,
  /** Ends the name of its picture. */
  iconIndex: text,
  /** Its id in the platform's store. */
  productId: text,
  desc: text,
}

/** A product that is bought for money. */
export class PayTemplateInfo extends record({ ...payFields, agentId: short }) {}
