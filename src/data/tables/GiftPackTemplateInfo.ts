import { app } from '../../core/app'
import { int, text } from '../../core/kinds'
import { record } from '../../core/record'
import { intRows } from './textKinds'

/** A gift pack with a price. The client does not use this table yet. */
export class GiftPackTemplateInfo extends record({
  id: int,
  price: int,
  worth: int,
  descriptionKey: text,
  name: text,
  /** Rows of item and count. */
  awards: intRows,
}) {
  // Part of the agreed interface, not called yet

  getItemDescription() {
    return app.descriptionTable.getDescription(this.descriptionKey)
  }
}
