import { app, gameData } from '../../core/app'
import { commonLink, nameInLink, playerText } from '../../data/chat/links'
import { ItemInfo } from '../../data/items/ItemInfo'
import { COLORTYPE } from '../../data/types/ColorType'
import { LEVELTYPE } from '../../data/types/LevelType'
import { TRIGGEREVENTTYPE } from '../../data/types/TriggerEventType'
import { type NoticeParam, NoticeValue } from './noticeParam'
import { PlayerNoticeAnswer } from './playerNoticeMessages'

const { itemCommonTigger, checkPlayerCommonTigger, checkPlayerEquipCommonTigger } = TRIGGEREVENTTYPE

/** Receives the notices that the server sends to everybody. */
export class PlayerNoticeMessageSender {
  add() {
    app.messageManager.handle(PlayerNoticeAnswer, ({ params }) => {
      const indexList: number[] = []
      const [id, ...texts] = params.map((param) => textOf(param, indexList))
      app.noticeManager.showNotice(Number(id), texts, indexList)
    })
  }
}

/** Converts a value to text. Items become links, whose entries are added to `indexList`. */
function textOf(param: NoticeParam, indexList: number[]): string {
  switch (param.type) {
    case NoticeValue.text:
      return playerText(param.value)
    case NoticeValue.item: {
      const { templateId, count, isBound, rollProperties } = param.value
      const item = app.dataParser.setItemRollProperty(ItemInfo.of(templateId, { count, isBound }), rollProperties)
      const index = gameData.clickInfo.addEntry(item)
      indexList.push(index)
      return commonLink(itemCommonTigger, `[${item.getDisplayName()}]`, index)
    }
    case NoticeValue.role: {
      const { roleId, serverId, roleName } = param.value
      return commonLink(checkPlayerCommonTigger, nameInLink(roleName), roleId, serverId)
    }
    case NoticeValue.wornItem: {
      const { roleId, serverId, itemId, templateId } = param.value
      return commonLink(checkPlayerEquipCommonTigger, '0', roleId, serverId, itemId, templateId)
    }
    case NoticeValue.rankedName:
      return `[${COLORTYPE.getColorStrByTouxianLvel(param.value.touxian)}]${playerText(param.value.name)}[-]`
    case NoticeValue.description:
      return app.descriptionTable.getDescription(param.value)
    case NoticeValue.itemName:
      return COLORTYPE.colorTextByQuality(playerText(param.value.name), param.value.quality)
    case NoticeValue.level:
      return String(LEVELTYPE.getLevel(param.value))
    default:
      return String(param.value ?? '')
  }
}
