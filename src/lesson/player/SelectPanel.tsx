import './select.css'
import { observer } from 'mobx-react-lite'
import { cardPath } from '@/core/resources/courseAssets'
import { TapScaleButton } from '@/layout'
import { PathImage } from '@/ui/pictures/PathImage'
import { ChildPicture } from './ChildPicture'
import { letterSize } from './letterSize'
import type { SelectOption, SelectView } from './SelectView'

/** The cards of a question, on the side where nobody stands. */
export const SelectPanel = observer(({ view }: { view: SelectView }) => (
  <section className="select" data-side={view.side}>
    <ChildPicture />
    {/* Drawn unseen from the beginning, so that the cards' pictures are there when they come. */}
    <div className={view.kind} data-revealed={view.revealed}>
      {view.options.map((option, index) => (
        <SelectOptionCard key={option.index} view={view} option={option} index={index} />
      ))}
    </div>
  </section>
))

interface CardProps {
  view: SelectView
  option: SelectOption
  index: number
}

const SelectOptionCard = observer(({ view, option, index }: CardProps) => (
  <TapScaleButton
    className="answer"
    onTap={() => view.onOptionTapped(option)}
    label={option.value}
    style={{ animationDelay: `${index * 250}ms` }}
  >
    <div
      className="sheet"
      data-mark={option.mark}
      data-rests={!view.optionTapOpen && !option.mark}
      data-beckons={view.beckons(option)}
    >
      {view.kind === 'pictures' ? (
        <PathImage path={cardPath(option.value)} />
      ) : (
        <>
          <span style={{ fontSize: letterSize(view.texts, [62, 54, 44]) }}>{option.value}</span>
          <b>{'ABCD'[index]}</b>
        </>
      )}
    </div>
    {option.mark && (
      <PathImage
        className="verdict"
        path={`assets/x/images/${option.mark === 'right' ? 'correct' : 'incorrect'}.webp`}
      />
    )}
  </TapScaleButton>
))
