/*
 * Draws one payment: the amount, mode and any write-off on one side, and payer, time, period and
 * receipt on the other. What is shown depends on the payment and on the props, so the same row
 * serves staff, students and pages that add lines of their own. The receipt is fetched on a press
 * through useReport, whose busy state brings up the download indicator within the row.
 */
import type { ReactNode } from 'react'
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native'
import { CourseRole } from '@/core/common/enums'
import { money } from '@/core/common/money'
import { getDateOnly, getTimeV1 } from '@/core/common/times'
import type { Id } from '@/records/common'
import type { PaymentRecord } from '@/records/fee'
import { Avatar } from '@/ui/Avatar'
import { colors, space, text, touch } from '@/ui/design'
import { FileLoaderIndicator } from '@/ui/files/FileLoaderIndicator'
import { useReport } from '@/ui/files/useReport'
import { Icon } from '@/ui/Icon'
import { Touchable } from '@/ui/Touchable'
import { receiptOf } from './receipt'

/**
 * The receipt needs a user on the payment as well as a courseID. The id is compared with
 * undefined, so an id of 0 would count as given.
 */
interface Props {
  payment: PaymentRecord
  /** Whose receipt can be had; without it there is none. */
  courseID?: Id
  /** Students don't see who paid: it was them. */
  courseRole?: string
  /** Further lines. */
  children?: ReactNode
}

/** A fee that was paid, with its receipt. */
export function PaymentRow({ payment, courseID, courseRole, children }: Props) {
  // A missing write-off counts as 0 and its line is left out; the period needs both of its ends to
  // be shown.
  const { user, paidAmount, currency, paymentMode, writeOffAmount = 0, time, feeFrom, feeTo } = payment
  const receipt = useReport()
  // Formatted ahead of the markup because its length picks the font: more than 7 characters,
  // currency included, get the smaller size.
  const paid = money(paidAmount, currency, 'joined')
  // Widths grow with the reader's font size, so that larger text keeps its room: at a scale of 1.5
  // the amount gets at least 144 instead of 96, and the details start from 225 instead of 150.
  const { fontScale } = useWindowDimensions()
  return (
    <View style={styles.row}>
      <View style={[styles.amount, { minWidth: 96 * fontScale }]}>
        <Text style={[styles.paid, paid.length > 7 && styles.long]}>{paid}</Text>
        <Text style={styles.mode}>{paymentMode}</Text>
        {writeOffAmount > 0 && (
          <Text style={text.note}>
            Write Off: <Text style={styles.strong}>{money(writeOffAmount, currency, 'joined')}</Text>
          </Text>
        )}
      </View>
      <View style={[styles.details, { flexBasis: 150 * fontScale }]}>
        {courseRole !== CourseRole.SUBSCRIBER && user && (
          <View style={styles.person}>
            <Avatar uri={user.profilePic?.thumbnail} size={32} />
            <View style={styles.names}>
              <Text style={text.strong} numberOfLines={1}>
                {user.firstName?.trim()}
              </Text>
              {!!user.regNo && <Text style={text.note}>Register Number: {user.regNo}</Text>}
            </View>
          </View>
        )}
        <Text style={text.small}>
          Paid On: {getDateOnly(time)}, {getTimeV1(time)}
        </Text>
        {!!feeFrom && !!feeTo && (
          <Text style={text.small}>
            Time Period: {getDateOnly(feeFrom)} - {getDateOnly(feeTo)}
          </Text>
        )}
        {children}
        {user && courseID !== undefined && (
          <Touchable style={styles.receipt} onPress={() => void receipt.get(receiptOf(payment, courseID))}>
            <Icon name="download-outline" size={18} color={colors.accent} />
            <Text style={styles.link}>Download Receipt</Text>
          </Touchable>
        )}
      </View>
      {receipt.busy && <FileLoaderIndicator type="download" onForceCloseModal={receipt.hide} />}
    </View>
  )
}

/**
 * The row wraps, so the details move below the amount where both don't fit side by side, and then
 * grow to fill the line.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: space.m, padding: space.l },
  amount: { maxWidth: '100%', gap: 2 },
  paid: { ...text.heading, fontWeight: 'bold' },
  /** A number that breaks into two lines reads as another one. */
  long: { fontSize: 14 },
  mode: { ...text.note, fontWeight: '600', color: colors.success },
  strong: { fontWeight: 'bold', color: colors.ink },
  details: { flexGrow: 1, flexShrink: 1, gap: 3 },
  person: { flexDirection: 'row', alignItems: 'center', gap: space.s, marginBottom: 2 },
  names: { flex: 1 },
  receipt: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: 6, minHeight: touch },
  link: { ...text.link, fontSize: 15 },
})
