import { beforeEach, expect, it } from 'vitest'
import { journey } from '../../content/tables/journey'
import { story } from '../../content/tables/story'
import { app, gameData } from '../../src/core/app'
import { NpcPanel } from '../../src/hud/dialogs/NpcPanel'
import { GuideClickMask } from '../../src/ui/overlays/GuideClickMask'
import type { TestClient } from '../../test/client'
import { giveTask } from '../task/tasks'
import { give, growTo } from '../testing/gifts'
import { TestRealm } from '../testing/TestRealm'
import { WholeClient } from '../testing/WholeClient'
import { sceneRoleOf } from './SceneRole'

/** Steps of the game between two looks at the screen, which is twice a second. */
const GLANCE = 10
/** In looks. The longest pause of the story itself is the time until a dead role revives. */
const TIMEOUT = 90
/** The player closes a window after looking at it this often while the role does nothing. */
const SEEN = 20
/** The player closes a window after looking at it this often while the role fights. */
const SEEN_IN_FIGHT = 40
/** The factor for the strength that equipment has given the role by this time. */
const EQUIPPED = 4
const ANYWHERE = { x: 5, y: 5 }
const FORGING = '百炼成钢'
const STRENGTHEN = '强 化'
const ARMING = '兵器在手'
const TAKE_UP = '装 备'
const VOYAGE = '听潮湾'
const PET_TREAT = 140001

/** A player who only taps on dialogs, does what guides show, and closes windows. */
class Follower {
  private beats = 0
  private calm = 0
  private covered = 0

  constructor(private readonly player: WholeClient) {}

  get title() {
    return [...gameData.taskInfo.currentTasks.values()].find(({ template }) => template.groupId === 1)?.template
      .title[0]
  }
  /** Plays until a condition is true. */
  playUntil(isTrue: () => unknown) {
    return this.player.playUntil((client) => {
      this.look(client)
      return isTrue()
    })
  }
  private look(client: TestClient) {
    if (++this.beats % GLANCE) return
    const dialog = client.nodes.find((node) => node instanceof NpcPanel)
    if (dialog) client.tap(dialog)
    const isGuided = client.nodes.some((node) => node instanceof GuideClickMask)
    if (isGuided) client.tapAt(ANYWHERE)
    const { isMoving, actionState } = app.sceneModule?.sceneInfo.roleList.selfRole ?? {}
    this.covered = app.layerManager.isPlayerBusy ? this.covered + 1 : 0
    // Open windows stop the role, and a dead role has to choose how to revive.
    const isSeen = this.covered > 0 && (this.calm > SEEN || this.covered > SEEN_IN_FIGHT)
    if (isSeen && actionState?.isAlive()) app.layerManager.topPanel?.dispose()
    else if (this.title === FORGING && client.sees(STRENGTHEN).length) client.tapText(STRENGTHEN)
    else if (this.title === ARMING && client.sees(TAKE_UP).length) client.tapText(TAKE_UP)
    const isBusy = isGuided || dialog || isMoving || actionState?.isCollecting || actionState?.isFighting()
    this.calm = isBusy ? 0 : this.calm + 1
    if (this.calm > TIMEOUT) throw new Error(`The role is stuck during ${this.title}`)
  }
}

let host: TestRealm
let player: WholeClient
let follower: Follower
beforeEach(async () => {
  host = await TestRealm.open()
  player = await WholeClient.inGame(host)
  follower = new Follower(player)
})

/** Lets the player continue the story with this task, as if everything before were done. */
function resumeTask(title: string) {
  const { newestRole: role, realm } = host
  const all = [...realm.templates.taskTemplateList.records.values()]
  const task = all.find((task) => task.title[0] === title)
  const before = all.find(({ id }) => id === task?.preTaskIds[0])
  if (!role.player || !task || !before) throw new Error(`${title} does not continue a story`)
  // Otherwise each feature of the levels before would introduce itself.
  player.act(() => Object.assign(gameData, { knownLevel: task.minLevel }))
  growTo(role, task.minLevel)
  giveTask(role.player, before)
  // The client goes on to the next task by itself.
  player.act(() => app.selfDataMessageSender.sendSubmitTask(before.id))
}

it.each([
  ['the player', 0],
  ["the player's dog", 1],
])('the story stays on the map until %s has picked up the loot', async (_, dogs) => {
  const { newestRole: role } = host
  give(role, PET_TREAT, dogs)
  player.act(() => {
    app.petMessageSender.callPet(1)
    app.petMessageSender.petInThePlay(1)
  })
  resumeTask('夜探寨门')
  await follower.playUntil(() => [...sceneRoleOf(role).scene.drops].length)
  const { scene } = sceneRoleOf(role)
  await follower.playUntil(() => sceneRoleOf(role).scene !== scene)
  expect([...scene.drops].filter(({ ownerId }) => ownerId === role.roleId)).toEqual([])
})

// Three tests, because one would take too long on a busy machine.

it('the story leads a new player, who only taps on dialogs, to the sea', async () => {
  for (const { title } of story) {
    await follower.playUntil(() => follower.title === title)
    if (title === VOYAGE) break
  }
  const { mailInfo, welfareInfo, furnaceInfo } = player.act(() => gameData)
  expect({
    lettersWithGifts: mailInfo.mails.filter((mail) => mail.hasUntakenAttachment()).length,
    signed: welfareInfo.weekSignList.length,
    tempered: furnaceInfo.furnaceLevel,
  }).toEqual({ lettersWithGifts: 0, signed: 1, tempered: 1 })
})

it('the story leads the player over the sea and to its last task', async () => {
  resumeTask(VOYAGE)
  const last = story.at(-1)?.title
  const isOver = () => [...gameData.taskInfo.finishedTasks.values()].some(({ template }) => template.title[0] === last)
  const learnedMoves = () => gameData.juexueInfo.myJuexueList.get(1)?.zhaoshiList.size
  // The last thing that a guide leads to.
  await follower.playUntil(() => isOver() && learnedMoves())

  // The results of the guides
  const { furnaceInfo, petInfo, vipInfo } = player.act(() => gameData)
  expect({
    pets: petInfo.petList.size,
    patterns: [...furnaceInfo.longWenLst.values()].filter(({ itemTemplate }) => itemTemplate).length,
    essences: furnaceInfo.longWenJingHuaItemLst.length,
    isOnTrial: vipInfo.isVipExperience(),
  }).toEqual({ pets: 1, patterns: 1, essences: 0, isOnTrial: true })
})

it('the journey leads the player on from land to land', async () => {
  resumeTask(journey[0].title)
  for (const { title, level } of journey) {
    player.act(() => growTo(host.newestRole, Math.max(host.newestRole.level, level)))
    sceneRoleOf(host.newestRole).attributeShare = EQUIPPED
    await follower.playUntil(() => follower.title === title)
  }
  await follower.playUntil(() => !follower.title)
})
