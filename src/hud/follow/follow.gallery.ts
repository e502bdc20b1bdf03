import { places } from '../../../content/tables/placeIds'
import { app, gameData } from '../../core/app'
import { CopyBaptSceneInfo } from '../../data/copy/CopyBaptSceneInfo'
import { CopyExpSceneInfo } from '../../data/copy/CopyExpSceneInfo'
import { CopyHorseSceneInfo } from '../../data/copy/CopyHorseSceneInfo'
import { COPYTYPE } from '../../data/types/CopyType'
import { bareMap } from '../../gallery/bareMap'
import { becomePlayer } from '../../gallery/becomePlayer'
import { specimen } from '../../gallery/gallery'
import { holderOf } from '../../gallery/holderOf'
import type { NxNode } from '../../ui/display/NxNode'
import { SceneBossExpellPanel } from './bosses/SceneBossExpellPanel'
import { SceneBossRemindPanel } from './bosses/SceneBossRemindPanel'
import { CopyCountDownView } from './CopyCountDownView'
import { CopyExitTips } from './CopyExitTips'
import { CopyFightBar } from './CopyFightBar'
import { followPanels } from './followPanels'

const WOLF = 210_003

/** Shows the panel that belongs to the map. */
export function showPanel(mapId: number) {
  gameData.currentMapId = mapId
  const row = followPanels.find(({ isHere }) => isHere())
  if (!row) throw new Error(`No panel is shown on map ${mapId}`)
  const panel = new row.panelClass(bareMap().panelController)
  const { x, y } = row.place()
  panel.setPosition(x, y)
  panel.prepare()
  app.layerManager.hudLayer.addChild(panel, 11)
  app.layerManager.mainmenuUnhideContainer.addChild(holderOf(panel))
}

function visit(copyId: number) {
  becomePlayer()
  const { copyInfo } = gameData
  copyInfo.startCopy(copyId, COPYTYPE.getCopyTemplate(copyId)?.missions[1]?.id ?? 0, false)
  const info = copyInfo.curCopySceneInfo
  info?.updateWave(2, 5, WOLF)
  info?.setMonsterRemain(3, 10)
  info?.updateRemainTime(360, 600)
  info?.updateScore(2, 45)
  copyInfo.getCopyInfo(CopyExpSceneInfo)?.updateNum(2, 1)
  copyInfo.getCopyInfo(CopyExpSceneInfo)?.updateExp(123_456_789)
  copyInfo.getCopyInfo(CopyHorseSceneInfo)?.applyUpdate({ rest: 88, index: 2, kill: 1, total: 3 })
  const bapt = copyInfo.getCopyInfo(CopyBaptSceneInfo)
  bapt?.updateMonsterCount([1, 2, 3, 4].map((color) => ({ monsterId: 711_001 + color, count: 12 - 3 * color })))
  bapt?.updateSeq([3, 1, 4, 2])
  bapt?.updateDrop(26)
  showPanel(places.tower)
  info?.updateRemainTime(360, 600)
}
const dungeons = {
  common: COPYTYPE.COMMON_START,
  patterns: COPYTYPE.COPY_LONG_WEN,
  experience: COPYTYPE.COPY_EXP,
  refining: COPYTYPE.COPY_BAPT,
  mount: COPYTYPE.COPY_HORSE,
  trial: COPYTYPE.COPY_SHILIAN,
  chamber: COPYTYPE.COPY_WYMS,
  quiz: COPYTYPE.COPY_CLUBQUESTION,
}
for (const [name, copyId] of Object.entries(dungeons)) specimen('Follow', name, () => visit(copyId))

specimen('Follow', 'bosses', () => {
  becomePlayer()
  const { bossInfo, serverTime, templates } = gameData
  const [first, second] = [...templates.bossTemplateList.records.values()].filter(
    ({ mapID }) => mapID === places.voidRealm,
  )
  bossInfo.parseBossStatus({
    bosses: [first, second].flatMap((boss, i) =>
      boss ? { bossId: boss.bossID, refreshTime: serverTime.getServerTimeSec() + i * 754, kills: [] } : [],
    ),
  })
  bossInfo.parseAngerValue(65)
  showPanel(places.voidRealm)
})

/** Shows a single node in the middle of the screen. */
const alone = (name: string, make: () => NxNode) =>
  specimen('FollowParts', name, () => {
    becomePlayer()
    return make()
  })
alone('count-down', () => holderOf(new CopyCountDownView(undefined, 10)))
alone('exit', () => new CopyExitTips(30, 'scene.copyExitTipsContent', () => {}))
alone('fight bar', () => {
  const bar = new CopyFightBar()
  bar.setPercent(40)
  return bar
})
specimen('FollowParts', 'expelled', () => {
  becomePlayer()
  new SceneBossExpellPanel(10).show()
})
alone('reminder', () => {
  const panel = new SceneBossRemindPanel()
  const [boss] = gameData.templates.bossTemplateList.records.values()
  if (boss) panel.setData(boss)
  return panel
})
