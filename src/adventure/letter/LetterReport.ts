/** A present that a finished lesson has brought, such as a song. */
export interface ContentCard {
  type?: string | null
  name?: string | null
  coverImageUri?: string | null
}

/** The report on a lesson, for its letter. */
export interface LetterReport {
  /** The number of stars, from 0 to 4, in halves. */
  score?: number | null
  cardList?: readonly StudyReportCard[] | null
  sentenceList?: readonly { sentence?: string | null }[] | null
  rewordList?: readonly ContentCard[] | null
}

export interface StudyReportCard {
  name?: string | null
  imageUri?: string | null
}
