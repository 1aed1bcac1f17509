import { setEnvironmentData } from 'node:worker_threads'
import { RestingThread } from '../RestingThread'
import { flite } from './flite'

/** A thread that speaks. All of them share one synthesizer, which would take each of them forty megabytes. */
export class SpeakingThread<Question extends object, Result extends object> extends RestingThread<Question, Result> {
  protected override start() {
    setEnvironmentData('flite', flite())
    return super.start()
  }
}
