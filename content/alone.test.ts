import fs from 'node:fs'
import { syncBuiltinESMExports } from 'node:module'
import { tmpdir } from 'node:os'
import { expect, onTestFinished, test, vi } from 'vitest'
import { alone } from './alone'

test('reports a full disk, and works again when it has room', async () => {
  const folder = fs.mkdtempSync(`${tmpdir()}/alone-`)
  const lock = `${folder}/lock`
  const write = vi.spyOn(fs, 'writeFileSync').mockImplementationOnce(() => {
    // The file is created, but nothing fits into it.
    fs.writeFileSync(lock, '')
    throw Object.assign(new Error('The disk is full'), { code: 'ENOSPC' })
  })
  syncBuiltinESMExports()
  onTestFinished(() => {
    write.mockRestore()
    syncBuiltinESMExports()
    fs.rmSync(folder, { recursive: true })
  })
  await expect(alone(lock, async () => 'done')).rejects.toThrow('The disk is full')
  expect(await alone(lock, async () => 'done')).toBe('done')
})

test('ignores the lock of an ended process whose id is used again', async () => {
  const folder = fs.mkdtempSync(`${tmpdir()}/alone-`)
  onTestFinished(() => fs.rmSync(folder, { recursive: true }))
  fs.writeFileSync(`${folder}/lock`, String(process.pid))
  expect(await alone(`${folder}/lock`, async () => 'done')).toBe('done')
})
