import { MONEYTYPE } from '../../src/data/types/MoneyType'
import { PANELTABTYPE } from '../../src/data/types/PanelTabType'
import { EXPANSION, welcomeGift } from '../../src/data/welfare/giftRules'
import { WelcomeGiftAnswer, WelcomeGiftRequest } from '../../src/net/activity/activityMessages'
import { ExpansionGiftRequest, GiftCodeAnswer, GiftCodeRequest } from '../../src/net/welfare/welfareMessages'
import { reward, toReward } from '../player/rewards'
import { earn } from '../purse'
import type { Realm } from '../Realm'
import { keepForRoles, type Role } from '../Role'

/** Each role can use it once. */
const CODE = 'JIANGHU2026'
/** Returns a hint for the role's first mail. It names the level at which codes can be used. */
export function codeHintFor({ level, realm }: Role) {
  const { openLv = 0 } = realm.templates.openLevelTemplateList.getOpenInfo(PANELTABTYPE.welfareConvert) ?? {}
  const start = level < openLv ? `升到${openLv}级后，` : ''
  return `${start}在福利的礼包兑换中输入 ${CODE}，另有薄礼相赠。`
}
const CODE_INGOTS = 888
const CodeResult = { done: 0, unknown: 1, again: 4 } as const

const claimedOf = keepForRoles(() => new Set<'welcome' | 'code' | 'expansion'>())

/** Gifts for new players, for codes and for expansion packs. */
export function gifts(realm: Realm) {
  const { activityRankAwardTemplateList } = realm.templates

  realm.on(WelcomeGiftRequest, (player) => {
    const claimed = claimedOf(player.role)
    const isNew = !claimed.has('welcome')
    claimed.add('welcome')
    if (isNew) reward(player, welcomeGift)
    player.send(WelcomeGiftAnswer, { state: 1 })
  })

  realm.on(GiftCodeRequest, (player, { code }) => {
    const claimed = claimedOf(player.role)
    const isKnown = code.toUpperCase() === CODE
    const result = !isKnown ? CodeResult.unknown : claimed.has('code') ? CodeResult.again : CodeResult.done
    if (result === CodeResult.done) {
      claimed.add('code')
      earn(player, MONEYTYPE.bindYb, CODE_INGOTS)
    }
    player.send(GiftCodeAnswer, { result })
  })

  realm.on(ExpansionGiftRequest, (player) => {
    const claimed = claimedOf(player.role)
    const [gift] = activityRankAwardTemplateList.getEntriesByType(EXPANSION) ?? []
    if (!gift || claimed.has('expansion')) return
    claimed.add('expansion')
    reward(player, gift.itemList.map(toReward))
  })
}
