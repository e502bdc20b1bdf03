import { BaseMoveEffecIconView } from '../BaseMoveEffecIconView'
import type { LocalIconController } from '../LocalIconController'

export interface MenuButton {
  picture: string
  x?: number
  y?: number
  /** What its red flag adds up. */
  kinds?: readonly number[]
  act(): void
}

/** A fixed button over the map, which the tables of icons do not know. */
export class MenuIcon extends BaseMoveEffecIconView {
  private readonly kinds: readonly number[]

  constructor(owner: LocalIconController, { picture, x = 0, y = 0, kinds = [], act }: MenuButton) {
    super(owner, picture)
    this.kinds = kinds
    this.setPosition(x, y)
    this.setCallback(act)
  }

  override getPopTypeLst() {
    return this.kinds
  }
}
