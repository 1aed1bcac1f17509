import { serverConfig } from '@/core/startup/serverConfig'
import { reportUncaught } from '@/platform/errors'
import type { Rest } from './Rest'
import { showCampaigns } from './showCampaigns'

/** Who comes to which home page, in this order. */
const visitors = {
  jetty: [showCampaigns],
  map: [showCampaigns],
  words: [showCampaigns],
  textbooks: [showCampaigns],
} satisfies Record<string, ((rest: Rest) => Promise<void>)[]>
export type Home = keyof typeof visitors

/** Once for each time that a home page opens. What fails doesn't keep the next one away. */
export async function receive(home: Home, rest: Rest): Promise<void> {
  if (serverConfig.reviewMode) return
  for (const visit of visitors[home]) await visit(rest).catch(reportUncaught)
}
