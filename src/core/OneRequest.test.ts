import { afterEach, beforeEach, expect, it } from 'vitest'
import { TestClient } from '../../test/client'
import { HeartbeatAnswer } from '../net/common/commonMessages'
import { OneRequest } from './OneRequest'

let client: TestClient
let request: OneRequest
let sent: number
beforeEach(async () => {
  client = await TestClient.inGame()
  request = new OneRequest()
  sent = 0
})
afterEach(() => client.dispose())

const send = () => {
  request.send(() => sent++)
  return sent
}

it('waits for as long as the server is silent, but not for one that has said other things since', () => {
  expect([send(), send()]).toEqual([1, 1])
  client.seconds(20)
  expect(send()).toBe(1)
  client.receive(HeartbeatAnswer, {})
  expect([send(), send()]).toEqual([2, 2])
  request.answered()
  expect(send()).toBe(3)
})
