/*
 * Shares one italic, danger-coloured text style for questions left unanswered.
 */
import { StyleSheet } from 'react-native'
import { colors, text } from '@/ui/design'

export const { notAttended } = StyleSheet.create({
  notAttended: { ...text.body, fontStyle: 'italic', color: colors.danger },
})
