import { app } from '../../../core/app'
import type { CopyChapterInfo } from '../../../data/copy/CopyChapterInfo'
import { NxNode } from '../../../ui/display/NxNode'
import type { copyLongWenBigItemView } from './CopyLongWenBigListView.layout'

/** A chapter of the tower, with its title and first lines. */
export class CopyLongWenBigItemView extends NxNode<typeof copyLongWenBigItemView> {
  constructor({ index }: CopyChapterInfo) {
    super('copyLongWenBigItemView.ExportJson')
    const [title = '', opening = ''] = app.descriptionTable.getDescription(`longwenBig${index}`).split('|')
    this.getChildByName('txtIndex').setString(`第${index}章`)
    this.getChildByName('txt1').setString(title)
    this.getChildByName('txt2').setString(opening)
  }

  setSelect(selected: boolean) {
    this.getChildByName('selectImg').setVisible(selected)
  }
}
