/*
 * Lays out everything about a live course on one scrolling page, with the name, icon and rating in
 * the head and the sections below. What appears depends on the reader's role and on flags in the
 * course, worked out once at the top and then used in the markup. The record comes in from the
 * parent and is not copied into state, so changes show when a new record is passed down. The only
 * state here is whether the archive dialog is open, which the menu entries switch on and the
 * dialog switches off.
 */
import { mayInCourse } from '@/core/user/rights'
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { removeCourseIconApi, updateCourseIconApi } from '@/api/coursePage'
import { ExitClassroomControlls, InfoMenu, ShareClassroom } from '@/classroom'
import { ClassroomPackage, CourseRole } from '@/core/common/enums'
import { keyOf, loadAgain } from '@/core/kept/cache'
import { useWords } from '@/core/user/me'
import { ArchiveCourse } from '@/courses/ArchiveCourse'
import { CourseRatings } from '@/courses/reviews/CourseRatings'
import { orgAvatar } from '@/images'
import { JoinControlls, PaymentExpiryInfo } from '@/payments'
import type { CourseRecord } from '@/records/course'
import { Avatar } from '@/ui/Avatar'
import { Button } from '@/ui/Button'
import { ChangeableIcon } from '@/ui/ChangeableIcon'
import { colors, radius, space, text } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { InfoBand } from '@/ui/InfoBand'
import { MarkedText } from '@/ui/MarkedText'
import { useMoves } from '@/ui/navigation/useMoves'
import { Rating } from '@/ui/Rating'
import { Screen } from '@/ui/Screen'
import { Touchable } from '@/ui/Touchable'
import { CourseFileRow } from './CourseFileRow'
import { EnrollmentControl } from './EnrollmentControl'
import { FaqDetails } from './FaqDetails'
import { fileKinds } from './fileKinds'
import { LiveClassInfo } from './LiveClassInfo'
import { PaymentsInfo } from './PaymentsInfo'
import { Section } from './Section'
import { useCourseInfoEntries } from './useCourseInfoEntries'

/**
 * The shape an icon is cropped to, handed to ChangeableIcon. 315 by 150 is wider than high, a
 * ratio of 2.1 to 1.
 */
const banner = { width: 315, height: 150 }

/** The information page of a course that is taught in classrooms. */
export function LiveCourseInfo({ course }: { course: CourseRecord }) {
  // A course without a role is read as a guest's, the role with the fewest rights on this page.
  // Everything below relies on `role` being filled.
  const { id, name, time, icon, role = CourseRole.GUEST, language, stars, ratedUsers, archive } = course
  const moves = useMoves()
  const words = useWords()
  // Lives here and not in the menu, because the entry that opens the dialog and the dialog itself
  // are siblings on the page.
  const [isArchiving, setIsArchiving] = useState(false)
  // The callback only opens the dialog; the archiving itself is left to ArchiveCourse.
  const entries = useCourseInfoEntries(course, () => setIsArchiving(true))
  const isGuest = role === CourseRole.GUEST
  const isStudent = role === CourseRole.SUBSCRIBER
  // Asked of the shared rights and not compared with single roles, so the switch for enrolment
  // follows the same rule as the FAQ and Archive entries in the menu.
  const runs = mayInCourse(role, 'run')
  // These readers get the questions folded out on the page. Whoever runs the course reaches them
  // through the FAQ entry of the menu.
  const readsFaq = isGuest || isStudent || role === CourseRole.ANALYST
  // Decides only whether the price is shown. A student and a tutor never see it here, and
  // hideFeeFromMarketPlace hides it from every role, administrators included.
  const paysNothing = isStudent || role === CourseRole.TUTOR || course.hideFeeFromMarketPlace
  // Each part has its own condition. The join footer and the demo button are for guests and can be
  // switched off separately, by hideJoinOption and hideRequestOption. A student sees
  // PaymentExpiryInfo in place of the price. Enrolment can't be switched for a MULTIPLAN course,
  // and sharing needs a member and a course that isn't archived. After a new icon is sent or
  // removed, `reload` loads the course again under its cache key. ArchiveCourse stays mounted and
  // is shown through `visible`.
  return (
    <Screen
      scroll
      toEdges
      ground={colors.ground}
      contentStyle={styles.contents}
      footer={isGuest && !course.hideJoinOption && <JoinControlls course={course} />}
      head={
        <InfoBand
          name={name}
          time={time}
          pattern="dd MMMM yyyy"
          icon={
            <ChangeableIcon
              icon={icon}
              name={name}
              time={time}
              canChange={mayInCourse(role, 'administer')}
              title={`${words.course} Icon`}
              crop={banner}
              part="courseBanner"
              send={(form) => updateCourseIconApi(id, form)}
              remove={() => removeCourseIconApi(id)}
              reload={() => loadAgain(keyOf('course', id))}
            />
          }
        >
          {!!language && (
            <View style={styles.line}>
              <Icon name="globe-outline" size={15} color="#fff" />
              <Text style={styles.language}>{language}</Text>
            </View>
          )}
          <Rating rating={stars} ratedUsers={ratedUsers} color="#fff" size={15} />
        </InfoBand>
      }
    >
      <View style={styles.sections}>
        <Section title={`About this ${words.course_small}`}>
          <Text style={text.body}>
            {course.description ? (
              <MarkedText text={course.description} />
            ) : (
              <Text style={styles.missing}>Not provided</Text>
            )}
          </Text>
          {fileKinds.map((kind) => (
            <CourseFileRow key={kind.field} course={course} kind={kind} />
          ))}
        </Section>
        {!paysNothing && <PaymentsInfo course={course} />}
        {isStudent && <PaymentExpiryInfo courseID={id} />}
        <LiveClassInfo course={course} />
        <Organization course={course} />
        <CourseRatings course={course} canRate />
        <InfoMenu entries={entries} />
        {runs && course.paymentPlan !== ClassroomPackage.MULTIPLAN && <EnrollmentControl course={course} />}
        {!isGuest && !archive && <ShareClassroom classroom={course} course />}
        {readsFaq && !!course.faq?.length && <FaqDetails course={course} />}
        {isGuest && !course.hideRequestOption && (
          <Button
            kind="outline"
            title={course.demoButtonName || 'Request a Demo'}
            onPress={() => moves.goTo('DemoRequest', { course })}
          />
        )}
        <ExitClassroomControlls classroom={course} course />
      </View>
      <ArchiveCourse course={course} visible={isArchiving} onClose={() => setIsArchiving(false)} />
    </Screen>
  )
}

/**
 * A row that names who conducts the course and opens that organization's page. It uses push, which
 * puts the page on top of this one so that going back returns here.
 */
function Organization({ course: { organization } }: { course: CourseRecord }) {
  const moves = useMoves()
  // Without an id there is no page to open, so the row is left out even if a name is present. This
  // return comes after the hook, as hooks must run in the same order on each render.
  if (!organization?.id) return null
  // The name here is the organization's, not the course's. A missing picture is left to Avatar,
  // which gets orgAvatar to show instead.
  const { id, name, profilePic } = organization
  return (
    <Touchable
      style={styles.organization}
      pressed="shade"
      onPress={() => moves.push('OrganizationInfo', { organizationId: id })}
    >
      <Avatar uri={profilePic?.thumbnail} instead={orgAvatar} size={44} />
      <View style={styles.middle}>
        <Text style={text.small}>Conducted By</Text>
        <Text style={text.strong}>{name}</Text>
      </View>
      <Icon name="chevron-forward" size={20} color={colors.faint} />
    </Touchable>
  )
}

/**
 * The contents have no padding or gap of their own, since the inner `sections` view sets both. The
 * dialog beside it therefore adds no extra space to the page.
 */
const styles = StyleSheet.create({
  contents: { padding: 0, gap: 0 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  language: { fontSize: 14, lineHeight: 20, color: '#fff' },
  sections: { gap: space.l, padding: space.l },
  missing: { fontStyle: 'italic', color: colors.soft },
  organization: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    padding: space.l,
    borderRadius: radius.l,
    backgroundColor: colors.surface,
  },
  middle: { flex: 1 },
})
