export { formatBytes } from '@/core/common/formatBytes'
