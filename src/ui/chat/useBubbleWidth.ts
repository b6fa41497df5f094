import { useWindowDimensions } from 'react-native'
import { column } from '@/ui/design'

/** Around whatever a message holds. */
export const bubblePadding = 3

/** How wide a message may be: beside it stand its author's picture and the reply arrow. */
export const useBubbleWidth = () => Math.min(useWindowDimensions().width, column) - 100

/** How wide the picture or the card in a message is. */
export const useContentWidth = () => useBubbleWidth() - 2 * bubblePadding
