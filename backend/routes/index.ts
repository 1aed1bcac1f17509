import type { Endpoints } from '../http/endpoint'
import { profile } from './profile'
import { signIn } from './signIn'

/** Every area of the service. A new endpoint is one entry in its area's file; a new area is one more name here. */
export const areas: Endpoints[] = [signIn, profile]
