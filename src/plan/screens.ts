import type { Screens } from '@/core/routes/screenRegister'

/** Which location opens which screen of this room. */
export const screens: Screens = {
  '/LearnStart_stage': () => import('./LearnStartScreen'),
  '/StudyPlanFirst_stage': () => import('./StudyPlanScreen'),
  '/StudyPlanPay_stage': () => import('./StudyPlanResultScreen'),
  '/StudyPlanScond_stage': () => import('./PlanDaysScreen'),
  '/StudyPlanThird_stage': () => import('./StudyPlanTimelineScreen'),
}
