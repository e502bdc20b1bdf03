import { gameData } from '../../core/app'
import { format } from '../../core/formatText'
import { say } from '../../core/say'
import type { CollectTemplateInfo } from '../../data/tables/CollectTemplateInfo'
import { COLORTYPE } from '../../data/types/ColorType'
import { COMMONSTATICTYPE } from '../../data/types/CommonStaticType'
import { SceneObjectInfo } from './SceneObjectInfo'
import type { ScenePlayerInfo } from './ScenePlayerInfo'

/** Why somebody cannot gather here; 0 is no reason. */
const REFUSAL = { none: 0, collected: 1, level: 3, buff: 5, transformed: 6, usedUp: 7 }
const refusalTexts: Record<number, string> = {
  [REFUSAL.transformed]: '变身后才能采集',
  [REFUSAL.usedUp]: '采集次数已用完',
}

/** Something that can be gathered. */
export class SceneCollectInfo extends SceneObjectInfo {
  templateId = 0
  template: CollectTemplateInfo | undefined
  /** 0: everybody's. */
  warState = 0
  /** The own role has taken it, where that counts. */
  private collectedState = 0
  /** Holds {0} for the name. */
  private nameFormat = ''

  setTemplateId(id: number) {
    this.templateId = id
    this.template = gameData.templates.collectTemplateList.getCollectById(id)
  }
  setCollected(state: number) {
    if (this.template && this.template.collectOnce > 0) this.collectedState = state
  }

  override getObjType() {
    return COMMONSTATICTYPE.soType_collect
  }
  override getName() {
    const name = this.template?.name ?? ''
    return this.nameFormat ? format(this.nameFormat, [name]) : name
  }
  override getNameColor() {
    return COLORTYPE.green
  }

  /** Only some refusals have a text. */
  canCollect(role: ScenePlayerInfo, showMessage: boolean) {
    const refusal = this.getRefusal(role)
    const text = refusalTexts[refusal]
    if (showMessage && text) say(text)
    return refusal === REFUSAL.none
  }
  /** The last reason counts. */
  private getRefusal(role: ScenePlayerInfo) {
    const { template, templateId } = this
    const ofTable = gameData.templates.collectTemplateList.canCollect(templateId)
    if (ofTable > 0) return ofTable
    if (gameData.copyInfo.curCopySceneInfo?.canCollect(templateId) === false) return REFUSAL.usedUp
    if (!role.buffState.canCollect()) return REFUSAL.buff
    const level = role.getLevel()
    if (template && (level < template.minLevel || level > template.maxLevel)) return REFUSAL.level
    return this.collectedState === 0 ? REFUSAL.none : REFUSAL.collected
  }

  // Agreed on, not used yet

  setFormatYuyan(text: string) {
    if (text === this.nameFormat) return
    this.nameFormat = text
    this.announce(gameData.eventTypes.playerInfo_collectNameUpdate)
  }
}
