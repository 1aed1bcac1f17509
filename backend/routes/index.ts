import type { Endpoints } from '../http/endpoint'
import { classes } from './classes'
import { courses } from './courses'
import { gemStore } from './gemStore'
import { home } from './home'
import { lessons } from './lessons'
import { levelTests } from './levelTests'
import { ownPackRoutes } from './ownPacks'
import { packages } from './packages'
import { photos } from './photos'
import { profile } from './profile'
import { rankings } from './rankings'
import { reading } from './reading'
import { recordings } from './recordings'
import { reports } from './reports'
import { rewards } from './rewards'
import { service } from './service'
import { signIn } from './signIn'
import { textbooks } from './textbooks'
import { webTokens } from './webPages'
import { wordCards } from './wordCards'
import { wordPacks } from './wordPacks'
import { wordRounds } from './wordRounds'
import { words } from './words'

/** Every area of the service. A new endpoint is one entry in its area's file; a new area is one more name here. */
export const areas: Endpoints[] = [
  service,
  signIn,
  photos,
  profile,
  home,
  gemStore,
  classes,
  courses,
  lessons,
  ownPackRoutes,
  levelTests,
  packages,
  rankings,
  reading,
  recordings,
  reports,
  rewards,
  textbooks,
  webTokens,
  words,
  wordCards,
  wordPacks,
  wordRounds,
]
