import { expect, it } from 'vitest'
import { app, gameData } from '../../src/core/app'
import { MS, SECONDS } from '../../src/core/utils/times'
import { BAGTYPE } from '../../src/data/bag/BagType'
import { COMMONSTATICTYPE } from '../../src/data/types/CommonStaticType'
import { give } from '../testing/gifts'
import { keepConnected } from '../testing/keepConnected'
import { TestRealm } from '../testing/TestRealm'
import { WholeClient } from '../testing/WholeClient'

const { style_Horse } = COMMONSTATICTYPE
const CHAMPION = 1
const PAPER_DRAGON = 164_110
const DOG = 1
const HOUR = SECONDS.hour
const THREE_DAYS = 3 * SECONDS.day
const WEEK = 7 * SECONDS.day
const SOUP = 200_003

const sender = () => app.selfDataMessageSender
function useItem(templateId: number) {
  const item = gameData.bagInfo.getBagItemByTempId(templateId)
  if (item) sender().useItem(item.id, BAGTYPE.main, 1)
}

interface Ending {
  what: string
  lasts: number
  item: number
  begin: (item: number) => void
  isThere: () => boolean
}
const endings: Ending[] = [
  {
    what: 'a potion',
    lasts: HOUR,
    item: 200_102,
    begin: useItem,
    isThere: () => gameData.buffInfo.hasBuffByID(200_102),
  },
  {
    what: 'a bowl of soup',
    lasts: THREE_DAYS,
    item: SOUP,
    begin: () => {},
    isThere: () => gameData.bagInfo.getBagItemByTempId(SOUP) !== undefined,
  },
  {
    what: 'a title',
    lasts: WEEK,
    item: 110_001,
    begin: (item) => {
      useItem(item)
      sender().sendWearTitle(1, CHAMPION)
    },
    isThere: () =>
      gameData.titleList.getTitle(CHAMPION) !== undefined && gameData.titleList.currentTitleId === CHAMPION,
  },
  {
    what: 'a pet',
    lasts: WEEK,
    item: 140_001,
    begin: () => {
      app.petMessageSender.callPet(DOG)
      app.petMessageSender.petInThePlay(DOG)
    },
    isThere: () => gameData.petInfo.currentIdInPlay === DOG,
  },
  {
    what: 'a look',
    lasts: WEEK,
    item: 364_110,
    begin: () => {
      app.fashionMessageSender.sendFashionActivate(style_Horse, PAPER_DRAGON)
      app.fashionMessageSender.sendWear(style_Horse, PAPER_DRAGON)
    },
    isThere: () => gameData.fashionInfo.getFashionInfo(style_Horse)?.wornFashionId === PAPER_DRAGON,
  },
  {
    what: 'a card',
    lasts: WEEK,
    item: 270_101,
    begin: useItem,
    isThere: () => gameData.selfPlayerInfo.vipLevel > 0,
  },
]

it.each([
  ['on time while the player is online', [false, false]],
  ['on time if the player has reconnected before', [true, false]],
  ['as soon as the player reconnects', [true, true]],
])('temporary items and buffs end %s', async (_, absences) => {
  const host = await TestRealm.open({ isGrown: true })
  const player = await WholeClient.inGame(host)
  const arrive = await keepConnected(player, host)
  for (const { item } of endings) give(host.newestRole, item)
  await player.answered()
  player.act(() => {
    for (const { item, begin } of endings) begin(item)
  })
  await player.answered()
  const there = () => player.act(() => endings.filter(({ isThere }) => isThere()).map(({ what }) => what))

  const start = host.realm.seconds
  /** Moves to a time shortly before or after an end. Reconnecting takes a moment itself. */
  const passTo = async (end: number, side: number, isAway = false) => {
    const seconds = start + end + side * (isAway ? 60 : 1) - host.realm.seconds
    if (!isAway) return player.skip(seconds)
    player.act(() => {
      // Like a newly opened page. An old page would look for a newer version.
      gameData.connectTime = 0
      app.messageManager.close()
    })
    await player.settled()
    host.pass(seconds * MS.second)
    await arrive()
    await player.answered()
  }
  let left = endings.map(({ what }) => what)
  for (const end of [HOUR, THREE_DAYS, WEEK]) {
    await passTo(end, -1, absences[0])
    expect(there()).toEqual(left)
    left = endings.filter(({ lasts }) => lasts > end).map(({ what }) => what)
    await passTo(end, 1, absences[1])
    expect(there()).toEqual(left)
  }
  await player.untilSees('已过期')
})
