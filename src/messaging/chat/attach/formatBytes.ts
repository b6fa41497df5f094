export { formatBytes } from '@/core/formatBytes'
