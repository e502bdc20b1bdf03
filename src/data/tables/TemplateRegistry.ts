import { PropertyTemplateList } from './PropertyTemplateList'
import type { TemplateList } from './TemplateList'

/** Every configuration table, empty until the loader has read the template file. */
export class TemplateRegistry {
  private readonly lists = new Map<number, TemplateList>()

  // One line a table: the member, its list and the types of the file's tables that it reads.
  readonly propertyTemplateList = this.add(new PropertyTemplateList(), 88)

  private add<L extends TemplateList>(list: L, ...types: number[]) {
    for (const type of types) this.lists.set(type, list)
    return list
  }

  getList(type: number) {
    return this.lists.get(type)
  }

  /** For a file that is read anew. */
  reset() {
    for (const list of new Set(this.lists.values())) list.reset()
  }
}
