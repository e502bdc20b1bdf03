import { beforeEach, expect, it } from 'vitest'
import { TestClient } from '../../test/client'
import { FashionClosetInfo } from '../data/fashion/FashionClosetInfo'
import { PetInfoItem } from '../data/pet/PetInfoItem'
import { HeartbeatAnswer, ServerTimeAnswer } from '../net/common/commonMessages'
import { CopyEnterCountAnswer } from '../net/copy/copyMessages'
import { ClosetsAnswer } from '../net/fashion/fashionMessages'
import { FurnaceAnswer, PatternMoneyAnswer, XiLianAnswer } from '../net/forge/forgeMessages'
import { JuexueAnswer } from '../net/juexue/juexueMessages'
import { PetsAnswer } from '../net/pet/petMessages'
import { HorseInfoAnswer, PartnerInfoAnswer, PartnerLearnAnswer } from '../net/upgrade/upgradeMessages'
import { gameData } from './app'
import { OneRequest } from './OneRequest'

let client: TestClient
let request: OneRequest
let sent: number
beforeEach(async () => {
  client = await TestClient.inGame()
  request = new OneRequest()
  sent = 0
})

const send = () => {
  request.send(() => sent++)
  return sent
}

it('blocks a second request until the server has answered a later heartbeat, but not for older messages', () => {
  client.seconds(1)
  expect([send(), send()]).toEqual([1, 1])
  client.seconds(5)
  client.receive(ServerTimeAnswer, { time: 0, timeZone: 8 })
  expect(send()).toBe(1)
  client.receive(HeartbeatAnswer, {})
  expect([send(), send()]).toEqual([2, 2])
  request.answered()
  expect(send()).toBe(3)
})

it('blocks for half a minute at most if the answer to the heartbeat is lost', () => {
  const sentAfter = (seconds: number) => {
    client.seconds(seconds)
    client.receive(ServerTimeAnswer, { time: 0, timeZone: 8 })
    return send()
  }
  expect([1, 25, 6].map(sentAfter)).toEqual([1, 1, 2])
})

/**
 * For each request: how to find it, and a server message with the requested change (`asked`) or with an unrelated one
 * (`other`).
 */
const answers: Record<
  string,
  { find: () => OneRequest; ask?: () => void; tell: (asked: number, other: number) => void }
> = {
  're-rolled lines, not by locks': {
    find: () => gameData.furnaceInfo.xiLianRequest,
    tell(value, other) {
      const lines = [{ lineIndex: 1, quality: 2, id: 1, value, maxValue: 9, isLock: other > 0 }]
      client.receive(XiLianAnswer, { xiLianOpenLv: 1, categories: [{ categoryId: 1, isOpenXiLian: true, lines }] })
    },
  },
  'a new level of the divine weapon, not by its experience': {
    find: () => gameData.furnaceInfo.furnaceRequest,
    tell: (level, exp) => client.receive(FurnaceAnswer, { level, exp }),
  },
  'a new number of pattern chips, not by free hunts': {
    find: () => gameData.furnaceInfo.longWenRequest,
    tell: (longWenChip, longWenTime) =>
      client.receive(PatternMoneyAnswer, { longWenJingHua: 0, longWenChip, longWenMJ: 0, longWenTime }),
  },
  'a new level of the closet, not by its experience': {
    find: () => gameData.fashionInfo.closetRequest,
    tell: (level, exp) => client.receive(ClosetsAnswer, { closets: [new FashionClosetInfo({ type: 1, level, exp })] }),
  },
  'a new end time of the pet, not by a change of the following pet': {
    find: () => gameData.petInfo.callRequest,
    tell(endTime, other) {
      const looks = { isAutoPick: false, isBan: false, lookApplied: false }
      client.receive(PetsAnswer, { pets: [new PetInfoItem({ id: 1, endTime, isPlay: other > 0, ...looks })] })
    },
  },
  'a new stage of the manual, not by practice': {
    find: () => gameData.juexueInfo.stepRequest,
    ask: () => gameData.juexueInfo.takeStep(1, () => {}),
    tell(juexueStage, count) {
      const zhaoshi = [{ zhaoshi: 1, level: 1, count }]
      client.receive(JuexueAnswer, { manuals: [{ juexueId: 1, juexueExp: 0, juexueStage, zhaoshi }] })
    },
  },
  'new experience of the mount, not by its pills': {
    find: () => gameData.upgSysTotalInfo.horseInfo.feeding,
    tell: (experience, pills) =>
      client.receive(HorseInfoAnswer, { stage: 1, level: 1, experience, neidanList: new Map([[1, pills]]) }),
  },
  'a lesson of the partner, not by locks': {
    find: () => gameData.upgSysTotalInfo.partnerInfo.learning,
    tell(lessons, locks) {
      const partner = { level: 1, experience: 0, neidanList: new Map(), skillList: [] }
      client.receive(PartnerInfoAnswer, { ...partner, lockGroupId: locks ? [1] : [] })
      if (lessons > 1) client.receive(PartnerLearnAnswer, { result: 0 })
    },
  },
  'a new entry time of the dungeon, not by the number of entries': {
    find: () => gameData.vipInfo.waitRequest,
    tell: (lastEnterTime, enterCount) =>
      client.receive(CopyEnterCountAnswer, {
        copyId: 1,
        lastEnterTime,
        enterCount,
        currentVipBuyCount: 0,
        userItemAddCount: 0,
      }),
  },
}

it.each(Object.entries(answers))('is answered by %s', (_, { find, ask = () => find().send(() => {}), tell }) => {
  tell(1, 0)
  ask()
  tell(1, 1)
  expect(find().isPending).toBe(true)
  tell(2, 1)
  expect(find().isPending).toBe(false)
})

it('a failed step of a manual is answered by the unchanged record of that manual', () => {
  const { juexueInfo } = gameData
  const tell = (juexueId: number) =>
    client.receive(JuexueAnswer, { manuals: [{ juexueId, juexueExp: 0, juexueStage: 9, zhaoshi: [] }] })
  for (const id of [1, 2]) tell(id)
  juexueInfo.takeStep(1, () => {})
  const seen = [2, 1].map((id) => {
    tell(id)
    return juexueInfo.stepRequest.isPending
  })
  expect(seen).toEqual([true, false])
})
