export { accountsOf } from './accountsOf'
export { useUpdateCheck } from './useUpdateCheck'
