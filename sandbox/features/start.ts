import { refuse } from '../kernel/refusal'
import { service } from '../kernel/router'
import { configurations } from '../seed/enterprise'

const configuration = (_: unknown, { application }: { application: string }) =>
  configurations[application] ?? refuse(404, 'Not an enterprise client')

service('settings-service', {
  'GET /public/v1/enterprise/web/config/android/{application}': configuration,
  'GET /public/v1/enterprise/web/config/ios/{application}': configuration,
  'GET /public/v1/meet/credentials': () => ({
    domainName: 'meet.greenridge.example',
    username: 'classroom',
    password: 'sandbox-conference',
  }),
  'GET /public/v1/enterprise/{enterprise}/app/{os}/version': () => ({
    androidAppVersion: '1.0.0',
    androidAppVersionCode: 100,
    androidAppDescription: '',
  }),
  'GET /public/v1/app/enterprise/{enterprise}/signup/disable': () => ({ signupBlocked: false }),
  'POST /v1/users/:me/enterprise/devices/push/subscribe': () => ({ message: 'Ok' }),
  'POST /v1/users/:me/enterprise/devices/push/unsubscribe': () => ({ message: 'Ok' }),
})
