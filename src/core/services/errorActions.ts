import { appVersion } from '@/platform/appInfo'
import { os } from '@/platform/os'
import type { ApiErrorRecord } from '@/records/common'
import type { CrashReportRecord } from '@/records/enterprise'
import { routeOf } from './address'
import { environmentsProd, errorReportWebhookUrl } from './env'
import { steadyNow } from '@/core/common/clock'
import type { HttpMethod } from '@/core/common/enums'
import { asFailure, isOffline, networkFailed } from './failure'
import { observables } from '@/core/hubs/observables'
import { manifest } from '@/core/user/manifest'
import { maskSecrets, outlineOf } from './mask'
import { send, type Answer } from './send'
import {
  auth,
  endSession,
  getCurrentRouteName,
  getGatewayHealthApiCalled,
  setGatewayHealthApiCalled,
} from '@/core/user/session'
import { storage } from '@/core/kept/storage'

const bodyOf = ({ ok, status, body }: Answer): unknown => {
  if (ok) return body
  throw { status, ...asFailure(body) }
}

/** Posts an error report. Neither this nor the probe starts the actions below. */
export const sendLogErrorApi = async (report: CrashReportRecord) =>
  bodyOf(await send('POST', errorReportWebhookUrl, report, {}))

/** No answer within 15 seconds counts as none. */
export async function checkGatewayHealthApi() {
  let timer: ReturnType<typeof setTimeout>
  const late = new Promise<never>((_resolve, reject) => {
    timer = setTimeout(() => reject({ message: networkFailed } satisfies ApiErrorRecord), 15_000)
  })
  const answer = send('GET', environmentsProd.apiGatewayUrl, undefined, {})
  return bodyOf(await Promise.race([answer, late]).finally(() => clearTimeout(timer))) as {
    status?: string
  } | null
}

export const isGatewayUp = (): Promise<boolean> =>
  checkGatewayHealthApi().then(
    (reply) => String(reply?.status).toUpperCase() === 'UP',
    () => false,
  )

export const crashReport = (title: string, text: string): CrashReportRecord => ({
  attachments: [
    {
      color: '#8B0000',
      title,
      text,
      footer: `${manifest.appName}-${os}-prod-v${appVersion}-page:${getCurrentRouteName()}`,
    },
  ],
})

/** Sends a report, or keeps it until the network is back. */
async function reportError(report: CrashReportRecord): Promise<void> {
  try {
    await sendLogErrorApi(report)
  } catch (error) {
    if (isOffline(error)) await storage.set('crashReport', report).catch(() => undefined)
  }
}

const probeEvery = 60_000
let probed = -Infinity

async function checkGateway() {
  probed = steadyNow()
  if (getGatewayHealthApiCalled() || (await isGatewayUp())) return
  setGatewayHealthApiCalled(true)
  observables.triggerForceCloseModalObservable(true)
  setTimeout(() => observables.triggerShowGatewayDownDialogObservable(true), 500)
}

/** What was reported of the addresses that fail, until they answer again: pages ask for them every few seconds. */
const reported = new Map<string, string>()
export const onAnswer = (url: string, method: HttpMethod) => void reported.delete(`${method} ${url}`)

/**
 * What a failure reply sets off beside its caller's own handling. `sentToken` is the token that the request
 * carried: a refusal signs out only the session that it was about.
 */
export function onErrorStatusAction(
  status: number,
  url: string,
  method: HttpMethod,
  error: ApiErrorRecord | null,
  request: unknown,
  sentToken: string | undefined = auth.token,
) {
  if (status === 401 && sentToken && sentToken === auth.token) endSession({ isRefused: true })
  if (status === 500) {
    const text = JSON.stringify({
      method,
      url: routeOf(url),
      request: outlineOf(request),
      error: maskSecrets(error),
    })
    const isNew = reported.get(`${method} ${url}`) !== text
    reported.set(`${method} ${url}`, text)
    if (isNew) void reportError(crashReport(error?.message ?? '', text))
    // While pages go on failing, the gateway may go down in its turn.
    if (isNew || steadyNow() - probed >= probeEvery) void checkGateway()
  }
}
