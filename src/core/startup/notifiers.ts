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

/** The signed-in child's points, on every screen that shows them. */
export class ScoreNotifier {
  totalScore = 0
  usedScore = 0
  restScore = 0
  scoreExplanation = ''

  constructor() {
    makeAutoObservable(this)
  }
}
