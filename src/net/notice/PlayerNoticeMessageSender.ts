import { app, gameData } from '../../core/app'
import { commonLink, nameInLink, playerText } from '../../data/chat/links'
import { ItemInfo } from '../../data/items/ItemInfo'
import { COLORTYPE } from '../../data/types/ColorType'
import { LEVELTYPE } from '../../data/types/LevelType'
import { TRIGGEREVENTTYPE } from '../../data/types/TriggerEventType'
import type { NoticeParam } from './noticeParam'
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
    case 5:
      return playerText(param.value)
    case 6: {
      const { templateId, count, isBound, rollProperties } = param.value
      const item = app.dataParser.setItemRollProperty(ItemInfo.of(templateId, { count, isBound }), rollProperties)
      const index = gameData.clickInfo.addEntry(item)
      indexList.push(index)
      return commonLink(itemCommonTigger, `[${item.getDisplayName()}]`, index)
    }
    case 7: {
      const { roleId, serverId, roleName } = param.value
      return commonLink(checkPlayerCommonTigger, nameInLink(roleName), roleId, serverId)
    }
    case 8: {
      const { roleId, serverId, itemId, templateId } = param.value
      return commonLink(checkPlayerEquipCommonTigger, '0', roleId, serverId, itemId, templateId)
    }
    case 9:
      return `[${COLORTYPE.getColorStrByTouxianLvel(param.value.touxian)}]${playerText(param.value.name)}[-]`
    case 10:
      return app.descriptionTable.getDescription(param.value)
    case 11:
      return COLORTYPE.colorTextByQuality(playerText(param.value.name), param.value.quality)
    case 12:
      return String(LEVELTYPE.getLevel(param.value))
    default:
      return String(param.value ?? '')
  }
}
