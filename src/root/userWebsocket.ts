import { UserWebsocket } from '@/core/realtime'

/** The root's one realtime channel. */
export const userWebsocket = new UserWebsocket()
