import { readFileSync } from 'node:fs'
import { beforeEach, expect, it } from 'vitest'
import { app, gameData } from '../../src/core/app'
import { FashionClosetInfo } from '../../src/data/fashion/FashionClosetInfo'
import { TemplateList } from '../../src/data/tables/TemplateList'
import { COMMONSTATICTYPE } from '../../src/data/types/CommonStaticType'
import { GUIDECLICKTYPE } from '../../src/data/types/GuideClickType'
import { PROPERTYTYPE } from '../../src/data/types/PropertyType'
import { TRIGGEREVENTTYPE } from '../../src/data/types/TriggerEventType'
import type { SheetDescription } from '../../src/platform/engine/SheetDescription'
import { TestClient } from '../../test/client'
import { functionPreviews, triggerRows } from './screen'
import { type Story, story } from './story'

let client: TestClient
let outcomes: string[]
beforeEach(async () => {
  outcomes = []
  client = await TestClient.start()
  const read = (path: string) => readFileSync(`dist/content/${path}`)
  app.descriptionTable.init(read(app.resourcePaths.getDescriptionPath()))
  app.templateLoader.start(
    read(app.resourcePaths.getTemplatePath()),
    () => outcomes.push('complete'),
    (error) => outcomes.push(`${error}`),
  )
  client.seconds(1)
})

it('loads in the client, with rows in every table', () => {
  expect(outcomes).toEqual(['complete'])
  const { fileTemplateList, ...templates } = gameData.templates
  const lists = Object.entries(templates).filter(([, list]) => list instanceof TemplateList)
  expect(lists.filter(([, list]) => !list.recordCount).map(([name]) => name)).toEqual([])
  expect(gameData.randomNames?.getName(3).length).toBeGreaterThan(1)
  expect(gameData.wordFilter?.filterChatText('卖元宝代练')).toContain('*')
})

it('gives every item a picture of its own', () => {
  const { resourcePaths } = app
  const sheets = [1, 2, 3, 4, 5].map((sheet): SheetDescription => {
    return JSON.parse(readFileSync(`dist/content/res/imgs/icons/${sheet}.plist`, 'utf8'))
  })
  const named = new Map<string, Set<string>>()
  for (const { icon, iconSheet, name } of gameData.templates.itemTemplateList.records.values()) {
    const frame = sheets[iconSheet - 1]?.frames[resourcePaths.getGoodsIconFrame(icon)]
    const place = frame ? `${iconSheet}: ${frame.x} ${frame.y}` : 'none'
    // The best piece of a stage shares its picture with the others.
    named.set(place, (named.get(place) ?? new Set()).add(name.replace('绝世', '')))
  }
  expect([...(named.get('none') ?? [])]).toEqual([])
  expect([...named.values()].filter((names) => names.size > 1).map((names) => [...names])).toEqual([])
})

it('leads new roles from table to table', () => {
  const { templates } = gameData
  const first = templates.taskTemplateList.getTask(templates.taskTemplateList.getFirstTaskId())
  const npc = templates.npcTemplateList.getNpc(first?.acceptNpcId ?? 0)
  const map = templates.mapTemplateList.getMapTemplate(npc?.mapId ?? 0)
  expect([first?.minLevel, map?.mapId, npc?.getRandomChat()]).toEqual([1, 9002, expect.stringMatching(/[。？！]/)])
  expect(first?.getAcceptTalk()).toMatch(/。$/)
  const weapons = first?.awards.map(({ templateId }) => templates.itemTemplateList.getEquipTemplate(templateId))
  expect(weapons?.flatMap((weapon) => weapon?.name ?? [])).toEqual(['青竹长枪', '青竹重炮', '青竹角弓'])
})

it('has nothing to upgrade in the wardrobe of a new role', () => {
  const { fashionInfo } = gameData
  const isReady = (type: number, exp: number) => {
    fashionInfo.updateClosetInfo([new FashionClosetInfo({ type, level: 0, exp })])
    return fashionInfo.closetCanUpgrade(type)
  }
  const { style_Fashion, style_Garniture } = COMMONSTATICTYPE
  for (const type of [style_Fashion, style_Garniture])
    expect([isReady(type, 0), isReady(type, 100)]).toEqual([false, true])
})

it('a partner can be activated only while the window lists it', () => {
  const { fashionInfo, selfPlayerInfo, templates, upgSysTotalInfo } = gameData
  const { style_Partner } = COMMONSTATICTYPE
  selfPlayerInfo.careerLevel = 0
  const partners = templates.fashionTemplateList.getList(style_Partner) ?? []
  for (const { icon } of partners) client.give(Number(icon))
  const listed = upgSysTotalInfo.partnerInfo.getFashionTempIdList()
  const ready = partners.filter(({ templateId }) => fashionInfo.canActive(templateId, style_Partner))
  expect([ready.length > 1, ready.filter(({ templateId }) => !listed.includes(templateId))]).toEqual([true, []])
})

it('advertises looks with the battle power that they add', () => {
  const { fashionTemplateList, fashionUpTemplateList } = gameData.templates
  const added = (id: number) => PROPERTYTYPE.getTotalPower(fashionUpTemplateList.getItem(id, 0)?.attr ?? [])
  const looks = [...fashionTemplateList.records.values()]
  const wrong = looks.filter(({ templateId, stars }) => stars[1]?.fightValue !== added(templateId))
  expect(wrong.map(({ name }) => name)).toEqual([])
})

it('sends players only to places that are open to them', () => {
  const { taskTemplateList, mapTemplateList, ...templates } = gameData.templates
  const npcs = templates.npcTemplateList.records
  const isClosed = (level: number, mapId = 0) => (mapTemplateList.getMapTemplate(mapId)?.minLevel ?? 0) > level
  const tooEarly = [...taskTemplateList.records.values()].filter((task) => {
    const [target = 0] = task.targets[0] ?? []
    const places = [
      npcs.get(task.acceptNpcId)?.mapId,
      npcs.get(task.submitNpcId)?.mapId,
      templates.monsterTemplateList.records.get(target)?.homeMapId,
      templates.collectTemplateList.records.get(target)?.mapId,
    ]
    return places.some((mapId) => isClosed(task.minLevel, mapId))
  })
  expect(tooEarly.map(({ id, title }) => `${id} ${title}`)).toEqual([])
})

it('names the monsters to defeat and the finds to gather', () => {
  const { taskTemplateList, monsterTemplateList, collectTemplateList } = gameData.templates
  const misnamed = [...taskTemplateList.records.values()].filter(({ targets, targetContent }) => {
    const [target = 0] = targets[0] ?? []
    const { name = '' } = monsterTemplateList.records.get(target) ?? collectTemplateList.records.get(target) ?? {}
    return !targetContent.includes(name)
  })
  expect(misnamed.map(({ id, targetContent }) => `${id} ${targetContent}`)).toEqual([])
})

it('gives the moves of manuals other names than the skills of their cultivation', () => {
  const { juexueTemplateList, skillTemplateList, xiulianTemplateList } = gameData.templates
  const namesOf = (ids: readonly number[]) => new Set(ids.map((id) => skillTemplateList.getSkillName(id)))
  const moves = namesOf([...juexueTemplateList.records.values()].map((move) => move._skillGroupId))
  const skills = namesOf([...xiulianTemplateList.records.values()].flatMap((stage) => stage.activeSkillIds))
  expect([skills.size > 0, [...skills].filter((name) => !name || moves.has(name))]).toEqual([true, []])
})

it('announces no new function while a guide of the story points at something', () => {
  const levels = [...story.map(({ level }) => level), Number.POSITIVE_INFINITY]
  const covered = story.filter(({ level, after }: Story, i) => {
    return after && functionPreviews.some(({ endLevel }) => endLevel > level && endLevel <= (levels[i + 1] ?? level))
  })
  expect(covered.map(({ title }) => title)).toEqual([])
})

it('has a guide for every button that supports one', () => {
  const pressed = triggerRows.flatMap(({ triggers }) =>
    triggers.flatMap(({ eventType, params }) => (eventType === TRIGGEREVENTTYPE.guideClickBtn ? params : [])),
  )
  const buttons = Object.entries(GUIDECLICKTYPE).filter(([name]) => name.startsWith('CLICK_'))
  expect(buttons.filter(([, button]) => !pressed.includes(button)).map(([name]) => name)).toEqual([])
})
