import { type ReactNode, useState } from 'react'
import {
  AudioProgressPainter,
  FourSkillChartPainter,
  HighlightedCaptionPainter,
  PosterCornerArcPainter,
  RadarChartView,
  RingProgressPainter,
  ScanFramePainter,
  StepProgressPainter,
  VideoProgressPainter,
  WordFlowPainter,
} from '../paint/charts'
import { PaintedBox, type Painter } from '../paint/PaintedBox'

const player = { initialised: true, duration: 1000, bufferedTo: [850] }
const bar = { played: '#74AD09', buffered: '#EBD7B4', knob: '#F9F3E8', background: '#DDBF90' }
const lime = ['#74AD09', '#B5DB93']
const radar = {
  axes: ['维度1', '维度2', '维度3', '维度4', '维度5'],
  areaColours: ['#74AD0980', '#74AD0980'],
  lineColour: '#74AD09',
}
const text = { fontSize: 36, fontWeight: 700 }

/** Every chart and progress bar, between nothing and all. */
export function ChartSamples() {
  const [part, setPart] = useState(0.6)
  const letters = Math.round(part * 26)
  const words = new Set(Array.from({ length: Math.round(part * 8) }, (_, index) => index))
  const painters: [Painter, number, number][] = [
    [new VideoProgressPainter({ ...player, position: part * 1000 }, bar), 400, 40],
    [new AudioProgressPainter({ ...player, position: part * 1000 }, bar), 400, 40],
    [new StepProgressPainter(part), 300, 60],
    [new StepProgressPainter(undefined, true), 300, 100],
    [new RingProgressPainter({ progress: part, strokeWidth: 40, colours: lime }), 200, 200],
    [new FourSkillChartPainter({ up: part * 5, left: 4, down: 3, right: 5 }), 260, 260],
    [new ScanFramePainter(part), 300, 300],
    [new PosterCornerArcPainter(), 120, 120],
  ]
  return (
    <section className="charts">
      <input
        type="range"
        aria-label="进度"
        style={{ width: '100%' }}
        max={1}
        step={0.01}
        value={part}
        onChange={event => setPart(event.target.valueAsNumber)}
      />
      {painters.map(([painter, width, height]) => (
        <Sample key={painter.constructor.name + height} width={width} height={height}>
          <PaintedBox painter={painter} />
        </Sample>
      ))}
      <RadarChartView {...radar} size={520} values={[0.85, 0.92, 0.76, 0.88, part]} />
      <Sample width={520} height={120}>
        <HighlightedCaptionPainter text="I like apples and bananas." highlighted={letters} style={text} />
      </Sample>
      <Sample width={520} height={160}>
        <WordFlowPainter
          sentence="Can I have three apples and pears, please?"
          active={words}
          highlighted={new Set([3])}
          style={text}
        />
      </Sample>
    </section>
  )
}

function Sample({ width, height, children }: { width: number; height: number; children: ReactNode }) {
  return <div style={{ width, height }}>{children}</div>
}
