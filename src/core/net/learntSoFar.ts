/** Where the server tells what the child has learnt and earned: whatever it does changes that. */
export const learntSoFar: readonly string[] = [
  // Its days
  '/v1/home/challengeCalendar',
  '/v1/userLearningLog/getLastDaysLogs',
  // What came of its lessons
  '/v1/lesson/studyNewStatus',
  '/v1/lesson/studyReport',
  '/v1/lesson/studyReportList',
  '/v1/stuLesson2/getCourserReport',
  '/v1/question/weakPoints',
  '/v1/stuQuiz/queryResults',
  // Its words
  '/v1/userWordPack/packList',
  '/v1/userWordPack/packHome',
  '/v1/userWordPack/page',
  '/v1/userWordPack/wordList',
  '/v1/srs/getSrsRecordList',
  // Cards, coins and gems
  '/v1/stuCard/page',
  '/v1/newStuCard/page',
  '/v1/newStuCard/getGameCard',
  '/v1/integralGoods/getIntegralLog',
  '/v1/srsProfile/getSettings',
  '/v1/beatWords/getSettings',
  // Its place in the rankings
  '/v1/stuWeekScore/rank',
  '/v1/stuWeekScore/myRanking',
  '/v1/clazz/rank',
  '/v1/stuStudyInfo/rank',
  '/v1/stuStudyInfo/clazzRankStar',
  '/v1/stuStudyInfo/clazzRankBadge',
  '/v1/stuStudyInfo/clazzRankBadge2',
  '/v1/stuStudyInfo/clazzRankBadge3',
]
