import { app, gameData } from '../../core/app'
import { getDotValue } from '../../core/utils/numberTexts'
import type { RankItemInfo } from '../../data/rank/RankItemInfo'
import { RankType } from '../../data/rank/RankType'
import { CAREERSEXTYPE } from '../../data/types/CareerSexType'
import { COLORTYPE } from '../../data/types/ColorType'
import { FUNCTIONTIPTYPE } from '../../data/types/FunctionTipType'
import { ICONPATHTYPE } from '../../data/types/IconPathType'
import { NxNode } from '../../ui/display/NxNode'
import { inList } from '../../ui/display/onPress'
import { legibleColor } from '../../ui/text/legibleColor'
import { MEDALS, showPlace } from '../../ui/text/showPlace'
import type { rankItem } from './RankPanel.layout'

const LAST_SHOWN_RANK = 50
const labels = ['rankLabel', 'label1', 'label2', 'label3', 'label4'] as const

/** A player in a ranking. Without an index, it is the own row, which cannot be tapped. */
export class RankItem extends NxNode<typeof rankItem> {
  constructor(row: RankItemInfo, index?: number) {
    super('rankItem.ExportJson')
    const isOwn = index === undefined
    const isSelf = isOwn || row.roleId === gameData.selfPlayerInfo.roleId
    this.getChildByName('bg').setVisible(!isOwn && index % 2 === 1)
    this.setRankValue(row.rank, isOwn)
    const { type, career, careerLevel, touxian, valueInt, valueStr } = row
    if (touxian > 0) this.getChildByName('touxianIcon').setFrame(ICONPATHTYPE.getTouxian(touxian))
    this.getChildByName('label1').setString(row.roleName)
    this.getChildByName('label2').setString(CAREERSEXTYPE.getCareerName(career, careerLevel))
    const isMount = type === RankType.zhuoqi
    const mount = () => gameData.templates.horseTemplateList.getHorseNameByLevel(valueInt)
    this.getChildByName('label4').setString(isMount ? mount() : valueStr)
    this.getChildByName('label3').setString((texts[type] ?? getDotValue)(valueInt))
    const showMenu = (_: unknown, __: unknown, x: number, y: number) =>
      app.tipManager.showFunctionTip(FUNCTIONTIPTYPE.rankPlayer, { ...row.getTipInfo(), pos: { x, y } })
    if (!isSelf) this.addListener(this, showMenu, inList)
    else for (const name of labels) this.getChildByName(name).setColor(legibleColor(COLORTYPE.green, COLORTYPE.brown))
  }

  private setRankValue(rank: number, isOwn: boolean) {
    showPlace(rank, this.getChildByName('medal'), this.getChildByName('rankLabel'), LAST_SHOWN_RANK)
    if (isOwn || rank > MEDALS) return
    const ground = this.getChildByName('effectBg')
    ground.setVisible(true)
    ground.loadOutPic(`rank_itemBg${rank}.png`)
  }
}

/** Formats the ranked values that are not plain numbers. */
const texts: Record<number, (value: number) => string | number> = {
  [RankType.zhanli]: (value) => value,
  [RankType.zhuoqi]: (level) => {
    const { horseTemplateList } = gameData.templates
    return level > 0 ? `${horseTemplateList.getStageByLevel(level)}阶${horseTemplateList.getActLevel(level)}星` : ''
  },
  [RankType.shicong]: (level) => `${level}级`,
  [RankType.shenbing]: (level) => gameData.furnaceInfo.getPotStrByLevel(level),
  [RankType.pifeng]: (level) => (level >= 0 ? gameData.fashionInfo.getStrbyStateByType(level) : ''),
  [RankType.wanxiangta]: (missionId) => {
    if (missionId > 0) return gameData.vipInfo.getCopyLongWenMissionStrByMissionId(missionId)
    return missionId ? '' : '无通关记录'
  },
  [RankType.tuoji]: (value) => `${getDotValue(value)}/分`,
}
