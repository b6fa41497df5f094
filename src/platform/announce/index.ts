import { AccessibilityInfo } from 'react-native'

/** Says something to those who hear the screen. */
export const announce = (text: string) => AccessibilityInfo.announceForAccessibility(text)
