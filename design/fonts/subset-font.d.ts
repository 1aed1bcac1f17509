declare module 'subset-font' {
  export default function subsetFont(
    font: Uint8Array,
    letters: string,
    options: {
      targetFormat: 'woff2' | 'sfnt'
      variationAxes?: Record<string, number>
      noHinting?: boolean
      keepFeatures?: string[]
    },
  ): Promise<Buffer>
}
