/*
 * Shows an enquiry's status as a small coloured label. Words and colour both come from the status
 * table, so an unknown or absent status yields neither.
 */
import { StyleSheet, Text } from 'react-native'
import { radius, space } from '@/ui/design'
import { getEnquiryStatus, getStatusButtonColor } from './enquiryStatus'

export const EnquiryBadge = ({ status }: { status?: string }) => (
  <Text style={[styles.badge, { backgroundColor: getStatusButtonColor(status) }]}>
    {getEnquiryStatus(status)}
  </Text>
)

const styles = StyleSheet.create({
  badge: {
    paddingHorizontal: space.s,
    paddingVertical: 2,
    borderRadius: radius.s,
    overflow: 'hidden',
    fontSize: 12,
    lineHeight: 18,
    fontWeight: '700',
    color: '#fff',
  },
})
