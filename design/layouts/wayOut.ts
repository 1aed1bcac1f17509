import { backButton, left, screen } from '../kit'

/** A back button over a page that has none, or can't show its own. */
export default screen('wayOut', {}, [left(backButton('btn_back'))])
