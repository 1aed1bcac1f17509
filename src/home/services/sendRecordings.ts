/** Of what the child has read without a network. */
export async function sendRecordings(): Promise<void> {
  const { retryPendingVoiceUploads } = await import('@/media/speech/voiceUploads')
  await retryPendingVoiceUploads()
}
