import type { CloudTransition } from './CloudTransition'

/** The clouds, once they are loaded: until then areas change without them. */
let clouds: CloudTransition | undefined

export function setClouds(made: CloudTransition | undefined): void {
  clouds = made
}

export async function playCloudInTransition(): Promise<void> {
  await clouds?.cloudIn()
}

export const isUnderClouds = () => clouds?.phase === 'stand'

export async function playCloudOutTransition(): Promise<void> {
  await clouds?.cloudOut()
}
