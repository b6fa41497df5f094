export { getIamInappTesterObservable } from './inAppTester'
