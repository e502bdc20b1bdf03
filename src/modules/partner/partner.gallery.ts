import { gameData } from '../../core/app'
import { BAGTYPE } from '../../data/bag/BagType'
import type { ItemInfo } from '../../data/items/ItemInfo'
import { CATEGORYTYPE } from '../../data/types/CategoryType'
import { COMMONSTATICTYPE } from '../../data/types/CommonStaticType'
import { MODULETYPE } from '../../data/types/ModuleType'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { LOCK_ITEM } from '../../data/upgrade/UpgSysPartnerInfo'
import { arrived } from '../../gallery/arrived'
import { becomePlayer } from '../../gallery/becomePlayer'
import { specimen } from '../../gallery/gallery'
import { give } from '../../gallery/give'
import { openPage } from '../../gallery/openPage'
import { ownLooks } from '../../gallery/ownLooks'
import { PartnerInfoAnswer } from '../../net/upgrade/upgradeMessages'
import { inGroups } from '../growth/Looks'
import { PartnerMultipleListView } from '../growth/PartnerMultipleListView'
import { PartnerNeidanPanel } from '../growth/PartnerNeidanPanel'
import { partnerLooks } from '../growth/partnerLooks'
import { PartnerBreakPreviewPanel } from './PartnerBreakPreviewPanel'
import { PartnerDevelopPanel } from './PartnerDevelopPanel'
import { PartnerEquipPanel } from './PartnerEquipPanel'
import { PartnerHuanhuaPanel } from './PartnerHuanhuaPanel'
import { PartnerSkillPanel } from './PartnerSkillPanel'
import { PartnerStrengthenPanel } from './PartnerStrengthenPanel'

const FEED = 221_001
const PILL = 191_101
const BOOK = 280_002
const BEST = 7

interface Partner {
  level?: number
  experience?: number
  neidanList?: Map<number, number>
  /** The levels of its skills. */
  skills?: number[]
  locked?: number[]
}
function befriend({
  level = 12,
  experience = 640,
  neidanList = new Map(),
  skills = [1, 3],
  locked = [],
}: Partner = {}) {
  becomePlayer({ level: 300 })
  ownLooks(COMMONSTATICTYPE.style_Partner, { 163003: 2 })
  const skillList = skills.map((level, i) => ({ groupId: 8001 + i, level }))
  const lockGroupId = locked.map((i) => 8001 + i)
  const answer = arrived(PartnerInfoAnswer, { level, experience, neidanList, skillList, lockGroupId })
  gameData.upgSysTotalInfo.partnerInfo.update(answer)
}
const piece = (slot: number, quality: number) => (CATEGORYTYPE.PARTNER_MOE + slot) * 1000 + quality
const wear = (slot: number, quality: number, values: Partial<ItemInfo> = {}) =>
  give(piece(slot, quality), { bagType: BAGTYPE.partnerWorn, ...values })
function fillBag() {
  const bagType = BAGTYPE.partner
  for (const id of [222_101, 222_102]) give(id, { bagType, count: 40 })
  for (let i = 0; i < 24; i++) give(piece(i % 6, 2 + (i % 5)), { bagType, starCount: i % 3 })
}

const growth = (name: string, fill: () => void) =>
  specimen('PartnerDevelopPanel', name, () => {
    fill()
    openPage(PartnerDevelopPanel, MODULETYPE.partner, PANELTABTYPE.partner_develop)
  })
growth('growing', () => {
  befriend()
  wear(1, 4)
  wear(3, 6)
  give(FEED, { count: 36 })
  give(FEED + 1, { count: 2 })
  give(PILL)
})
growth('new, without feed', () => befriend({ level: 1, experience: 0, skills: [] }))
growth('highest level', () => {
  befriend({ level: 100, experience: 0, skills: [1, 2, 3, 1, 2, 3, 1] })
  for (let slot = 0; slot < 6; slot++) wear(slot, BEST, { qhLevel: 50 })
})

const looks = (name: string, stars: Readonly<Record<number, number>>) =>
  specimen('PartnerHuanhuaPanel', name, () => {
    befriend()
    ownLooks(COMMONSTATICTYPE.style_Partner, stars)
    openPage(PartnerHuanhuaPanel, MODULETYPE.partner, PANELTABTYPE.partner_huanhua)
  })
looks('raised', { 163001: 2, 163101: 5 })
looks('none', {})

specimen('PartnerMultipleListView', 'unfolded', () => {
  befriend()
  const list = new PartnerMultipleListView({
    size: { width: 243, height: 540 },
    names: ['普通', '珍稀'],
    subLists: [0, 1].map((group) => inGroups(partnerLooks.kind.list(), group)),
  })
  list.setSelect(1)
  list.setSubSelect(0)
  return list
})

specimen('PartnerNeidanPanel', 'some', () => {
  befriend({ neidanList: new Map([[PILL, 50]]) })
  give(PILL, { count: 3 })
  new PartnerNeidanPanel().show()
})

const equipment = (name: string, fill: () => void) =>
  specimen('PartnerEquipPanel', name, () => {
    befriend()
    fill()
    openPage(PartnerEquipPanel, MODULETYPE.partner, PANELTABTYPE.partner_equip)
  })
equipment('some', () => {
  wear(0, 3)
  wear(4, 5)
  fillBag()
})
equipment('none', () => {})

const strengthening = (name: string, fill: () => void) =>
  specimen('PartnerStrengthenPanel', name, () => {
    befriend()
    fill()
    openPage(PartnerStrengthenPanel, MODULETYPE.partner, PANELTABTYPE.partner_strengthen)
  })
strengthening('some', () => {
  wear(0, 3, { qhLevel: 3, totalProgress: 900, progressValue: 120 })
  wear(4, 5, { qhLevel: 12, totalProgress: 9000 })
  fillBag()
  gameData.upgSysTotalInfo.partnerInfo.checkBoxIdx = 2
})
strengthening('breakthrough', () => {
  wear(0, 3, { qhLevel: 10, totalProgress: 4950, progressValue: 700 })
  fillBag()
})
strengthening('highest level', () => wear(0, BEST, { qhLevel: 50, totalProgress: 999_999 }))
strengthening('nothing', () => {})
specimen('PartnerBreakPreviewPanel', 'all', () => {
  becomePlayer()
  new PartnerBreakPreviewPanel().show()
})

const learning = (name: string, partner: Partner, fill = () => {}) =>
  specimen('PartnerSkillPanel', name, () => {
    befriend({ skills: [] })
    fill()
    openPage(PartnerSkillPanel, MODULETYPE.partner, PANELTABTYPE.partner_skill)
    befriend(partner)
  })
learning('some', { skills: [1, 2, 3, 1], locked: [0, 2] }, () => {
  for (let i = 0; i < 30; i++) give(BOOK + (i % 10) * 10 + (i % 3), { count: 1 + (i % 4) })
  give(gameData.templates.costTemplateList.getValue(LOCK_ITEM), { count: 2 })
})
learning('nothing', { skills: [] })
