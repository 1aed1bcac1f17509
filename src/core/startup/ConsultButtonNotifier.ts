import { makeAutoObservable } from 'mobx'

/** Whether screens offer the customer service; 0 means that it is closed. */
export class ConsultButtonNotifier {
  showConsultButton: boolean

  constructor({ reviewMode, customerServiceStatus }: { reviewMode: boolean; customerServiceStatus: number }) {
    this.showConsultButton = !reviewMode && customerServiceStatus !== 0
    makeAutoObservable(this)
  }

  hide(): void {
    this.showConsultButton = false
  }
}
