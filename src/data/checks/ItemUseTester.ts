import { app, gameData } from '../../core/app'
import { say } from '../../core/say'
import type { ItemInfo } from '../items/ItemInfo'
import { StackUse } from '../items/StackUse'
import type { ItemTemplateInfo } from '../tables/ItemTemplateInfo'
import { CATEGORYTYPE } from '../types/CategoryType'
import { COLORTYPE } from '../types/ColorType'
import { OfflineCardTester } from './OfflineCardTester'

/**
 * Uses and wears items of the bag. Refuses or asks first where needed, and only then sends the request. Always use this
 * instead of the message sender.
 */
export class ItemUseTester {
  readonly offlineCardTester = new OfflineCardTester()

  tryUseItem(item: ItemInfo) {
    const { template } = item
    if (!template || !item.canUse(true)) return
    const refusal = refuse(template)
    if (refusal) return say(refusal, COLORTYPE.red)
    const [trigger] = template.triggersUse
    if (trigger) return app.triggerDispatcher.doTriggers([trigger])
    if (this.offlineCardTester.isOfflineCard(template)) return void this.addOfflineTime(item.templateId)
    if (template.category === CATEGORYTYPE.SHEMIANLING && gameData.selfPkValue <= 0) {
      return say('当前PK值为0，不能使用！', COLORTYPE.red)
    }
    if (!endsOtherBuff(template)) return useItem(item)
    const text = '使用后将覆盖原有的经验提升buff，是否继续？'
    gameData.ask(text, () => useItem(item))
  }

  tryEquipItem(item: ItemInfo | undefined) {
    if (!item?.template || !item.getCanEquip(true)) return
    const { id, bagType, template } = item
    const wear = () => app.selfDataMessageSender.sendWear(bagType, id)
    const worn = gameData.bagInfo.getEquipByPos(template.category)
    if (!worn?.suitLv || worn.getPinjie() === item.getPinjie()) return wear()
    const text = '装备替换后，失去套装属性，\n   套装材料全部返回背包'
    gameData.ask(text, wear)
  }

  /** Uses a card of this template, or any card if no template is given. Returns whether a card is being used. */
  addOfflineTime(templateId?: number) {
    if (templateId === undefined) return this.offlineCardTester.addOfflineTime()
    return this.offlineCardTester.addOfflineTime1(templateId)
  }
}

/** Returns why the own role cannot use such an item now, or `undefined` if it can. */
function refuse({ templateId, category, effectParams, dayLimitUseType, dayLimitUseNum }: ItemTemplateInfo) {
  const { selfPlayerInfo, clubInfo, furnaceInfo, bagInfo, openActivityInfo, templates } = gameData
  const { CLUBITEM, LONGWENBOX, GOODSBOX, COLLECT_WORD } = CATEGORYTYPE
  const [amount = 0] = effectParams
  if (category === CLUBITEM && !selfPlayerInfo.clubId) return '加入帮派才能使用!'
  if (templateId === templates.itemTemplateList.clubRenameCard && !clubInfo.canRename()) {
    return '只有帮派的帮主才能改名!'
  }
  if (category === LONGWENBOX && furnaceInfo.isLongWenFull(amount)) return '龙纹背包空间不足，请先清理!'
  if (category === GOODSBOX && !bagInfo.hasBagSpace(amount)) return '人物背包空间不足，请先清理!'
  const uses = bagInfo.dayLimtList.get(dayLimitUseType) ?? 0
  if (dayLimitUseType > 0 && uses >= dayLimitUseNum) return '今日使用次数已满!'
  return category === COLLECT_WORD && !openActivityInfo.isFestive() ? '活动已结束!' : undefined
}

/** Whether using this potion would end the effect of an experience potion of another kind. */
export function endsOtherBuff(template: ItemTemplateInfo | undefined) {
  const { buffInfo } = gameData
  const running = template?.category === CATEGORYTYPE.EXP_DRUG && buffInfo.getBuffByType(buffInfo.EXP_BUFF)
  return !!running && running.id !== template.effectParams[0]
}

function useItem(item: ItemInfo) {
  const { id, bagType, count, template } = item
  if (!template?.batchUse || count <= 1) return app.selfDataMessageSender.useItem(id, bagType, 1)
  app.eventBus.announce(gameData.eventTypes.common_itemDragPanel, [item, StackUse.use])
}
