/** White words that stay readable on a bright picture. */
export const onPicture = {
  color: '#fff',
  textShadowColor: 'rgba(0,0,0,0.8)',
  textShadowRadius: 4,
} as const
