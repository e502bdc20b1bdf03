import { app, gameData } from '../../core/app'
import type { PavilionMaster, PavilionRankingAnswer, PavilionRankRow } from '../../net/war/warMessages'
import { RoleInfo } from '../player/RoleInfo'
import { COPYTYPE } from '../types/CopyType'
import { WarBaseInfo } from './WarBaseInfo'

/** The overlord of a layer, with the figure to display. */
export interface WarJianGeItemInfo extends PavilionMaster {
  roleInfo: RoleInfo
}

/** The sword pavilion. Bravery unlocks its layers, and the player with the most swords becomes a layer's overlord. */
export class WarJianGeInfo extends WarBaseInfo {
  /** The own role's layer: 0 = entrance, 5 = top. */
  index = 0
  /** Experience since the own role entered. */
  enterExp = 0
  selfYingYong = 0
  /** The own role's swords. They are lost on leaving. */
  selfShengJian = 0
  /** Number of layers that the own bravery unlocks. */
  maxCanEnterNum = 0
  /** Claimed awards, identified by the bravery that they require. */
  yingYongAwardLst: readonly number[] = []
  /** Swords by role. */
  shengJianDic: ReadonlyMap<number, number> = new Map()
  // The overlord of the own role's layer. "" = nobody
  baZhuName = ''
  baZhushengJian = 0
  baZhuByLayer: ReadonlyMap<number, WarJianGeItemInfo> = new Map()
  // The ranking of the layer that was requested last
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
  /** Roles that are not in the message keep their swords. */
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

  /** The question before the own role leaves its layer. `undefined` if it has nothing to lose. */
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
    this.resetTo(new WarJianGeInfo())
  }
}

function figureOf({ career, style }: PavilionMaster) {
  const role = new RoleInfo()
  role.setCareer(career)
  role.figureStyle.setStyleValues(style)
  return role
}
