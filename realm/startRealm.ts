import type { RequestListener, Server } from 'node:http'
import { composing } from './bag/compose'
import { items } from './bag/items'
import { chat } from './chat/chat'
import { clubs } from './club/clubs'
import { downloads } from './downloads/downloads'
import { escort } from './escort/escort'
import { fashion } from './fashion/fashion'
import { forge } from './forge/forge'
import { gems } from './forge/gems'
import { patterns } from './forge/patterns'
import { xiLian } from './forge/xiLian'
import { friends } from './friend/friends'
import { juexue } from './juexue/juexue'
import { login } from './login/login'
import { look } from './look/look'
import { mails } from './mail/mails'
import { market } from './market/market'
import { neighbours } from './neighbours/neighbours'
import { payments } from './operator/payments'
import { voices } from './operator/voices'
import { pets } from './pet/pets'
import { luckyDraw } from './player/luckyDraw'
import { ownPlayer } from './player/ownPlayer'
import { Realm, type RealmOptions } from './Realm'
import { ranks } from './rank/ranks'
import { settings } from './settings/settings'
import { shop } from './shop/shop'
import { tasks } from './task/tasks'
import { teams } from './team/teams'
import { titles } from './title/titles'
import { companionEquipment } from './upgrade/companionEquipment'
import { upgradeSystems } from './upgrade/upgradeSystems'

/** Each feature adds its own line. */
const features: ((realm: Realm) => void)[] = [
  login,
  neighbours,
  settings,
  mails,
  friends,
  chat,
  downloads,
  payments,
  voices,
  items,
  composing,
  forge,
  gems,
  xiLian,
  patterns,
  look,
  shop,
  escort,
  ownPlayer,
  tasks,
  juexue,
  luckyDraw,
  fashion,
  titles,
  pets,
  upgradeSystems,
  companionEquipment,
  teams,
  clubs,
  market,
  ranks,
]

/** The whole practice server on a web server, whose other requests are for `others`. */
export function startRealm(server: Server, others?: RequestListener, options?: RealmOptions) {
  const realm = new Realm(options)
  for (const feature of features) feature(realm)
  realm.attach(server, others)
  realm.run()
  return realm
}
