import { gameData } from '../../core/app'
import type { PropertyValueInfo } from '../items/PropertyValueInfo'
import type { ItemTemplateInfo } from '../tables/ItemTemplateInfo'
import type { LongWenAttrTemplateInfo } from '../tables/LongWenAttrTemplateInfo'
import type { LongWenExpTemplateInfo } from '../tables/LongWenExpTemplateInfo'

/** A dragon pattern or an essence at a certain level, with its data from the tables. Only patterns have attributes. */
export abstract class LongWenBase {
  itemTemplateId = 0
  level = 0
  itemTemplate: ItemTemplateInfo | undefined
  attrTemplateInfo: LongWenAttrTemplateInfo | undefined
  /** Attributes for the pattern's quality. */
  myAttr: readonly PropertyValueInfo[] = []
  expTemplateInfo: LongWenExpTemplateInfo | undefined

  /** The attributes as bits. Patterns that share an attribute cannot be worn together. */
  get attrBits() {
    return this.itemTemplate?.effectParams[0] ?? 0
  }
  protected get quality() {
    return this.itemTemplate?.quality ?? 0
  }

  /** Replaces all data of the previous item. 0 = no item. */
  protected setItem(templateId: number, level: number, expLevel: number) {
    const { itemTemplateList, longWenAttrTemplateList, longWenExpTemplateList } = gameData.templates
    this.itemTemplateId = templateId
    this.level = level
    this.itemTemplate = templateId > 0 ? itemTemplateList.getItem(templateId) : undefined
    this.attrTemplateInfo = longWenAttrTemplateList.getAttrInfo(level, this.itemTemplate?.category ?? 0)
    this.myAttr = this.attrTemplateInfo?.attrByQuality(this.quality - 1) ?? []
    this.expTemplateInfo = this.attrTemplateInfo && longWenExpTemplateList.getExpInfo(expLevel, this.quality)
  }
}
