export { type ScriptActivity, startScriptActivity } from './startScriptActivity'
