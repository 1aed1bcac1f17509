import { observer } from 'mobx-react-lite'
import { useWayBack } from '@/core/routes/useWayBack'
import { UserAccount } from '@/core/user/UserAccount'
import { byName, LayoutScreen } from '@/layout'
import { CircularPicture } from '@/ui/pictures/PathImage'
import type { ProfilePage } from './ProfilePage'
import { birthdayInWords } from './profileRules'

const numbers = [1, 2, 3, 4, 5, 6] as const

/** The panel over the profile page in which the child changes its picture and its name. */
export const ProfileEdit = observer(({ state }: { state: ProfilePage }) => {
  const leave = useWayBack()
  const { name, sex, birthday, headImgUri } = UserAccount.instance.student
  const faceAt = (number: number) => state.faces[number - 1]
  const isChosen = (number: number) => faceAt(number) !== undefined && faceAt(number) === headImgUri
  return (
    <div className="profile-edit">
      <LayoutScreen
        layout="profileEdit"
        fit="fitHeight"
        texts={{ name_text: name || '选一选', birthday_text: birthdayInWords(birthday) || '选一选' }}
        shown={{
          girl_chosen: sex === 'girl',
          boy_chosen: sex === 'boy',
          ...byName(numbers, number => [`face_${number}`, faceAt(number) !== undefined]),
          ...byName(numbers, number => [`face_${number}_chosen`, isChosen(number)]),
          ...byName(numbers, number => [`face_${number}_mark`, isChosen(number)]),
        }}
        nodes={byName(numbers, number => [
          `picture_${number}`,
          () => <CircularPicture path={faceAt(number)} size={140} />,
        ])}
        taps={{
          name: state.changeName,
          birthday: state.changeBirthday,
          girl: () => state.chooseSex('girl'),
          boy: () => state.chooseSex('boy'),
          close: state.opensToEdit ? leave : state.closePanel,
          ...byName(numbers, number => [`face_${number}`, () => state.choosePicture(faceAt(number) ?? '')]),
        }}
      />
    </div>
  )
})
