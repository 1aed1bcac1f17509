/*
 * Joins the choice of a grade's book to the shared shelf page.
 */
import { screen } from '@/core/screens/screen'
import { BookChoice } from './choices'
import { TextbookShelf } from './TextbookShelf'

export default screen(BookChoice, ({ state }) => <TextbookShelf title="选择教材" state={state} />)
