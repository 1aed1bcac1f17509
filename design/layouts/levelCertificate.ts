import { button, frame, middle, screen } from '../kit'

/** The certificate for a finished level: it has the child's name on it, and parents can keep it. */
export const levelCertificate = screen('levelCertificate', { background: 'celebration' }, [
  middle(
    frame({ name: 'certificate', x: 404, y: 80, width: 1400, height: 920 }),
    button('保存图片', { name: 'keep', x: 584, y: 1056, width: 480, kind: 'second' }),
    button('接着学', { name: 'go_on', x: 1144, y: 1056, width: 480 }),
  ),
])
