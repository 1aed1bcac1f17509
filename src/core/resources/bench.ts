import { files } from '@/platform/files'
import { appSubdirectory } from './appFolders'
import { LessonResourceStore } from './LessonResourceStore'
import { ResourceDatabase } from './ResourceDatabase'
import { PreviewResourceTableSchema } from './resourceTables'

const lessonId = 990_001
const table = new PreviewResourceTableSchema()

export const benches = [
  {
    name: 'files: a lesson that is on the device opens',
    async run() {
      const resourceList = Array.from({ length: 10 }, (_, index) => {
        const fileName = `${index}.webp`
        return { id: index, fileName, fileUrl: fileName, fileHash: `${index}` }
      })
      for (const row of resourceList) {
        await files.write(`${appSubdirectory(`Preview/${lessonId}`)}/${row.fileName}`, new Blob(['a picture']))
        await table.save({ ...row, lessonId, keyId: `${lessonId}_${row.fileName}` })
      }
      const lesson = { lessonId, lessonStages: [{}], resourceList }
      const figure = await bestOf(9, async () => {
        if (!(await LessonResourceStore.instance.loadLesson(lessonId, 'InTime', lesson))) throw new Error('not whole')
      })
      return { figure, against: 300, most: 1 }
    },
  },
  {
    name: 'files: one of ten thousand is looked up',
    async run() {
      await table.firstByKey('')
      await ResourceDatabase.query(
        `with recursive numbers(number) as (select 1 union all select number + 1 from numbers where number < 10000)
        insert or replace into PreviewResource (keyId, lessonId, fileName, fileUrl)
        select ? || number, ?, number, number from numbers`,
        [`${lessonId}_`, lessonId],
      )
      let next = 0
      const figure = await bestOf(101, async () => {
        next = (next + 7919) % 10_000
        if (!(await table.firstByKey(`${lessonId}_${next + 1}`))) throw new Error('not found')
      })
      await ResourceDatabase.query('delete from PreviewResource where lessonId = ?', [lessonId])
      return { figure, against: 5, most: 1 }
    },
  },
]

/** The fastest of so many times, in milliseconds: whatever else the machine does only ever adds. */
async function bestOf(times: number, action: () => Promise<void>): Promise<number> {
  const taken: number[] = []
  for (let time = 0; time < times; time++) {
    const started = performance.now()
    await action()
    taken.push(performance.now() - started)
  }
  return Math.min(...taken)
}
