import { button, frame, middle, screen } from '../kit'

/** All courses of a level are done: the child's name goes onto a paper, which its parents can keep. */
export const levelCertificate = screen('levelCertificate', { background: 'celebration' }, [
  middle(
    frame({ name: 'certificate', x: 404, y: 80, width: 1400, height: 920 }),
    button('保存图片', { name: 'keep', x: 584, y: 1056, width: 480, kind: 'second' }),
    button('接着学', { name: 'go_on', x: 1144, y: 1056, width: 480 }),
  ),
])
