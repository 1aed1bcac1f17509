import { observer } from 'mobx-react-lite'
import { useWayBack } from '@/core/routes/useWayBack'
import { UserAccount } from '@/core/user/UserAccount'
import { byName, LayoutScreen } from '@/layout'
import { CircularPicture } from '@/ui/pictures/PathImage'
import type { ProfilePage } from './ProfilePage'
import { birthdayInWords } from './profileRules'

const places = [1, 2, 3, 4, 5, 6] as const

/** The panel over the profile page in which the child changes its picture and its name. */
export const ProfileEdit = observer(({ state }: { state: ProfilePage }) => {
  const leave = useWayBack()
  const { name, sex, birthday, headImgUri } = UserAccount.instance.student
  const faceAt = (place: number) => state.faces[place - 1]
  const isChosen = (place: number) => faceAt(place) !== undefined && faceAt(place) === headImgUri
  return (
    <div className="profile-edit">
      <LayoutScreen
        layout="profileEdit"
        fit="fitHeight"
        texts={{ name_text: name || '选一选', birthday_text: birthdayInWords(birthday) || '选一选' }}
        shown={{
          girl_chosen: sex === 'girl',
          boy_chosen: sex === 'boy',
          ...byName(places, place => [`face_${place}`, faceAt(place) !== undefined]),
          ...byName(places, place => [`face_${place}_chosen`, isChosen(place)]),
          ...byName(places, place => [`face_${place}_mark`, isChosen(place)]),
        }}
        nodes={byName(places, place => [`picture_${place}`, () => <CircularPicture path={faceAt(place)} size={140} />])}
        taps={{
          name: state.changeName,
          birthday: state.changeBirthday,
          girl: () => state.chooseSex('girl'),
          boy: () => state.chooseSex('boy'),
          close: state.opensToEdit ? leave : state.closePanel,
          ...byName(places, place => [`face_${place}`, () => state.choosePicture(faceAt(place) ?? '')]),
        }}
      />
    </div>
  )
})
