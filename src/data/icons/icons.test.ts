import { beforeEach, expect, test } from 'vitest'
import type { GameData } from '../../app/GameData'
import { gameData, setGameData } from '../../core/app'
import type { EventOf } from '../../core/GameEvent'
import { EVENTTYPE } from '../types/EventType'
import { ICONTYPE } from '../types/IconType'
import { IconActivityItemInfo } from './IconActivityItemInfo'
import { IconInfo } from './IconInfo'

const { transfer, leichong, buyCloud, everyDayCharge, openActivity, shop, war } = ICONTYPE
const no = () => false

let icons: IconInfo
let now: number
let isOffered: boolean

beforeEach(() => {
  now = 1000
  isOffered = true
  const types = [leichong, shop, war, transfer, buyCloud, everyDayCharge, openActivity].sort((a, b) => a - b)
  const records = new Map<number, object>(types.map((type) => [type, { type, openLevel: 20, icon: `${type}.png` }]))
  setGameData({
    eventTypes: EVENTTYPE,
    selfPlayerInfo: { level: 70 },
    serverTime: { getOpenServerDay: () => 1, getServerTimeSec: () => now },
    zhuanZhiInfo: { isSceneIconShow: () => true },
    openActivityInfo: {
      openCloudBuyInfo: { isInOpenDay: no },
      getIsShowChongBangIcon: no,
      getIsShowOpenKuangHuanIcon: no,
      getIsShowSevenDayIcon: () => true,
      getIsShowOpenQYSG: no,
      isLeiChongOffered: () => isOffered,
    },
    templates: {
      iconTemplateList: { records, getTempItemInfo: (type: number) => records.get(type) },
      activityTimeTemplateList: { getInfo: (type: number) => (type === war ? {} : undefined) },
    },
  } as unknown as GameData)
  icons = new IconInfo()
  icons.init()
})

const shown = () => icons.getList().filter((icon) => icon.canShow())

test('shows an icon from its level on, while its feature has something to offer', () => {
  expect(shown().map(({ type }) => type)).toEqual([shop, transfer, war, leichong, openActivity])
  isOffered = false
  expect(shown().map(({ type }) => type)).not.toContain(leichong)
  Object.assign(gameData.selfPlayerInfo ?? {}, { level: 19 })
  expect(shown()).toEqual([])
})

test("the icon of an activity follows the activity's state and announces changes", () => {
  const announced: unknown[] = []
  const note = ({ data }: EventOf<'sceneIconInfo_Single_Update'>) =>
    announced.push(data instanceof IconActivityItemInfo && data.getLeftSec())
  icons.addEventListener(EVENTTYPE.sceneIconInfo_Single_Update, note, announced)
  icons.updateItem(war, [ICONTYPE.start, 90])
  now += 30
  icons.updateItem(war)
  expect(announced).toEqual([90, 60])
  icons.updateItem(war, [ICONTYPE.end, 0])
  expect(shown().map(({ type }) => type)).not.toContain(war)
})
