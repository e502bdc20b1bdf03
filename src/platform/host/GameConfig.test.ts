import { expect, test } from 'vitest'
import { makeGameConfig } from './GameConfig'

test('adds the host to addresses unless they are complete URLs', () => {
  const config = makeGameConfig({ host: 'https://op.example/', payUrl: 'https://pay.example/' })
  config.setAgentId(7)
  expect(config.agentId).toBe(7)
  expect(config.loginUrl).toBe('https://op.example/game/login_')
  expect(config.payUrl).toBe('https://pay.example/')
  expect(config.getServerUrl('慕 白')).toBe(
    'https://op.example/game/api/get_server.php?agent_id=7&user_name=%E6%85%95%20%E7%99%BD',
  )
  expect(config.getServerUrl('')).toMatch(/=guest$/)
})
