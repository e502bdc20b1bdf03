import { app, gameData } from '../../core/app'
import { NxNode } from '../../ui/display/NxNode'
import type { Layout, LayoutElement } from '../../ui/layout/layout'

type RowLayout = Layout<{
  cell: LayoutElement<'node'>
  txtName: LayoutElement<'label'>
  selectImg: LayoutElement<'image'>
  paopaoIcon: LayoutElement<'sprite'>
}>

/**
 * A slot for equipment in the list of a forging page. Subclasses must call `updateView` at the end of their
 * constructor.
 */
export abstract class WeaponItemView<L extends RowLayout = RowLayout> extends NxNode<L> {
  protected readonly grid = this.getChildByName('cell').addChild(app.uiFactory.newItemGrid({ swallow: false }))

  constructor(
    readonly category: number,
    layoutName: L['name'],
  ) {
    super(layoutName)
    this.listen(gameData.bagInfo, gameData.eventTypes.common_bagUpdate, this.updateView)
  }

  /** The piece in this slot now. */
  protected get piece() {
    return gameData.bagInfo.getEquipByPos(this.category)
  }

  protected updateView() {
    this.grid.setInfo(this.piece)
  }
  protected showName(name: string) {
    this.getChildByName('txtName').setString(name)
  }
  /** Shows whether something can be done for the piece. */
  protected showDot(isShown: boolean) {
    this.getChildByName('paopaoIcon').setVisible(isShown)
  }

  setSelect(selected: boolean) {
    this.getChildByName('selectImg').setVisible(selected)
  }
}
