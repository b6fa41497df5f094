/** Keeps Android's screen reader out of what lies beneath something else; iPhones follow `accessibilityViewIsModal`. */
export const beneath = (isHidden: boolean) =>
  ({ importantForAccessibility: isHidden ? 'no-hide-descendants' : 'auto' }) as const
