export { LiveClassFloatingContainer } from './LiveClassFloatingContainer'
