import { FashionUpTemplateInfo } from './FashionUpTemplateInfo'
import { TemplateList } from './TemplateList'

/** The rows of one look by star. */
interface FashionUpRows {
  maxLevel: number
  readonly rows: Record<number, FashionUpTemplateInfo>
}

export class FashionUpTemplateList extends TemplateList<typeof FashionUpTemplateInfo> {
  private readonly fashions = new Map<number, FashionUpRows>()

  constructor() {
    super(FashionUpTemplateInfo)
  }

  protected add(row: FashionUpTemplateInfo) {
    const fashion = this.fashions.get(row.templateId) ?? { maxLevel: 0, rows: {} }
    this.fashions.set(row.templateId, fashion)
    fashion.rows[row.level] = row
    fashion.maxLevel = Math.max(fashion.maxLevel, row.level)
  }

  getItem(templateId: number, level: number) {
    return this.fashions.get(templateId)?.rows[level]
  }
  getFashionInfo(templateId: number) {
    return this.fashions.get(templateId)
  }
}
