/**
 * The pictures of the room with Jim's telephone. They are loaded before it rings, so that the child sees who calls, and
 * so that the star at the end works without a network.
 */
export const ClassicImagePaths = {
  /** The room itself, which its style sheet shows as well. */
  room: 'assets/kiv/images/bg_preview.webp',
  telephone: 'assets/kiv/images/bg_phonex.png',
  caller: 'assets/kiv/images/bg_lesson_teacher.webp',
  ringing: 'assets/kiv/images/bg_ringing.png',
  window: 'assets/kiv/images/bg_window.png',
  teddy: 'assets/kiv/images/bg_teddy.png',
  moqListens: 'assets/kiv/images/bg_moq_listens.png',
  moqLooks: 'assets/kiv/images/bg_moq_looks.png',
  moqCheers: 'assets/kiv/images/bg_moq_cheers.png',
  next: 'assets/kiv/images/btn_stage_next.png',
} as const
