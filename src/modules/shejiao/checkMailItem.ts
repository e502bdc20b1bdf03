import { gameData } from '../../core/app'
import { say } from '../../core/say'
import type { MailItemInfo } from '../../data/mail/MailItemInfo'
import { CATEGORYTYPE } from '../../data/types/CategoryType'

/**
 * Returns the ids of mails that still hold something. If the bags lack room for everything, returns `undefined` and a
 * message says so. Pieces for mounts and partners need room in the main bag, too.
 */
export function checkMailItem(mails: readonly MailItemInfo[]): number[] | undefined {
  const { bagInfo } = gameData
  const full = mails.filter((mail) => mail.hasUntakenAttachment())
  let items = 0
  let forMount = 0
  let forPartner = 0
  for (const mail of full) {
    items += mail.itemCount
    if (!bagInfo.hasBagSpace(items)) return refuse('背包空间不足')
    for (const { category } of mail.attachments) {
      if (CATEGORYTYPE.isHorseBag(category)) {
        if (!bagInfo.getHorseBagHasPos(++forMount)) return refuse('坐骑背包空间不足')
      } else if (CATEGORYTYPE.isPartnerBag(category)) {
        if (!bagInfo.getPartneBagrHasPos(++forPartner)) return refuse('侍从背包空间不足')
      }
    }
    mail.setRead(true)
  }
  return full.map(({ id }) => id)
}

function refuse(reason: string) {
  say(reason)
  return undefined
}
