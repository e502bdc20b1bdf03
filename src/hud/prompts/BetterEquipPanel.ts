import { app, gameData } from '../../core/app'
import type { EventOf } from '../../core/GameEvent'
import { say } from '../../core/say'
import type { QuickUseItemInfo } from '../../data/checks/QuickUseController'
import type { ItemInfo } from '../../data/items/ItemInfo'
import { CATEGORYTYPE, QUICKUSETYPE } from '../../data/types/CategoryType'
import { COLORTYPE } from '../../data/types/ColorType'
import { COPYTYPE } from '../../data/types/CopyType'
import { GUIDECLICKTYPE } from '../../data/types/GuideClickType'
import { MODULETYPE } from '../../data/types/ModuleType'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { onPress } from '../../ui/display/onPress'
import { legibleColor } from '../../ui/text/legibleColor'
import { spaced } from '../../ui/text/spaced'
import type { betterEquipPanel } from './BetterEquipPanel.layout'
import { PromptPanel } from './PromptPanel'

const { equip, fashion, title, offlineCard } = QUICKUSETYPE
const { WUQI } = CATEGORYTYPE
/** Up to this level, equipment is put on automatically after a few seconds. */
const LAST_HELPED_LEVEL = 50
const EQUIP_AFTER = 5
const NOTE_COLOR = 0x8fdc7c

const captions: Readonly<Record<number, string>> = { [equip]: '装备', [title]: '佩戴', [offlineCard]: '查看' }
const notes: Readonly<Record<number, string>> = { [title]: '获得称号', [fashion]: '获得时装' }

/** Offers an item that the player has gained. The next offer follows when it closes. */
export class BetterEquipPanel extends PromptPanel<typeof betterEquipPanel> {
  private readonly button = this.getChildByName('sureBtn')
  private readonly grid = this.getChildByName('cell').addChild(app.uiFactory.newItemGrid())
  private readonly counter = this.newSeenCounter((left) => this.countDown(left))
  /** Seconds until the equipment is put on automatically. */
  private left = 0

  constructor(private offer: QuickUseItemInfo) {
    super('betterEquipPanel.ExportJson')
    app.mainPopTester?.quickUseIsShow(true)
    this.grid.setNeedCheckDuiBi(true)
    onPress(this.button, () => this.accept())
    onPress(this.getChildByName('btnClose'), () => this.checkHeld() && this.dispose())
    onPress(this.getChildByName('bg'), () => this.checkHeld())
    const { eventTypes, bagInfo, selfPlayerInfo, dailyActivityInfo } = gameData
    this.listen(bagInfo, eventTypes.common_bagItemsChange, this.follow)
    this.listen(selfPlayerInfo, eventTypes.playerInfo_levelUpdate, this.follow)
    this.listen(dailyActivityInfo, eventTypes.daily_offlineTimeUpdate, this.follow)
    this.listen(app.eventBus, eventTypes.guide_click_btn, this.pressForGuide)
    this.updateView()
  }

  /** Hides in battles, so that nothing distracts the player. */
  override get isWelcome() {
    return !COPYTYPE.isWar(gameData.copyInfo.copyId)
  }

  // Content

  /** By now the player may wear something better, or have gained something more important. */
  private follow() {
    const best = app.mainPopTester?.quickUseBest()
    if (best) this.setOffer(best)
    else this.dispose()
  }
  setOffer(offer: QuickUseItemInfo) {
    if (offer.item.id !== this.offer.item.id) {
      this.counter.dispose()
      this.left = 0
    }
    this.offer = offer
    this.updateView()
  }
  private updateView() {
    const { type, item } = this.offer
    const { name = '' } = item.template ?? {}
    const color = legibleColor(COLORTYPE.getColorByQuality(item.getQuality()), COLORTYPE.white)
    const note = this.getChildByName('txtNote')
    const text = this.getChildByName('txtDes')
    this.grid.setInfo(item)
    if (type === offlineCard) {
      text.setString(`剩余不足${Math.floor(gameData.dailyActivityInfo.offlineMinutes / 60) + 1}小时`)
      text.setColor(legibleColor(COLORTYPE.brown, COLORTYPE.white))
      note.setString(name)
      note.setColor(color)
      note.fitWidth(text.width)
    } else {
      text.setString(name)
      text.setColor(color)
      note.setString(this.noteText)
      note.setColor(NOTE_COLOR)
      note.setScale(1)
    }
    if (this.left) return
    this.button.setCaption(captions[type] ?? '使用')
    if (type === equip && this.isHelped) this.counter.start(EQUIP_AFTER)
  }
  private get noteText() {
    const { type, item } = this.offer
    if (type === equip) return gameData.bagInfo.getEquipByPos(item.category) ? '更好装备' : '新的装备'
    return notes[type] ?? '获得物品'
  }
  /** Excludes the first weapon, because the story asks the player to put it on. */
  private get isHelped() {
    const isArmed = gameData.bagInfo.getEquipByPos(WUQI) !== undefined
    return gameData.selfPlayerInfo.level <= LAST_HELPED_LEVEL && (isArmed || this.offer.item.category !== WUQI)
  }
  private countDown(left: number) {
    this.left = left
    this.button.setCaption(`${spaced('装备')}(${left})`)
    // Wait while a guide points at this button.
    if (!left && !app.guideClickMask?.isGuiding) this.accept()
  }

  // Answers of the player

  private pressForGuide({ data }: EventOf<'guide_click_btn'>) {
    if (data === GUIDECLICKTYPE.CLICK_EQUIP_ON_BODY) this.accept()
  }

  /** Offline cards may be offered before the player has bought one. */
  private checkHeld() {
    const { type, item } = this.offer
    if (type === offlineCard || gameData.bagInfo.getItemAt(item.id)) return true
    say('背包已经没有这个道具！')
    this.dispose()
    return false
  }
  private accept() {
    if (!this.checkHeld()) return
    const { type, item } = this.offer
    if (type === offlineCard) lengthenTime(item.templateId)
    else if (type === title) wearTitle(item)
    else if (type === equip) app.itemUseTester.tryEquipItem(item)
    else app.itemUseTester.tryUseItem(item)
    this.dispose()
  }

  override dispose() {
    if (this.released) return
    super.dispose()
    app.mainPopTester?.quickUseDrop(this.offer)
    app.mainPopTester?.quickUseIsShow(false)
  }
}

/** Activates the title that the item gives, and wears it. */
function wearTitle({ id, bagType, template }: ItemInfo) {
  const given = gameData.templates.titleTemplateList.getTitle(template?.effectParams[0] ?? 0)
  app.selfDataMessageSender.useItem(id, bagType, 1)
  if (given) app.selfDataMessageSender.sendWearTitle(given.type, given.id)
}
/** Uses the only card, lets the player choose how many of several, or opens the shop if there is none. */
function lengthenTime(templateId: number) {
  const card = gameData.bagInfo.getBagItemByTempId(templateId)
  if (!card) return app.itemUseTester.offlineCardTester.gotoShop()
  if (card.count <= 1) return app.itemUseTester.tryUseItem(card)
  if (PANELTABTYPE.canOpenPanelByID(PANELTABTYPE.dailyTab1)) app.moduleManager.openModule(MODULETYPE.daily)
  app.itemUseTester.addOfflineTime(templateId)
}
