import type { Server } from 'node:http'
import { achievements } from './achievement/achievements'
import { activityAwards } from './activity/awards'
import { cloudBuy } from './activity/cloudBuy'
import { hongbaoRain } from './activity/hongbaoRain'
import { investments } from './activity/investments'
import { quiz } from './activity/quiz'
import { recharges } from './activity/recharges'
import { schedule } from './activity/schedule'
import { arena } from './arena/arena'
import { composing } from './bag/compose'
import { itemExpiry } from './bag/itemExpiry'
import { items } from './bag/items'
import { bosses } from './boss/bosses'
import { chat } from './chat/chat'
import { flowers } from './chat/flowers'
import { welcomeMessages } from './chat/notices'
import { clubs } from './club/clubs'
import { copies } from './copy/copies'
import { copyCounts } from './copy/counts'
import { liveness } from './daily/liveness'
import { offline } from './daily/offline'
import { recoveries } from './daily/recoveries'
import { downloads } from './downloads/downloads'
import { escort } from './escort/escort'
import { fashion } from './fashion/fashion'
import { lookExpiry } from './fashion/lookExpiry'
import { forge } from './forge/forge'
import { gems } from './forge/gems'
import { patterns } from './forge/patterns'
import { suits } from './forge/suits'
import { xiLian } from './forge/xiLian'
import { friends } from './friend/friends'
import { juexue } from './juexue/juexue'
import { login } from './login/login'
import { look } from './look/look'
import { mails } from './mail/mails'
import { markets } from './market/markets'
import { neighbours } from './neighbours/neighbours'
import { strolls } from './neighbours/strolls'
import { payments } from './operator/payments'
import { voices } from './operator/voices'
import { pets } from './pet/pets'
import { luckyDraw } from './player/luckyDraw'
import { medicines } from './player/medicines'
import { openings } from './player/openings'
import { ownPlayer } from './player/ownPlayer'
import { rename } from './player/rename'
import { Realm, type RealmOptions } from './Realm'
import { ranks } from './rank/ranks'
import { scenes } from './scene/scenes'
import { settings } from './settings/settings'
import { shop } from './shop/shop'
import { tasks } from './task/tasks'
import { teams } from './team/teams'
import { titles } from './title/titles'
import { weeklyTitles } from './title/weeklyTitles'
import { companionEquipment } from './upgrade/companionEquipment'
import { upgradeSystems } from './upgrade/upgradeSystems'
import { hunts } from './vip/hunts'
import { vip } from './vip/vip'
import { wars } from './war/wars'
import { gifts } from './welfare/gifts'
import { ingotGift } from './welfare/ingotGift'
import { levelGifts } from './welfare/levelGifts'
import { loginGifts } from './welfare/loginGifts'
import { prayers } from './welfare/prayers'
import { scrolls } from './welfare/scrolls'
import { secretRealm } from './welfare/secretRealm'
import { signing } from './welfare/signing'
import { stayRewards } from './welfare/stayRewards'
import { words } from './welfare/words'

/** All features. They greet new players in this order. */
const features: ((realm: Realm) => void)[] = [
  login,
  neighbours,
  strolls,
  scenes,
  settings,
  mails,
  friends,
  chat,
  welcomeMessages,
  flowers,
  downloads,
  payments,
  voices,
  items,
  composing,
  forge,
  suits,
  gems,
  xiLian,
  patterns,
  look,
  shop,
  escort,
  ownPlayer,
  itemExpiry,
  openings,
  medicines,
  tasks,
  juexue,
  luckyDraw,
  fashion,
  lookExpiry,
  titles,
  weeklyTitles,
  pets,
  upgradeSystems,
  companionEquipment,
  teams,
  clubs,
  markets,
  ranks,
  copyCounts,
  copies,
  bosses,
  arena,
  wars,
  achievements,
  vip,
  hunts,
  liveness,
  recoveries,
  offline,
  schedule,
  signing,
  loginGifts,
  levelGifts,
  prayers,
  gifts,
  stayRewards,
  words,
  ingotGift,
  secretRealm,
  scrolls,
  recharges,
  activityAwards,
  cloudBuy,
  investments,
  quiz,
  hongbaoRain,
  rename,
]

/** Starts the practice server on a web server. Other requests go to `others`. */
export function startRealm(server: Server, others?: Server, options?: RealmOptions) {
  const realm = new Realm(options)
  for (const feature of features) feature(realm)
  realm.attach(server, others)
  realm.run()
  return realm
}
