/*
 * Answers what a client asks for when it starts: its configuration, app version, conference
 * account, sign-up setting and push subscription, plus link previews. Most of it is fixed data,
 * and nothing here changes the world.
 */
import type { Call } from '../kernel/call'
import { conferenceAccount } from '../kernel/conference'
import { refuse } from '../kernel/refusal'
import { service } from '../kernel/router'
import { previewOf } from '../seed/links'
import { configurations } from '../seed/enterprise'

/**
 * Object.hasOwn keeps inherited names out: 'toString' gets 404, where a plain lookup would find a
 * function.
 */
const configuration = (_: Call, { application }: { application: string }) =>
  Object.hasOwn(configurations, application)
    ? configurations[application]
    : refuse(404, 'Not an enterprise client')

/** A push token is registered for this institution, or nothing is. */
const device = (call: Call) => {
  // The values are read and dropped, so subscribing and unsubscribing do the same and store
  // nothing.
  for (const field of ['enterpriseID', 'fcmToken', 'platform']) call.text(field)
  return { message: 'Ok' }
}

service('classroom-service', {
  'GET /v1/enterprise/{enterprise}/in-app-purchase/is-iam-tester': () => ({ tester: false }),
})

service('settings-service', {
  'GET /public/v1/enterprise/web/config/android/{application}': configuration,
  'GET /public/v1/enterprise/web/config/ios/{application}': configuration,
  'GET /public/v1/meet/credentials': () => conferenceAccount,
  'GET /public/v1/enterprise/{enterprise}/app/{os}/version': () => ({
    androidAppVersion: '1.0.0',
    androidAppVersionCode: 100,
    androidAppDescription: 'Small repairs.',
  }),
  'GET /public/v1/app/enterprise/{enterprise}/signup/disable': () => ({ signupBlocked: false }),
  'POST /v1/users/:me/enterprise/devices/push/subscribe': device,
  'POST /v1/users/:me/enterprise/devices/push/unsubscribe': device,
  'POST /v1/users/:me/url-info': (call) => previewOf(call.text('url')),
})
