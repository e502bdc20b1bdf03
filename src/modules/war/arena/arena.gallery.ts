import { app, gameData } from '../../../core/app'
import { WarRankInfo } from '../../../data/war/WarRankInfo'
import { arrived } from '../../../gallery/arrived'
import { becomePlayer } from '../../../gallery/becomePlayer'
import { specimen } from '../../../gallery/gallery'
import { ArenaAnswer } from '../../../net/arena/arenaMessages'

const OWN = 2
const names = ['顾长风', '沈青梧', '欧阳惊鸿客', '叶孤鸿', '苏晚晴', '江上渔翁', '铁算盘', '小楼听雨', '柳三更']

type Answer = Partial<Parameters<typeof ArenaAnswer.write>[1]>

function enter(answer: Answer) {
  becomePlayer({ roleId: OWN, roleName: '沈青梧', level: 300, career: 2 })
  const players = names.map((name, i) => ({
    id: i + 1,
    index: i + 1,
    lv: 385 - 9 * i,
    touxianLv: i % 3 ? 18 - i : 0,
    power: i ? 1_286_400 - 83_750 * i : 2_000_000_000,
    name,
  }))
  const some = { restJoinNum: 7, addYBNum: 0, players: players.reverse(), myDuanWei: 2, myRank: 2, coolTime: 0 }
  gameData.manArenaInfo.applyUpdate(arrived(ArenaAnswer, { ...some, ...answer }))
}

const states: Record<string, Answer> = {
  ready: {},
  waiting: { restJoinNum: 0, myRank: 12_345, coolTime: 299, myDuanWei: 4 },
  'at the top': { restJoinNum: 10, myRank: 1, myDuanWei: 5 },
  nobody: { players: [], myRank: -1, myDuanWei: 1 },
}
for (const [name, answer] of Object.entries(states)) {
  specimen('ManArenaPanel', name, () => {
    enter(answer)
    app.panelManager.showPanel('ManArenaPanel')
  })
}
specimen('ManArenaBuyPanel', 'some', () => {
  enter({ restJoinNum: 0, addYBNum: 2 })
  app.panelManager.showPanel('ManArenaBuyPanel')
})
specimen('ManArenaMatchPanel', 'two players', () => {
  enter({})
  const own = new WarRankInfo({ name: '沈青梧', career: 2 })
  const opponent = new WarRankInfo({ name: '欧阳惊鸿客', career: 1, index: 3 })
  const { screenWidth, screenHeight } = gameData
  const options = { center: false }
  const panel = app.panelManager.showPanel('ManArenaMatchPanel', [own, opponent], options)
  panel?.setPosition(screenWidth / 2 - 400, screenHeight / 2 - 180)
})
