import { OrderedTemplateList } from './OrderedTemplateList'
import { PetTemplateInfo } from './PetTemplateInfo'

export class PetTemplateList extends OrderedTemplateList<typeof PetTemplateInfo> {
  constructor() {
    super(PetTemplateInfo)
  }

  getRecord(id: number) {
    return this.recordsInOrder.findLast((pet) => pet.id === id)
  }
  getInfoByStyleId(style: number) {
    return this.recordsInOrder.findLast((pet) => pet.style_bin === style)
  }
  getIdList() {
    return this.recordsInOrder.map(({ id }) => id)
  }
}
