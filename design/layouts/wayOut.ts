import { backButton, left, screen } from '../kit'

/** Over what has no way out of its own, or can't show it. */
export default screen('wayOut', {}, [left(backButton('btn_back'))])
