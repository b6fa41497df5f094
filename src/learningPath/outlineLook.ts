import { getSecondsToHms } from '@/core/common/durations'
import { LearningPathType } from '@/core/common/enums'
import { variables } from '@/core/common/theme'
import type { LearningPathItemRecord } from '@/records/learningPath'
import type { IconName } from '@/ui/Icon'
import { isPublished } from './modules'

interface Look {
  title: string
  detail: string
  detailIcon: IconName
  /** In place of a picture. */
  sign?: { icon: IconName; color: string }
}

/** What the outline of a course says of one item. */
export function outlineLook(item: LearningPathItemRecord): Look {
  const { type, name = '', title, duration, contents = [], resources = [], numberOfQuestions = 0 } = item
  const counted = (what: string, count: number) => ({
    detail: `${what} : ${count}`,
    detailIcon: 'list' as const,
  })
  if (type === LearningPathType.LEARNING_PATH)
    return {
      title: name,
      ...counted('Contents', contents.filter(isPublished).length),
      sign: { icon: 'folder', color: variables.primaryPalette1 },
    }
  if (type === LearningPathType.RESOURCES)
    return {
      title: 'Resources',
      ...counted('Contents', resources.length),
      sign: { icon: 'documents', color: variables.primaryPalette4 },
    }
  if (type === LearningPathType.ASSESSMENT)
    return {
      title: title || 'Assessment',
      ...counted('Questions', numberOfQuestions),
      sign: { icon: 'create', color: variables.primaryPalette3 },
    }
  return { title: name, detail: getSecondsToHms(duration ?? 0), detailIcon: 'time-outline' }
}
