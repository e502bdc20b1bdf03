import { bool, byte, int, list, long, positiveCount } from '../../core/kinds'
import { message } from '../../core/message'
import { record } from '../../core/record'
import { playerName } from '../../data/player/playerName'
import { MESSAGETYPE } from '../../data/types/MessageType'
import { rollProperties } from '../wire/ItemRecord'

// Times are seconds of the server's clock

const count = positiveCount(byte)

export class BossKill extends record({ roleId: long, roleName: playerName, time: int }) {}
export class BossStatusAnswer extends message(MESSAGETYPE.BOSS_STATUS_LIST, {
  bosses: list(count, record({ bossId: int, refreshTime: int, kills: list(count, BossKill) })),
}) {}
export class BossAttentRequest extends message(MESSAGETYPE.BOSS_ATTENT, { bossId: int, isFollowed: bool }) {}
export class BossAttentAnswer extends message(MESSAGETYPE.BOSS_ATTENT, { bossIds: list(count, int) }) {}
export class BossTireAnswer extends message(MESSAGETYPE.BOSS_WORLD_TIRE, {
  /** World bosses killed today. */
  count: byte,
}) {}

export class BossDrop extends record({
  date: int,
  roleId: long,
  serverId: int,
  roleName: playerName,
  mapID: int,
  bossID: int,
  templateId: int,
  rollProperties,
  count: byte,
  isRare: bool,
}) {}
export class BossDropsRequest extends message(MESSAGETYPE.BOSS_DROP_RECORD, {}) {}
export class BossDropsAnswer extends message(MESSAGETYPE.BOSS_DROP_RECORD, { drops: list(count, BossDrop) }) {}

export class BossOwnersRequest extends message(MESSAGETYPE.BOSS_OWNER, {}) {}
/** The players who may pick up what each boss on the map drops. */
export class BossOwnersAnswer extends message(MESSAGETYPE.BOSS_OWNER, {
  bosses: list(count, record({ bossId: int, leaderName: playerName, memberIds: list(count, long) })),
}) {}
/** The player's anger in the void realm. At 100 the player has to leave. */
export class BossAngerAnswer extends message(MESSAGETYPE.BOSS_XWJD_ANGER_VALUE, { value: byte, time: int }) {}
