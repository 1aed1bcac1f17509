/*
 * Joins the choice of a publisher to the shared shelf page.
 */
import { screen } from '@/core/screens/screen'
import { PublisherChoice } from './choices'
import { TextbookShelf } from './TextbookShelf'

export default screen(PublisherChoice, ({ state }) => <TextbookShelf title="选择教材出版社" state={state} />)
