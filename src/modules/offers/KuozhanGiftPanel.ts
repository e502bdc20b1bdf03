import { app, gameData } from '../../core/app'
import { startDownloadPackages } from '../../core/loading/startDownloadPackages'
import { FIGURETYPE } from '../../data/types/FigureType'
import { EXPANSION } from '../../data/welfare/giftRules'
import { newAwardCell } from '../../ui/dialogs/newAwardCell'
import { onPress } from '../../ui/display/onPress'
import { glowAround } from '../../ui/effects/glowAround'
import { BasePanel } from '../../ui/panels/BasePanel'
import type { kuozhanGiftPanel } from './KuozhanGiftPanel.layout'

const CLAIM = 2
const cells = ['cell1', 'cell2', 'cell3', 'cell4', 'cell5'] as const

/** Rewards players who have all expansion packs, and downloads missing ones. Nothing opens it yet. */
export class KuozhanGiftPanel extends BasePanel<typeof kuozhanGiftPanel> {
  private readonly packs = gameData.templates.kuoZhanTemplateList

  constructor() {
    super('kuozhanGiftPanel.ExportJson')
    const { isAndroid, isIOS } = gameData.gameConfig
    const size = isIOS ? 30.2 : isAndroid ? 43.1 : 0
    this.getChildByName('tipLabel2').setString(`注：资源包共${size}M，下载后可领取以上奖励`)
    const [reward] = gameData.templates.activityRankAwardTemplateList.getEntriesByType(EXPANSION) ?? []
    for (const [i, name] of cells.entries()) {
      const [templateId, count = 0] = reward?.itemList[i] ?? []
      if (templateId) this.getChildByName(name).addChild(newAwardCell({ templateId, count }))
    }
    const button = this.getChildByName('btn1')
    onPress(button, () => this.onButton())
    if (!this.isComplete) return
    button.setCaption('领取奖励')
    const position = { x: button.width / 2, y: button.height / 2 }
    glowAround(FIGURETYPE.CLAIM_BTN_EFFECT, button, { container: button, position })
  }

  private get isComplete() {
    return this.packs.getCurLoadLevel() < 0
  }
  private onButton() {
    if (this.isComplete) app.welfareMessageSender.sendGetKuozhanGift(CLAIM)
    else void startDownloadPackages(this.packs.getExsitPkgNames(false), true)
    this.dispose()
  }
}
