import type { TouxianTemplateInfo } from '../../data/tables/TouxianTemplateInfo'
import { ICONPATHTYPE } from '../../data/types/IconPathType'
import { PROPERTYTYPE } from '../../data/types/PropertyType'
import { NxNode } from '../../ui/display/NxNode'
import type { touXianPropertyView } from './TouXianPanel.layout'

const ROWS = [1, 2, 3, 4, 5] as const

/** A rank title and its attributes. */
export class TouXianPropertyView extends NxNode<typeof touXianPropertyView> {
  constructor() {
    super('touXianPropertyView.ExportJson')
  }

  show(rank: TouxianTemplateInfo | undefined) {
    if (rank) this.getChildByName('levelImg').setFrame(ICONPATHTYPE.getTouxian(rank.id))
    for (const row of ROWS) {
      const { id, value } = rank?.propertyList[row - 1] ?? {}
      this.getChildByName(`propertyDesc${row}`).setString(id ? `${PROPERTYTYPE.getPropertyName(id)} ` : '')
      this.getChildByName(`proValue${row}`).setString(id && value !== undefined ? gainText(id, value) : '')
    }
  }
}

const gainText = (id: number, value: number) => `+${PROPERTYTYPE.isPercentProperty(id) ? `${value / 100}%` : value}`
