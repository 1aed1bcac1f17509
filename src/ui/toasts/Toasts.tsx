import './toasts.css'
import { observer } from 'mobx-react-lite'
import { toasts } from './toasts'

export const Toasts = observer(() => (
  <div className="toasts" role="status">
    {toasts.map(({ id, text, picture = 'notice', leaving }) => (
      <p key={id} data-leaving={leaving}>
        <img src={`/assets/x/images/toasts/${picture}.png`} alt="" />
        {text}
      </p>
    ))}
  </div>
))
