import { expect, it } from 'vitest'
import { ByteArray } from '../../src/core/ByteArray'
import type { MessageClass } from '../../src/core/message'
import { AchievementsAnswer } from '../../src/net/achievement/achievementMessages'
import { ActivityRecordsAnswer } from '../../src/net/activity/activityMessages'
import { ArenaAnswer } from '../../src/net/arena/arenaMessages'
import { BagItemsAnswer } from '../../src/net/bag/bagMessages'
import { BossStatusAnswer } from '../../src/net/boss/bossMessages'
import { ChatAnswer, ChatRequest } from '../../src/net/chat/chatMessages'
import { HongbaoAnswer } from '../../src/net/club/clubGoodsMessages'
import { ClubMembersAnswer } from '../../src/net/club/clubMessages'
import { EnterGameAnswer, LoginRequest, RoleListAnswer } from '../../src/net/common/commonMessages'
import { CopyStatsAnswer } from '../../src/net/copy/copyMessages'
import { BuyCountsAnswer } from '../../src/net/counters/statMessages'
import { OfflineReportAnswer } from '../../src/net/daily/dailyMessages'
import { FashionsAnswer } from '../../src/net/fashion/fashionMessages'
import { XiLianAnswer } from '../../src/net/forge/forgeMessages'
import { FriendListAnswer } from '../../src/net/friend/friendMessages'
import { JuexueAnswer } from '../../src/net/juexue/juexueMessages'
import { LookAnswer } from '../../src/net/look/lookMessages'
import { MailUpdateAnswer } from '../../src/net/mail/mailMessages'
import { MarketQueryAnswer } from '../../src/net/market/marketMessages'
import { PlayerNoticeAnswer } from '../../src/net/notice/playerNoticeMessages'
import { PetsAnswer } from '../../src/net/pet/petMessages'
import { SkillsAnswer } from '../../src/net/player/playerMessages'
import { RankListAnswer } from '../../src/net/rank/rankMessages'
import { RolesEnterAnswer } from '../../src/net/scene/roleMessages'
import { ServiceAnswer } from '../../src/net/settings/settingMessages'
import { TaskListAnswer } from '../../src/net/task/taskMessages'
import { TeamAnswer } from '../../src/net/team/teamMessages'
import { TitlesAnswer } from '../../src/net/title/titleMessages'
import { PartnerInfoAnswer } from '../../src/net/upgrade/upgradeMessages'
import { HuntRecordsAnswer } from '../../src/net/vip/huntMessages'
import { PavilionMastersAnswer } from '../../src/net/war/warMessages'
import { PrayersAnswer } from '../../src/net/welfare/welfareMessages'
import { WorldMapPlayersAnswer } from '../../src/net/world/worldMessages'

/**
 * A field, such as "short level 120", "text name "慕白"" or "byte 2": its kind, its name unless it is a count or has no
 * meaning, and its value. "byte speed 128=6.4" is sent as 128 and read as 6.4.
 */
const field = /(byte|short|int|long|text) (?:([a-z]\w*) )?([^,]+)/gi
const sizes: Record<string, number> = { byte: 1, short: 2, int: 4, long: 8 }

function bytesOf(kind: string, value: string) {
  if (kind === 'text') {
    const letters = new TextEncoder().encode(value)
    return [letters.length >> 8, letters.length & 255, ...letters]
  }
  const view = new DataView(new ArrayBuffer(8))
  view.setBigInt64(0, BigInt(value))
  return [...new Uint8Array(view.buffer).slice(-(sizes[kind] ?? 0))]
}

/** Returns the values that were read, with the names of their fields: "level 120". */
function leavesOf(value: unknown, name = ''): string[] {
  if (value === undefined) return []
  if (typeof value !== 'object' || !value) return [`${name} ${typeof value === 'boolean' ? Number(value) : value}`]
  if (value instanceof Map) return [...value].flat().flatMap((part) => leavesOf(part, name))
  if (Array.isArray(value)) return value.flatMap((part) => leavesOf(part, name))
  return Object.entries(value).flatMap(([key, part]) => leavesOf(part, key))
}

// Records that many messages contain

const ROLL = 'byte 1, int id 9, int value 20, int maxValue 30'
const ITEM = `short cellIndex 3, int templateId 10101, byte bagType 4, byte isBound 1, int count 2, int suitLv 7,
  short qhLevel 5, int progress 600, short stageOrQuality 6, short level 31, int expireTime 1772900000,
  ${ROLL}, byte 1, int id 10, int value 40, int maxValue 50`
const STYLES = 'byte 2, byte styles 1, int styles 110101, byte styles 4, int styles 140101, byte styles 1'
const ROLE = `text roleName "慕白", short level 120, byte career 2, byte careerLevel 1, short serverId 3, byte vipLevel 4,
  ${STYLES}, long clubId 7001, text clubName "青云阁", byte clubJob 3, short clubLevel 6,
  byte mode 0, int fightValue 88000, long teamId 9001, short touXian 5`
const ATTRIBUTES = `long 0, int attributes 1, long attributes 5000000002,
  int attributes 3 4 5 6 7 8 9 10 11 12 13 14 15 16 17 18 19 20 21`
const XI_LIAN = `byte 1, byte categoryId 10, byte isOpenXiLian 1, byte 1, byte lineIndex 2, short quality 4, short id 9,
  int value 100, int maxValue 200, byte isLock 1`

/**
 * One message of each family. The client, the practice server and the other tests share the same records, so only these
 * bytes show when a field is in the wrong place.
 */
const frames: [MessageClass, code: number, payload: string][] = [
  [
    LoginRequest,
    10001,
    `short serverId 3, int time 1772800000, byte cm 1, long roleId 77, byte isImei 0, byte orderMode 2,
    text account "lin", text sign "c0ffee", short agentId 5`,
  ],
  [
    RoleListAnswer,
    10002,
    `short weekVersion 10, short 1, long roleId 4294967298, int level 120, text account "lin", text nickName "慕白",
    short serverId 3, byte careerSex 2, byte immortalRank 1`,
  ],
  [
    EnterGameAnswer,
    10013,
    `short weekVersion 10, int serverOpenTime 1772000000, byte timeZone 8, short 2, short unusedIds 5 6, long roleId 77,
    ${ROLE}, ${ATTRIBUTES}, text account "lin", long exp 5000000000,
    int yb 1, int bindYb 2, int tb 3, int totalRecharge 4, int rechargeValue2 5, int xyValue 6,
    byte 1, byte day 1, int total 40, byte 1, byte valuesByKey 9, int valuesByKey 50,
    short warehouseCapacity 60, int reserved 0,
    int mapId 9002, int createTime 1772100000, int levelUpTime 1772200000, int unusedTime 1772300000`,
  ],
  [
    RolesEnterAnswer,
    12003,
    `short 1, long roleId 77, byte 2, long warStates -1 5, int pkValue 30, byte isOffLine 1, long maxHp 900, long hp 800,
    ${ROLE}, byte speed 128=6.4, short x 640, short y 360, long spouseId 78, byte marryType 1, byte 0 0, int titleId 21,
    int stateFlags -1=4294967295, byte 1, int buffStates 11,
    short walkedIndex 1, short 2, short x 10, short y 20, short x 30, short y 40`,
  ],
  [
    BossStatusAnswer,
    12027,
    `byte 2, int bossId 51, int refreshTime 1772800000, byte 1, long roleId 77, text roleName "慕白", int time 1772700000,
    int bossId 52, int refreshTime 0, byte -128`,
  ],
  [
    CopyStatsAnswer,
    12042,
    `int 1, int copyId 70001, int enterCount 2, int lastEnterTime 1772800000, int maxMissionId 70009,
    int maxMissionDay 3, byte currentVipBuyCount 4, short userItemAddCount 5, byte maxMissionStar 6`,
  ],
  [
    RankListAnswer,
    12055,
    `byte type 2, byte ownRank 9, byte page 1, byte 1, byte rank 3, short serverId 4, long roleId 77, text roleName "慕白",
    short touxian 5, byte careerLevel 1, byte career 2, short level 370, text valueStr "青云阁", long valueInt 88000`,
  ],
  [
    ClubMembersAnswer,
    11008,
    `short 1, short serverId 3, long roleId 77, text name "慕白", short level 120, int memberValue1 8, int fightPower 88000,
    byte online 1, int offlineTime 1772800000, byte job 4, byte vipLevel 6, short touXian 5, int memberValue2 9,
    byte career 3, byte careerLv 2, int weekBanggong 900`,
  ],
  [
    HongbaoAnswer,
    11063,
    `byte operation 0, byte 1, long id 31, long roleId 77, short type 18, text name "慕白", byte career 2, byte careerLv 3,
    byte isPublish 1, int time 1772800000, byte totalNum 10, byte 2, long hasGetList 78 79`,
  ],
  [HongbaoAnswer, 11063, 'byte operation -1, byte 2, long removed 31 32'],
  [BagItemsAnswer, 14006, `int 2, long id 501, byte 1, byte getType 3, ${ITEM}, long id 502, byte 0`],
  [XiLianAnswer, 14050, `int xiLianOpenLv 20, ${XI_LIAN}`],
  [
    FashionsAnswer,
    14400,
    `byte 1, short type 4, int wornFashionId 140101, byte 1, int templateId 140102, short star 2, int endTime 1772800000`,
  ],
  [BuyCountsAnswer, 14701, 'int 1, int shopItemId 60001, int count 2'],
  [
    MarketQueryAnswer,
    14705,
    `byte mode 1, int 1, long id 501, long roleId 77, int amount 2, int price 300, int leftTime 3600, byte hasPassword 1,
    ${ITEM}`,
  ],
  [ActivityRecordsAnswer, 15071, 'int 1, int id 2001, int time 1772800000, int count 3'],
  [
    OfflineReportAnswer,
    15221,
    `int reduceTime 90, int remainTime 510, short oldLevel 80, short level 81, long exp 7000000000, long rExp 2,
    int killedTime 1772800000, text killerName "苍狼", short purpleCount 3, short 0, short orangeCount 1`,
  ],
  [ServiceAnswer, 15804, 'byte 1, byte 1, byte kind 2, byte isDisplay 1, text serviceNumber "jianghu"'],
  [
    PrayersAnswer,
    15903,
    'byte 2, byte prayers 1, short prayers 3, byte prayers 2, short prayers 4, int secondsToFree 600',
  ],
  [
    HuntRecordsAnswer,
    15907,
    'byte kind 1, byte 1, text roleName "慕白", int templateId 10101, int count 2, int time 1772800000',
  ],
  [
    ChatRequest,
    16001,
    'byte channel 7, text targetName "慕白", long targetId 77, text text "在吗", byte 1, long itemIds 501',
  ],
  [
    ChatAnswer,
    16001,
    `short serverId 3, byte channel 1, short level 120, byte vipLevel 4, byte gm 0, text roleName "慕白", byte career 2,
    byte careerLevel 5, long roleId 77, byte clubJob 6, long targetId 78, text text "在吗",
    byte 1, long id 501, int templateId 10101, byte bagType 4, byte isBound 1, ${ROLL}`,
  ],
  [
    PlayerNoticeAnswer,
    16011,
    `short 4, byte type 2, short value 301, byte type 7, long roleId 77, int serverId 3, text roleName "慕白",
    byte type 8, long roleId 78, int serverId 4, text itemName "剑", long itemId 501, int templateId 10101,
    byte type 6, int templateId 10102, int count 2, byte isBound 1, ${ROLL}`,
  ],
  [
    TeamAnswer,
    17003,
    `long teamId 9001, long leaderId 77, int aimCopyId 75001, int missionId 2, byte isAutoAgree 1, short lowLevel 80,
    short highLevel 200, byte isMating 0, byte 1, long roleId 77, int joinTime 1772800000, short serverId 3, byte touxian 5,
    int maxHp 900, int hp 800, text nickName "慕白", short level 120, byte career 2, byte careerLv 1, short posX 640,
    short posY 360, int fightValue 88000, int mapId 9000, byte isOnline 1, byte 1, long unusedIds 4`,
  ],
  [
    FriendListAnswer,
    18004,
    `short 0, short 1, long roleId 77, text name "慕白", short level 120, byte career 2, byte careerLv 1, short serverId 3,
    byte vipId 4, byte online 1, int fightValue 88000, short touxian 5, int contactTime 1772800000, int enemyTime 6,
    text clubName "青云阁", short 0 0`,
  ],
  [
    LookAnswer,
    18022,
    `long showItemId 501, long roleId 77, ${ROLE}, ${ATTRIBUTES}, byte 1, long id 501, ${ITEM},
    byte 1, byte gemLevels 10, byte 1, byte gemLevels 4, short gemLevels 6, ${XI_LIAN}`,
  ],
  [
    MailUpdateAnswer,
    19008,
    `short 2, long id 31, byte 1, short extraCode 1, long extraId 77, text extraText "慕白", text title "贺礼",
    text content "请收下", int sendTime 1772800000, int remainTime 1772810000, byte read 1, int coins 10, int ingots 20,
    int boundIngots 30, byte attachState 4, byte type 2, int validHours 168, byte 1, ${ITEM}, long id 32, byte 0`,
  ],
  [
    SkillsAnswer,
    20014,
    'int 2, int id 4112, byte 1, long lastUseTime 1772800000000, short level 3, int id 4113, byte 0',
  ],
  [TitlesAnswer, 20021, 'int 1, int id 21, byte isWorn 1, int endTime 1772800000'],
  [AchievementsAnswer, 20923, 'int points 500, byte 1, int claimedIds 11, byte 2, int claimableIds 12 13'],
  [
    TaskListAnswer,
    24002,
    `int 2, int groupId 11, int taskId 120001, byte leftHuanNum 9, byte 1, byte isSubmitted 2=1, int 0,
    int groupId 12, int taskId 130001, byte leftHuanNum 8, byte 0, byte isNewAccept 1, text progress "30"`,
  ],
  [
    PartnerInfoAnswer,
    26104,
    `short level 30, int experience 600, short 1, int neidanList 221001, short neidanList 2, short 1, int groupId 5,
    short level 3, byte 1, int lockGroupId 6`,
  ],
  [
    PetsAnswer,
    26200,
    'byte 1, byte id 2, int endTime 1772800000, byte isPlay 1, byte isAutoPick 0, byte isBan 0, byte lookApplied 1',
  ],
  [
    JuexueAnswer,
    26601,
    `byte 1, short juexueId 3, int juexueExp 200, short juexueStage 4, byte 1, byte zhaoshi 5, byte level 6, long count 700`,
  ],
  [
    ArenaAnswer,
    27034,
    `byte restJoinNum 5, byte addYBNum 1, byte 1, long id 77, short index 2, short lv 120, byte touxianLv 5, int power 88000,
    text name "慕白", byte myDuanWei 3, short myRank -1, short coolTime 60`,
  ],
  [
    PavilionMastersAnswer,
    27106,
    `byte 1, long roleId 77, int serverId 3, byte layer 2, byte touXian 5, short level 120, int fightValue 88000,
    byte career 1, ${STYLES.replaceAll('styles', 'style')}, text baZhuRoleName "慕白"`,
  ],
  [WorldMapPlayersAnswer, 27430, 'byte 1, byte worldMapPlayerType 2, long roleId 77, short x 640, short y 360'],
]

it.each(frames)('%o has the code %i and all fields in their places', (message, code, payload) => {
  const sent: number[] = []
  const seen: string[] = []
  for (const [, kind = '', name, values = ''] of payload.matchAll(field)) {
    for (const value of values.trim().replaceAll('"', '').split(' ')) {
      const [wire = '', shown = wire] = value.split('=')
      sent.push(...bytesOf(kind, wire))
      if (name) seen.push(`${name} ${shown}`)
    }
  }
  const buffer = new ByteArray().wrap(Uint8Array.from(sent))
  const answer = message.read(buffer)
  expect(message.code).toBe(code)
  expect(buffer.bytesAvailable).toBe(0)
  // Records may have more fields than are sent.
  let next = 0
  expect(leavesOf(answer).filter((leaf) => leaf === seen[next] && ++next)).toEqual(seen)
})
