import { beforeEach, expect, test, vi } from 'vitest'
import { places } from '../../content/tables/places'
import { TestClient } from '../../test/client'
import type { PopupKey } from '../app/popups'
import { app, gameData } from '../core/app'
import { EVENTTYPE } from '../data/types/EventType'
import { ITEMGETTYPE } from '../data/types/ItemGetType'
import { MODULETYPE } from '../data/types/ModuleType'
import { AchievementReachedAnswer } from '../net/achievement/achievementMessages'
import { BasePanel } from '../ui/panels/BasePanel'

let client: TestClient
beforeEach(async () => {
  client = await TestClient.onMap(places.town)
})

const gain = () => {
  const [templateId = 0] = gameData.templates.itemTemplateList.records.keys()
  app.eventBus.announce(EVENTTYPE.shop_buySuccessPanel, [templateId, 1, ITEMGETTYPE.MAIL])
}
const achieve = () => {
  const [{ id } = { id: 0 }] = gameData.templates.achieveTemplateList.getGroupList()[1]?.[0] ?? []
  client.receive(AchievementReachedAnswer, { id })
}

/** Each covers the screen, requests the popup, and returns a function that uncovers it. */
const covers: ((ask: () => void) => () => void)[] = [
  (ask) => {
    app.statusOverlays.showLoadingPanel()
    ask()
    return () => app.statusOverlays.hideLoadingPanel()
  },
  (ask) => {
    app.layerManager.setNPCPanelShow(true)
    ask()
    return () => app.layerManager.setNPCPanelShow(false)
  },
  (ask) => {
    ask()
    client.open(MODULETYPE.bag)
    const window = app.layerManager.topPanel
    return () => window?.dispose()
  },
]

test.each<[key: PopupKey, seconds: number, ask: () => void]>([
  ['ShopBuySuccessPanel', 1, gain],
  ['ChengJiuSuccessPanel', 7, achieve],
  ['WarClubLeagueMatchPanel', 3, () => app.eventBus.announce(EVENTTYPE.common_war_club_league_match, [1, [], []])],
  ['SceneTaskAdtRewardPanel', 3, () => app.panelManager.showPanel('SceneTaskAdtRewardPanel', 0)],
  ['RolePetRecommendedTips', 5, () => app.panelManager.showPanel('RolePetRecommendedTips', 1)],
  ['WelcomePanel', 10, () => app.panelManager.showPanel('WelcomePanel')],
  ['ActivityAlertPanel', 10, () => app.panelManager.showPanel('ActivityAlertPanel', 3)],
  ['ClubWarcraftResualtPanel', 10, () => app.panelManager.showPanel('ClubWarcraftResualtPanel')],
  ['LuckyRechargeView', 9.5, () => app.panelManager.showPanel('LuckyRechargeView')],
])('%s stays open for its %d seconds after nothing covers it any more', (key, seconds, ask) => {
  const isOpen = () => app.panelManager.getPanelByType(key) !== undefined
  const seen = covers.map((cover) => {
    const uncover = cover(ask)
    client.seconds(seconds + 1)
    uncover()
    client.seconds(seconds - 0.2)
    const isStillThere = isOpen()
    client.seconds(0.5)
    return [isStillThere, isOpen()]
  })
  expect(seen).toEqual(covers.map(() => [true, false]))
})

test.each<[key: PopupKey, seconds: number, ask: () => void]>([
  ['WelcomePanel', 10, () => app.panelManager.showPanel('WelcomePanel')],
  ['LuckyRechargeView', 9.5, () => app.panelManager.showPanel('LuckyRechargeView')],
])('%s does not use up its %d seconds while a window covers it or the page is hidden', (key, seconds, ask) => {
  const isOpen = () => app.panelManager.getPanelByType(key) !== undefined
  ask()
  // Some pictures are missing here, so it may appear a second late.
  client.seconds(3.5)
  client.open(MODULETYPE.bag)
  client.seconds(20)
  app.layerManager.topPanel?.dispose()
  client.platform.clock.advance(60_000)
  client.scene.frame(60)
  const seen = [seconds - 4, 3].map((seconds) => {
    client.seconds(seconds)
    return isOpen()
  })
  expect(seen).toEqual([true, false])
})

test('a window still receives its taps when a gain is shown', () => {
  const window = new BasePanel()
  const ground = window.addChild(app.uiFactory.newNxImageView())
  ground.setContentSize(gameData.screenWidth, gameData.screenHeight)
  const tapped = vi.fn()
  ground.addListener(ground, tapped)
  window.show()
  gain()
  client.tick(25)
  client.tapNamed('nameLabel')
  expect(tapped).toHaveBeenCalledOnce()
})
