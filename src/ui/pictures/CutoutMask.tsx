interface CutoutMaskProps {
  /** What stays clear. */
  window: { x: number; y: number; width: number; height: number }
  colour: string
}

/** Covers everything but a rounded window. */
export function CutoutMask({ window: { x, y, width, height }, colour }: CutoutMaskProps) {
  return (
    <div style={{ position: 'absolute', inset: 0, overflow: 'hidden' }}>
      <div
        style={{
          position: 'absolute',
          left: x,
          top: y,
          width,
          height,
          borderRadius: 30,
          boxShadow: `0 0 0 100vmax ${colour}`,
        }}
      />
    </div>
  )
}
