export { startLevelTestFromProfile } from './startLevelTestFromProfile'
export { type ScriptActivity, startScriptActivity } from './startScriptActivity'
