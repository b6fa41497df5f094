import { UserWebsocket } from '@/core/services/realtime'

/** The root's one realtime channel. */
export const userWebsocket = new UserWebsocket()
