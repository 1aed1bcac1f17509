/** Something that a finished lesson opens. */
export interface ContentCard {
  type?: string | null
  name?: string | null
  coverImageUri?: string | null
}

/** What was learnt in a lesson. */
export interface LetterReport {
  /** 0 to 4, in halves. */
  score?: number | null
  cardList?: readonly StudyReportCard[] | null
  sentenceList?: readonly { sentence?: string | null }[] | null
  rewordList?: readonly ContentCard[] | null
}

export interface StudyReportCard {
  name?: string | null
  imageUri?: string | null
}
