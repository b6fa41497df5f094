export { LiveClassFloatingContainer } from './LiveClassFloatingContainer'
export { LiveClassPersonalChatFloatingContainer } from './overlay/LiveClassPersonalChatFloatingContainer'
