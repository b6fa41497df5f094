export { checkGatewayHealthApi, sendLogErrorApi } from '@/core/errorActions'
