import { gameData } from '../../../core/app'
import { sumOf } from '../../../core/utils/lists'
import { POPUPTYPE } from '../../types/PopUpType'
import type { RedDot } from './RedDot'

/** Red dots for titles, achievements, manuals and pets. */
export function roleDots(): RedDot[] {
  const { achievementInfo, bagInfo, juexueInfo, petInfo, selfPlayerInfo, titleList, templates, eventTypes } = gameData
  const getManuals = () => [...juexueInfo.myJuexueList.keys()]
  const manuals = [juexueInfo, eventTypes.playerInfo_updateJuexue] as const
  const getPets = () => templates.petTemplateList.getIdList()
  return [
    {
      kind: POPUPTYPE.ROLE_TOUXIAN,
      count: () => selfPlayerInfo.canRaiseTouXian(),
      after: ['bag', [selfPlayerInfo, eventTypes.playerInfo_fightValueUpdate, eventTypes.touxian_levelUpdate]],
      notice: eventTypes.checkTouxianIsUp,
    },
    {
      kind: POPUPTYPE.ROLE_TITLE,
      count: () => {
        const waiting = [...templates.titleTemplateList.records.values()].filter((title) =>
          titleList.canActivate(title),
        )
        return sumOf(waiting, ({ toolId }) => bagInfo.getItemCountByTempId(toolId))
      },
      after: ['bag', [titleList, eventTypes.playerInfo_titleAdd, eventTypes.playerInfo_titleRemove]],
    },
    {
      kind: POPUPTYPE.CHENGJIU_ACTIVE,
      count: () => achievementInfo.getAchieveActiveNum(),
      after: [[achievementInfo, eventTypes.playerInfo_achievementInfoUpdate]],
    },
    {
      kind: POPUPTYPE.JUEXUEXIULIAN,
      count: () => getManuals().filter((id) => juexueInfo.checkSingleXiulianRedDot(id)).length,
      after: ['bag', manuals, [selfPlayerInfo, eventTypes.updateSelfYueliNum]],
    },
    {
      kind: POPUPTYPE.JUEXUEZHAOSHI,
      count: () => getManuals().filter((id) => juexueInfo.checkZhaoshiRedDot(id)).length,
      after: ['bag', manuals],
    },
    {
      kind: POPUPTYPE.ROLEPET_ACTIVE,
      count: () => getPets().filter((id) => petInfo.canCall(id)).length,
      after: ['bag', [petInfo, eventTypes.petInfo_update]],
    },
    {
      kind: POPUPTYPE.ROLEPET_ADDTIME,
      count: () => getPets().filter((id) => petInfo.canExtend(id)).length,
      after: ['bag', 'time', [petInfo, eventTypes.petInfo_update]],
    },
  ]
}
