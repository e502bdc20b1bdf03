import { after } from '../core/after'
import { app, gameData } from '../core/app'
import type { EventOf } from '../core/GameEvent'
import { say } from '../core/say'
import { TriggerInfo } from '../data/triggers/TriggerInfo'
import { COPYTYPE } from '../data/types/CopyType'
import { GAMESETTINGTYPE } from '../data/types/GameSettingType'
import { ICONTYPE } from '../data/types/IconType'
import { MAPTYPE } from '../data/types/MapType'
import { MODULETYPE } from '../data/types/ModuleType'
import { MONEYTYPE } from '../data/types/MoneyType'
import { RELIVETYPE } from '../data/types/ReliveType'
import { TRIGGEREVENTTYPE } from '../data/types/TriggerEventType'
import { kept, placedAndKept } from './scenePopups'

/** The lowest price of a revival on the spot, in ingots. */
const RELIVE_PRICE = 20
/** Milliseconds. If the role is still dead after this, the server has refused the payment. */
const PAYMENT_TIME = 5000
const completions = ['CopyExpCompletePanel', 'CopyComplatePanel'] as const
export const relivePanels = ['ReliveHBossPanel', 'ReliveCommonPanel'] as const

/**
 * Shows the result of a dungeon. New dragon patterns come first; when their popup closes, it sends the same result
 * again.
 */
export function showCompletion({ data: result }: EventOf<'copy_showCompletePanel'>) {
  const { panelManager } = app
  const { copyId, missionId, hasProcessSpecilShow } = result
  const mission = COPYTYPE.getCopyTemplate(copyId)?.getMissionTemplate(missionId)
  if (copyId === COPYTYPE.COPY_LONG_WEN && !hasProcessSpecilShow && mission?.special1) {
    const finds = panelManager.showPanel('CopyLongWenNewGetPanel', result, placedAndKept)
    finds?.setPosition(gameData.screenWidth / 2 - 443, gameData.screenHeight / 2 - 141.5)
  } else if (!completions.some((key) => panelManager.getPanelByType(key))) {
    const key = copyId === COPYTYPE.COPY_EXP ? 'CopyExpCompletePanel' : 'CopyComplatePanel'
    panelManager.showPanel(key, result, kept)
  }
}

/**
 * Called when the own role has died. If it was in auto-fight, the player may have agreed to pay for a revival on the
 * spot.
 */
export function relive() {
  const { messageSender, sceneInfo } = app.sceneModule ?? {}
  const isAutoFighting = sceneInfo?.roleList.selfRole?.actionState.isAutoFighting()
  if (isAutoFighting && gameData.settingInfo.getSetByType(GAMESETTINGTYPE.TONGZHITYPE1) && canPayForRevival()) {
    messageSender?.sendRelive(RELIVETYPE.inPlace)
    // The player may have spent the ingots a moment ago. After a lost connection, the next login offers the choice.
    after(PAYMENT_TIME, () => {
      const isDead = sceneInfo?.roleList.selfRole?.actionState.isDead()
      if (isDead && app.messageManager.isConnected) showRelivePanel()
    })
  } else showRelivePanel()
}
function showRelivePanel() {
  app.panelManager.showPanel(MAPTYPE.isWordBossMap(gameData.currentMapId) ? 'ReliveHBossPanel' : 'ReliveCommonPanel')
}
/** Also requires that the map offers a choice. */
function canPayForRevival() {
  const { reliveScript = [] } = MAPTYPE.getMapTemplate(gameData.currentMapId) ?? {}
  const [, [, , ingots = 0] = []] = reliveScript
  const price = Math.max(RELIVE_PRICE, ingots)
  const { moneyInfo } = gameData.selfPlayerInfo
  return reliveScript.length === 2 && moneyInfo.hasEnoughMoney(MONEYTYPE.bybFirst, price)
}

export function enterClubQuestion() {
  if (gameData.selfPlayerInfo.clubId) return app.copyTester.enterCopy(COPYTYPE.COPY_CLUBQUESTION, { show: true })
  say('仅帮派成员可参与！')
  app.moduleManager.openModule(MODULETYPE.club)
}

/** Presents the VIP trial like a new function. */
export function showVipTrial() {
  const { guide, guideNewFunOpen } = TRIGGEREVENTTYPE
  const params = [0, ICONTYPE.vipBtn, 0, 0]
  app.triggerDispatcher.handler(new TriggerInfo({ type: guide, eventType: guideNewFunOpen, text: '0', params }))
}
