import { gameData } from '../../core/app'
import { MS } from '../../core/utils/times'
import { ItemInfo } from '../../data/items/ItemInfo'
import type { PropertyValueInfo } from '../../data/items/PropertyValueInfo'
import type { PlayerRoleInfo } from '../../data/player/PlayerRoleInfo'
import type { RoleInfo } from '../../data/player/RoleInfo'
import { SelfPlayerInfo } from '../../data/player/SelfPlayerInfo'
import { CATEGORYTYPE } from '../../data/types/CategoryType'
import { PROPERTYTYPE } from '../../data/types/PropertyType'
import type { ItemRecord } from './ItemRecord'
import type {
  RoleAttributesRecord,
  RoleBaseRecord,
  RoleDetailRecord,
  RoleHeaderRecord,
  SelfPlayerRecord,
} from './roleRecords'

/** Applies records that many messages share to the data models. */
export class CommonDataParser {
  // Roles

  parseRoleHeader(role: RoleInfo, header: RoleHeaderRecord) {
    role.roleName = header.roleName
    role.setLevel(header.level)
    role.setCareer(header.career)
    role.setCareerLevel(header.careerLevel)
    role.serverId = header.serverId
    role.setVipLevel(header.vipLevel)
  }

  parseRoleBase(role: RoleInfo, base: RoleBaseRecord) {
    this.parseRoleHeader(role, base)
    role.figureStyle.setStyleValues(base.styles)
    role.setClubInfo(base.club)
    role.setFightValue(base.fightValue)
    role.teamId = base.teamId
    role.setRankTitleLevel(base.touXian)
    role.figureStyle.reflesh()
  }

  parseRoleAttributes(role: PlayerRoleInfo, { attributes }: RoleAttributesRecord) {
    role.attributes = attributes
    role.totalHp = attributes[1] ?? 0
    if (role instanceof SelfPlayerInfo) role.expPercent = attributes[20] ?? 0
  }

  parseRoleDetail(role: PlayerRoleInfo, detail: RoleDetailRecord) {
    this.parseRoleBase(role, detail)
    this.parseRoleAttributes(role, detail)
  }

  parseSelfPlayer(player: SelfPlayerInfo, self: SelfPlayerRecord) {
    this.parseRoleDetail(player, self)
    player.account = self.account
    player.exp = self.exp
    player.moneyInfo.updateMoney(self.money)
    player.setWarehouseCapacity(self.warehouseCapacity)
  }

  // Items

  /** Returns whether the item has moved to another bag. */
  parseItemInfo(item: ItemInfo, record: ItemRecord) {
    const isMoved = item.bagType !== record.bagType
    item.cellIndex = record.cellIndex
    item.setTemplate(record.templateId)
    item.bagType = record.bagType
    item.isBound = record.isBound
    item.count = record.count
    item.setSuitLv(record.suitLv)
    this.setStrength(item, record)
    if (CATEGORYTYPE.isEquipCategory(item.category)) item.equipStage = record.stageOrQuality
    else item.quality = record.stageOrQuality
    item.level = record.level
    item.expireTime = record.expireTime * MS.second
    this.setItemRollProperty(item, record.rollProperties)
    item.jiLianProperty = record.jiLianProperty
    item.applyUpdate()
    return isMoved
  }

  /** Creates an item that is in none of the player's bags. */
  makeItem(record: ItemRecord & { id?: number }) {
    const item = Object.assign(new ItemInfo(), { id: record.id ?? 0 })
    this.parseItemInfo(item, record)
    return item
  }

  private setStrength(item: ItemInfo, { qhLevel, progress }: ItemRecord) {
    item.oldQhLevel = item.qhLevel
    item.oldProgressValue = item.progressValue
    item.qhLevel = qhLevel
    item.progressValue = progress
    const category = item.category
    if (!isStrengthened(category)) return
    item.totalProgress = progress
    if (qhLevel) item.progressValue -= progressUpTo(qhLevel, category)
  }

  /** Puts the lines first that count as stars on most items. On equipment of partners, other lines count as stars. */
  setItemRollProperty<I extends ItemInfo>(item: I, lines: readonly PropertyValueInfo[]) {
    const isPartnerEquip = CATEGORYTYPE.isPartnerEquip(item.category)
    const isStar = ({ id }: PropertyValueInfo) => PROPERTYTYPE.isStarProperty(id)
    const isPartnerStar = ({ id }: PropertyValueInfo) => PROPERTYTYPE.isPartnerStarProperty(id)
    item.rollProperties = [...lines.filter(isStar), ...lines.filter((line) => !isStar(line))]
    item.isRollPropertyFromSystem = lines.length > 0
    item.starCount = lines.filter(isPartnerEquip ? isPartnerStar : isStar).length
    return item
  }

  /** Changes only the listed positions. Level 0 removes a gem. */
  updateStoneInfos(gems: Map<number, Map<number, number>>, changes: ReadonlyMap<number, ReadonlyMap<number, number>>) {
    for (const [category, levels] of changes) {
      const known = gems.get(category) ?? new Map<number, number>()
      gems.set(category, known)
      for (const [position, level] of levels) {
        if (level) known.set(position, level)
        else known.delete(position)
      }
    }
  }
}

const isStrengthened = (category: number) =>
  CATEGORYTYPE.isEquipCategory(category) || CATEGORYTYPE.isHorseEquip(category) || CATEGORYTYPE.isPartnerEquip(category)

/** Returns the total progress that a new piece needs to reach a level. */
function progressUpTo(level: number, category: number) {
  const { strengthTemplateList, horseStrengthenTemplateList } = gameData.templates
  if (CATEGORYTYPE.isHorseEquip(category)) return horseStrengthenTemplateList.getHorseTempInfo(level)?.allExp ?? 0
  if (CATEGORYTYPE.isPartnerEquip(category)) return horseStrengthenTemplateList.getPartnerTempInfo(level)?.allExp ?? 0
  return strengthTemplateList.getInfo(level)?.needAllJinDu ?? 0
}
