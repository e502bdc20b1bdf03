import { gameData } from '../../core/app'
import { BAGTYPE } from '../../data/bag/BagType'
import { COMMONSTATICTYPE } from '../../data/types/CommonStaticType'
import { arrived } from '../../gallery/arrived'
import { becomePlayer } from '../../gallery/becomePlayer'
import { specimen } from '../../gallery/gallery'
import { give } from '../../gallery/give'
import { ownLooks } from '../../gallery/ownLooks'
import { PartnerInfoAnswer } from '../../net/upgrade/upgradeMessages'
import { SpiritSordController } from './SpiritSordController'
import { SpiritSordNeidanItem } from './SpiritSordNeidanItem'

const { style_Partner } = COMMONSTATICTYPE
const FEED = 221_001
const PILL = 191_101

function befriend(level = 12) {
  becomePlayer({ level: 300 })
  ownLooks(style_Partner, { 163002: 2 })
  const values = { level, experience: 640, neidanList: new Map([[PILL, 12]]), skillList: [], lockGroupId: [] }
  gameData.upgSysTotalInfo.partnerInfo.update(arrived(PartnerInfoAnswer, values))
  give(FEED, { count: 36 })
  give(PILL, { count: 3 })
}

specimen('SpiritSord', 'growing', () => {
  befriend()
  give(1_051_003, { bagType: BAGTYPE.partnerWorn })
  new SpiritSordController().showSpiritSordPanel('develop')
})
specimen('SpiritSord', 'at the top', () => {
  befriend(Math.max(...gameData.templates.partnerTemplateList.records.keys()))
  new SpiritSordController().showSpiritSordPanel('develop')
})
specimen('SpiritSord', 'looks', () => {
  befriend()
  new SpiritSordController().showSpiritSordPanel('huanhua')
})
specimen('SpiritSord', 'a pill', () => {
  befriend()
  const [pill] = gameData.templates.horseNeidanTemplateList.getTypeList(style_Partner) ?? []
  return pill && new SpiritSordNeidanItem(pill)
})
