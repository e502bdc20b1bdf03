import { beforeEach, expect, it } from 'vitest'
import { places } from '../../../content/tables/places'
import { TestClient } from '../../../test/client'
import { COPYTYPE } from '../../data/types/CopyType'
import { MODULETYPE } from '../../data/types/ModuleType'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { CopyModulePanel } from './CopyModulePanel'
import { CopyBuyNumPanel } from './entries/CopyBuyNumPanel'

const { copyBuyNum, copySingleGroup, copyMultiGroup } = PANELTABTYPE

let client: TestClient
beforeEach(async () => {
  client = await TestClient.onMap(places.town, { level: 300 })
})

const open = (...data: number[]) => client.open(MODULETYPE.copy, ...data)
/** The open group. */
const group = () => client.nodes.find((node) => node instanceof CopyModulePanel)?.getCurrentTabPanel()?.tabId

it('opens the group of the requested dungeon', () => {
  open()
  expect(group()).toBe(copySingleGroup)
  open(copyBuyNum, COPYTYPE.COPY_WYMS)
  expect(group()).toBe(copyMultiGroup)
  // The trial's tab id differs from its dungeon id.
  open(copyBuyNum, COPYTYPE.COPY_SHILIAN)
  expect(group()).toBe(copySingleGroup)
})

it('a popup keeps its dungeon when another one is requested', () => {
  const popups = () => client.nodes.filter((node) => node instanceof CopyBuyNumPanel)
  open(copyBuyNum, COPYTYPE.COPY_WYMS)
  const [popup] = popups()
  expect(popup).toBeDefined()
  open(copyBuyNum, COPYTYPE.COPY_EXP)
  expect([popups(), group()]).toEqual([[popup], copySingleGroup])
  popup?.dispose()
  open(copyBuyNum, COPYTYPE.COPY_EXP)
  expect(popups()).toHaveLength(1)
})
