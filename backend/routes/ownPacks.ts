import { array, optional, picklist } from 'valibot'
import { type Album, albums, wordsOf } from '../content'
import { type Endpoints, forChild, Refusal } from '../http/endpoint'
import { text, whole } from '../http/fields'
import { hostOf } from '../http/hostOf'
import { paged, pageOf } from '../http/paging'
import type { Account, Present } from '../model/account'
import { dayOf } from '../model/days'
import { type FoundPack, isOpen, packById, packRecord, pickedPackId } from '../words/packs'
import { bringPresents, findShared, receive, shareCode } from '../words/presents'
import { dueWords } from '../words/rounds'
import { coversOn } from './wordPacks'

const house = { name: '林老师', headImageUrl: 'img_face_teacher' }

/**
 * The child's own packs: those that it has begun, the words that it has picked, and its presents. An album brings all
 * its packs.
 */
function ownPacks(child: Account): FoundPack[] {
  const presented = child.presents.filter(({ accepted }) => accepted).flatMap(packIdsOf)
  const picked = child.pickedWords.length ? [pickedPackId] : []
  const ids = new Set([...child.begunPacks.toReversed(), ...picked, ...presented])
  return [...ids].map(id => packById(id, child)).filter(pack => pack !== undefined)
}

/** The albums of the child's packs. Picked words and the packs of finished levels are in none. */
function ownAlbums(packs: FoundPack[]): Album[] {
  const found = packs.map(({ album }) => album).filter(album => album !== undefined)
  return [...new Set(found)]
}

function packIdsOf({ type, id }: Present): number[] {
  return type === 'pack' ? [id] : (albums.find(album => album.id === id)?.packs.map(pack => pack.id) ?? [])
}

const packsOf = (present: Present): FoundPack[] =>
  packIdsOf(present)
    .map(id => packById(id))
    .filter(pack => pack !== undefined)

function ownRecord(child: Account, found: FoundPack, covers: string) {
  const { albumId, learnedCount, ...record } = packRecord(child, found, covers)
  const giver = child.presents.find(present => packIdsOf(present).includes(found.pack.id))?.from ?? house
  return {
    ...record,
    ...giver,
    userWordPackId: found.pack.id,
    userWordAlbumId: albumId,
    learnedCount,
    progress: record.wordCount ? learnedCount / record.wordCount : 0,
    difficultyLevels: found.pack.difficultyLevels,
    // The pack of picked words can't be shared, as it means something to this child alone.
    reportShareId: found.pack.id === pickedPackId ? undefined : `${found.pack.id}`,
  }
}

function albumRecord(child: Account, album: Album, covers: string) {
  const present = child.presents.find(({ type, id }) => type === 'album' && id === album.id)
  return {
    userAlbumId: album.id,
    title: album.title,
    ...(present?.from ?? house),
    wordCount: new Set(album.packs.flatMap(({ wordIds }) => wordIds)).size,
    totalPackCount: album.packs.length,
    collectPackCount: album.packs.filter(pack => isOpen(child, { album, pack })).length,
    coverImageUrls: album.packs.slice(0, 4).map(({ id }) => `${covers}pack-${id}.webp`),
    reportShareId: `${album.id}`,
  }
}

function presentRecord(child: Account, present: Present, covers: string): object[] {
  const { logId, type, from = house } = present
  const packs = packsOf(present)
  const album = type === 'album' && packs[0]?.album
  if (!album) return packs.map(found => ({ ...ownRecord(child, found, covers), ...from, logId, type }))
  return [{ ...albumRecord(child, album, covers), ...from, logId, type }]
}

/** Endpoints for the child's own word packs. */
export const ownPackRoutes: Endpoints = {
  /** The pack that was learnt last; before there is one, the first pack of the present that waits. */
  'GET /v1/userWordPack/packHome': forChild({}, (child, _fields, { now }, request) => {
    bringPresents(child, now())
    const own = ownPacks(child)
    const firstPack = own[0] ?? child.presents.flatMap(packsOf)[0]
    const { studyMinutes, isUnlimitedTime, zhQuestions, answerAnalysis } = child.settings
    return {
      ...(firstPack && ownRecord(child, firstPack, coversOn(request))),
      reviewableCount: dueWords(child, dayOf(now())).length,
      packCount: own.length,
      albumCount: ownAlbums(own).length,
      zhQuestions,
      answerAnalysis,
      studyMinutes: isUnlimitedTime ? -1 : studyMinutes,
    }
  }),

  'GET /v1/userWordPack/page': forChild(
    { userAlbumId: optional(whole), ...paged(12) },
    (child, { userAlbumId, ...paging }, _services, request) => {
      const album = albums.find(({ id }) => id === userAlbumId)
      const packs = album ? album.packs.map(pack => ({ album, pack })) : ownPacks(child)
      return pageOf(
        packs.map(found => ownRecord(child, found, coversOn(request))),
        paging,
      )
    },
  ),

  'GET /v1/userWordAlbum/albumPage': forChild(paged(12), (child, parameters, _services, request) => {
    return pageOf(
      ownAlbums(ownPacks(child)).map(album => albumRecord(child, album, coversOn(request))),
      parameters,
    )
  }),

  /** The presents to show; each is shown until it is accepted. */
  'POST /v1/userWordPack/getPackAlbumPopups': forChild({}, (child, _fields, { now }, request) => {
    bringPresents(child, now())
    const waiting = child.presents.filter(({ accepted }) => !accepted)
    return waiting.flatMap(present => presentRecord(child, present, coversOn(request)))
  }),

  'POST /v1/userWordPack/addSelfChoiceWords': forChild({ wordIdList: array(text) }, (child, { wordIdList }) => {
    const picked = wordsOf({ wordIds: wordIdList }).map(({ id }) => id)
    child.pickedWords = [...new Set([...child.pickedWords, ...picked])]
    return 'success'
  }),

  'POST /v1/userWordPack/clickAccept': forChild({ logId: whole }, (child, { logId }) => {
    const present = child.presents.find(one => one.logId === logId)
    if (!present) throw new Refusal('没有这份礼物', 'COMM_ERR')
    present.accepted = true
  }),

  /** Takes what a friend shares, when the child has scanned the friend's poster. */
  'POST /v1/userWordPack/receive': forChild({ id: text }, (child, { id }, { accounts }) => {
    const shared = findShared(id, accounts)
    if (!shared) throw new Refusal('这份礼物已经不在了，请朋友再分享一次。', 'COMM_ERR')
    if (!receive(child, shared)) throw new Refusal('这些单词你已经有啦！', 'COMM_ERR')
  }),

  /** The address where a friend finds what the child shares. */
  'POST /v1/userWordPack/getShareUrl': forChild(
    { reportShareId: whole, shareType: picklist(['pack', 'album']) },
    (child, { reportShareId: id, shareType: type }, _services, request) => {
      const known = type === 'pack' ? id !== pickedPackId && packById(id) : albums.some(album => album.id === id)
      if (!known) throw new Refusal('这个单词包不能分享', 'COMM_ERR')
      return `${hostOf(request)}/gift?val=${type}&id=${shareCode(child, { type, id })}`
    },
  ),
}
