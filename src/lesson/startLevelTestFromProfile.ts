import { isBasicLevel, serverLevel } from '@/core/study/levels'
import { startScriptActivity } from './startScriptActivity'

/** A new placement, beginning with the level that the profile shows. */
export const startLevelTestFromProfile = (profileLevel: number) =>
  startScriptActivity({
    kind: 'levelTest',
    courseId: 0,
    levelId: serverLevel(profileLevel).levelId,
    enlighten: isBasicLevel(profileLevel),
  })
