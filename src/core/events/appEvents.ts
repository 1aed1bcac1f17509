import { debugLog } from '@/platform/log'
import type { PageLocation } from '../routes/mainRoutes'
import { EventBus, type EventStream } from './EventBus'

/** The types of app events, each with its value. */
interface AppEventValues {
  /** The location that is to open, or "kiv" for the beginners' island. */
  choose: PageLocation | 'kiv'
  /** A switch that other screens turn, too. */
  comp_checkbox: boolean
  /** The music of the home areas. */
  audio: 'playing' | 'pause'
  /** The guide that the child has heard to its end. */
  guide: string
  /** Text fields lose the focus. */
  unfocus: ''
}
type AppEventType = keyof AppEventValues

/** A notice that screens send each other without knowing each other. */
export class AppEvent<Type extends AppEventType = AppEventType> {
  constructor(
    readonly type: Type,
    readonly value: AppEventValues[Type],
  ) {}
}

export const isOfType = <Type extends AppEventType>(event: AppEvent, type: Type): event is AppEvent<Type> =>
  event.type === type

/** The child is further in a lesson than before: its card on the island shows it. */
export class LessonProgressEvent {
  constructor(
    readonly levelId: number,
    readonly lessonProgress: { lessonId: number; stage: number; score: number },
  ) {}
}

type Handler = (event: AppEvent) => void

/** The one bus for `AppEvent`s, with a register of named handlers for views that live long. */
class AppEvents extends EventBus {
  private readonly handlers = new Map<string, Handler>()

  constructor() {
    super()
    this.on(AppEvent).listen(event => this.dispatch(event))
  }

  /** Puts the handler in the place of an earlier one of that name. */
  registerHandler(name: string, handler: Handler): void {
    this.handlers.set(name, handler)
  }

  /** Unregisters it a moment later, so that a view which is replaced still hears what was fired while it left. */
  unregisterHandlerLater(name: string): void {
    const leaving = this.handlers.get(name)
    setTimeout(() => {
      if (this.handlers.get(name) === leaving) this.handlers.delete(name)
    }, 400)
  }

  private dispatch(event: AppEvent): void {
    debugLog(`eventbus: Received: ${event.type} ${event.value}`)
    try {
      for (const handler of [...this.handlers.values()]) handler(event)
    } catch (error) {
      debugLog(`eventbus: error${error}`)
    }
  }
}

export const AppEventBus = new AppEvents()
export const TypedEventBus = new EventBus()

export function postAppEvent<Type extends AppEventType>(type: Type, value: AppEventValues[Type]): void {
  AppEventBus.fire(new AppEvent(type, value))
}

/** The app events of one type: what most listeners want. */
export function appEventsOfType<Type extends AppEventType>(type: Type): EventStream<AppEvent<Type>> {
  return {
    listen: listener =>
      AppEventBus.on(AppEvent).listen(event => {
        if (isOfType(event, type)) listener(event)
      }),
  }
}
