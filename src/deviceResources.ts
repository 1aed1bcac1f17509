/** What journeys and benches reach of the files on the device. */
export { provideNotices } from '@/core/notices'
export { LessonResourceStore } from '@/core/resources/LessonResourceStore'
export { ResourceCache } from '@/core/resources/ResourceCache'
export { closeResourceDatabase, ResourceDatabase } from '@/core/resources/ResourceDatabase'
export { PreviewResourceTableSchema } from '@/core/resources/resourceTables'
export { serverConfig } from '@/core/startup/serverConfig'
export { fingerprint } from '@/platform/fileCache'
export { files } from '@/platform/files'
