import { beforeEach, describe, expect, it } from 'vitest'
import type { GameData } from '../../app/GameData'
import { setGameData } from '../../core/app'
import { type Platform, setPlatform } from '../../platform/Platform'
import { SkillLevelInfo } from './SkillLevelInfo'
import { TemplateRegistry } from './TemplateRegistry'
import { fill, row } from './templateFile'

let templates: TemplateRegistry
let present: string[]

beforeEach(() => {
  templates = new TemplateRegistry()
  present = []
  setPlatform({ files: { exists: (path: string) => present.includes(path) } } as unknown as Platform)
  setGameData({
    templates,
    screenWidth: 1280,
    screenHeight: 720,
    gameConfig: {},
    canDownloadExtPack: () => true,
  } as unknown as GameData)
})

describe('an action', () => {
  it('repeats its pictures and names them by part, facing and career', () => {
    const layerIndexs = [
      [3, 1],
      [1, 99],
    ]
    fill(templates.actionTemplateList, [
      { id: 1, frameNumbers: [7, 12, 7], repeat: 2, layerIndexs },
      { id: 2, frameNumbers: [5], repeat: 0 },
      { id: 3, frameNumbers: [] },
    ])
    const action = templates.actionTemplateList.getActionTemplate(1)
    expect(action?.frames).toEqual([7, 7, 12, 12, 7, 7])
    expect(action?.pics).toEqual([7, 12])
    expect(action?.getFrameName(0, 8, 'abc', 2)).toBe('abc_0507.png')
    expect(action?.getFrameName(0, 3, 'abc', 2)).toBe('abc_2507.png')
    expect(action?.getFrameName(2, 3, 'abc', '')).toBe('abc_2012.png')
    expect(action?.getFrameZIndexs(0, 8)).toEqual([4, 5, 1, 3, 2])
    expect(action?.getFrameZIndexs(4, 1)).toEqual([2, 3, 1, 4, 5])
    expect(action?.getFrameZIndexs(2, 1)).toBeUndefined()
    expect(action?.getFrameZIndexs(6, 1)).toBeUndefined()
    expect(templates.actionTemplateList.getActionTemplate(2)?.frames).toEqual([5])
    expect(templates.actionTemplateList.getActionTemplate(3)).toBeUndefined()
  })
})

describe('a figure', () => {
  const actionRows = [
    [1, 301, 2, 1],
    [2, 302],
    [5, 305, 4, 0, 3],
  ]
  it.each([
    [1, 3, false, 'rider_2_1'],
    [1, 8, false, 'rider_2_0'],
    [1, 0, false, 'rider_2'],
    [2, 3, true, 'glow'],
    [5, 3, false, 'rider_4'],
    [9, 3, false, ''],
    [-1, 3, false, ''],
    [undefined, 3, false, ''],
  ])('returns the sheet of action %s, facing %i', (action, facing, isEffect, sheet) => {
    fill(templates.figureTemplateList, [{ id: 1, resName: 'rider', effectRes: 'glow', actionRows }])
    const figure = templates.figureTemplateList.getFigureTemplate(1)
    expect(figure?.getActionResPath(action, facing, isEffect)).toBe(sheet)
  })

  it('is replaced by its substitute until its pack is downloaded', () => {
    fill(templates.figureTemplateList, [
      { id: 1, resName: 'dragon', substituteFigureId: 2, _kuoZhanPkgPath: '4', figureScaleX: 1.2 },
      { id: 2, resName: 'snake', figureScaleX: 1, effectRes: '0' },
      { id: 3, resName: 'crane', substituteFigureId: 99, _kuoZhanPkgPath: '4' },
    ])
    const [dragon, , crane] = [1, 2, 3].map((id) => templates.figureTemplateList.getFigureTemplate(id))
    expect([dragon?.getResName(), dragon?.getEffectResName(), dragon?.getScaleX()]).toEqual(['snake', 'snake', 1])
    expect(crane?.getResName()).toBe('crane')
    present.push('res/figure4')
    expect([dragon?.getResName(), dragon?.getScaleX()]).toEqual(['dragon', 1.2])
  })
})

describe('expansion packs', () => {
  it('are ordered like the table, and are required from a level on', () => {
    const packs = templates.kuoZhanTemplateList
    fill(packs, [
      { endLevel: 10, mapNumbers: [1, 2], figureNumbers: [5] },
      { endLevel: 30, figureNumbers: [6] },
      { endLevel: 20 },
    ])
    expect(packs.allPkgNames).toEqual(['map1', 'map2', 'figure5', 'figure6'])
    expect(packs.recordsInOrder.map(({ mEndIndex, fEndIndex }) => [mEndIndex, fEndIndex])).toEqual([
      [1, 2],
      [2, 3],
      [3, 3],
    ])
    expect(packs.getNeedDownloadInfo(5)).toBeUndefined()
    expect(packs.getNeedDownloadInfo(25)?.endLevel).toBe(20)

    expect(packs.getExsitPkgStr(true, 0, 9)).toBe('没有下载到任何包')
    present.push('res/map1', 'res/figure5')
    expect([packs.getCurLoadLevel(), packs.getCurLoadName()]).toEqual([1, 'map2'])
    expect(packs.getExsitPkgNames(false)).toEqual(['map2', 'figure6'])
    expect(packs.getExsitPkgStr(true, 0, 9)).toBe(',map1,figure5')
    expect(packs.getExsitPkgStr(true, 5, 9)).toBe(',figure5')
    present.push('res/map2', 'res/figure6')
    expect(packs.getCurLoadName()).toBe('完成')
  })
})

describe('a step of the guide', () => {
  it.each([
    [1, 1, 1, 100, 50, 0],
    [2, 2, 2, 740, 670, -90],
    [3, 2, 4, 1180, 670, -270],
    [0, 0, 0, 0, 0, 0],
  ])('is placed relative to the sides %i and %i', (posXtype, posYtype, rotateType, x, y, degrees) => {
    fill(templates.newlyGuideEffTemplateList, [{ id: 5, posXtype, posYtype, rotateType, x: 100, y: 50 }, { id: 7 }])
    fill(templates.guideEffectGroupTemplateList, [{ id: 1, effectIds: [7, 9, 5] }])
    const effects = templates.guideEffectGroupTemplateList.getTemplate(1)?.effInfos
    expect(effects?.map(({ id }) => id)).toEqual([7, 5])
    expect(effects?.[1]?.getDisplayPos()).toEqual({ x, y })
    expect(effects?.[1]?.getRotate()).toBe(degrees)
  })
})

describe('a skill', () => {
  it('returns the values of its levels as lists, and clones for single levels', () => {
    const levels = [
      { level: 1, descArgs: '5,6' },
      { level: 3, descArgs: '7,8' },
    ].map((values) => row(SkillLevelInfo, values))
    fill(templates.skillTemplateList, [{ templateId: 9, castEffectFrame: 30, repelFrame: 10, levels }])
    const skill = templates.skillTemplateList.getSkill(9)
    expect(skill?.curLevelList).toEqual([1, 3])
    expect(skill?.descArgs).toEqual(['5,6', '7,8'])
    expect(skill?.getMaxFrameCount()).toBe(10)
    const clone = skill?.getClone()
    if (clone) clone.level = 3
    expect([clone?.templateId, clone?.level, skill?.level]).toEqual([9, 3, 1])
  })

  it('belongs to one career or to all', () => {
    const skills = templates.skillTemplateList
    expect([0, 1, 3, 4].map((career) => skills.getSkillListByCareer(career)[0])).toEqual([4112, 4112, 4132, 4112])
    expect([skills.getDefaultSkillId(2), skills.getBigSkillByCareer(3)]).toEqual([4502, 4203])
    expect([4605, 6003, 4501].map((id) => skills.isSceneSkill(id))).toEqual([true, true, false])
    expect(skills.getCopySkillList(0)).toBeUndefined()
  })
})
