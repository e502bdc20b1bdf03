import { gameData } from '../../core/app'

/** The pictures of small status icons. */
export const ICONPATHTYPE = {
  getVipIcon: (level: number) => `flagNew/ui_vip${level}.png`,
  getClubJob: (position: number) => `flagNew/ui_clubJob${position}.png`,
  getTouxian: (rank: number) => `flagNew/touXian${rank}.png`,
  getStagePath: (stage: number) => `stageIcon/ui_stageIcon${stage}.png`,
  getStonePath: (category: number) => `iconNew/stoneType_${category <= 5 ? 2 : 1}.png`,
  /** The box that a place of a ranking earns. */
  getPathBoxStage(place: number) {
    const box = place < 1 || place > 10 ? 1 : Math.max(2, 6 - place)
    return `iconNew/ui_boxIcon${box}.png`
  },
  /** By the row of the cost table that tells how long the card lasts. */
  getVipCard(costId: number) {
    const { VipZhizun, VipWhiteGold } = gameData.templates.costTemplateList
    const card = costId === VipZhizun ? 'zz' : costId === VipWhiteGold ? 'bj' : 'hj'
    return `iconNew/ui_vipCard_${card}.png`
  },
} as const
