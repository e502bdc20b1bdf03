import { app, gameData } from '../../core/app'
import { RankItemInfo } from '../../data/rank/RankItemInfo'
import { RankType } from '../../data/rank/RankType'
import { row } from '../../data/tables/templateFile'
import { MODULETYPE } from '../../data/types/ModuleType'
import { arrived } from '../../gallery/arrived'
import { becomePlayer } from '../../gallery/becomePlayer'
import { specimen } from '../../gallery/gallery'
import { RankListAnswer } from '../../net/rank/rankMessages'

const OWN = 2
const players = ['顾长风', '沈青梧', '柳三更', '叶孤鸿', '苏晚晴', '江上渔翁', '铁算盘', '小楼听雨', '欧阳惊鸿客']

const ranking = (name: string, type: number, worth?: (place: number) => number) =>
  specimen('RankPanel', name, () => {
    becomePlayer({ roleId: OWN, roleName: '沈青梧', clubName: '听雨楼', level: 300, touXian: 9, fightValue: 1_202_650 })
    const rows = (worth ? players : []).map((roleName, i) => {
      const rank = i + 1
      const career = 1 + (i % 3)
      const careerLevel = 3 - Math.floor(i / 3)
      const touxian = Math.max(0, 18 - 3 * i)
      const person = { rank, roleId: rank, serverId: 1, roleName, career, careerLevel, touxian, level: 400 - i }
      return row(RankItemInfo, { ...person, valueStr: i % 4 === 3 ? '' : '一二三四五', valueInt: worth?.(rank) })
    })
    app.moduleManager.openModule(MODULETYPE.rank)
    gameData.rankInfo.updateRankList(
      arrived(RankListAnswer, row(RankListAnswer, { type, ownRank: worth ? OWN : 0, page: 1, rows })),
    )
  })
ranking('power', RankType.zhanli, (place) => 99_999_999 - 1_234_567 * place)
ranking('nobody yet', RankType.zhanli)
