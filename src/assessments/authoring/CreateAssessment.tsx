import { useEffect, useRef, useState } from 'react'
import { useDeleted } from '@/assessments/useDeleted'
import { draftQuestionAddress } from '@/api/assessments'
import { courseQuestionAddress } from '@/api/learningPaths'
import { useObservable } from '@/core/hubs/hub'
import { observables } from '@/core/hubs/observables'
import { sameId } from '@/core/common/ids'
import { os } from '@/platform/os'
import type { QuestionRecord } from '@/records/assessment'
import type { LearningPathItemRecord } from '@/records/learningPath'
import type { AssessmentRecord } from '@/records/work'
import { PipModule } from '@/ui/media/PipModule'
import type { ScreenProps } from '@/ui/navigation/routes'
import { InfoSection } from './InfoSection'
import { QuestionSection } from './QuestionSection'
import { storedItem } from '@/ui/data/pathItems'
import { storedQuestions } from './storedQuestions'
import type { QuestionStore } from './useQuestions'

type Params = NonNullable<ScreenProps<'CreateAssessment'>['route']['params']>

/** Writes an assessment of a classroom, or the questions of one in a learning path. */
export function CreateAssessment({ route }: ScreenProps<'CreateAssessment'>) {
  const params = route.params ?? {}
  useEffect(() => {
    if (os === 'android') void PipModule.closePipVideoPlayerActivity()
  }, [])
  return params.isForLearningPath ? <CourseQuestions {...params} /> : <ClassroomAssessment {...params} />
}

/** With those that colleagues have added meanwhile. */
const withOthers = (questions: readonly QuestionRecord[], all: readonly QuestionRecord[] = []) => [
  ...questions,
  ...all.filter(({ questionID }) => !questions.some((known) => sameId(known.questionID, questionID))),
]

function ClassroomAssessment({ classroom, draftedAssessment }: Params) {
  const [draft, setDraft] = useState(draftedAssessment as AssessmentRecord | undefined)
  const all = useRef<readonly QuestionRecord[]>([])
  useObservable(observables.getAssessmentObservable, ({ questionaire }) => {
    const { id, duration, questions } = questionaire
    if (questions && draft && sameId(id, draft.id)) all.current = questions
    if (duration && draft && sameId(id, draft.id) && duration !== draft.duration)
      setDraft({ ...draft, duration })
  })
  useDeleted(draft?.id)
  if (!classroom) return null
  if (!draft) return <InfoSection classroom={classroom} onDraft={setDraft} />
  const store: QuestionStore = {
    addressOf: (question) => draftQuestionAddress(classroom.id, draft.id, question),
    stored: (questions) =>
      observables.triggerAssessmentObservable({
        delete: false,
        questionaire: { ...draft, questions: withOthers(questions, all.current) },
      }),
    all: () => storedQuestions(classroom.id, draft.id),
  }
  return (
    <QuestionSection
      title={draftedAssessment?.title}
      assessment={draft}
      classroomId={classroom.id}
      store={store}
    />
  )
}

function CourseQuestions({ courseId, learningPath, draftedAssessment, isFromContentsPage }: Params) {
  /** As the service has it: the course's editor is told the whole. */
  const newest = useRef(draftedAssessment as LearningPathItemRecord | undefined)
  if (!draftedAssessment || !learningPath || courseId === undefined) return null
  const { id } = draftedAssessment
  const store: QuestionStore = {
    addressOf: (question) =>
      courseQuestionAddress(courseId, learningPath.id, id, isFromContentsPage, question),
    async all() {
      const item = await storedItem(courseId, isFromContentsPage, id)
      if (item) newest.current = item
      return item?.questions ?? []
    },
    stored: (questions) =>
      observables.triggerLearningPathContentObservable({
        delete: false,
        content: { ...newest.current!, questions: withOthers(questions, newest.current?.questions) },
        learningPathId: learningPath.id,
      }),
  }
  return <QuestionSection title="Assessment" assessment={draftedAssessment} store={store} />
}
