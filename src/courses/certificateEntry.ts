import { CourseRole } from '@/core/common/enums'
import { user } from '@/core/user/session'
import type { CourseRecord } from '@/records/course'
import type { MenuEntry } from '@/ui/Menu'
import { goTo } from '@/ui/navigation/moves'
import type { AppNavigation } from '@/ui/navigation/routes'

/** Opens a student's own certificate, in courses that give one. */
export const certificateEntry = (
  { id, name = '', role, enableCertificate }: CourseRecord,
  navigation: AppNavigation,
): MenuEntry | false =>
  role === CourseRole.SUBSCRIBER &&
  !!enableCertificate && {
    text: 'Certificate',
    icon: 'ribbon-outline',
    onPress: () =>
      goTo(navigation, 'Certificate', { subscriber: user, courseId: id, courseName: name, courseRole: role }),
  }
