import { gameData } from '../../core/app'
import { ItemInfo } from '../../data/items/ItemInfo'
import { QUICKUSETYPE } from '../../data/types/CategoryType'
import { becomePlayer } from '../../gallery/becomePlayer'
import { specimen } from '../../gallery/gallery'
import { BetterEquipPanel } from './BetterEquipPanel'

const SPEAR = 1040510
const RENAMING = 180001
const CARD = 143001

const offer = (name: string, type: number, templateId: number) =>
  specimen('BetterEquipPanel', name, () => {
    becomePlayer({ level: 50 })
    gameData.dailyActivityInfo.updateOfflineTime(150)
    return new BetterEquipPanel({ type, id: templateId, item: ItemInfo.of(templateId, { id: 1, count: 1 }) })
  })
offer('equipment', QUICKUSETYPE.equip, SPEAR)
offer('goods', QUICKUSETYPE.goods, RENAMING)
offer('time offline', QUICKUSETYPE.offlineCard, CARD)
