/*
 * Draws one enquiry as a card: who asked, how to reach them, and a row of actions for the staff.
 * Remarks leads to another screen, while adding and changing the status share one sheet, whose
 * page is chosen here and drawn by PageContent. Deleting asks first, then calls the server and
 * reports through onEnquiryDeleted, since the card holds no list of its own. The enquiry's status
 * and the viewer's role in the course decide which actions are disabled or absent.
 */
import { mayInCourse } from '@/core/user/rights'
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { deleteCourseEnquiryApi } from '@/api/courseEnquiries'
import { opensProfiles } from '@/core/user/rights'
import { CourseRole } from '@/core/common/enums'
import { getDateAndTime } from '@/core/common/times'
import { showToast } from '@/core/common/toast'
import { useWords } from '@/core/user/me'
import { dialAddress, mailAddress } from '@/platform/links'
import { openAddress } from '@/platform/openAddress'
import type { CourseRecord } from '@/records/course'
import type { CourseEnquiryRecord } from '@/records/work'
import { useAsk, toDelete } from '@/ui/ask'
import { Avatar } from '@/ui/Avatar'
import { BlinkAnimation } from '@/ui/BlinkAnimation'
import { refreshList } from '@/ui/data/lists'
import { useAction } from '@/ui/data/useAction'
import { colors, radius, shadow, space, text, touch } from '@/ui/design'
import { Icon, type IconName } from '@/ui/Icon'
import { useMoves } from '@/ui/navigation/useMoves'
import { fullName } from '@/ui/people/PersonRow'
import { Sheet } from '@/ui/Sheet'
import { Touchable } from '@/ui/Touchable'
import { EnquiryBadge } from './EnquiryBadge'
import { isAnswered } from './enquiryStatus'
import { PageContent, type EnquiryPage } from './PageContent'

interface Props {
  enquiry: CourseEnquiryRecord
  course: CourseRecord
  /**
   * Runs when the deletion is saved; taking the row out of sight is up to the caller.
   */
  onEnquiryDeleted(): void
}

/** Somebody who asked about the course, with what the staff can do about it. */
export function EnquiryItem({ enquiry, course, onEnquiryDeleted }: Props) {
  const words = useWords()
  const { id, userID, profilePic, phone, email, status } = enquiry
  // A course without a role is treated as a guest's, so the rights checks below get a definite
  // role. The default stands in for undefined only, not for null.
  const { role = CourseRole.GUEST } = course
  const moves = useMoves()
  const ask = useAsk()
  // The page is kept apart from the sheet's visibility. Closing leaves it as it was, so title and
  // content don't switch while the sheet goes away.
  const [pageContent, setPageContent] = useState<EnquiryPage>('STATUS')
  const [showModal, setShowModal] = useState(false)
  // The busy flag of this action disables Delete while a request runs, which keeps a second press
  // from sending another.
  const deletion = useAction(() => deleteCourseEnquiryApi(course.id, id), {
    saved: onEnquiryDeleted,
    // A colleague may have deleted it before.
    undo: () => refreshList('courseEnquiries', course.id),
  })
  // An enquirer may have no account. A missing userID becomes NaN and null becomes 0, and neither
  // is above 0, while 42 or '42' counts as an account.
  const hasAccount = Number(userID) > 0
  // Accepted and declined are final, so adding and changing the status are disabled then. Remarks
  // and Delete don't depend on it.
  const isDone = isAnswered(status)
  const time = getDateAndTime(enquiry.time)

  // Both updates come from one press and React batches them, so the sheet doesn't first appear
  // with the page of the previous visit.
  const show = (page: EnquiryPage) => {
    setPageContent(page)
    setShowModal(true)
  }
  const close = () => setShowModal(false)
  // Nothing is sent unless the question is answered with yes; dismissing it leaves the enquiry as
  // it is.
  async function remove() {
    const yes = await ask(toDelete('Delete Enquiry', 'Are you sure you want to delete this enquiry?'))
    if (yes) deletion.start()
  }
  // The picture can be pressed only with an account and a role that opens profiles, and that check
  // is what lets the handler use userID without testing it again. Without an account the second
  // action keeps its place, but reads Add to LMS and only shows a toast. Delete is left out
  // entirely for roles that may not manage the course.
  return (
    <View style={styles.card}>
      <View style={styles.top}>
        <Touchable
          disabled={!hasAccount || !opensProfiles(role)}
          onPress={() => moves.push('UserProfilePublicView', { user: userID! })}
          accessibilityLabel={`Profile of ${fullName(enquiry)}`}
        >
          <Avatar uri={profilePic?.originalFile} size={50} />
        </Touchable>
        <View style={styles.middle}>
          <View style={styles.name}>
            <Text style={[text.strong, styles.wide]} numberOfLines={2}>
              {fullName(enquiry)}
            </Text>
            <BlinkAnimation duration={400}>
              <EnquiryBadge status={status} />
            </BlinkAnimation>
          </View>
          <Contact icon="call-outline" words={phone} address={dialAddress} />
          <Contact icon="mail-outline" words={email} address={mailAddress} />
          <View style={styles.line}>
            <Icon name="time-outline" size={15} color={colors.faint} />
            <Text style={text.small}>{time}</Text>
          </View>
        </View>
      </View>
      <View style={styles.actions}>
        <Action
          icon="chatbox-ellipses-outline"
          title="Remarks"
          onPress={() => moves.goTo('EnquiryRemarks', { enquiry, time, courseRole: role })}
        />
        <Action
          icon="person-add-outline"
          title={hasAccount ? `Add to ${words.course}` : 'Add to LMS'}
          disabled={isDone}
          onPress={() => (hasAccount ? show('COURSE') : showToast('This feature is available only on web'))}
        />
        <Action
          icon="swap-horizontal"
          title="Change Status"
          disabled={isDone}
          onPress={() => show('STATUS')}
        />
        {mayInCourse(role, 'manage') && (
          <Action
            icon="trash-outline"
            title="Delete"
            color={colors.danger}
            disabled={deletion.busy}
            onPress={() => void remove()}
          />
        )}
      </View>
      <Sheet
        visible={showModal}
        title={pageContent === 'STATUS' ? 'Change Status' : `Add To ${words.course}`}
        onClose={close}
      >
        <View style={styles.person}>
          <Avatar uri={profilePic?.originalFile} size={50} />
          <View style={styles.middle}>
            <Text style={text.strong}>{fullName(enquiry)}</Text>
            <Text style={text.note}>{time}</Text>
          </View>
        </View>
        <PageContent pageContent={pageContent} enquiry={enquiry} onCloseModal={close} />
      </Sheet>
    </View>
  )
}

/**
 * One way to reach the enquirer. The caller passes the function that turns the words into an
 * address, so phone and mail share this row; a failure to open the address ends in a toast.
 */
function Contact(props: { icon: IconName; words?: string; address(words: string): string }) {
  const { icon, words, address } = props
  // An enquiry without a phone or email shows no line for it, not an icon with nothing beside it.
  if (!words) return null
  return (
    <Touchable
      style={styles.line}
      hitSlop={{ top: 4, bottom: 4 }}
      onPress={() => void openAddress(address(words)).catch(() => showToast('No app can open this'))}
      accessibilityRole="link"
    >
      <Icon name={icon} size={15} color={colors.faint} />
      <Text style={styles.link}>{words}</Text>
    </Touchable>
  )
}

interface ActionProps {
  icon: IconName
  title: string
  color?: string
  disabled?: boolean
  onPress(): void
}

function Action({ icon, title, color = colors.accent, disabled, onPress }: ActionProps) {
  // Disabled wins over the given colour: Delete is drawn in the danger colour, but turns faint
  // while a deletion runs.
  const ink = disabled ? colors.faint : color
  return (
    <Touchable
      style={[styles.action, disabled && styles.disabled]}
      pressed="shade"
      onPress={onPress}
      disabled={disabled}
      accessibilityLabel={title}
    >
      <Icon name={icon} size={20} color={ink} />
      <Text style={[styles.title, { color: ink }]} numberOfLines={2}>
        {title}
      </Text>
    </Touchable>
  )
}

/**
 * Contact lines start at the left and end with their words, so the empty space beside them isn't
 * pressable; the full-width cap and the shrinking link keep a long address inside the card.
 */
const styles = StyleSheet.create({
  card: { borderRadius: radius.m, backgroundColor: colors.surface, ...shadow.card },
  top: { flexDirection: 'row', gap: space.m, padding: space.l, paddingBottom: space.m },
  middle: { flex: 1, gap: 4 },
  name: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: space.s },
  wide: { flexGrow: 1, flexShrink: 1 },
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    minHeight: 24,
    alignSelf: 'flex-start',
    maxWidth: '100%',
  },
  link: {
    ...text.small,
    flexShrink: 1,
    minWidth: 0,
    fontWeight: '600',
    color: colors.accent,
    textDecorationLine: 'underline',
  },
  actions: {
    flexDirection: 'row',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.line,
    paddingHorizontal: space.xs,
  },
  action: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 2, minHeight: touch + 12 },
  disabled: { opacity: 0.5 },
  title: { fontSize: 12, lineHeight: 16, fontWeight: '600', textAlign: 'center' },
  person: { flexDirection: 'row', alignItems: 'center', gap: space.m },
})
