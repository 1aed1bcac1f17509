import './quizTrack.css'
import { PathImage } from '@/ui/pictures/PathImage'

interface QuizProgressProps {
  /** For each question so far, whether the answer was right. */
  answers: readonly boolean[]
  questionCount: number
}

/** The progress of a quiz: answered questions have their marks, and a flag stands at the current one. */
export function QuizProgressBar({ answers, questionCount }: QuizProgressProps) {
  const done = questionCount > 1 ? Math.min(answers.length / (questionCount - 1), 1) : 0
  return (
    <div className="quiz-track">
      <span>Start</span>
      <div className="way">
        <div className="done" style={{ width: `${done * 100}%` }} />
        {Array.from({ length: questionCount }, (_, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the number is the station's name
          <Station key={index} number={index + 1} answer={answers[index]} here={index === answers.length} />
        ))}
      </div>
      <span>End</span>
    </div>
  )
}

function Station({ number, answer, here }: { number: number; answer: boolean | undefined; here: boolean }) {
  if (answer !== undefined)
    return <PathImage className="station" path={`assets/x/images/${answer ? 'correct' : 'incorrect'}.webp`} />
  return (
    <b className="station" data-here={here}>
      {here && <PathImage path="assets/kiv/images/ic_test_flag.png" />}
      {number}
    </b>
  )
}
