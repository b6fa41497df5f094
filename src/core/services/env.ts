import { defaultGateway } from '@/platform/gateway'

/** Everything that a build may set. The defaults are the sandbox's; secrets belong to the build, not here. */
const gateway = process.env.EXPO_PUBLIC_GATEWAY ?? defaultGateway
/**
 * The outside services answer under another host name, so that no token can reach them unseen. Only a phone that
 * reaches the sandbox through the network, by a number, has no other way to them.
 */
const outside = gateway.replace(/\/\/[^:/]*[a-z][^:/]*/i, '//127.0.0.1')

export const environmentsProd = {
  userServiceUrl: `${gateway}/user-service`,
  classroomServiceUrl: `${gateway}/classroom-service`,
  settingsServiceUrl: `${gateway}/settings-service`,
  authServiceUrl: `${gateway}/jwt-auth-service`,
  notificationServiceUrl: `${gateway}/notification-service`,
  postServiceUrl: `${gateway}/post-service`,
  friendServiceUrl: `${gateway}/friend-service`,
  videoUploadService: `${gateway}/video-upload-service`,
  webSocketService: `${gateway}/websocket-service`,
  websocketUrl: process.env.EXPO_PUBLIC_REALTIME ?? `${gateway}/tavrin/socket`,
  apiGatewayUrl: `${gateway}/actuator/health`,
  razorpay_key: process.env.EXPO_PUBLIC_ORDER_GATEWAY_KEY ?? 'sandbox_order_gateway',
  currencyExchange: process.env.EXPO_PUBLIC_CURRENCY_SERVICE ?? `${outside}/api/live`,
  currencyExchangeToken: process.env.EXPO_PUBLIC_CURRENCY_SERVICE_KEY ?? 'sandbox',
}

export const ipLocationServiceUrl = process.env.EXPO_PUBLIC_IP_LOCATION ?? `${outside}/outside/ip-location`
export const ipLocationServiceKey = process.env.EXPO_PUBLIC_IP_LOCATION_KEY ?? 'sandbox'
export const errorReportWebhookUrl =
  process.env.EXPO_PUBLIC_ERROR_WEBHOOK ?? `${outside}/outside/error-reports`
export const stripePublishableKey = process.env.EXPO_PUBLIC_CARD_PROVIDER_KEY ?? 'sandbox_card_provider'
/** In browsers both payment services are their own scripts. */
export const cardProviderScript =
  process.env.EXPO_PUBLIC_CARD_PROVIDER_SCRIPT ?? `${outside}/files/card-provider.js`
export const orderGatewayScript =
  process.env.EXPO_PUBLIC_ORDER_GATEWAY_SCRIPT ?? `${outside}/files/order-checkout.js`
/** The institutions whose recurring fees a card pays by itself. */
export const cardSubscriptionEnterprises = (
  process.env.EXPO_PUBLIC_CARD_SUBSCRIPTION_ENTERPRISES ?? 'TAVRIN'
).split(',')
export const supportEmail = process.env.EXPO_PUBLIC_SUPPORT_EMAIL ?? 'support@example.org'

/** The hosts of the outside services for meetings and videos, whose links get a treatment of their own. */
export const meetingHost = process.env.EXPO_PUBLIC_MEETING_HOST ?? 'meet.example.org'
export const videoSiteHost = process.env.EXPO_PUBLIC_VIDEO_SITE_HOST ?? 'videos.example.org'
/** The video site's host of short links, and its page that others embed, with "{id}" for a video's id. */
export const videoShortHost = process.env.EXPO_PUBLIC_VIDEO_SHORT_HOST ?? 'vid.example.org'
export const videoEmbedAddress =
  process.env.EXPO_PUBLIC_VIDEO_EMBED ?? `${outside}/files/video-site.html?v={id}`

/** Host names and addresses of the platform; a name covers its subdomains. Only these ever receive a token. */
const ownHosts = String(process.env.EXPO_PUBLIC_OWN_HOSTS ?? new URL(gateway).hostname)
  .split(',')
  .map((host) => host.trim().toLowerCase())

export function isOwnHost(address: string): boolean {
  let host: string
  try {
    host = new URL(address).hostname.toLowerCase()
  } catch {
    return false
  }
  return ownHosts.some((own) => host === own || (!/^[\d.]+$/.test(own) && host.endsWith(`.${own}`)))
}
