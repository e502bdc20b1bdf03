import { gameData } from '../core/app'
import { MAPTYPE } from '../data/types/MapType'

/** Layouts with many small pictures of their own. */
const layouts = ['dailyLivenessView', 'dailyTabItemView', 'vipPayItemView', 'bossWorldPanel', 'bossDropBox'] as const

/**
 * Returns small pictures of the skin folder that some windows show in large numbers. Without preloading, players would
 * see them appear one by one.
 */
export function windowPictures() {
  const { dailyTemplateList, activityTimeTemplateList, bossTemplateList, payTemplateList } = gameData.templates
  const activities = activityTimeTemplateList.recordsInOrder.map(({ activityType }) => activityType)
  const bosses = [...bossTemplateList.records.values()]
  const ownPictures = layouts.flatMap((name) => {
    const nodes = gameData.uiLayoutList.getLayout(`${name}.ExportJson`)?.nodes ?? {}
    return Object.values(nodes).flatMap(({ outPic }) => outPic ?? [])
  })
  const pictures = [
    ...[...dailyTemplateList.records.keys(), ...activities].map((id) => `activityIcon/${id}`),
    ...[...MAPTYPE.getWorldMap().values()].flatMap(({ tileFolder }) => [
      `worldMap/worldMapTitle${tileFolder}`,
      `worldMap/worldMapIcon${tileFolder}`,
    ]),
    'worldMap/ui_selectTitle',
    ...bosses.map((boss) => `boss/bossHead/h${boss.getMonsterTemplate()?.figureId}`),
    ...bosses.map(({ mapID }) => `boss/bossSmallMap/s${mapID}`),
    ...payTemplateList.getRechargeList().map(({ iconIndex }) => `pay/ui_payItemIcon${iconIndex}`),
  ]
  return [...new Set([...ownPictures, ...pictures.map((picture) => `${picture}.png`)])]
}
