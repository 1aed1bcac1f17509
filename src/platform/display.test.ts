import { expect, test } from 'vitest'
import { isTabletScreen } from './display'

test.each([
  [800, 360, false],
  [1280, 800, true],
  [960, 540, false],
  [1024, 560, true],
])('%i x %i is a tablet: %s', (width, height, tablet) => expect(isTabletScreen(width, height)).toBe(tablet))
