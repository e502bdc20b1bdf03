import { SECONDS } from '../../src/core/utils/times'
import { COPYTYPE } from '../../src/data/types/CopyType'
import { NAMETYPE } from '../../src/data/types/NameType'
import { TIMINGACTIVITYTPYE } from '../../src/data/types/TimingActivityType'
import { UNLISTED } from '../../src/data/war/WarSportsInfo'
import { BRAVERY_AWARDS, TOP_LAYER } from '../../src/data/war/warRules'
import {
  PavilionAwardRequest,
  PavilionLayerRequest,
  PavilionMastersAnswer,
  PavilionMastersRequest,
  PavilionRankingAnswer,
  PavilionRankingRequest,
  PavilionVisitRequest,
} from '../../src/net/war/warMessages'
import { visitOf } from '../copy/Visit'
import { everyDay } from '../daily/days'
import { reward, toReward } from '../player/rewards'
import type { Realm } from '../Realm'
import type { Role } from '../Role'
import { mailHonour, RankedTitle, titleItem } from '../title/rankedTitles'
import { PavilionVisit } from './PavilionVisit'
import { pavilionOf, rankLayer } from './pavilionOf'

const LIST_LENGTH = 50

/** Answers the requests of the sword pavilion's windows. */
export function pavilion(realm: Realm) {
  const { activityRankAwardTemplateList, activityTimeTemplateList, copyTemplateList } = realm.templates

  const send = (role: Role) => {
    const visit = visitOf(role)
    if (visit instanceof PavilionVisit) visit.sendState()
  }
  realm.on(PavilionVisitRequest, ({ role }) => send(role))

  realm.on(PavilionLayerRequest, ({ role }, { layer }) => {
    const standing = pavilionOf(role)
    // The bravery for a layer is listed in the layer below.
    const below = copyTemplateList.getItem(COPYTYPE.WARJIANGE_ID)?.missions[layer - 1]
    const isOpen = below && layer <= TOP_LAYER && (below.getNeedYY() ?? 0) <= standing.bravery
    const visit = visitOf(role)
    if (isOpen && visit instanceof PavilionVisit) visit.changeLayer(layer)
    else send(role)
  })

  realm.on(PavilionAwardRequest, (player, { bravery }) => {
    const standing = pavilionOf(player.role)
    const award = activityRankAwardTemplateList
      .getEntriesByType(BRAVERY_AWARDS)
      ?.find(({ condition }) => condition === bravery)
    if (!award || bravery > standing.bravery || standing.claimed.includes(bravery)) return
    standing.claimed.push(bravery)
    reward(player, award.itemList.map(toReward))
    send(player.role)
  })

  /** Mails the overlords the rewards of their layers. */
  const payMasters = () => {
    const { missions = [] } = copyTemplateList.getItem(COPYTYPE.WARJIANGE_ID) ?? {}
    for (let layer = 1; layer <= TOP_LAYER; layer++) {
      const [master] = rankLayer(realm, layer)
      const content = `少侠是第${NAMETYPE.toChineseNumber(layer)}层霸主，请收下奖励。`
      const titles = layer === TOP_LAYER ? [titleItem(RankedTitle.pavilion)] : []
      if (master) mailHonour(master, '藏剑阁', content, [...(missions[layer]?.rewardItems ?? []), ...titles])
    }
  }
  /** Mails all players the boxes that they have earned but not opened. */
  const mailBoxes = () => {
    const boxes = activityRankAwardTemplateList.getEntriesByType(BRAVERY_AWARDS) ?? []
    for (const role of realm.roles.values()) {
      const { bravery, claimed } = pavilionOf(role)
      const left = boxes.filter(({ condition }) => condition <= bravery && !claimed.includes(condition))
      claimed.push(...left.map(({ condition }) => condition))
      const items = left.flatMap(({ itemList }) => itemList.map(toReward))
      if (items.length) mailHonour(role, '藏剑阁', '少侠还有未领取的剑匣，随信送上。', items)
    }
  }
  const { endTime = 0 } = activityTimeTemplateList.getInfo(TIMINGACTIVITYTPYE.WAR_JIANGE) ?? {}
  everyDay(realm, payMasters, endTime / SECONDS.hour)
  everyDay(realm, mailBoxes, endTime / SECONDS.hour)

  realm.on(PavilionMastersRequest, (player) => {
    const layers = Array.from({ length: TOP_LAYER }, (_, i) => i + 1)
    const masters = layers.flatMap((layer) => {
      const [master] = rankLayer(realm, layer)
      return master ? [{ ...describe(master), layer }] : []
    })
    player.send(PavilionMastersAnswer, { masters })
  })
  realm.on(PavilionRankingRequest, (player, { layer }) => {
    const ranking = rankLayer(realm, layer)
    const rows = ranking.map((role, i) => {
      const { roleId, touXian, serverId, roleName: name } = role
      const { swords, bravery } = pavilionOf(role)
      return { rank: i + 1, roleId, touXian, serverId, name, swords, bravery }
    })
    const { swords, bravery } = pavilionOf(player.role)
    const rank = ranking.indexOf(player.role) + 1 || UNLISTED
    player.send(PavilionRankingAnswer, { unused: 0, rows: rows.slice(0, LIST_LENGTH), self: { rank, swords, bravery } })
  })
}

function describe({ roleId, serverId, touXian, level, fightValue, career, styles: style, roleName }: Role) {
  return { roleId, serverId, touXian, level, fightValue, career, style, baZhuRoleName: roleName }
}
