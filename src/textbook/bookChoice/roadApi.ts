import { object, string } from 'valibot'
import { formApi } from '@/core/net/api'
import { listOf } from '@/core/net/listOf'

const names = listOf(string())
const books = listOf(object({ gradeVolume: string(), fullShortname: string() }))

/** Fetches the names of all publishers, or of one publisher's series. */
export const fetchNames = (publisher = '') =>
  formApi.get('/v1/book/list', { publisher, series: '' }, { result: names, loading: false })

export const fetchBookList = (publisher: string, series: string) =>
  formApi.get('/v1/book/list', { publisher, series }, { result: books, loading: false })
