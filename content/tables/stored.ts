import { RankedPropertyTemplateInfo } from '../../src/data/tables/RankedPropertyTemplateInfo'
import { RankRewardTemplateInfo } from '../../src/data/tables/RankRewardTemplateInfo'
import { TypeLevelPropertyTemplateInfo } from '../../src/data/tables/TypeLevelPropertyTemplateInfo'
import { TypePropertyTemplateInfo } from '../../src/data/tables/TypePropertyTemplateInfo'
import { bound } from './currencies'
import { attack, life } from './properties'
import { grown, rows, upTo } from './rows'

// Tables that the client loads but does not use. A few rows serve as examples

export const typeLevels = rows(
  TypeLevelPropertyTemplateInfo,
  upTo(5).map((level) => ({ level, type: 1, propertyList: grown({ [life]: 50 }, level), values: [level] })),
)
export const rankedProperties = rows(
  RankedPropertyTemplateInfo,
  ['铜', '银', '金'].map((name, i) => {
    const rank = i + 1
    return {
      id: rank,
      type: 1,
      name: `${name}牌`,
      icon: `${rank}`,
      rank,
      propertyValues: grown({ [attack]: 10 }, rank),
    }
  }),
)
export const typeProperties = rows(
  TypePropertyTemplateInfo,
  upTo(3).map((id) => ({ id, type: 1, values: [id], propertyList: grown({ [life]: 100 }, id) })),
)
export const rankRewards = rows(
  RankRewardTemplateInfo,
  upTo(3).map((rank) => ({ id: rank, rank, rows: [[bound, 100 - rank * 20]] })),
)
