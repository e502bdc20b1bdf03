import { app, gameData } from '../../core/app'
import type { PavilionMaster, PavilionRankingAnswer, PavilionRankRow } from '../../net/war/warMessages'
import { RoleInfo } from '../player/RoleInfo'
import { COPYTYPE } from '../types/CopyType'
import { WarBaseInfo } from './WarBaseInfo'

/** The overlord of a layer, with its figure. */
export interface WarJianGeItemInfo extends PavilionMaster {
  roleInfo: RoleInfo
}

/** The sword pavilion: bravery opens its layers, and whoever holds the most swords is a layer's overlord. */
export class WarJianGeInfo extends WarBaseInfo {
  /** The layer of the own role: 0 is the entrance, 5 the top. */
  index = 0
  /** Gained since the own role came in. */
  enterExp = 0
  selfYingYong = 0
  /** Swords of the own role, which are lost on leaving. */
  selfShengJian = 0
  /** How many layers the own bravery opens. */
  maxCanEnterNum = 0
  /** The bravery of each award that was claimed. */
  yingYongAwardLst: readonly number[] = []
  /** Swords by role. */
  shengJianDic: ReadonlyMap<number, number> = new Map()
  // The overlord of the layer on which the own role is; '' for nobody
  baZhuName = ''
  baZhushengJian = 0
  baZhuByLayer: ReadonlyMap<number, WarJianGeItemInfo> = new Map()
  // The ranking of the layer that was asked for last
  rankItemList: readonly PavilionRankRow[] = []
  selfRankInfo: PavilionRankRow | undefined

  override getCopyId() {
    return COPYTYPE.WARJIANGE_ID
  }

  warDouFaAwardReturn(claimed: readonly number[]) {
    this.yingYongAwardLst = claimed
    this.announce(gameData.eventTypes.war_jiange_award_update)
  }
  warDouFaSelfInfoReturn(bravery: number, swords: number) {
    this.selfYingYong = bravery
    this.selfShengJian = swords
    const layers = this.getCopyTemplateInfo()?.missions ?? []
    this.maxCanEnterNum = layers.filter((layer) => (layer.getNeedYY() ?? 0) <= bravery).length
    this.announce(gameData.eventTypes.war_jiange_self_update)
  }
  /** Roles that are not named keep theirs. */
  warDouFaShengJianReturn(swords: ReadonlyMap<number, number>) {
    this.shengJianDic = new Map([...this.shengJianDic, ...swords])
    this.announce(gameData.eventTypes.war_jiange_shengjian_update)
  }
  warDouFaLayerBaZhuReturn(name: string, swords: number) {
    this.baZhuName = name
    this.baZhushengJian = swords
    this.announce(gameData.eventTypes.war_jiange_layer_bazhu)
  }
  warDouFaBaZhuInfoReturn(masters: readonly PavilionMaster[]) {
    this.baZhuByLayer = new Map(masters.map((master) => [master.layer, { ...master, roleInfo: figureOf(master) }]))
    this.announce(gameData.eventTypes.war_jiange_bazhu_update)
  }
  warDouFaEnterExpInfoReturn(layer: number, exp: number) {
    this.index = layer
    this.enterExp = exp
    this.announce(gameData.eventTypes.war_douFa_enter_exp)
  }
  warDouFaRankReturn({ rows, self }: PavilionRankingAnswer) {
    const { roleId, serverId, roleName: name, touXian } = gameData.selfPlayerInfo
    this.rankItemList = rows
    this.selfRankInfo = { ...self, roleId, serverId, name, touXian }
    this.announce(gameData.eventTypes.war_jiange_rank_update)
  }

  /** What the player is asked before the own role leaves its layer, if that costs something. */
  get leavingQuestion() {
    return this.selfShengJian > 0 ? '离开后您将失去所有圣剑，是否继续?' : undefined
  }
  showJianGeRankPanel(layer: number) {
    app.eventBus.announce(gameData.eventTypes.war_jiange_rank_panel_show, layer)
  }

  override clear() {
    this.selfShengJian = 0
    this.shengJianDic = new Map()
    this.baZhuName = ''
    this.baZhushengJian = 0
    this.rankItemList = []
    this.selfRankInfo = undefined
    super.clear()
  }
  resetData() {
    this.startAnew(new WarJianGeInfo())
  }
}

function figureOf({ career, style }: PavilionMaster) {
  const role = new RoleInfo()
  role.setCareer(career)
  role.figureStyle.setStyleValues(style)
  return role
}
