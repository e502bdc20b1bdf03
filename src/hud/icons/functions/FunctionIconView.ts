import type { IconBaseItemInfo } from '../../../data/icons/IconBaseItemInfo'
import type { LocalIconController } from '../LocalIconController'
import { SceneBaseIconView } from '../SceneBaseIconView'

export interface FunctionIcon {
  popTypes: readonly number[]
  /** Kinds that make it glow until the first tap of the day. */
  effectPopTypes?: readonly number[]
  open(): void
}

/** An icon whose tap opens one thing. */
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
    // Only those that remind the player of something have more to do.
    if (this.row.effectPopTypes) super.onClick()
    this.row.open()
  }
}
