import type { PropertyValueInfo } from '../../data/items/PropertyValueInfo'
import { NxNode } from '../display/NxNode'
import { PropertyItemView } from './PropertyItemView'

const NAME_COLOR = 0xf3e9e2
const VALUE_COLOR = 0xcfb991

/** Attributes in columns, from the origin down, for dark backgrounds. */
export class PropertyListView extends NxNode {
  private items: PropertyItemView[] = []
  private readonly columns: number

  constructor(
    columns = 1,
    private readonly columnStep = 198,
    /** Negative = down. */
    private readonly rowStep = -25,
  ) {
    super()
    this.columns = Math.max(1, columns)
  }

  setInfos(infos: readonly Pick<PropertyValueInfo, 'id' | 'value'>[]) {
    for (const item of this.items.splice(infos.length)) item.dispose()
    infos.forEach(({ id, value }, i) => {
      this.items[i] ??= this.newItem(i)
      this.items[i].setData(id, value)
    })
  }
  private newItem(index: number) {
    const item = this.addChild(new PropertyItemView())
    item.setTextColors(NAME_COLOR, VALUE_COLOR)
    const row = Math.floor(index / this.columns)
    item.setPosition((index % this.columns) * this.columnStep, (row + 1) * this.rowStep)
    return item
  }
}
