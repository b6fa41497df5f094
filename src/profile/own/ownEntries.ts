/*
 * Decides which sections a user's own profile shows, in which order, with which badges and target
 * pages. It has no state: everything comes from the OwnProfile passed in, apart from the course
 * words and the palette. A user without a tutorProfile counts as a student here, and students and
 * tutors get different selections from one list. The payment rule stands apart so that it can be
 * asked with just the institution and the tester flag.
 */
import { money } from '@/core/common/money'
import { variables } from '@/core/common/theme'
import { getLanguage } from '@/core/common/words'
import { to, type ProfileEntry } from '@/profile/ProfileOption'
import type { EnterpriseWebConfigRecord } from '@/records/enterprise'
import type { UserRecord } from '@/records/user'

/** What decides which sections the own profile has, and what their badges say. */
export interface OwnProfile {
  user: UserRecord
  enterprise: EnterpriseWebConfigRecord
  /** Tries out the store's purchases: sees nothing that is paid for otherwise. */
  isTester: boolean
  /**
   * Passed to the certification, education, work and contact pages as canEditProfile, so they
   * don't work it out again.
   */
  mayEdit: boolean
  /** Passed on to the contact details. */
  focus?: string
  /**
   * This and the fields below are figures that only students' pages supply. Each may be undefined
   * while it is not known, and the section then stands without a badge.
   */
  isLive?: boolean
  unseenNotifications?: number
  unseenNotices?: number
  /**
   * The badge shows a formatted sum just for an amount above 0. For null, undefined or 0 it is an
   * empty text, while the section itself stays.
   */
  dues?: { amount?: number; currency?: string } | null
}

/** A student pays online where the institution takes money that way. */
export function canShowPaymentOption({ enterprise, isTester }: Pick<OwnProfile, 'enterprise' | 'isTester'>) {
  const { enterpriseID, individualRazorpayGateway, individualStripeGateway, features } = enterprise
  return (
    !isTester &&
    (enterpriseID === 'TAVRIN' ||
      !!(individualRazorpayGateway || individualStripeGateway || features?.enableExternalPaymentOptions))
  )
}

/**
 * The order of the list is the order on the page. The page uses the labels as React keys, so two
 * entries must not share one.
 */
export function ownEntries(profile: OwnProfile): ProfileEntry[] {
  const { user, enterprise, isTester, mayEdit: canEditProfile, focus, dues } = profile
  // The exclamation mark only quiets the type checker: the caller has to pass a user whose id is
  // known.
  const userId = user.id!
  const isStudent = !user.tutorProfile
  // The institution's own words go into the labels. An s is added to classroom but not to courses,
  // so 'Courses' and 'Classroom' become 'Courses and Classrooms'.
  const { courses, classroom } = getLanguage()
  // Parameters shared by the pages that need to know whose data to show and that it is the user's
  // own.
  const own = { userId, isMyprofile: true }
  // A condition that fails leaves false in the list, which keeps the order readable in one place.
  // Academic Report is a group: disableAcademicHealth removes one of its pages, and Exam Results
  // remains, so the group is never empty.
  const entries: (ProfileEntry | false)[] = [
    isStudent && {
      label: `${courses} and ${classroom}s`,
      icon: 'book-outline',
      color: '#2a9d8f',
      live: profile.isLive,
      page: to('CoursesAndClassrooms', own),
    },
    isStudent && {
      label: 'Academic Report',
      icon: 'stats-chart-outline',
      color: '#5a6acf',
      group: [
        ...(enterprise.features?.disableAcademicHealth
          ? []
          : [
              {
                label: 'Academic Health',
                icon: 'analytics-outline' as const,
                color: '#d1495b',
                page: to('AcademicHealthCourses', { userId, screenName: 'profile' }),
              },
            ]),
        {
          label: 'Exam Results',
          icon: 'school',
          color: '#00798c',
          page: to('ExamResults', { ...own, formCourse: false }),
        },
      ],
    },
    isStudent && {
      label: 'Notifications',
      icon: 'notifications-outline',
      color: '#e08e45',
      badge: profile.unseenNotifications,
      page: to('Notifications'),
    },
    isStudent && {
      label: 'Announcements',
      icon: 'megaphone-outline',
      color: '#3f88c5',
      badge: profile.unseenNotices,
      page: to('NoticeBoard'),
    },
    isStudent &&
      !isTester && {
        label: 'Payment Dues',
        icon: 'alert-circle-outline',
        color: '#c8553d',
        badge: (dues?.amount ?? 0) > 0 ? money(dues!.amount, dues!.currency, 'exact') : '',
        page: to('PaymentDueDetails'),
      },
    isStudent && {
      label: 'Calendar',
      icon: 'calendar',
      color: variables.primaryPalette2,
      page: to('Calendar'),
    },
    isStudent &&
      canShowPaymentOption(profile) && {
        label: 'Payments',
        icon: 'wallet-outline',
        color: '#588157',
        page: to('Payments'),
      },
    {
      label: 'Certifications',
      icon: 'ribbon-outline',
      color: '#b5838d',
      page: to('Certifications', { ...own, canEditProfile }),
    },
    !isStudent && {
      label: 'Reviews',
      icon: 'chatbox-ellipses-outline',
      color: '#e08e45',
      page: to('TutorReviews', own),
    },
    {
      label: 'Education',
      icon: 'school-outline',
      color: '#457b9d',
      page: to('Education', { canEditProfile }),
    },
    !isStudent && {
      label: 'Work',
      icon: 'briefcase-outline',
      color: '#7d6b91',
      page: to('Work', { canEditProfile }),
    },
    {
      label: 'Contact Details',
      icon: 'id-card-outline',
      color: '#2a7f9d',
      page: to('AboutForMyProfile', { canEditProfile, focus }),
    },
    isStudent && {
      label: 'Parent Details',
      icon: 'people-outline',
      color: '#8f5d5d',
      page: to('ParentDetails', own),
    },
    isStudent && { label: 'Notes', icon: 'barcode', color: '#6c757d', page: to('Notes', own) },
    isStudent && {
      label: `Explore new ${courses}`,
      icon: 'compass-outline',
      color: '#43876c',
      page: to('Explore'),
    },
  ]
  // Removes the false places, so callers get entries alone. The comparison with false lets the
  // type narrow to ProfileEntry.
  return entries.filter((entry) => entry !== false)
}
