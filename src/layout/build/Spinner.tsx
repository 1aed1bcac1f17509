import './spinner.css'

const lights = Array.from({ length: 8 }, (_, index) => index)

/** The sign for "one moment", where something is loading. */
export const Spinner = ({ turns }: { turns: boolean }) => (
  <div className="spinner" data-turns={turns}>
    {lights.map(light => (
      <i key={light} style={{ rotate: `${light * 45}deg`, animationDelay: `${(light - 8) * 100}ms` }} />
    ))}
  </div>
)
