import { app, gameData } from '../../../core/app'
import type { EventOf } from '../../../core/GameEvent'
import { OneRequest } from '../../../core/OneRequest'
import { say } from '../../../core/say'
import { type ClubHongbaoItemInfo, HongbaoStatus } from '../../../data/club/ClubHongbaoItemInfo'
import type { ClubHongbaoRecordInfo } from '../../../data/club/ClubHongbaoRecordInfo'
import { inList, onPress } from '../../../ui/display/onPress'
import { HelpView } from '../../../ui/inputs/HelpView'
import { RowList } from '../../../ui/lists/RowList'
import { NxBaseTabPanel } from '../../../ui/panels/NxBaseTabPanel'
import type { TabPlace } from '../../../ui/panels/TabPlace'
import type { ClubModule } from '../ClubModule'
import { ClubHongbaoItem } from './ClubHongbaoItem'
import { ClubHongbaoRankPanel } from './ClubHongbaoRankPanel'
import { ClubHongbaoRecordItem } from './ClubHongbaoRecordItem'
import type { clubHongbaoView } from './ClubHongbaoView.layout'
import { ClubSendHongbaoPanel } from './ClubSendHongbaoPanel'
import { ClubSendVipHongbaoPanel } from './ClubSendVipHongbaoPanel'

const COLUMNS = 3
const CARD = { width: 178, height: 230 }
const GAP = 3
/** The visible cards and the next row. */
const CARDS_AT_ONCE = 12

/** The red packets of the guild. Packets to open or to hand out come first. */
export class ClubHongbaoView extends NxBaseTabPanel<ClubModule, typeof clubHongbaoView> {
  private packets: ClubHongbaoItemInfo[] = []
  private readonly cards = this.getChildByName('hbScrollView__1').setCallbacks(
    this.newCard,
    (index) => this.packets[index]?.id ?? -1,
    this,
  )
  private readonly records = new RowList(
    this.getChildByName('recordScrollView__1'),
    (record: ClubHongbaoRecordInfo) => new ClubHongbaoRecordItem(record),
  ).withSign(this.getChildByName('noRecordLabel'))
  private readonly grabbing = new OneRequest()

  constructor(place: TabPlace<ClubModule>) {
    super(place, 'clubHongbaoView.ExportJson')
    const { clubInfo, eventTypes } = gameData
    this.getChildByName('tipsNode').addChild(new HelpView(app.descriptionTable.getDescription('hongbao01')))
    this.cards.setCountFrame(CARDS_AT_ONCE)
    this.updateRecords()
    this.updatePackets()
    onPress(this.getChildByName('sendGiftBtn'), () => {
      if (gameData.selfPlayerInfo.vipLevel < clubInfo.vipHbLevel) say('vip等级不足')
      else new ClubSendVipHongbaoPanel().show()
    })
    this.listen(clubInfo, eventTypes.club_hongbaoInfoUpdate, this.updatePackets)
    this.listen(clubInfo, eventTypes.club_hongbaoItemUpdate, this.updatePacket)
    this.listen(clubInfo, eventTypes.clubHongbaoRecordUpdate, this.updateRecords)
    this.listen(clubInfo, eventTypes.clubHongbaoGetReturn, ({ data: [id] }) => {
      this.grabbing.answered()
      new ClubHongbaoRankPanel(id).show()
    })
  }

  private updateRecords() {
    this.records.show(gameData.clubInfo.hongbaoRecord)
  }

  // Packets

  private updatePackets() {
    const { clubHongBaoList, hongbaoMax } = gameData.clubInfo
    this.packets = clubHongBaoList.flat().slice(0, hongbaoMax)
    this.cards.clearItems()
    this.cards.setFormat(COLUMNS, this.packets.length, CARD, GAP)
    this.getChildByName('empty').setVisible(this.packets.length === 0)
  }
  /** Updates a packet in place. It is sorted again when the whole list changes. */
  private updatePacket({ data: packet }: EventOf<'club_hongbaoItemUpdate'>) {
    this.packets = this.packets.map((known) => (known.id === packet.id ? packet : known))
    this.cards.getItemAt(packet.id)?.setData(packet)
  }
  private newCard(index: number) {
    const packet = this.packets[index]
    if (!packet) return undefined
    const card = new ClubHongbaoItem(packet)
    onPress(card, () => this.press(packet.id), inList)
    return card
  }

  private press(id: number) {
    const packet = this.packets.find((packet) => packet.id === id)
    if (!packet) return
    const { roleId, type, status } = packet
    if (status === HongbaoStatus.open) {
      this.grabbing.send(() => app.clubMessageSender.sendHongbaoGet(roleId, type, id))
    } else if (status === HongbaoStatus.own) new ClubSendHongbaoPanel(packet).show()
    else if (status !== HongbaoStatus.others) new ClubHongbaoRankPanel(id).show()
  }
}
