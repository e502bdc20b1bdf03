import { MultipleListView } from '../../ui/lists/MultipleListView'
import { HuanhuaItem } from './HuanhuaItem'
import type { Look } from './Looks'
import { partnerLooks } from './partnerLooks'

/** The partner's looks under headings. */
export class PartnerMultipleListView extends MultipleListView<Look> {
  protected newSubItem(look: Look) {
    return new HuanhuaItem(look, partnerLooks)
  }
}
