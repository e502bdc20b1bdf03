import { app, gameData } from '../../core/app'
import { SECONDS } from '../../core/utils/times'
import { BAGTYPE } from '../../data/bag/BagType'
import { ItemInfo } from '../../data/items/ItemInfo'
import { MODULETYPE } from '../../data/types/ModuleType'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { HUNTTYPE } from '../../data/vip/TreasureHuntInfo'
import { becomePlayer } from '../../gallery/becomePlayer'
import { specimen } from '../../gallery/gallery'
import { give } from '../../gallery/give'
import { huntOf } from './hunts'
import { JiPinXunBaoAwardPanel } from './JiPinXunBaoAwardPanel'
import { JpxbWarehousePanel } from './JpxbWarehousePanel'
import { LongWenCollectPanel } from './LongWenCollectPanel'

const { equipment, patterns } = HUNTTYPE
const names = ['欧阳惊鸿客', '顾长风', '柳三更']
const now = () => gameData.serverTime.getServerTimeSec()
const prizes = (kind: number, count: number) => {
  const rows = huntOf(kind).prizes
  return Array.from({ length: count }, (_, i) => rows[(i * 5) % rows.length]).flatMap((row) => row ?? [])
}

const page = (name: string, kind: number, reports: number, secondsSinceFree = 0) =>
  specimen('JiPinXunBaoPanel', name, () => {
    becomePlayer({ level: 300 })
    gameData.furnaceInfo.longWenTime = now() - secondsSinceFree
    gameData.vipInfo.qmxbScore = reports
    const tab = kind === patterns ? PANELTABTYPE.lwxbPanelTab : PANELTABTYPE.jpxbPanelTab
    app.moduleManager.openModule(MODULETYPE.xunBao, [tab])
    const found = prizes(kind, reports).map(({ templateId, count }, i) => {
      return { roleName: names[i % names.length] ?? '', templateId, count, time: now() - i * SECONDS.minute }
    })
    gameData.vipInfo.qmxbRecordUpdate(kind, found)
  })
page('equipment', equipment, 0)
page('equipment, many finds', equipment, 200)
page('patterns, free', patterns, 3, 100_000)
page('patterns, free later', patterns, 20, 3000)

for (const [name, kind, count] of [
  ['equipment once', equipment, 1],
  ['equipment ten times', equipment, 10],
  ['equipment fifty times', equipment, 50],
  ['patterns once', patterns, 1],
  ['patterns ten times', patterns, 10],
] as const) {
  specimen('JiPinXunBaoAwardPanel', name, () => {
    becomePlayer({ level: 300 })
    const panel = new JiPinXunBaoAwardPanel()
    gameData.vipInfo.lwxbStone = count * 10
    const finds = prizes(kind, count).map((row) => ItemInfo.of(row.templateId, { count: row.count }))
    panel.setData([finds, count, kind])
    panel.show()
    gameData.vipInfo.qmxbInfoUpdate(count * 10)
  })
}

for (const [name, count] of [
  ['empty', 0],
  ['some', 23],
] as const) {
  specimen('JpxbWarehousePanel', name, () => {
    becomePlayer({ level: 300 })
    const finds = prizes(equipment, count)
    for (const find of finds) give(find.templateId, { bagType: BAGTYPE.treasure, count: find.count })
    new JpxbWarehousePanel().show()
    gameData.vipInfo.jpxbSelfRecordUpdate(
      finds.map(({ templateId }, i) => ({ templateId, time: now() + i * SECONDS.minute })),
    )
  })
}
specimen('LongWenCollectPanel', 'two tiers', () => {
  becomePlayer()
  new LongWenCollectPanel().show()
})
