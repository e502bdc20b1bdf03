import { refuse } from '../chat/notices'
import type { Player } from '../Player'

/** Whether a window or one of its tabs is open to a player, who hears otherwise from which level on. */
export function isOpenTo(player: Player, tab: number) {
  const { level, realm } = player.role
  const { openLv = 0 } = realm.templates.openLevelTemplateList.getOpenInfo(tab) ?? {}
  return level >= openLv || refuse(player, `${openLv}级开启`)
}
