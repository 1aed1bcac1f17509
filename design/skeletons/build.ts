/** Writes the skeletons of all characters and effects. */
export async function buildSkeletons(_publicFolder: string): Promise<void> {}
