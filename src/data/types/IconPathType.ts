import { gameData } from '../../core/app'

/** The pictures of small status icons. */
export const ICONPATHTYPE = {
  getVipIcon: (level: number) => `flagNew/ui_vip${level}.png`,
  getClubJob: (position: number) => `flagNew/ui_clubJob${position}.png`,
  getTouxian: (rank: number) => `flagNew/touXian${rank}.png`,
  getStagePath: (stage: number) => `stageIcon/ui_stageIcon${stage}.png`,
  getStonePath: (category: number) => `iconNew/stoneType_${category <= 5 ? 2 : 1}.png`,
  /** Returns the reward box for a place in a ranking. */
  getPathBoxStage(place: number) {
    const box = place < 1 || place > 10 ? 1 : Math.max(2, 6 - place)
    return `iconNew/ui_boxIcon${box}.png`
  },
  /** Returns the picture of a VIP card by its id in the cost table. */
  getVipCard(costId: number) {
    const { VipZhizun, VipWhiteGold } = gameData.templates.costTemplateList
    const card = costId === VipZhizun ? 'zz' : costId === VipWhiteGold ? 'bj' : 'hj'
    return `iconNew/ui_vipCard_${card}.png`
  },
} as const
