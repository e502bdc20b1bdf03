import { COLORTYPE } from '../../data/types/ColorType'
import { NxNode } from '../../ui/display/NxNode'
import { legibleColor } from '../../ui/text/legibleColor'
import type { sceneTaskExtraItem } from './SceneTaskExtraItem.layout'

/** A row in the task list for something that can be done every day. */
export abstract class SceneTaskExtraItem extends NxNode<typeof sceneTaskExtraItem> {
  /** The number by which guides refer to it. */
  abstract readonly taskType: number
  /** Whether a guide may tap it. */
  abstract readonly canClick: boolean
  private readonly note = this.getChildByName('noteLabel')

  constructor(tag: string, title: string) {
    super('sceneTaskExtraItem.ExportJson')
    const tagLabel = this.getChildByName('tagLabel')
    const titleLabel = this.getChildByName('titleLabel')
    tagLabel.setString(tag)
    titleLabel.setString(title)
    titleLabel.setPositionX(tagLabel.width + 5)
    this.note.setPositionX(tagLabel.width + titleLabel.width + 12)
  }

  abstract doClick(): void

  setSelectState(isSelected: boolean) {
    this.getChildByName('selectImg').setVisible(isSelected)
  }
  protected say(text: string, color: number) {
    this.note.setString(text)
    this.note.setColor(legibleColor(color, COLORTYPE.brown))
  }
}
