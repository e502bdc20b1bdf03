import { gameData } from '../../core/app'
import { ItemInfo } from '../../data/items/ItemInfo'
import { PlayerRoleInfo } from '../../data/player/PlayerRoleInfo'
import { specimen } from '../../gallery/gallery'
import { styleOf } from '../../gallery/styleOf'
import { CityKingPanel } from './CityKingPanel'
import { LookPlayerPanel } from './LookPlayerPanel'

function somebody(career: number, values: Partial<PlayerRoleInfo>) {
  const player = Object.assign(new PlayerRoleInfo(), { roleId: 2, career, level: 79, ...values })
  player.figureStyle = styleOf(career, 2)
  return player
}
const equipmentFor = (career: number, categories: readonly number[]) =>
  categories.flatMap((category) => {
    const fits = (template: { category: number; career: number }) =>
      template.category === category && (!template.career || template.career === career)
    const template = [...gameData.templates.itemTemplateList.records.values()].findLast(fits)
    return template ? [ItemInfo.of(template.templateId, { id: category, count: 1 })] : []
  })

specimen('LookPlayerPanel', 'with guild and rank', () => {
  Object.assign(gameData.lookInfo, {
    viewedPlayer: somebody(2, { roleName: '云中鹤', touXian: 5, clubId: 1, clubName: '听雪楼', fightValue: 1_284_600 }),
    bodyEquips: equipmentFor(2, [1, 2, 3, 4, 5, 6, 7, 8, 10]),
  })
  new LookPlayerPanel().show()
})
specimen('LookPlayerPanel', 'long name, nothing worn', () => {
  const values = { roleName: '独孤求败天下无敌第一剑客', level: 999, touXian: 18, fightValue: 1_284_600_000 }
  Object.assign(gameData.lookInfo, {
    viewedPlayer: somebody(1, { ...values, married: 1, spouseName: '云中鹤' }),
    bodyEquips: [],
  })
  new LookPlayerPanel().show()
})
specimen('CityKingPanel', 'of the third career', () => {
  new CityKingPanel(somebody(3, { roleName: '顾长风', vipLevel: 8, immortalRank: 3, fightValue: 98_284_600 })).show()
})
