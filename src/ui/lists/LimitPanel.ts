import { inList, onPress } from '../display/onPress'
import { BasePanel } from '../panels/BasePanel'
import type { NxTileList } from '../scroll/NxTileList'
import { LimitListItem } from './LimitListItem'
import type { limitPanel } from './LimitPanel.layout'

const ROW = { width: 213, height: 38 }

interface Choice {
  title: string
  texts: readonly string[]
  index?: number
}
interface LimitOptions {
  title: string
  left: Choice
  right: Choice
  /** Receives the chosen index on each side. */
  onConfirm: (left: number, right: number) => void
}

/** Asks for two criteria to filter a list. */
export class LimitPanel extends BasePanel<typeof limitPanel> {
  constructor({ title, left, right, onConfirm }: LimitOptions) {
    super('limitPanel.ExportJson')
    const child = this.getChildByName.bind(this)
    child('titleLabel').setString(title)
    child('leftTitleDesc').setString(left.title)
    child('rightTitleDesc').setString(right.title)
    const columns = [
      new Column(child('lowScrollView__1'), left),
      new Column(child('highScrollView__1'), right),
    ] as const
    onPress(child('okBtn'), () => {
      onConfirm(columns[0].index, columns[1].index)
      this.dispose()
    })
  }
}

class Column {
  index: number
  private readonly list: NxTileList<LimitListItem>

  constructor(
    list: NxTileList,
    private readonly choice: Choice,
  ) {
    this.index = choice.index ?? 0
    this.list = list.setCallbacks(this.newRow, (index) => index, this)
    this.list.setFormat(1, choice.texts.length, ROW)
  }

  private newRow(index: number) {
    const row = new LimitListItem(this.choice.texts[index] ?? '')
    row.setSelect(index === this.index)
    onPress(row, () => this.choose(index), inList)
    return row
  }
  private choose(index: number) {
    this.list.getItemAt(this.index)?.setSelect(false)
    this.index = index
    this.list.getItemAt(index)?.setSelect(true)
  }
}
