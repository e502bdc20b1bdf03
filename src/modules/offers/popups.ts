import { ActivityAlertPanel } from './ActivityAlertPanel'
import { HappyGoldPanel } from './HappyGoldPanel'
import { HundredTimesReturnPanel } from './HundredTimesReturnPanel'
import { OnlineAwardPanel } from './OnlineAwardPanel'
import { SevenInvestMentPanel } from './SevenInvestMentPanel'
import { WelcomePanel } from './WelcomePanel'
import { XuanZhuangShopPanel } from './XuanZhuangShopPanel'
import { XydbPanel } from './XydbPanel'

export const offerPopups = [
  { panelKey: 'ActivityAlertPanel', panelClass: ActivityAlertPanel },
  { panelKey: 'OnlineAwardPanel', panelClass: OnlineAwardPanel },
  { panelKey: 'XydbPanel', panelClass: XydbPanel },
  { panelKey: 'XuanZhuangShopPanel', panelClass: XuanZhuangShopPanel },
  { panelKey: 'SevenInvestMentPanel', panelClass: SevenInvestMentPanel },
  { panelKey: 'HundredTimesReturnPanel', panelClass: HundredTimesReturnPanel },
  { panelKey: 'WelcomePanel', panelClass: WelcomePanel },
  { panelKey: 'HappyGoldPanel', panelClass: HappyGoldPanel },
] as const
