import { app } from '../../core/app'
import type { ItemInfo } from '../../data/items/ItemInfo'
import { NxNode } from '../display/NxNode'
import { inList } from '../display/onPress'
import type { TouchHandler } from '../display/TouchClickHelper'
import type { equipGrid } from './EquipGrid.layout'
import { arrowFor, BAN_ICON, wornCounterpart } from './wornCounterpart'

/** A piece of equipment to choose, with the name of its slot and a mark that compares it with the worn piece. */
export class EquipGrid extends NxNode<typeof equipGrid> {
  readonly itemGrid = this.getChildByName('cellImg').addChild(app.uiFactory.newItemGrid())
  private readonly mark = this.getChildByName('imgIcon')
  private readonly hasMark: boolean

  constructor({ hasMark = false } = {}) {
    super('equipGrid.ExportJson')
    this.hasMark = hasMark
    this.itemGrid.setShowCount(false)
    this.mark.setVisible(false)
  }

  setData(item: ItemInfo | undefined) {
    this.itemGrid.setInfo(item)
    const frame = this.hasMark && item ? compare(item) : undefined
    this.mark.setVisible(frame !== undefined)
    if (frame) this.mark.setFrame(frame)
  }
  getItemInfo() {
    return this.itemGrid.getItemInfo()
  }
  setSelect(selected: boolean) {
    this.itemGrid.setSelect(selected)
  }

  /** With a listener, taps are reported at once and open no tip. */
  override addListener(target: object, onClick?: TouchHandler<this>) {
    const pass: TouchHandler = (_icon, ...touch) => onClick?.call(target, this, ...touch)
    this.itemGrid.getIcon().addListener(target, pass, inList)
  }

  // Part of the agreed interface, not called yet

  setPosName(name: string) {
    this.getChildByName('equipPosName').setString(name)
  }
}

/** Returns the mark for an item, or `undefined` if no piece is worn in its slot. */
function compare(item: ItemInfo) {
  const worn = wornCounterpart(item)
  if (!worn) return undefined
  const career = item.getCareer()
  return career && career !== worn.getCareer() ? BAN_ICON : arrowFor(item.getEquipScore() - worn.getEquipScore())
}
