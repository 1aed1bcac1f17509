import { expect, test, vi } from 'vitest'
import { notesOfChild } from '@/core/user/childFolder'
import { files } from '@/platform/files'
import { network } from '@/platform/network'
import { appSettings } from '@/platform/settings'
import { retryPendingVoiceUploads, uploadEvaluatedRecording, uploadNameOf } from './voiceUploads'

test.each([
  ["7_12_It's a duck.", "7_12_It's a duck..mp3"],
  ['7_12_Can you swim?', '7_12_Can you swim.mp3'],
  ['7_hello.mp3', '7_hello.mp3'],
  ['../../settings', '_.._settings.mp3'],
  ['7_his/her', '7_his_her.mp3'],
])('the recording "%s" is stored as "%s"', (key, name) => {
  expect(uploadNameOf(key)).toBe(name)
})

test('what is read aloud without a network arrives with its score, also where the app ended right after it', async () => {
  const voicePath = '/recording.mp3'
  const kept = new Map<string, Blob>([[voicePath, new File(['hello'], 'recording.mp3')]])
  vi.spyOn(files, 'find').mockImplementation(async path => kept.get(path) as File | undefined)
  vi.spyOn(files, 'write').mockImplementation(async (path, content) => void kept.set(path, content))
  vi.spyOn(files, 'remove').mockImplementation(async path => void kept.delete(path))
  const nameIn = (folder: string) => (path: string) =>
    path.startsWith(`${folder}/`) ? path.slice(folder.length + 1) : []
  vi.spyOn(files, 'namesIn').mockImplementation(async folder => new Set([...kept.keys()].flatMap(nameIn(folder))))
  const line = vi.spyOn(globalThis, 'fetch').mockRejectedValue(new TypeError('Failed to fetch'))
  vi.spyOn(network, 'online', 'get').mockReturnValue(false)
  await uploadEvaluatedRecording({ voicePath, key: '7_12_Hello', lessonId: 12, score: 80 })
  // Settings reach the disk seconds later: here they are lost.
  appSettings.clear()

  line.mockImplementation(async () => Response.json({ status: 0, result: { token: 'once' } }))
  line.mockClear()
  // Two pages may ask for the uploads at the same time.
  await Promise.all([retryPendingVoiceUploads(), retryPendingVoiceUploads()])
  expect(line).toHaveBeenCalledTimes(2)
  const [question, upload] = line.mock.calls.map(([, asked]) =>
    Object.fromEntries(new URLSearchParams(`${asked?.body}`)),
  )
  expect(question).toMatchObject({ key: 'qyv_voices/7_12_Hello.mp3', lessonId: '12', score: '80' })
  expect([upload !== undefined, ...kept.keys()]).toEqual([true, voicePath])

  // A recording that has waited since before the app was updated.
  kept.set(`${notesOfChild(0)}/voices/7_12_Bye.mp3`, new File(['bye'], '7_12_Bye.mp3'))
  appSettings.set('0voice:7_12_Bye.mp3', '{"lessonId":12,"score":60}')
  line.mockClear()
  await retryPendingVoiceUploads()
  expect(`${line.mock.calls[0]?.[1]?.body}`).toContain('score=60')
  expect([...kept.keys()]).toEqual([voicePath])
})
