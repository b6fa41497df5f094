import { useNavigation } from '@react-navigation/native'
import { useEffect } from 'react'
import { badgeText } from './Badge'

/** A tab with so many new things in it. Screen readers hear the number after the tab's name. */
export const tabBadge = (label: string, waiting = 0) => ({
  tabBarBadge: waiting > 0 ? badgeText(waiting) : undefined,
  tabBarAccessibilityLabel: waiting > 0 ? `${label}, ${waiting} new` : label,
})

/** Puts the number on the tab that the page itself stands in. */
export function useTabBadge(label: string, waiting: number) {
  const navigation = useNavigation()
  useEffect(() => navigation.setOptions(tabBadge(label, waiting)), [navigation, label, waiting])
}
