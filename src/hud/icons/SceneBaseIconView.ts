import { gameData } from '../../core/app'
import type { IconBaseItemInfo } from '../../data/icons/IconBaseItemInfo'
import { BaseMoveEffecIconView } from './BaseMoveEffecIconView'
import type { LocalIconController } from './LocalIconController'

/** A function icon. Its row in the table defines the picture, the place and the buttons that it unfolds. */
export class SceneBaseIconView extends BaseMoveEffecIconView {
  constructor(
    private info: IconBaseItemInfo,
    owner: LocalIconController,
  ) {
    super(owner)
  }

  override start() {
    this.update(this.info)
  }
  update(info: IconBaseItemInfo) {
    this.info = info
    this.loadImage(info.getIconPath(), info.iconTemplate?.iconLoadType)
    this.updatePaoPaoNum()
  }
  getInfo() {
    return this.info
  }
  getSortValue() {
    return this.info.iconTemplate?.sort ?? 0
  }
  override isOpen() {
    return gameData.selfPlayerInfo.level >= (this.info.iconTemplate?.openLevel ?? 0)
  }

  /** Returns the red dots of the buttons that it unfolds, in their order. */
  getTriggerPopList(): readonly (number | undefined)[] {
    return []
  }
  /** Returns which of those buttons have something to offer. */
  isShowTriggerBtn(): readonly boolean[] {
    return []
  }
  override setRedDot(isOn: boolean) {
    super.setRedDot(isOn)
    this.owner?.triggerPopUpdate(this.getTriggerPopList(), this.info.type)
  }

  override onClick() {
    super.onClick()
    this.owner?.initTriggerUI(this.info, this.getTriggerPopList(), this.isShowTriggerBtn())
  }
}
