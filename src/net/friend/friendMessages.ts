import { bool, byte, int, list, long, short, text, times, ubyte } from '../../core/kinds'
import { message } from '../../core/message'
import { record } from '../../core/record'
import { FriendItemInfo } from '../../data/friend/FriendItemInfo'
import { playerName } from '../../data/player/playerName'
import { MESSAGETYPE } from '../../data/types/MessageType'

// The lists

/** In this order: recent contacts, friends, enemies, black list. */
export class FriendListAnswer extends message(MESSAGETYPE.FRIEND_LIST, {
  lists: times(4, list(short, FriendItemInfo)),
}) {}
export class FriendOnlineAnswer extends message(MESSAGETYPE.FRIEND_ONLINE, { roleId: long, online: bool }) {}
export class FriendRemoveRequest extends message(MESSAGETYPE.FRIEND_REMOVE, {
  roleId: long,
  /** One of `Relation`. */
  relation: short,
}) {}
export class BlackListRequest extends message(MESSAGETYPE.ADD_BLACKLIST, { roleId: long }) {}

// Becoming friends. Three answers describe players with the same fields, but in different orders.

export class FriendRecommendRequest extends message(MESSAGETYPE.FRIEND_RECOMMEND_LIST, {}) {}
export class FriendRecommendAnswer extends message(MESSAGETYPE.FRIEND_RECOMMEND_LIST, {
  players: list(
    ubyte,
    record({
      roleId: long,
      name: playerName,
      level: short,
      touxian: byte,
      fightValue: int,
      serverId: short,
      career: byte,
      careerLv: byte,
    }),
  ),
}) {}
/** Requests other recommendations. */
export class FriendRefreshRequest extends message(MESSAGETYPE.FRIEND_REFRESH_COUNT, {}) {}
export class FriendRefreshAnswer extends message(MESSAGETYPE.FRIEND_REFRESH_COUNT, { count: ubyte }) {}

export class FriendFindRequest extends message(MESSAGETYPE.FRIEND_FIND_PLAYER, { serverId: short, name: text }) {}
export class FriendFindAnswer extends message(MESSAGETYPE.FRIEND_FIND_PLAYER, {
  serverId: short,
  roleId: long,
  touxian: byte,
  name: playerName,
  fightValue: int,
  level: short,
  career: byte,
  careerLv: byte,
}) {}

export class FriendAddRequest extends message(MESSAGETYPE.FRIEND_ADD, { serverId: short, name: text }) {}
export const FriendVerdict = { offline: 1, asked: 2, oneself: 3, unknown: 4 } as const
export class FriendAddAnswer extends message(MESSAGETYPE.FRIEND_ADD_RESULT, {
  /** One of `FriendVerdict`. */
  result: byte,
}) {}

export class FriendApplyAnswer extends message(MESSAGETYPE.FRIEND_APPLY, {
  serverId: short,
  roleId: long,
  name: playerName,
  touxian: byte,
  fightValue: int,
  career: byte,
  careerLv: byte,
  level: short,
}) {}
export class FriendReplyRequest extends message(MESSAGETYPE.FRIEND_APPLY_REPLY, { roleId: long, accept: bool }) {}
export class FriendReplyAllRequest extends message(MESSAGETYPE.FRIEND_APPLY_REPLY_ALL, {
  accept: bool,
  roleIds: list(short, long),
}) {}
