// What make_gnuspeech.ts uses of this package, which is installed by hand for it alone.
declare module '@echogarden/gnuspeech-wasm' {
  export type VoiceName = 'male' | 'female' | 'large_child' | 'small_child' | 'baby'

  export function synthesize(
    text: string,
    options: { voice: VoiceName; controlRate: number; tempo: number },
  ): Promise<{ audioData: Uint8Array }>
}
