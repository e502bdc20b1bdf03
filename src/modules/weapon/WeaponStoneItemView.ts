import { app, gameData } from '../../core/app'
import { GEM_POSITIONS, refuseGem } from '../../data/forge/gemRules'
import { ICONPATHTYPE } from '../../data/types/IconPathType'
import { WeaponItemView } from './WeaponItemView'
import type { weaponStonItemView } from './WeaponStoneTabPanel.layout'

const cells = ['cell0', 'cell1', 'cell2', 'cell3'] as const

export class WeaponStoneItemView extends WeaponItemView<typeof weaponStonItemView> {
  constructor(
    category: number,
    /** Whether this piece should get the next gem of its kind. */
    private readonly isNext: () => boolean,
  ) {
    super(category, 'weaponStonItemView.ExportJson')
    this.updateView()
    const { eventTypes, furnaceInfo } = gameData
    this.listen(furnaceInfo, eventTypes.weapon_gemUpdate, this.updateView)
    this.listen(app.eventBus, eventTypes.weapon_StonePanelPaoPao, this.updateView)
  }

  protected override updateView() {
    super.updateView()
    const { category, piece } = this
    this.showName(piece?.template?.name ?? '')
    this.getChildByName('place').setString(`${category}号位`)
    this.showDot(this.isNext())
    for (const [i, name] of cells.entries()) {
      const frame = this.frameOf(GEM_POSITIONS[i] ?? 0)
      this.getChildByName(name).setVisible(frame !== undefined)
      if (frame) this.getChildByName(name).setFrame(frame)
    }
  }
  /** Returns the picture of the gem, of a lock, or of a free place. */
  private frameOf(position: number) {
    const { category, piece } = this
    if (gameData.furnaceInfo.getStoneLevel(category, position)) return ICONPATHTYPE.getStonePath(category)
    if (!piece?.template) return undefined
    return refuseGem(position, piece.template) === undefined ? 'plate/gemPlace.png' : 'iconNew/ui_lockIcon.png'
  }
}
