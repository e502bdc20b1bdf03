import { byte, int, kind, type WrittenOf } from '../../core/kinds'
import { reportOnce } from '../../core/log'
import { KeyedTemplateList } from './KeyedTemplateList'
import { PayOfferTemplateInfo } from './PayOfferTemplateInfo'
import { PayTemplateInfo } from './PayTemplateInfo'
import { peek } from './peek'

// Kinds of products
const PLAIN = 1
const OFFER = 10
const GIFT = 30

export type Product = PayTemplateInfo | PayOfferTemplateInfo

const product = kind(
  PayTemplateInfo.least,
  (from): Product => {
    const payType = peek(from, () => {
      int.read(from)
      byte.read(from)
      return byte.read(from)
    })
    return payType < OFFER ? PayTemplateInfo.read(from) : PayOfferTemplateInfo.read(from)
  },
  (to, value: WrittenOf<typeof PayTemplateInfo> | WrittenOf<typeof PayOfferTemplateInfo>) => {
    if ('agentId' in value) PayTemplateInfo.write(to, value)
    else PayOfferTemplateInfo.write(to, value)
  },
)

export class PayTemplateList extends KeyedTemplateList<typeof product> {
  constructor() {
    super(product, ({ id }) => id)
  }

  /** Returns all products by ascending id. The other lists have the same order. */
  getAllPayItems() {
    return [...this.records.values()]
  }
  getPayItemsByKind(kind: number) {
    return this.getAllPayItems().filter(({ payType }) => payType === kind)
  }
  /** Returns the products of the recharge page. The gift of bound ingots comes first. */
  getRechargeList() {
    return [...this.getPayItemsByKind(GIFT), ...this.getPayItemsByKind(PLAIN)]
  }

  /**
   * Returns the id for the store, which knows only the products of the recharge page. Other products use the id of the
   * one with the same price.
   */
  getProductId({ payType, productId, price }: Product) {
    return payType === PLAIN ? productId : this.getRechargeList().find((sold) => sold.price === price)?.productId
  }

  // Part of the agreed interface, not called yet

  getRecord(id: number) {
    const found = this.records.get(id)
    if (!found) reportOnce('支付数据不存在', id)
    return found
  }
}
