// A build for customers that left one of these out would ask the sandbox's stand-ins.
const outside = [
  'IP_LOCATION',
  'CURRENCY_SERVICE',
  'ERROR_WEBHOOK',
  'ORDER_GATEWAY_KEY',
  'ORDER_GATEWAY_SCRIPT',
  'CARD_PROVIDER_KEY',
  'CARD_PROVIDER_SCRIPT',
  'VIDEO_EMBED',
]
const missing = outside.map((what) => `EXPO_PUBLIC_${what}`).filter((what) => !process.env[what])
if (process.env.NODE_ENV === 'production' && process.env.EXPO_PUBLIC_GATEWAY && missing.length)
  throw new Error(`A build with EXPO_PUBLIC_GATEWAY needs ${missing.join(', ')}, too`)
