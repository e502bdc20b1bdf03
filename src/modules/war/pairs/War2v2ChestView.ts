import { app } from '../../../core/app'
import { OneRequest } from '../../../core/OneRequest'
import type { ActivityRankAwardTemplateInfo } from '../../../data/tables/ActivityRankAwardTemplateInfo'
import { SOUNDTYPE } from '../../../data/types/SoundType'
import { NxNode } from '../../../ui/display/NxNode'
import type { war2v2ChestView } from './War2v2Panel.layout'

/** Index of the first box. The earlier ones in the atlas are used elsewhere. */
const FIRST_BOX = 2

/** The box for a number of battles a day. A tap shows its content until it can be claimed. */
export class War2v2ChestView extends NxNode<typeof war2v2ChestView> {
  private target = 0
  private canClaim = false
  private readonly claim = new OneRequest()

  constructor(
    /** From 1 on. */
    index: number,
    private readonly award: ActivityRankAwardTemplateInfo | undefined,
  ) {
    super('war2v2ChestView.ExportJson')
    const box = this.getChildByName('box')
    box.setFrame(`iconNew/ui_boxIcon${index + FIRST_BOX}.png`)
    box.addListener(this, (_box, _phase, x, y) => this.open(x, y))
  }

  setData(target: number, isClaimed: boolean, battles: number) {
    this.target = target
    this.canClaim = !isClaimed && battles >= target
    this.claim.answered()
    this.getChildByName('targetLabel').setString(`第${target}场`)
    this.getChildByName('gotFlag').setVisible(isClaimed)
    this.getChildByName('redDot').setVisible(this.canClaim)
  }

  private open(x: number, y: number) {
    app.soundManager.playSound(SOUNDTYPE.BTN_CLICK)
    if (this.canClaim) this.claim.send(() => app.warMessageSender.send2v2Reward(this.target))
    else app.tipManager.showDropBagTip(this.award, { x, y })
  }
}
