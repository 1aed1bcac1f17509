/*
 * Opens a popup with the goals from a course's description, which the caller must already have
 * loaded. Goals sorts the texts into four sections and decides for each whether it has anything to
 * show; Goal draws the section or leaves it out. The back button and both taps dismiss the popup.
 */
import './studyGoals.css'
import type { ReactNode } from 'react'
import { cardPath } from '@/core/resources/courseAssets'
import { LayoutScreen } from '@/layout'
import { PathImage } from '@/ui/pictures/PathImage'
import { showOverlayPopup } from '@/ui/popups/popups'
import { ScrollList } from '@/ui/scroll/ScrollList'
import type { CourseAbout } from './courseAbout'

/** Shows the goals of a course: its words, sentences and grammar. */
export function showStudyGoals(about: CourseAbout): void {
  showOverlayPopup(
    dismiss => (
      <LayoutScreen
        layout="studyGoals"
        fit="fitHeight"
        taps={{ 'studyGoals~noAction': dismiss, close: dismiss }}
        nodes={{ frame_1171278488: () => <Goals about={about} /> }}
      />
    ),
    { backCloses: true },
  )
}

/** The goals as a list: words with their pictures first, and last what only parents read. */
function Goals({ about }: { about: CourseAbout }) {
  const { words, sentence, grammar, skill, pbl } = about
  // Parsing the description has put empty lists where words, sentences or examples were missing,
  // so the lengths and slices below need no checks. The single texts may still be undefined.
  const { grammar_point, example } = grammar
  // Long lists are cut to keep the goals short: of six sentences the first four show, and of the
  // examples three. Examples depend on a grammar point, and review words stand within the section
  // of the new ones.
  return (
    <ScrollList>
      <div className="study-goals">
        <Goal title="新词" picture="puzzle-piece" isThere={words.new_vocab.length > 0}>
          <div className="words">
            {words.new_vocab.map(word => (
              <figure key={word}>
                <PathImage path={cardPath(word)} />
                {word}
              </figure>
            ))}
          </div>
          {words.review_vocab.length > 0 && <p>复习词：{words.review_vocab.join('、')}</p>}
        </Goal>
        <Goal title="句型" picture="speech-balloon" isThere={sentence.length > 0}>
          {sentence.slice(0, 4).map(line => (
            <b key={line}>{line}</b>
          ))}
        </Goal>
        <Goal title="语法" picture="light-bulb" isThere={Boolean(grammar_point)}>
          <p>{grammar_point}</p>
          {example.slice(0, 3).map(line => (
            <b key={line}>{line}</b>
          ))}
        </Goal>
        <Goal title="任务" picture="bullseye" isThere={Boolean(skill || pbl)}>
          <p>{skill}</p>
          <p>{pbl}</p>
        </Goal>
      </div>
    </ScrollList>
  )
}

interface GoalProps {
  title: string
  picture: string
  isThere: boolean
  children: ReactNode
}

/**
 * `isThere` must be a real boolean: React draws nothing for false, but would print a 0.
 */
const Goal = ({ title, picture, isThere, children }: GoalProps) =>
  isThere && (
    <section>
      <h2>
        <img src={`/assets/x/images/figmas/img_goal_${picture}.png`} alt="" />
        {title}
      </h2>
      {children}
    </section>
  )
