/*
 * Decides which sections of a profile a viewer gets, with the label, icon, colour and target page
 * of each. Two questions drive it: whether the profile belongs to a student or a tutor, and what
 * the viewer is to that person, be it the person in question, a tutor or someone with an
 * institution right. Sections that fail their condition are left as false in the list and dropped
 * at the end, so the order written here is the order returned.
 */
import { mayInInstitution, type InstitutionRight } from '@/core/user/rights'
import { sameId } from '@/core/common/ids'
import { getLanguage } from '@/core/common/words'
import { to, type ProfileEntry } from '@/profile/ProfileOption'
import type { EnterpriseWebConfigRecord } from '@/records/enterprise'
import type { PublicProfileRecord } from '@/records/profile'
import type { UserRecord } from '@/records/user'

interface Viewed {
  profile: PublicProfileRecord
  viewer: UserRecord
  enterprise: EnterpriseWebConfigRecord
  /** Somebody has reviewed this user. */
  hasReviews: boolean
}

/** The sections of somebody's profile that the viewer may open. */
export function publicEntries({ profile, viewer, enterprise, hasReviews }: Viewed): ProfileEntry[] {
  const { userId } = profile
  // A profile without a tutor part counts as a student's; this splits the student sections from
  // Work.
  const isStudent = !profile.tutor
  const { courses, classroom } = getLanguage()
  // Nobody may ask for their own results as the staff asks for a student's.
  const isMyprofile = sameId(viewer.id, userId)
  // The parameters shared by the pages that must tell one's own profile from somebody else's.
  const theirs = { userId, isMyprofile }
  // Any tutor profile is enough, whichever right is asked for; other viewers need that very right.
  const teachesOr = (what: InstitutionRight) => !!viewer.tutorProfile || mayInInstitution(viewer, what)
  // For example, a student without institution rights who opens their own profile gets six
  // entries: courses, Academic Report, Certifications, Education, Contact Details and Parent
  // Details. Being oneself opens Parent Details but not Notes, which takes a tutor or the
  // keepNotes right.
  const entries: (ProfileEntry | false)[] = [
    isStudent && {
      label: `${courses} and ${classroom}s`,
      icon: 'book-outline',
      color: '#2a9d8f',
      page: to('CoursesAndClassrooms', theirs),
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
                page: to('AcademicHealthCourses', {
                  userId,
                  screenName: isMyprofile ? 'profile' : 'profile-public',
                }),
              },
            ]),
        {
          label: 'Exam Result',
          icon: 'newspaper-outline',
          color: '#00798c',
          page: to('ExamResults', { ...theirs, formCourse: false }),
        },
      ],
    },
    {
      label: 'Certifications',
      icon: 'ribbon-outline',
      color: '#b5838d',
      // Whoever sees somebody's certificates may download them.
      page: to('Certifications', { ...theirs, canEditProfile: true }),
    },
    mayInInstitution(viewer, 'run') &&
      (!isStudent || hasReviews) && {
        label: 'Reviews',
        icon: 'chatbox-ellipses-outline',
        color: '#e08e45',
        page: to('TutorReviews', theirs),
      },
    {
      label: 'Education',
      icon: 'school-outline',
      color: '#457b9d',
      page: to('EducationForPublicView', { userId }),
    },
    !isStudent && {
      label: 'Work',
      icon: 'briefcase-outline',
      color: '#7d6b91',
      page: to('WorkForPublicView', { userId }),
    },
    {
      label: 'Contact Details',
      icon: 'id-card-outline',
      color: '#2a7f9d',
      page: to('ContactDetails', { userId }),
    },
    isStudent &&
      (isMyprofile || teachesOr('seeParents')) && {
        label: 'Parent Details',
        icon: 'people-outline',
        color: '#8f5d5d',
        page: to('ParentDetails', theirs),
      },
    isStudent &&
      teachesOr('keepNotes') && {
        label: 'Notes',
        icon: 'barcode',
        color: '#6c757d',
        page: to('Notes', theirs),
      },
  ]
  // Comparing with false also narrows the element type to ProfileEntry.
  return entries.filter((entry) => entry !== false)
}
