import { int, kind, type WrittenOf } from '../../core/kinds'
import { reportOnce } from '../../core/log'
import { CATEGORYTYPE } from '../types/CategoryType'
import { EquipTemplateInfo } from './EquipTemplateInfo'
import { ItemTemplateInfo } from './ItemTemplateInfo'
import { KeyedTemplateList } from './KeyedTemplateList'
import { peek } from './peek'

const BATCH = 500

type WrittenItem = WrittenOf<typeof ItemTemplateInfo> | WrittenOf<typeof EquipTemplateInfo>

/** Equipment has more fields. The category, which comes first, tells which format follows. */
const itemTemplate = kind(
  ItemTemplateInfo.least,
  (from): ItemTemplateInfo =>
    (CATEGORYTYPE.isTotalEquip(peek(from, int.read)) ? EquipTemplateInfo : ItemTemplateInfo).read(from),
  (to, value: WrittenItem) => {
    if ('baseProperties' in value) EquipTemplateInfo.write(to, value)
    else ItemTemplateInfo.write(to, value)
  },
)

export class ItemTemplateList extends KeyedTemplateList<typeof itemTemplate> {
  // Items that features know by id

  readonly expItemId = 100002
  readonly copperItemId = 100003
  readonly ingotItemId = 100004
  readonly boundIngotItemId = 100008
  /** Reward boxes, by the number of boxes that the player has already taken. */
  readonly jianGeRewardBoxLst = [100026, 100027, 100028, 100029, 100030, 100031]
  readonly levelUpGoodsId = 140147
  readonly highRongliandan = 175003
  readonly renameCard = 180001
  readonly clubRenameCard = 180002
  /** The tokens for hunting equipment and dragon patterns. */
  readonly jiPinXunBaoLingId = 181001
  readonly longWenXunBaoLingId = 181100
  readonly huSongLing = 182101
  /** The item that pays for the secret realm. */
  readonly miJingExchangeId = 185101
  readonly chatLaba = 186002
  readonly flyShose = 186003
  readonly xilianStone = 210001
  readonly stoneAttack = 250003
  readonly stoneLife = 251003

  readonly partnerDevelopList: ItemTemplateInfo[] = []
  /** The ids of all cards for offline time. */
  readonly offlineCardList: number[] = []

  constructor() {
    super(itemTemplate, ({ templateId }) => templateId)
  }

  override getBatchSize() {
    return BATCH
  }

  protected override add(template: ItemTemplateInfo) {
    super.add(template)
    if (template.category === CATEGORYTYPE.PARTNER_DEVELOP) this.partnerDevelopList.push(template)
    if (template.category === CATEGORYTYPE.GUAJICARD) this.offlineCardList.push(template.templateId)
  }

  getItem(id: number) {
    const template = this.records.get(id)
    if (!template) reportOnce('物品表为空', id)
    return template
  }

  /** Whether the item has an icon for each career. Their numbers follow the number of its own icon. */
  hasCareerIcon(id: number) {
    return id >= 110300 && id <= 110399
  }

  // Part of the agreed interface, not called yet

  getEquipTemplate(id: number) {
    const template = this.records.get(id)
    return template instanceof EquipTemplateInfo ? template : undefined
  }
  getPlainItemTemplate(id: number) {
    const template = this.records.get(id)
    return template instanceof EquipTemplateInfo ? undefined : template
  }
}
