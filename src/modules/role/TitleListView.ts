import { gameData } from '../../core/app'
import type { TitleTemplateInfo } from '../../data/tables/TitleTemplateInfo'
import { NxNode } from '../../ui/display/NxNode'
import { inList, onPress } from '../../ui/display/onPress'
import { NxListView } from '../../ui/scroll/NxListView'
import { TitleGroupItem } from './TitleGroupItem'
import { TitleItem } from './TitleItem'

const [WIDTH, HEIGHT] = [215, 532]
const GAP = 6
const HEADING_HEIGHT = 60
const ROW_HEIGHT = 63

/** All titles by kind. One kind at a time is unfolded and moves the others down. */
export class TitleListView extends NxNode {
  private readonly groups: readonly TitleGroupItem[]
  private openGroup: TitleGroupItem | undefined
  private readonly list = this.addChild(new NxListView<TitleItem>())
  private selected: TitleTemplateInfo | undefined
  private ownedOnly = false

  constructor(private readonly onSelect: (title: TitleTemplateInfo) => void) {
    super()
    const { titleTemplateList } = gameData.templates
    this.list.setItemSpacing(GAP)
    this.groups = titleTemplateList.typeOrder.map((type) => {
      const titles = titleTemplateList.getTitlesByType(type) ?? []
      const group = this.addChild(new TitleGroupItem(titleTemplateList.getTitleName(type), titles))
      onPress(group, () => this.toggle(group), inList)
      return group
    })
  }

  /** Selects the worn title, or else the first one. */
  selectDefault() {
    const worn = gameData.templates.titleTemplateList.getTitle(gameData.titleList.currentTitleId)
    const group = this.groups.find(({ titles }) => worn && titles.includes(worn)) ?? this.groups[0]
    const title = worn ?? group?.titles[0]
    if (group) this.toggle(group)
    if (!title) return
    this.select(title)
    const row = this.list.getItems().find((row) => row.title === title)
    if (row) this.list.jumpToItem(row)
  }
  setOwnedOnly(ownedOnly: boolean) {
    this.ownedOnly = ownedOnly
    this.listTitles()
  }

  /** Unfolds a group or, if it is open already, folds it. */
  private toggle(group: TitleGroupItem) {
    this.openGroup = group === this.openGroup ? undefined : group
    this.listTitles()
  }

  private listTitles() {
    const titles = this.openGroup?.titles.filter(({ id }) => !this.ownedOnly || isWearable(id)) ?? []
    this.list.removeAllItems()
    for (const title of titles) {
      const row = new TitleItem(title)
      row.setSelect(title === this.selected)
      onPress(row, () => this.select(title), inList)
      this.list.pushItem(row)
    }
    this.arrange(Math.min(titles.length * ROW_HEIGHT, HEIGHT - this.groups.length * HEADING_HEIGHT))
  }
  /** Places the headings from the top, with this much room below the open one. */
  private arrange(room: number) {
    let top = HEIGHT
    for (const group of this.groups) {
      group.setFolded(group !== this.openGroup)
      group.setPosition(0, top - group.height)
      top -= HEADING_HEIGHT
      if (group !== this.openGroup) continue
      top -= room
      this.list.setViewSize({ width: WIDTH, height: Math.max(0, room - GAP) })
      this.list.setPosition(0, top + GAP)
      this.list.jumpToTopEnd()
    }
  }

  private select(title: TitleTemplateInfo) {
    if (title === this.selected) return
    this.selected = title
    for (const row of this.list.getItems()) row.setSelect(row.title === title)
    this.onSelect(title)
  }
}

const isWearable = (id: number) => gameData.titleList.getTitle(id)?.isNotExpired() ?? false
