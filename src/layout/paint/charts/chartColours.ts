/** The colours that charts and progress bars share. */
export const chartColours = {
  brown: '#5B2B19',
  green: '#4E9622',
  orange: '#FAA61F',
  red: '#BA3B2A',
  olive: '#5A8004',
} as const
