import { app, gameData } from '../../core/app'
import { LongWenInfo } from '../../data/forge/LongWenInfo'
import { ShopItemTemplateInfo } from '../../data/tables/ShopItemTemplateInfo'
import { FUNCTIONTIPTYPE } from '../../data/types/FunctionTipType'
import { MONEYTYPE } from '../../data/types/MoneyType'
import { TIMINGACTIVITYTPYE } from '../../data/types/TimingActivityType'
import { becomePlayer } from '../../gallery/becomePlayer'
import { specimen } from '../../gallery/gallery'
import { ActivityInfoTip } from './ActivityInfoTip'
import { LongWenTip } from './LongWenTip'
import { MoLingJiTanAwardPanel } from './MoLingJiTanAwardPanel'
import { MoneyNotEnoughTip } from './MoneyNotEnoughTip'
import { MENUTYPE } from './playerMenu'
import type { ShopTipData } from './ShopTip'

const WINE = 200201
const SPEAR = 1040510
const center = () => ({ x: gameData.screenWidth / 2, y: gameData.screenHeight / 2 + 200 })

const menu = (name: string, kind: number, isShowHead = false) =>
  specimen('FunctionTip', name, () => {
    becomePlayer()
    const target = { id: 7, serverId: 1, pos: center(), isShowHead, name: '青衫客不思归', level: 128 }
    app.tipManager.showFunctionTip(kind, target)
  })
menu('with head', FUNCTIONTIPTYPE.clubMember_2, true)
menu('on the map', FUNCTIONTIPTYPE.playerHead)
menu('oneself', FUNCTIONTIPTYPE.self_2v2)

const icons = (name: string, type: number, level: number) =>
  specimen('PlayerMenuTip', name, () => {
    becomePlayer({ level })
    const target = { roleId: 7, serverId: 1, roleName: '青衫客', level: 128, vipLevel: 0, clubJob: 2 }
    app.tipManager.showPlayerMenuTip(type, target, { x: gameData.screenWidth / 2, y: gameData.screenHeight / 2 })
  })
icons('player', MENUTYPE.player, 60)
icons('for a beginner', MENUTYPE.friend, 20)
icons('guild', MENUTYPE.clubMember, 60)

const shop = (name: string, templateId: number, values: Partial<ShopTipData>) =>
  specimen('ShopTip', name, () => {
    becomePlayer()
    const itemTemp = gameData.templates.itemTemplateList.getItem(templateId)
    if (!itemTemp) return
    const price = 35
    const offer = { price, payType: MONEYTYPE.yb, initCount: 1, canBuyCount: 99, groupCount: 1, isBatchBuy: true }
    app.tipManager.showShopTip({ shopTempInfo: new ShopItemTemplateInfo(), itemTemp, ...offer, ...values })
  })
shop('many', WINE, { groupCount: 10, initCount: 20 })
shop('one', SPEAR, { isBatchBuy: false, payType: MONEYTYPE.bindYb })
shop('with a limit', WINE, { maxCount: 5, limitLeftCount: 3, nextVipLv: 5, vipAdtCount: 10 })
shop('for a higher VIP level', WINE, { maxCount: 5, limitLeftCount: 3, needVipLv: 3, nextVipLv: 3, vipAdtCount: 10 })
shop('sold out', WINE, { maxCount: 5, limitLeftCount: 0 })

specimen('TextTip', 'rules', () =>
  app.tipManager.showTextTip(
    '1. 每日零点刷新次数。\n2. 组队挑战时，[0xff7200]队友越多，经验越高[-]。\n3. 请在活动时间内完成，逾期奖励通过邮件发放，邮件保存七天，请及时领取，以免遗失。',
  ),
)
specimen('MoneyNotEnoughTip', 'open', () => app.layerManager.addPanel(new MoneyNotEnoughTip()))
specimen('FacePickerPanel', 'open', () => {
  // The game loads the faces at its start.
  gameData.chatFaceInfo.loadFaces()
  app.tipManager.showFacePicker({ x: 274, y: 78 }, () => {})
})
specimen('ActivityInfoTip', 'on some days', () => {
  const activity = gameData.templates.activityTimeTemplateList.getInfo(TIMINGACTIVITYTPYE.WAR_SPORT)
  if (activity) app.tipManager.open(new ActivityInfoTip(activity))
})
specimen('MoLingJiTanAwardPanel', 'awards', () =>
  app.layerManager.addPanel(new MoLingJiTanAwardPanel(12_800, [{ templateId: WINE, count: 20 }])),
)
const pattern = (name: string, templateId: number) =>
  specimen('LongWenTip', name, () => {
    app.tipManager.open(new LongWenTip(LongWenInfo.of(templateId, 12)))
  })
pattern('one attribute', 402_003)
pattern('two attributes', 402_085)
