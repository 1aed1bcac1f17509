/*
 * Measures how long a tap sound takes from the request to the loudspeaker, including the delay
 * that the output reports for itself, and offers the figure as a bench.
 */
import { AudioPlayer } from './AudioPlayer'
import { soundOutput } from './soundOutput'

const tap = 'assets/x/music/tap/Click2.mp3'

/** Milliseconds from the finger to the loudspeaker. */
async function tapToSound(): Promise<number> {
  const times: number[] = []
  for (let tapped = 0; tapped < 21; tapped++) {
    const started = performance.now()
    const player = new AudioPlayer()
    await player.load(tap)
    const over = player.play()
    const { baseLatency, outputLatency } = soundOutput()
    times.push(performance.now() - started + (baseLatency + outputLatency) * 1000)
    await over
    player.dispose()
  }
  // The median of 21 rounds, so a slow first load hardly counts.
  return times.sort((one, other) => one - other)[10] ?? Number.NaN
}

export const benches = [
  {
    name: 'sound: a tap until it is heard',
    run: async () => ({ figure: await tapToSound(), against: 50, most: 1, unit: 'ms' }),
  },
]
