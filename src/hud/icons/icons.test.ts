import { beforeEach, describe, expect, it, vi } from 'vitest'
import { places } from '../../../content/tables/places'
import { TestClient } from '../../../test/client'
import { listen } from '../../../test/events'
import { app, gameData } from '../../core/app'
import { QUICKUSETYPE } from '../../data/types/CategoryType'
import { COPYTYPE } from '../../data/types/CopyType'
import { EVENTTYPE } from '../../data/types/EventType'
import { GUIDECLICKTYPE } from '../../data/types/GuideClickType'
import { ICONTYPE } from '../../data/types/IconType'
import { MODULETYPE } from '../../data/types/ModuleType'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { POPUPTYPE } from '../../data/types/PopUpType'
import { MovePathRequest, RideRequest } from '../../net/scene/walkMessages'
import type { SceneModule } from '../../scene/SceneModule'
import { UITabButtonII } from '../../ui/display/UITabButtonII'
import { NxBaseMainPanel } from '../../ui/panels/NxBaseMainPanel'
import { BaseIconView } from './BaseIconView'
import type { LocalIconController } from './LocalIconController'

const { bag, welfare, horse, rolePet, menuBottomBtn, menuUpBtn, afkBtn, exitBtn, recharge, openActivity } = ICONTYPE
const { HORSE_NEIDAN, CLUB_HONGBAO, FIRST_PAY, PAY_MONTHINVEST, CHENGJIU_ACTIVE } = POPUPTYPE

let client: TestClient
let scene: SceneModule
let icons: LocalIconController
/** Windows that were requested. */
let opened: unknown[]

beforeEach(async () => {
  client = await TestClient.onMap(places.town, { level: 80 })
  app.createMainPopTester()
  settle()
  scene = client.sceneModule
  icons = scene.panelController?.mainMenu2.localIconController as LocalIconController
  opened = []
  vi.spyOn(app.moduleManager, 'openModule').mockImplementation((...options) => void opened.push(options))
})

/** Waits until unfolded icons have reached their places. */
const settle = () => client.seconds(0.4)
function icon(type: number) {
  const view = icons.getIconViewByType(type)
  if (!(view instanceof BaseIconView)) throw new Error(`There is no icon ${type}`)
  return view
}
const tapIcon = (type: number) => client.tapAt(icon(type))
const isShown = (type: number) =>
  client.nodes.some(({ x, y, z }) => z === 1000 && x === icon(type).x && y === icon(type).y)
const isDotted = (type: number) =>
  client.nodes.some(({ x, y, z }) => z === 1005 && x === icon(type).x + 25 && y === icon(type).y + 25)
const isGlowing = (type: number) =>
  app.layerManager.hudEffectContainer.children.some(({ x, y }) => x === icon(type).x && y === icon(type).y)
const countDots = (kind: number, count: number) => app.mainPopTester?.setPopCount(kind, count)
async function enterDungeon(copyId: number) {
  gameData.copyInfo.copyId = copyId
  await client.enterMap(places.town)
  settle()
}

describe('function icons', () => {
  it('appear with their level, and their neighbours make room', () => {
    const row = () => [horse, rolePet].map((type) => icons.getIconViewByType(type) && icon(type).x)
    const { iconTemplate } = gameData.iconInfo.getList().find(({ type }) => type === horse) ?? {}
    expect(row()).toEqual([1244, 1170])
    Object.assign(iconTemplate ?? {}, { openLevel: 81 })
    gameData.iconInfo.updateAll()
    expect(row()).toEqual([undefined, 1244])
    gameData.selfPlayerInfo.level = 81
    gameData.iconInfo.updateItem(horse)
    expect(row()).toEqual([1244, 1170])
    Object.assign(iconTemplate ?? {}, { openLevel: 20 })
  })

  it.each<[type: number, ...how: unknown[]]>([
    [horse, MODULETYPE.horse],
    [rolePet, MODULETYPE.partner],
    [bag, MODULETYPE.bag],
    [ICONTYPE.dabao, MODULETYPE.boss],
    [ICONTYPE.leichong, MODULETYPE.vip, [PANELTABTYPE.openLeiChong]],
  ])('%i opens its window', (type, ...options) => {
    gameData.iconInfo.updateAll()
    icons.toggleFold(false)
    settle()
    tapIcon(type)
    expect(opened).toEqual([options])
  })

  it('appear only when their windows have tabs to show', () => {
    vi.mocked(app.moduleManager.openModule).mockRestore()
    const isBare = ({ type, openLevel }: { type: number; openLevel: number }) => {
      gameData.selfPlayerInfo.level = openLevel
      gameData.iconInfo.updateAll()
      if (icons.getIconViewByType(type)) icon(type).onClick()
      const hasWindow = client.nodes.some((node) => node instanceof NxBaseMainPanel)
      const hasTabs = client.nodes.some((node) => node instanceof UITabButtonII)
      app.layerManager.closeAllPanels()
      return hasWindow && !hasTabs
    }
    const rows = [...gameData.templates.iconTemplateList.records.values()]
    expect(rows.filter(isBare).map(({ type }) => type)).toEqual([])
  })
})

describe('open rows', () => {
  const open = () => {
    tapIcon(menuBottomBtn)
    settle()
  }

  it('replace the skills, and fold by themselves', () => {
    expect([horse, welfare, afkBtn].map(isShown)).toEqual([false, false, true])
    open()
    expect([horse, welfare, afkBtn].map(isShown)).toEqual([true, true, false])
    client.seconds(10)
    expect([horse, welfare, afkBtn].map(isShown)).toEqual([false, false, true])
  })
  it('stay open while the player uses them, and fold with a tap on the map', () => {
    open()
    tapIcon(horse)
    client.seconds(11)
    expect(isShown(horse)).toBe(true)
    client.tapAt({ x: 640, y: 300 })
    expect(isShown(horse)).toBe(false)
  })
  it('are not covered by offers to the player', () => {
    const item = client.give(110011)
    app.eventBus.announce(EVENTTYPE.show_betterEquipPanel, { type: QUICKUSETYPE.goods, id: item.id, item })
    open()
    expect(client.sees('使 用')).toHaveLength(1)
    tapIcon(ICONTYPE.juexue)
    expect(opened).toEqual([[MODULETYPE.juexue]])
  })
  it('can be open only at the top', () => {
    tapIcon(menuUpBtn)
    settle()
    expect([horse, welfare].map(isShown)).toEqual([false, true])
    tapIcon(menuUpBtn)
    expect(isShown(welfare)).toBe(false)
    tapIcon(menuUpBtn)
    client.seconds(11)
    expect(isShown(welfare)).toBe(false)
  })
  it('replace the exit of dungeons, all at once', async () => {
    await enterDungeon(COPYTYPE.COPY_EXP)
    expect([horse, welfare, menuUpBtn, exitBtn].map(isShown)).toEqual([false, false, false, true])
    open()
    expect([horse, welfare, menuUpBtn, exitBtn].map(isShown)).toEqual([true, true, true, false])
    await enterDungeon(0)
    expect([horse, welfare, menuUpBtn].map(isShown)).toEqual([false, false, true])
    expect(icons.getIconViewByType(exitBtn)).toBeUndefined()
  })
  it('are not shown in a fight between two players', async () => {
    await client.enterMap(places.sportsField)
    gameData.iconInfo.updateAll()
    settle()
    expect([menuBottomBtn, menuUpBtn, bag, horse, afkBtn].map(isShown)).toEqual([false, false, false, false, true])
  })
})

describe('a finger', () => {
  const walks = () => client.sent(MovePathRequest).length

  it.each<[way: number, wasRiding: boolean, walked: number, ridden: boolean[]]>([
    [100, false, 1, []],
    [101, false, 0, [true]],
    [-100, true, 1, []],
    [-101, true, 0, [false]],
  ])('that moves up by %i on foot or mounted: %s', (way, wasRiding, walked, ridden) => {
    gameData.upgSysTotalInfo.horseInfo.level = 1
    scene.sceneInfo.roleList.selfRole?.roleInfo.setRiding(wasRiding)
    client.press(640, 350)
    client.lift({ x: 640, y: 350 + way })
    expect([walks(), client.sent(RideRequest).map(({ isRiding }) => isRiding)]).toEqual([walked, ridden])
  })

  it('belongs to a zone of the screen while it stays inside', () => {
    const taps: number[] = []
    app.addTouchZone(9, 640, 300, 100, 50, () => taps.push(9))
    client.tapAt({ x: 690, y: 325 })
    client.press(640, 300)
    client.lift({ x: 691, y: 300 })
    expect([taps, walks()]).toEqual([[9], 0])
    app.removeTouchZone(9)
    client.tapAt({ x: 640, y: 300 })
    expect([taps, walks()]).toEqual([[9], 1])
  })

  it.each<[how: string, end: () => void]>([
    ['slides off', () => client.lift({ x: icon(bag).x + 41, y: icon(bag).y })],
    ['is taken away', () => client.lift()],
    [
      'stays on a removed icon',
      () => {
        const place = { x: icon(bag).x, y: icon(bag).y }
        icon(bag).dispose()
        client.lift(place)
      },
    ],
  ])('that %s presses no icon', (_how, end) => {
    client.press(icon(bag).x, icon(bag).y)
    end()
    client.tick()
    expect([opened, walks()]).toEqual([[], 0])
  })
})

describe('red dots', () => {
  it('are shown where something waits, without updating other icons', () => {
    const asked = vi.spyOn(BaseIconView.prototype, 'updatePaoPaoNum')
    countDots(HORSE_NEIDAN, 2)
    expect(asked.mock.contexts).toEqual([icon(horse), icon(menuBottomBtn)])
    expect(isDotted(menuBottomBtn)).toBe(true)
    tapIcon(menuBottomBtn)
    settle()
    expect([menuBottomBtn, horse, rolePet].map(isDotted)).toEqual([false, true, false])
    countDots(HORSE_NEIDAN, 0)
    expect(isDotted(horse)).toBe(false)
  })

  it('do not stay for the next role', () => {
    countDots(CLUB_HONGBAO, 1)
    icons.toggleFold(false)
    settle()
    expect(isDotted(ICONTYPE.club)).toBe(true)
    app.eventBus.announce(gameData.eventTypes.global_roleListShow)
    app.eventBus.announce(gameData.eventTypes.playerInfo_selfInfoUpdate)
    expect(isDotted(ICONTYPE.club)).toBe(false)
  })

  it('of achievements use the count of their data model', () => {
    icons.toggleFold(false)
    settle()
    vi.spyOn(gameData.achievementInfo, 'getAchieveActiveNum').mockReturnValue(3)
    app.eventBus.announce(gameData.eventTypes.pop_update, CHENGJIU_ACTIVE)
    expect(isDotted(ICONTYPE.achieve)).toBe(true)
  })

  it('of the recharge icon count the first reward until it is claimed', () => {
    icons.toggleFold(false)
    settle()
    countDots(PAY_MONTHINVEST, 1)
    expect(isDotted(recharge)).toBe(false)
    countDots(FIRST_PAY, 1)
    expect(isDotted(recharge)).toBe(true)
    countDots(PAY_MONTHINVEST, 0)
    vi.spyOn(gameData.openActivityInfo, 'isGotFirstChargeAward').mockReturnValue(true)
    gameData.openActivityInfo.updateActivityRecords([])
    expect(isDotted(recharge)).toBe(false)
    tapIcon(recharge)
    expect(opened).toEqual([[MODULETYPE.vip, [PANELTABTYPE.pay]]])
  })

  it('of activities count only those on offer, which are unfolded together', () => {
    icons.toggleFold(false)
    settle()
    const { openActivityInfo } = gameData
    vi.spyOn(openActivityInfo, 'getIsShowChongBangIcon').mockReturnValue(false)
    vi.spyOn(openActivityInfo, 'getIsShowOpenKuangHuanIcon').mockReturnValue(false)
    countDots(POPUPTYPE.COLLECTWORD, 1)
    expect(isDotted(openActivity)).toBe(false)
    countDots(POPUPTYPE.OPEN_SEVENDAY, 1)
    expect(isDotted(openActivity)).toBe(true)
    tapIcon(openActivity)
    expect(client.texts).toContain('七日登录')
    expect(client.texts).not.toContain('集字有礼')
    tapIcon(openActivity)
    expect(client.texts).not.toContain('七日登录')
    tapIcon(openActivity)
    client.tapText('七日登录')
    tapIcon(openActivity)
    expect(client.texts).toContain('七日登录')
    app.eventBus.announce(EVENTTYPE.global_dayUpdate)
    expect(client.texts).not.toContain('七日登录')
  })
})

it('a reminder glows until the first tap of the day', () => {
  const { everyDayCharge } = ICONTYPE
  icons.toggleFold(false)
  settle()
  app.mainPopTester?.perDayDic.set(POPUPTYPE.EVERYDAY_CHARGE_1, app.alertRemindKeys.EVERYDAY1)
  countDots(POPUPTYPE.EVERYDAY_CHARGE_1, 1)
  client.seconds(4)
  expect(isGlowing(everyDayCharge)).toBe(true)
  tapIcon(everyDayCharge)
  countDots(POPUPTYPE.EVERYDAY_CHARGE_1, 1)
  expect(isGlowing(everyDayCharge)).toBe(false)
})

describe('a new function', () => {
  const { guide_icon_move, sceneInfo_afkSwitch, common_resetGame } = EVENTTYPE
  const begin = () => app.eventBus.announce(guide_icon_move, [GUIDECLICKTYPE.FUN_ICON, horse, horse, 0])

  it('flies to its place, and the game continues', () => {
    const announced: unknown[] = []
    listen(announced, app.eventBus, sceneInfo_afkSwitch)
    begin()
    client.tick()
    expect(client.nodes.some(({ x, y, z }) => z === 1000 && Math.hypot(x - 640, y - 360) < 9)).toBe(true)
    client.seconds(2)
    expect([announced, isGlowing(horse)]).toEqual([[[sceneInfo_afkSwitch, true]], true])
    client.seconds(3)
    expect(isGlowing(horse)).toBe(false)
  })
  it.each([
    ['a new icon has joined', 20, 22],
    ['another icon has left', 22, 20],
  ])('lands beside its neighbour if %s its row meanwhile', (_, before, after) => {
    const { market, rank } = ICONTYPE
    gameData.selfPlayerInfo.setLevel(before)
    app.eventBus.announce(guide_icon_move, [GUIDECLICKTYPE.FUN_ICON, rank, 0, 0])
    client.tick()
    gameData.selfPlayerInfo.setLevel(after)
    client.seconds(2)
    expect(icon(market).x - icon(rank).x).toBe(74)
  })
  it('can be a skill whose button is replaced during the flight', () => {
    const announced: unknown[] = []
    listen(announced, app.eventBus, sceneInfo_afkSwitch)
    const pad = icons.getIcon(ICONTYPE.skillPad)
    const place = pad?.skillItemViews[1]?.getDisplayPos()
    app.eventBus.announce(guide_icon_move, [GUIDECLICKTYPE.SKILL_ICON, 1, 0, 0])
    client.tick(20)
    expect(pad?.skillItemViews[1]?.getDisplayPos()).not.toEqual(place)
    pad?.initSkillBtnList()
    client.seconds(2)
    expect([announced.length, pad?.skillItemViews[1]?.getDisplayPos()]).toEqual([1, place])
  })
  it('without a place lets the game continue at once', () => {
    const announced: unknown[] = []
    listen(announced, app.eventBus, sceneInfo_afkSwitch)
    app.eventBus.announce(guide_icon_move, [GUIDECLICKTYPE.FUN_ICON, 12345, 0, 0])
    expect(announced).toEqual([[sceneInfo_afkSwitch, true]])
  })
  it('does not arrive after a reset of the game', () => {
    const announced: unknown[] = []
    listen(announced, app.eventBus, sceneInfo_afkSwitch)
    begin()
    app.eventBus.announce(common_resetGame)
    client.seconds(2)
    expect(announced).toEqual([])
  })
})
