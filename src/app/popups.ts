import { hudPopups } from '../hud/hudPopups'
import { activityPopups } from '../modules/activity/popups'
import { chatPopups } from '../modules/chat/popups'
import { chengJiuPopups } from '../modules/chengjiu/popups'
import { cloudBuyPopups } from '../modules/cloudBuy/popups'
import { clubPopups } from '../modules/club/popups'
import { copyPopups } from '../modules/copy/popups'
import { dailyPopups } from '../modules/daily/popups'
import { offerPopups } from '../modules/offers/popups'
import { rolePopups } from '../modules/role/popups'
import { sevenDayPopups } from '../modules/sevenDay/popups'
import { shejiaoPopups } from '../modules/shejiao/popups'
import { shopPopups } from '../modules/shop/popups'
import { teamPopups } from '../modules/team/popups'
import { transferPopups } from '../modules/transfer/popups'
import { vipPopups } from '../modules/vip/popups'
import { warPopups } from '../modules/war/popups'
import { weaponPopups } from '../modules/weapon/popups'
import { worldMapPopups } from '../modules/worldMap/popups'
import { xunBaoPopups } from '../modules/xunbao/popups'
import { startPopups } from '../start/StartController'

/** All popups that can be opened by their key. Each feature adds its list here. */
export const popups = [
  ...hudPopups,
  ...activityPopups,
  ...chatPopups,
  ...chengJiuPopups,
  ...cloudBuyPopups,
  ...clubPopups,
  ...copyPopups,
  ...dailyPopups,
  ...offerPopups,
  ...rolePopups,
  ...sevenDayPopups,
  ...shejiaoPopups,
  ...shopPopups,
  ...teamPopups,
  ...transferPopups,
  ...vipPopups,
  ...warPopups,
  ...weaponPopups,
  ...worldMapPopups,
  ...xunBaoPopups,
  ...startPopups,
] as const

type Row = (typeof popups)[number]
/** Popup classes by key. */
export type Popups = { readonly [R in Row as R['panelKey']]: R['panelClass'] }
export type PopupKey = keyof Popups
