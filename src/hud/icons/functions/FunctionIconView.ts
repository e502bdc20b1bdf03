import type { IconBaseItemInfo } from '../../../data/icons/IconBaseItemInfo'
import type { LocalIconController } from '../LocalIconController'
import { SceneBaseIconView } from '../SceneBaseIconView'

export interface FunctionIcon {
  popTypes: readonly number[]
  /** Kinds of notices that make the icon glow until the first tap of the day. */
  effectPopTypes?: readonly number[]
  open(): void
}

/** An icon that opens a single window. */
export class FunctionIconView extends SceneBaseIconView {
  constructor(
    info: IconBaseItemInfo,
    owner: LocalIconController,
    private readonly row: FunctionIcon,
  ) {
    super(info, owner)
  }

  override getPopTypeLst() {
    return this.row.popTypes
  }
  override getPopTypeLstForEffect() {
    return this.row.effectPopTypes ?? []
  }
  override onClick() {
    // Only icons that remind the player have more to do.
    if (this.row.effectPopTypes) super.onClick()
    this.row.open()
  }
}
