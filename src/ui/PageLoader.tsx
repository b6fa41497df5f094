import { Animated } from '@/platform/motion'
import { CircularLoader } from './CircularLoader'

/** The spinner in place of a page's contents. Most are there so soon that it would only flash. */
export const PageLoader = () => (
  <Animated.View style={late}>
    <CircularLoader size="large" />
  </Animated.View>
)

const late = {
  animationName: { from: { opacity: 0 }, '60%': { opacity: 0 }, to: { opacity: 1 } },
  animationDuration: 500,
} as const
