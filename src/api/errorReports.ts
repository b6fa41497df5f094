export { checkGatewayHealthApi, sendLogErrorApi } from '@/core/services/errorActions'
