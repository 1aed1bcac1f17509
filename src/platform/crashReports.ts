/*
 * Hands crash reports and their accompanying values to `noteAsked`, and keeps none of them.
 */
import { noteAsked } from './outside'

interface CrashReport {
  crash_message: string
  crash_detail: string
  crash_type: string
}

interface CrashReports {
  start(options: Record<string, unknown>): Promise<string>
  report(crash: CrashReport): void
  setValue(name: 'userId' | 'deviceId' | 'channel' | 'deviceModel', value: string): void
}

export const crashReports: CrashReports = {
  async start(options) {
    noteAsked('crash reports', 'start', options)
    // The result is JSON text, which the caller has to parse. Without the fallback, an undefined
    // `appId` would drop out of it.
    return JSON.stringify({ message: 'stand-in', appId: options.appId ?? '', isSuccess: true })
  },
  report: crash => noteAsked('crash reports', 'report', crash),
  setValue: (name, value) => noteAsked('crash reports', name, value),
}
