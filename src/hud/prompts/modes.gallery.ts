import { gameData } from '../../core/app'
import { specimen } from '../../gallery/gallery'
import { BuffShowPanel } from './BuffShowPanel'
import { PkModePanel } from './PkModePanel'

function showBuffs(ids: readonly number[]) {
  const now = gameData.serverTime.getServerTimeSec()
  Object.assign(gameData.selfPlayerInfo, { worldLv: 120, wordLvAdd: 50 })
  gameData.buffInfo.init(ids.map((id, i) => ({ id, level: 12, endTime: i === 2 ? 0 : now + 200 + 5400 * i ** 3 })))
  new BuffShowPanel().show()
}
specimen('BuffShowPanel', 'a few', () => showBuffs([200101, 120001, 140001]))
specimen('BuffShowPanel', 'many', () => showBuffs([761001, 120001, 140001, 165001, 720010, 6001]))

specimen('PkModePanel', 'all that a player can choose', () => {
  const maps = gameData.templates.mapTemplateList.records.values()
  gameData.currentMapId = [...maps].find(({ pkModes }) => pkModes.length > 1)?.mapId ?? 0
  return new PkModePanel()
})
