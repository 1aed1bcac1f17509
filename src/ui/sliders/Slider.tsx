import './sliders.css'
import {
  type KeyboardEvent,
  type MouseEvent,
  type PointerEvent,
  type ReactNode,
  useEffect,
  useRef,
  useState,
} from 'react'
import { assetUrl } from '@/core/resources/ResourceCache'
import { cssColour, designColor } from '@/layout'
import { debugLog } from '@/platform/log'

interface SliderProps {
  /** The thumb's width and height, in design pixels. */
  size: number
  /** The value at first, from 0 to 1. */
  initialValue: number
  /** Which part is already loaded, from 0 to 1, where there is such a part. */
  loaded?: number
  enabled?: boolean
  /** The label for screen readers. */
  label: string
  /** Called while the child moves the thumb. */
  onChanged?: (value: number) => void
  /** Called when the child lets go of the thumb. */
  onChangeEnd: (value: number) => void
}

/** A slider as wide as its place, with a dot as its thumb. It is pale while it can't be used. */
export function ColourSlider(props: SliderProps) {
  const { enabled = true } = props
  return (
    <Slider {...props} className={enabled ? '' : 'paled'} rest={enabled ? '蒙版黑色10%' : '蒙板黑色50%'}>
      <Dot />
    </Slider>
  )
}

const Dot = () => <span className="dot" style={{ background: color('按钮色') }} />

/**
 * A slider with a picture as its thumb: one of the design by name, or any by path. The thumb is on the left while it
 * can't be used.
 */
export function ImageThumbSlider({ image, ...props }: SliderProps & { image: string }) {
  const path = image.includes('/') ? image : `assets/x/images/figmas/${image}.png`
  const [missing, setMissing] = useState<string>()
  const showDot = () => {
    debugLog(`加载滑块图片失败: ${path}`)
    setMissing(path)
  }
  return (
    <Slider {...props} restsLeft rest="蒙版黑色10%">
      {missing === path ? <Dot /> : <img src={assetUrl(path)} alt="" draggable={false} onError={showDot} />}
    </Slider>
  )
}

interface OwnSliderProps extends SliderProps {
  children: ReactNode
  rest: string
  restsLeft?: boolean
  className?: string
}

/** How far the thumb moves at each press of an arrow key. */
const keyStep = 0.05

function Slider({
  size,
  initialValue,
  enabled = true,
  label,
  onChanged,
  onChangeEnd,
  children,
  rest,
  loaded = 0,
  restsLeft,
  className = '',
}: OwnSliderProps) {
  const [value, setValue] = useState(() => within(initialValue))
  const track = useRef<HTMLDivElement>(null)
  const drag = useRef<{ from: number; at: number; value: number }>(undefined)
  // The value may change from outside: it was set in another way, or couldn't be saved.
  useEffect(() => {
    if (!drag.current) setValue(within(initialValue))
  }, [initialValue])
  const shownValue = restsLeft && !enabled ? 0 : value

  const move = (next: number) => {
    setValue(within(next))
    onChanged?.(within(next))
    return within(next)
  }
  const pick = (event: PointerEvent) => {
    if (!enabled) return
    event.currentTarget.setPointerCapture(event.pointerId)
    drag.current = { from: value, at: event.clientX, value }
  }
  const draw = (event: PointerEvent) => {
    if (!drag.current || !track.current) return
    // The release of a mouse in another window isn't reported here.
    if (!event.buttons) return drop()
    drag.current.value = move(drag.current.from + (event.clientX - drag.current.at) / wayOf(track.current).length)
  }
  /** The screen may be drawn at another size than it was designed in. */
  const wayOf = (bar: HTMLElement) => {
    const { left, width } = bar.getBoundingClientRect()
    const thumb = (width * size) / bar.offsetWidth
    return { from: left + thumb / 2, length: width - thumb }
  }
  /** Moves the thumb to a tap on the bar. */
  const jump = ({ clientX, target, currentTarget }: MouseEvent<HTMLElement>) => {
    if (!enabled || target !== currentTarget) return
    const { from, length } = wayOf(currentTarget)
    onChangeEnd(move((clientX - from) / length))
  }
  const drop = () => {
    const dragged = drag.current
    drag.current = undefined
    if (dragged) onChangeEnd(dragged.value)
  }
  const step = (event: KeyboardEvent) => {
    const direction = { ArrowRight: 1, ArrowUp: 1, ArrowLeft: -1, ArrowDown: -1 }[event.key]
    if (direction && enabled) onChangeEnd(move(value + direction * keyStep))
  }

  const style = {
    '--size': `${size}px`,
    '--value': shownValue,
    '--loaded': loaded,
    '--filled': color('3辅助色'),
    '--rest': color(rest),
  }
  return (
    <div ref={track} className={`slider ${className}`} style={style} onClick={jump}>
      <div
        className="thumb"
        role="slider"
        tabIndex={enabled ? 0 : -1}
        aria-label={label}
        aria-disabled={!enabled}
        aria-valuemin={0}
        aria-valuemax={100}
        aria-valuenow={Math.round(shownValue * 100)}
        onPointerDown={pick}
        onPointerMove={draw}
        onPointerUp={drop}
        onPointerCancel={drop}
        onKeyDown={step}
      >
        {children}
      </div>
    </div>
  )
}

const within = (value: number) => Math.min(1, Math.max(0, value))

function color(name: string): string | undefined {
  const found = designColor(name)
  return found && cssColour(found)
}
