/*
 * Lists the remarks on one enquiry page by page, with a field in the footer for adding another.
 * The enquiry, its formatted time and the viewer's role arrive as route parameters, so the header
 * is drawn without loading anything. A new remark goes to the server first, and the record that
 * comes back is then merged into the loaded list, which saves a reload. The typed text stays in
 * the field until that has worked.
 */
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { addCourseEnquiryRemarkApi, getCourseEnquiryRemarksApi } from '@/api/courseEnquiries'
import { opensProfiles } from '@/core/user/rights'
import { getDateAndTime } from '@/core/common/times'
import type { EnquiryRemarkRecord } from '@/records/coursePage'
import { AppStatusBar } from '@/ui/AppStatusBar'
import { Avatar } from '@/ui/Avatar'
import { Button } from '@/ui/Button'
import { useAction } from '@/ui/data/useAction'
import { useMaker } from '@/ui/data/useMaker'
import { merged } from '@/ui/data/useMerge'
import { usePagedList } from '@/ui/data/usePagedList'
import { colors, space, text } from '@/ui/design'
import { FormField } from '@/ui/FormField'
import { Header } from '@/ui/Header'
import { Icon } from '@/ui/Icon'
import { useMoves } from '@/ui/navigation/useMoves'
import type { ScreenProps } from '@/ui/navigation/routes'
import { useUnsavedWork } from '@/ui/navigation/useUnsavedWork'
import { Notice } from '@/ui/Notice'
import { PagedFlatList } from '@/ui/PagedFlatList'
import { fullName } from '@/ui/people/PersonRow'
import { Screen } from '@/ui/Screen'

/** What the staff noted about one enquiry. */
export function EnquiryRemarks({ route }: ScreenProps<'EnquiryRemarks'>) {
  const moves = useMoves()
  const { enquiry, time, courseRole } = route.params
  const { id, courseID, userID, profilePic } = enquiry
  const [remarkMessage, setRemarkMessage] = useState('')
  // Text of spaces alone doesn't count as unsaved work, because the draft is trimmed before the
  // test.
  useUnsavedWork(!!remarkMessage.trim())
  // The key holds both course and enquiry, so remarks of different enquiries are not mixed up in
  // one list.
  const list = usePagedList<EnquiryRemarkRecord>({
    key: ['enquiryRemarks', courseID, id],
    load: (index, size) => getCourseEnquiryRemarksApi(courseID, id, index, size),
    size: 10,
  })
  const once = useMaker()
  // The maker gets the request along with a way to look for its result: list reads the first ten
  // remarks and find picks the one with exactly the typed message. A change to how messages are
  // stored, such as trimming them, would break that match.
  const adding = useAction(
    (message: string) =>
      once(addCourseEnquiryRemarkApi(courseID, id, { message }), {
        list: () => getCourseEnquiryRemarksApi(courseID, id, 0, 10),
        find: (made) => made.find((remark) => remark.message === message),
      }),
    {
      done(remark) {
        // The list's own idOf tells merged which rows are the same, so rows are compared by the
        // identity the paging uses.
        list.change((rows) => merged(rows, remark, false, list.idOf))
        // Clearing the draft also ends the unsaved work declared above. It belongs in done, since
        // clearing earlier would lose the text of a remark that failed.
        setRemarkMessage('')
      },
    },
  )
  // The header opens a profile only if the enquirer has an account and the role allows it.
  // Otherwise it gets no handler at all, and userID is not read.
  const hasProfile = Number(userID) > 0 && opensProfiles(courseRole)
  return (
    <View style={styles.page}>
      <AppStatusBar />
      <Header
        onBackPress={() => moves.close()}
        image={<Avatar uri={profilePic?.originalFile} size={36} />}
        middleComponent={{ text: fullName(enquiry), note: time }}
        onPressHeader={hasProfile ? () => moves.push('UserProfilePublicView', { user: userID! }) : undefined}
      />
      <Screen
        footer={
          <View style={styles.form}>
            <FormField
              lines={3}
              placeholder="Type here..."
              value={remarkMessage}
              onChange={setRemarkMessage}
              disabled={adding.busy}
            />
            <Button
              title="Add Remark"
              disabled={!remarkMessage}
              busy={adding.busy}
              onPress={() => adding.start(remarkMessage)}
            />
          </View>
        }
      >
        <PagedFlatList
          list={list}
          head={<Text style={styles.heading}>Remarks</Text>}
          row={(remark) => <RemarkItem remark={remark} />}
          empty={<Notice icon="chatbox-ellipses-outline" text="No Remarks Available" />}
        />
      </Screen>
    </View>
  )
}

const RemarkItem = ({ remark: { message, time } }: { remark: EnquiryRemarkRecord }) => (
  <View style={styles.remark}>
    <Icon name="arrow-redo-outline" size={18} color={colors.faint} />
    <View style={styles.words}>
      <Text style={styles.time}>{getDateAndTime(time)}</Text>
      <Text style={text.body}>{message}</Text>
    </View>
  </View>
)

const styles = StyleSheet.create({
  page: { flex: 1 },
  form: { gap: space.m },
  heading: { ...text.title, padding: space.l, paddingBottom: space.s },
  remark: { flexDirection: 'row', gap: space.m, paddingHorizontal: space.l, paddingVertical: space.m },
  words: { flex: 1, gap: 2 },
  time: { ...text.note, fontWeight: '700' },
})
