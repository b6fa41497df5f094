/** What moves: views and texts whose styles take keyframes and transitions. */
export { default as Animated, useReducedMotion } from 'react-native-reanimated'
export { GestureHandlerRootView as GestureRoot } from 'react-native-gesture-handler'
