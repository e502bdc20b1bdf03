import { gameData } from '../../core/app'
import { format } from '../../core/formatText'
import { say } from '../../core/say'
import type { CollectTemplateInfo } from '../../data/tables/CollectTemplateInfo'
import { COLORTYPE } from '../../data/types/ColorType'
import { COMMONSTATICTYPE } from '../../data/types/CommonStaticType'
import { SceneObjectInfo } from './SceneObjectInfo'
import type { ScenePlayerInfo } from './ScenePlayerInfo'

/** The reasons why a role cannot gather an object. */
const REFUSAL = { none: 0, collected: 1, level: 3, buff: 5, transformed: 6, usedUp: 7 }
const refusalTexts: Record<number, string> = {
  [REFUSAL.transformed]: '变身后才能采集',
  [REFUSAL.usedUp]: '采集次数已用完',
}

/** An object that can be gathered. */
export class SceneCollectInfo extends SceneObjectInfo {
  templateId = 0
  template: CollectTemplateInfo | undefined
  /** 0 = belongs to everybody. */
  warState = 0
  /** 1 = the own role has already gathered it, for objects that allow this only once. */
  private collectedState = 0
  /** Contains {0} for the name. */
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

  /** Some refusals have no message. */
  canCollect(role: ScenePlayerInfo, showMessage: boolean) {
    const refusal = this.getRefusal(role)
    const text = refusalTexts[refusal]
    if (showMessage && text) say(text)
    return refusal === REFUSAL.none
  }
  /** Returns the reason of a refusal, or 0. */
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

  // Part of the agreed interface, not called yet

  setFormatYuyan(text: string) {
    if (text === this.nameFormat) return
    this.nameFormat = text
    this.announce(gameData.eventTypes.playerInfo_collectNameUpdate)
  }
}
