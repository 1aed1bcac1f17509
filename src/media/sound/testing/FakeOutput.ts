/** Just enough of the browser's sound to tell when something is heard. */
export class FakeOutput {
  state = 'running'
  destination = {}
  sources = new Set<{ volume?: { value: number } }>()
  private unlocked: (() => void)[] = []
  /**
   * Counts in seconds from the same origin as performance.now(), so the two times in
   * getOutputTimestamp need no offset between them.
   */
  get currentTime() {
    return performance.now() / 1000
  }
  getOutputTimestamp() {
    return { contextTime: this.currentTime, performanceTime: performance.now() }
  }
  async decodeAudioData(file: ArrayBuffer) {
    // A test makes decoding fail by putting the text “broken” in the bytes.
    if (Buffer.from(file).includes('broken')) throw new Error('broken')
    return { duration: 1, length: 48_000, numberOfChannels: 1 }
  }
  createGain() {
    const gain = {
      value: 1,
      setTargetAtTime(value: number) {
        gain.value = value
      },
    }
    return { gain, connect: (to: object) => to, disconnect() {} }
  }
  createBufferSource() {
    const { sources } = this
    const source = {
      buffer: undefined,
      loop: false,
      onended: null as (() => void) | null,
      volume: undefined as { value: number } | undefined,
      connect(to: { gain: { value: number } }) {
        // Holds the gain's own object, so a later change of volume shows in `sources` too.
        source.volume = to.gain
        return to
      },
      disconnect: () => sources.delete(source),
      start(_: number, from: number) {
        sources.add(source)
        // The clip lasts one second: started from 0.25 it ends after 750 ms. A loop ends only
        // through `stop`.
        if (!source.loop) setTimeout(() => source.onended?.(), (1 - from) * 1000)
      },
      stop: () => setTimeout(() => source.onended?.(), 20),
    }
    return source
  }
  resume() {
    return new Promise<void>(resolve => this.unlocked.push(resolve))
  }
}
