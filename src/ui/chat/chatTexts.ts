import { gameData } from '../../core/app'
import { BAGTYPE } from '../../data/bag/BagType'
import type { ChatRecord } from '../../data/chat/ChatRecord'
import { commonLink } from '../../data/chat/links'
import { readVoiceLine } from '../../data/chat/voiceLine'
import type { ItemInfo } from '../../data/items/ItemInfo'
import { CHANNELTYPE } from '../../data/types/ChannelType'
import { NAMETYPE } from '../../data/types/NameType'
import { TRIGGEREVENTTYPE } from '../../data/types/TriggerEventType'

const { richLabelImgCommonTigger, itemCommonTigger, checkPlayerEquipCommonTigger } = TRIGGEREVENTTYPE
/** The lowest guild post that is shown. */
const ELDER = 2

export const isOwn = ({ sender }: ChatRecord) => sender.roleId === gameData.selfPlayerInfo.roleId

/** Whether the line is a valid voice message. */
export const isVoice = ({ message }: ChatRecord) => readVoiceLine(message) !== undefined

export const pictureLink = (frame: string) => commonLink(richLabelImgCommonTigger, frame)

/** Returns the picture of the channel, if it has one and the line wants it. */
export function channelPicture({ channel, isShowChannelIcon }: ChatRecord) {
  const frame = isShowChannelIcon && CHANNELTYPE.getIconPath(channel)
  return frame ? `${pictureLink(frame)} ` : ''
}

/** Returns the post of speakers in the guild's channel, such as [长老]. */
export function jobName({ channel, clubJob }: ChatRecord) {
  return channel === CHANNELTYPE.club && clubJob >= ELDER ? `[${NAMETYPE.clubJobName[clubJob] ?? ''}]` : ''
}

/** Returns the message with links on the names of its items. */
export function linkedMessage(record: ChatRecord) {
  const link = (item: ItemInfo, i: number) => {
    const { roleId, serverId } = record.sender
    return item.bagType === BAGTYPE.worn && !isOwn(record)
      ? commonLink(checkPlayerEquipCommonTigger, '0', roleId, serverId, item.id, item.templateId)
      : commonLink(itemCommonTigger, '0', record.indexList[i] ?? 0)
  }
  return record.itemList.reduce(
    (text, item, i) => text.replace(`[${item.template?.name}]`, () => link(item, i)),
    record.message,
  )
}
