import type { ByteArray } from '../../core/ByteArray'
import { KeyedTemplateList } from './KeyedTemplateList'
import { PropertyTemplateInfo } from './PropertyTemplateInfo'

export class PropertyTemplateList extends KeyedTemplateList<typeof PropertyTemplateInfo> {
  constructor() {
    super(PropertyTemplateInfo, ({ id }) => id)
  }

  override init(data: ByteArray) {
    this.records.clear()
    super.init(data)
  }

  getProperty(id: number) {
    return this.records.get(id)
  }
}
