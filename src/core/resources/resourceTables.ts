import { array, type InferOutput, nullish, number, object, parse, string, union } from 'valibot'
import { debugLog } from '@/platform/log'
import { optionalNumber, optionalText } from '../net/fields'
import { TableSchema } from './ResourceDatabase'

/** When a file was made or changed, which nobody reads: some servers send milliseconds, others a text. */
export const fileDate = nullish(union([number(), string()]))

/** A file of a lesson, as the server lists it and as the device has it. */
export const previewResourceRow = object({
  id: optionalNumber,
  /** The row's key on the device: the lesson and the file name. */
  keyId: optionalText,
  lessonId: optionalNumber,
  resVersion: optionalNumber,
  createdDate: fileDate,
  updatedDate: fileDate,
  fileSize: optionalNumber,
  fileHash: optionalText,
  fileName: optionalText,
  /** The file's path on the resource hosts. */
  fileUrl: optionalText,
})
export type PreviewResourceRow = InferOutput<typeof previewResourceRow>

export class PreviewResourceTableSchema extends TableSchema {
  constructor() {
    super(
      'PreviewResource',
      `id integer, keyId text primary key, lessonId integer not null, resVersion integer, createdDate integer,
      updatedDate integer, fileSize integer, fileHash text, fileName text not null, fileUrl text not null`,
    )
  }

  async findByKey(keyId: string): Promise<PreviewResourceRow[]> {
    return parse(array(previewResourceRow), await this.query('select * from PreviewResource where keyId = ?', [keyId]))
  }

  async firstByKey(keyId: string): Promise<PreviewResourceRow | undefined> {
    return (await this.findByKey(keyId))[0]
  }

  /** Replaces the row with the same key. A row that can't be kept only costs another download. */
  async save(row: PreviewResourceRow): Promise<void> {
    const { id, keyId, lessonId, resVersion, createdDate, updatedDate, fileSize, fileHash, fileName, fileUrl } = row
    const values = [id, keyId, lessonId, resVersion, createdDate, updatedDate, fileSize, fileHash, fileName, fileUrl]
    try {
      await this.query(
        'insert or replace into PreviewResource values (?, ?, ?, ?, ?, ?, ?, ?, ?, ?)',
        values.map(value => value ?? null),
      )
    } catch (error) {
      debugLog(`db insert error ${error}`)
    }
  }
}

/** A file of a picture book or a card game. */
export const resourceFileRecord = object({
  id: optionalNumber,
  resVersion: optionalNumber,
  fileName: optionalText,
  /** The file's path on the resource hosts. */
  fileHash: optionalText,
  pictureBookId: optionalNumber,
})
export type ResourceFileRecord = InferOutput<typeof resourceFileRecord>

export class ResourceTableSchema extends TableSchema {
  constructor() {
    super(
      'Resource',
      `id integer primary key, resVersion integer not null, fileName text not null, fileHash text not null,
      pictureBookId integer not null`,
    )
  }

  async ofBook(pictureBookId: number): Promise<ResourceFileRecord[]> {
    const rows = await this.query('select * from Resource where pictureBookId = ?', [pictureBookId])
    return parse(array(resourceFileRecord), rows)
  }

  /**
   * Saves all records or none, each in the place of the row with the same id: half a book would look like a whole one.
   */
  async save(records: ResourceFileRecord[]): Promise<void> {
    await this.query(
      `insert or replace into Resource (id, resVersion, fileHash, fileName, pictureBookId)
      select value ->> 'id', value ->> 'resVersion', value ->> 'fileHash', value ->> 'fileName', value ->> 'pictureBookId'
      from json_each(?)`,
      [JSON.stringify(records)],
    )
  }

  /** The version of a book on this device; 0 where it isn't here. */
  async maxResVersion(pictureBookId: number): Promise<number> {
    const [row] = await this.query('select max(resVersion) version from Resource where pictureBookId = ?', [
      pictureBookId,
    ])
    return Number(row?.version ?? 0)
  }
}
