export { prepareLessonScript } from './preparation/prepareLessonScript'
export { startLevelTestFromProfile } from './startLevelTestFromProfile'
export { type ScriptActivity, startScriptActivity } from './startScriptActivity'
