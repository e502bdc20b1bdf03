import { app, gameData } from '../../core/app'
import { SecondCounter } from '../../core/SecondCounter'
import { playerText } from '../../data/chat/links'
import { COLORTYPE } from '../../data/types/ColorType'
import { MAPTYPE } from '../../data/types/MapType'
import { MONEYTYPE } from '../../data/types/MoneyType'
import { RELIVETYPE } from '../../data/types/ReliveType'
import type { NxNode } from '../../ui/display/NxNode'
import { onPress } from '../../ui/display/onPress'
import { setNxBtnEnabled } from '../../ui/display/setNxBtnEnabled'
import { BasePanel } from '../../ui/panels/BasePanel'
import type { relivePanel } from './ReliveCommonPanel.layout'

/** A reason why the role has to wait longer than the map demands. */
interface Hindrance {
  text: string
  seconds: number
}

/** x of the texts, and of the button when there is only one. */
const MIDDLE = 126
/** For maps without ways of their own: back after ten seconds. */
const defaultOffers = [[RELIVETYPE.back, 10, 10]]

/** Opens when the own role has died. Names the killer, and offers the ways back that the map allows. */
export class ReliveCommonPanel extends BasePanel<typeof relivePanel> {
  private readonly killer = this.newText(this, MIDDLE, 92)
  private readonly countDown = this.newText(this.getChildByName('free'), 0, -46)
  private readonly counter = this.keep(new SecondCounter((left) => this.showSeconds(left)))
  private readonly hasButtons
  private freeKind = 0
  /** The free way is enabled when so many seconds are left. */
  private opensAt = 0

  constructor(hindrance?: Hindrance) {
    super('relivePanel.ExportJson')
    const { selfPlayerInfo, eventTypes } = gameData
    const { reliveScript = [] } = MAPTYPE.getMapTemplate(gameData.currentMapId) ?? {}
    const offers = reliveScript.length ? reliveScript.slice(0, 2) : defaultOffers
    this.hasButtons = RELIVETYPE.showBtnPanel(offers)
    const key = this.hasButtons ? 'scene.reliveContentWord' : 'scene.reliveOnlyOutWord'
    this.newText(this, MIDDLE, -8).setString(hindrance?.text ?? app.languagePack.getText(key))
    this.nameKiller()
    this.listen(selfPlayerInfo, eventTypes.playerInfo_killerNameUpdate, this.nameKiller)
    this.followOwnRole()

    const free = this.getChildByName('free')
    const paid = this.getChildByName('paid')
    const isPaid = ([kind]: readonly number[]) => kind === RELIVETYPE.inPlace
    const freeOffer = offers.find((offer) => !isPaid(offer))
    const paidOffer = offers.find(isPaid)
    free.setVisible(freeOffer !== undefined)
    paid.setVisible(paidOffer !== undefined)
    if (!freeOffer || !paidOffer) for (const way of [free, paid]) way.setPositionX(MIDDLE)
    if (!this.hasButtons) {
      this.getChildByName('freeBtn').setVisible(false)
      this.killer.setPosition(MIDDLE, 20)
    }
    if (paidOffer) this.offerPaid(paidOffer)
    if (freeOffer) this.offerFree(freeOffer, this.hasButtons ? hindrance?.seconds : undefined)
  }

  /** Creates a text that is centred on a point. */
  private newText(parent: NxNode, x: number, y: number) {
    const text = parent.addChild(app.uiFactory.newRichLabel(0, '', COLORTYPE.grayBrown))
    text.setNodeContentSize()
    text.setAnchorPoint(0.5, 0.5)
    text.setPosition(x, y)
    return text
  }
  /** Closes the panel when the own role lives again. */
  private followOwnRole() {
    const { actionState } = app.sceneModule?.sceneInfo.roleList.selfRole ?? {}
    if (!actionState) return
    this.listen(actionState, gameData.eventTypes.playerInfo_actionStateUpdate, () => {
      if (actionState.isAlive()) this.dispose()
    })
  }
  private nameKiller() {
    const { killerName, killerLevel } = gameData.selfPlayerInfo
    const level = killerLevel > 0 ? `（${killerLevel}）` : ''
    this.killer.setString(app.languagePack.getText('scene.reliveNameWord', playerText(killerName) + level))
  }

  private offerPaid([kind = 0, , price = 0]: readonly number[]) {
    this.getChildByName('priceLabel').setString(price)
    onPress(this.getChildByName('paidBtn'), () => {
      if (gameData.selfPlayerInfo.moneyInfo.checkMoney(MONEYTYPE.bybFirst, price)) relive(kind)
    })
  }

  private offerFree([kind = 0, wait = 0, end = 0]: readonly number[], delay?: number) {
    this.freeKind = kind
    this.opensAt = delay ? 0 : end - wait
    onPress(this.getChildByName('freeBtn'), () => this.goBack())
    this.counter.start(delay ?? end)
  }
  /** At 0 the role revives by itself. The button keeps working, in case the request gets lost. */
  private showSeconds(left: number) {
    this.countDown.setString(app.languagePack.getText('scene.reliveAutoWord', left))
    setNxBtnEnabled(this.getChildByName('freeBtn'), left <= Math.max(0, this.opensAt))
    if (left) return
    if (this.hasButtons) relive(this.freeKind)
    else this.goBack()
  }
  /** Stops auto-fighting first, so that it does not continue there. */
  private goBack() {
    app.eventBus.announce(gameData.eventTypes.sceneInfo_afkSwitch, false)
    relive(this.freeKind)
  }
}

/** The panel closes when the server answers. */
const relive = (kind: number) => app.sceneModule?.messageSender.sendRelive(kind)
