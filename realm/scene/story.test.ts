import { expect, it } from 'vitest'
import { journey } from '../../content/tables/journey'
import { story } from '../../content/tables/story'
import { app, gameData } from '../../src/core/app'
import { NpcPanel } from '../../src/hud/dialogs/NpcPanel'
import { GuideClickMask } from '../../src/ui/overlays/GuideClickMask'
import type { TestClient } from '../../test/client'
import { seededChance } from '../HostileLink'
import { growTo } from '../testing/gifts'
import { TestRealm } from '../testing/TestRealm'
import { WholeClient } from '../testing/WholeClient'
import { sceneRoleOf } from './SceneRole'

/** Steps of the game between two looks at the screen, which is twice a second. */
const GLANCE = 10
/** In looks. The longest pause of the story itself is the time until a dead role revives. */
const TIMEOUT = 90
/** Looks after which the player closes a window: while the role does nothing, and while it fights. */
const SEEN = 20
const SEEN_IN_FIGHT = 40
/** The factor for the strength that equipment has given the role by this time. */
const EQUIPPED = 4
const ANYWHERE = { x: 5, y: 5 }
const FORGING = '百炼成钢'
const STRENGTHEN = '强 化'
const ARMING = '兵器在手'
const TAKE_UP = '装 备'

it('the story leads a new player, who only taps on dialogs, from the first to the last task', async () => {
  const host = await TestRealm.open({ random: seededChance(1) })
  const player = await WholeClient.inGame(host)
  let [beats, calm, covered] = [0, 0, 0]
  const currentTitle = () =>
    [...gameData.taskInfo.currentTasks.values()].find(({ template }) => template.groupId === 1)?.template.title[0]
  const look = (client: TestClient) => {
    if (++beats % GLANCE) return
    const dialog = client.nodes.find((node) => node instanceof NpcPanel)
    if (dialog) client.tap(dialog)
    const isGuided = client.nodes.some((node) => node instanceof GuideClickMask)
    if (isGuided) client.tapAt(ANYWHERE)
    const { isMoving, actionState } = app.sceneModule?.sceneInfo.roleList.selfRole ?? {}
    covered = app.layerManager.isPlayerBusy ? covered + 1 : 0
    // Open windows stop the role, and a dead role has to choose how to revive.
    const isSeen = covered > 0 && (calm > SEEN || covered > SEEN_IN_FIGHT)
    if (isSeen && actionState?.isAlive()) app.layerManager.topPanel?.dispose()
    else if (currentTitle() === FORGING && client.sees(STRENGTHEN).length) client.tapText(STRENGTHEN)
    else if (currentTitle() === ARMING && client.sees(TAKE_UP).length) client.tapText(TAKE_UP)
    const isBusy = isGuided || dialog || isMoving || actionState?.isCollecting || actionState?.isFighting()
    calm = isBusy ? 0 : calm + 1
    if (calm > TIMEOUT) throw new Error(`The role is stuck during ${currentTitle()}`)
  }
  const last = story.at(-1)?.title
  for (const { title } of story) {
    await player.playUntil((client) => {
      look(client)
      return currentTitle() === title
    })
  }
  const isOver = () => [...gameData.taskInfo.finishedTasks.values()].some(({ template }) => template.title[0] === last)
  const learnedMoves = () => gameData.juexueInfo.myJuexueList.get(1)?.zhaoshiList.size
  await player.playUntil((client) => {
    look(client)
    // The last thing that a guide leads to.
    return isOver() && learnedMoves()
  })

  // The results of the guides
  const { mailInfo, welfareInfo, furnaceInfo, petInfo, vipInfo } = player.act(() => gameData)
  expect({
    lettersWithGifts: mailInfo.mails.filter((mail) => mail.hasUntakenAttachment()).length,
    signed: welfareInfo.weekSignList.length,
    tempered: furnaceInfo.furnaceLevel,
    pets: petInfo.petList.size,
    patterns: [...furnaceInfo.longWenLst.values()].filter(({ itemTemplate }) => itemTemplate).length,
    essences: furnaceInfo.longWenJingHuaItemLst.length,
    isOnTrial: vipInfo.isVipExperience(),
  }).toEqual({ lettersWithGifts: 0, signed: 1, tempered: 1, pets: 1, patterns: 1, essences: 0, isOnTrial: true })

  const { role } = host.realm.playersInGame[0] ?? {}
  if (!role) throw new Error('The player is gone')
  for (const { title, level } of journey) {
    player.act(() => growTo(role, Math.max(role.level, level)))
    sceneRoleOf(role).attributeShare = EQUIPPED
    await player.playUntil((client) => {
      look(client)
      return currentTitle() === title
    })
  }
  await player.playUntil((client) => {
    look(client)
    return !currentTitle()
  })
})
