import { byte, int, short, text } from '../../core/kinds'
import { record } from '../../core/record'

export const payFields = {
  id: int,
  groupKey: byte,
  /** 1 and 30 = ingots. Products from 10 on are special offers. */
  payType: byte,
  /** The currency of the price. */
  unit: text,
  /** The number of ingots. */
  count: int,
  /** Additional ingots for the first purchase. */
  firstBonus: int,
  extraValue: int,
  price: int,
  sort: byte,
  /** The end of the name of the product's picture. */
  iconIndex: text,
  /** The product's id in the platform's store. */
  productId: text,
  desc: text,
}

/** A product that players buy for money. */
export class PayTemplateInfo extends record({ ...payFields, agentId: short }) {}
