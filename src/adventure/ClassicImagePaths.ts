/**
 * The pictures of the room in which Jim rings up. They are loaded before it rings: the child sees who calls, and where;
 * and the star at the end leads on, also where the line is gone by then.
 */
export const ClassicImagePaths = {
  /** Also used by the room's style sheet. */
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
