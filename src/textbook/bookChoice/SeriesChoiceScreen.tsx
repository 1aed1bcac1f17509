/*
 * Joins the choice of a publisher's series to the shared shelf page.
 */
import { screen } from '@/core/screens/screen'
import { SeriesChoice } from './choices'
import { TextbookShelf } from './TextbookShelf'

export default screen(SeriesChoice, ({ state }) => <TextbookShelf title="选择教材版本" state={state} />)
