import { gameData } from '../../core/app'
import { COPYTYPE } from '../../data/types/CopyType'
import { MODULETYPE } from '../../data/types/ModuleType'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { arrived } from '../../gallery/arrived'
import { becomePlayer } from '../../gallery/becomePlayer'
import { specimen } from '../../gallery/gallery'
import { give } from '../../gallery/give'
import { openPage } from '../../gallery/openPage'
import { BossDropsAnswer, BossStatusAnswer } from '../../net/boss/bossMessages'
import { BossBaseTabPanel } from './BossBaseTabPanel'
import { BossDropRecordTabPanel } from './BossDropRecordTabPanel'
import { BossKillRecordPanel } from './BossKillRecordPanel'
import { BossTicketAlertPanel } from './BossTicketAlertPanel'

const { bossDrop, bossHome, bossWorld, bossXWJD } = PANELTABTYPE
const TICKET = 240_301
const names = ['欧阳惊鸿客', '沈青梧', '柳三更', '叶孤鸿', '苏晚晴', '江上渔翁', '铁算盘', '小楼听雨']
/** Seconds until each boss returns. */
const waits = [0, 754, 260_000, 40]
const everyBoss = () => [...gameData.templates.bossTemplateList.records.values()]

/** Some bosses are present, some return soon, one in days. The player follows one of each kind. */
function prepare(tireCount: number, level = 150) {
  becomePlayer({ roleId: 1, level, vipLevel: 3 })
  const { bossInfo, serverTime } = gameData
  const now = serverTime.getServerTimeSec()
  const kills = names.map((roleName, i) => ({ roleId: i + 2, roleName, time: now - 700 * i }))
  const bosses = everyBoss().map(({ bossID: bossId }, i) => ({
    bossId,
    refreshTime: now + (waits[i % 4] ?? 0),
    kills: i % 4 === 3 ? [] : kills,
  }))
  bossInfo.parseBossStatus(arrived(BossStatusAnswer, { bosses }))
  bossInfo.initAttentArr(everyBoss().flatMap(({ bossID }, i) => (i % 4 === 1 ? bossID : [])))
  bossInfo.tireCount = tireCount
}

const pages = [
  ['BossWorldTabPanel', bossWorld],
  ['BossXWJDTabPanel', bossXWJD],
  ['BossHomeTabPanel', bossHome],
] as const
for (const [group, tab] of pages) {
  specimen(group, 'drops', () => {
    prepare(3, 110)
    openPage(BossBaseTabPanel, MODULETYPE.boss, tab)
  })
  specimen(group, 'attributes', () => {
    prepare(1)
    openPage(BossBaseTabPanel, MODULETYPE.boss, tab).switchViewStyle(true)
  })
}
specimen('BossWorldTabPanel', 'too strong', () => {
  prepare(0, 300)
  openPage(BossBaseTabPanel, MODULETYPE.boss, bossWorld)
})

const drops = (count: number) =>
  Array.from({ length: count }, (_, i) => {
    const { bossID = 0, mapID = 0, dropItems = [] } = everyBoss()[i % everyBoss().length] ?? {}
    const date = gameData.serverTime.getServerTimeSec() - 4000 * i
    const { templateId = 0 } = dropItems[i % dropItems.length] ?? {}
    const roleName = names[i % names.length] ?? ''
    return {
      date,
      roleId: i + 2,
      serverId: 1,
      roleName,
      mapID,
      bossID,
      templateId,
      rollProperties: [],
      count: 1,
      isRare: i % 3 === 0,
    }
  })
for (const [name, count] of [
  ['many', 30],
  ['none yet', 0],
] as const) {
  specimen('BossDropRecordTabPanel', name, () => {
    prepare(0)
    openPage(BossDropRecordTabPanel, MODULETYPE.boss, bossDrop)
    gameData.bossInfo.parseDropRecord(arrived(BossDropsAnswer, { drops: drops(count) }).drops)
  })
}

for (const [name, place] of [
  ['some', 0],
  ['nobody', 3],
] as const) {
  specimen('BossKillRecordPanel', name, () => {
    prepare(0)
    new BossKillRecordPanel(everyBoss()[place]?.bossID ?? 0).show()
  })
}

for (const [name, fights, tickets] of [
  ['enough tickets', 0, 3],
  ['too few tickets', 7, 1],
] as const) {
  specimen('BossTicketAlertPanel', name, () => {
    prepare(0)
    gameData.vipInfo.getCopyInfo(COPYTYPE.COPY_XWJD).enterCount = fights
    give(TICKET, { count: tickets })
    new BossTicketAlertPanel(() => {}).show()
  })
}
