import type { MessageClass } from '../../src/core/message'
import { PANELTABTYPE } from '../../src/data/types/PanelTabType'
import { ArenaJoinRequest } from '../../src/net/arena/arenaMessages'
import { SuitUpRequest } from '../../src/net/bag/bagMessages'
import {
  GemInlayRequest,
  GemLevelUpRequest,
  PatternExchangeRequest,
  PatternInsertRequest,
  PatternLevelUpRequest,
  StrengthenRequest,
} from '../../src/net/forge/forgeMessages'
import { MarketBuyRequest, MarketSellRequest } from '../../src/net/market/marketMessages'
import {
  HorseStrengthenRequest,
  HorseWearRequest,
  PartnerLearnRequest,
  PartnerStrengthenRequest,
  PartnerWearRequest,
} from '../../src/net/upgrade/upgradeMessages'
import { EquipmentHuntRequest, PatternHuntRequest } from '../../src/net/vip/huntMessages'
import { PairInviteRequest, PairMatchRequest } from '../../src/net/war/warMessages'
import { PrayerRequest } from '../../src/net/welfare/welfareMessages'
import { refuse } from '../chat/notices'
import type { Player } from '../Player'
import type { Realm } from '../Realm'

const tabs = PANELTABTYPE
/** Requests from tabs that open at a certain level and would strengthen a role before. */
const askedOn: readonly [tab: number, ...requests: MessageClass[]][] = [
  [tabs.weaponStrength, StrengthenRequest],
  [tabs.weaponStone, GemInlayRequest, GemLevelUpRequest],
  [tabs.weaponSuit, SuitUpRequest],
  [tabs.shenBingLongWen, PatternInsertRequest, PatternLevelUpRequest, PatternExchangeRequest],
  [tabs.horse_equip, HorseWearRequest, HorseStrengthenRequest],
  [tabs.partner_equip, PartnerWearRequest, PartnerStrengthenRequest],
  [tabs.partner_skill, PartnerLearnRequest],
  [tabs.marketTab1, MarketBuyRequest, MarketSellRequest],
  [tabs.manArean, ArenaJoinRequest],
  [tabs.war2v2, PairInviteRequest, PairMatchRequest],
  [tabs.jpxbPanelTab, EquipmentHuntRequest],
  [tabs.lwxbPanelTab, PatternHuntRequest],
  [tabs.welfareQiYuan, PrayerRequest],
]

/** Rejects requests from tabs that the client does not open yet. */
export function openings(realm: Realm) {
  const { openLevelTemplateList } = realm.templates
  for (const [tab, ...requests] of askedOn) {
    const { openLv = 0 } = openLevelTemplateList.getOpenInfo(tab) ?? {}
    const isOpen = (player: Player) => player.role.level >= openLv || refuse(player, `${openLv}级开启`)
    realm.restrict(isOpen, ...requests)
  }
}
