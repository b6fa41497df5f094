import { useEffect, useRef, useState } from 'react'
import { useDeleted } from '@/assessments/useDeleted'
import { draftQuestionAddress } from '@/api/assessments'
import { courseQuestionAddress } from '@/api/learningPaths'
import { useObservable } from '@/core/hubs/hub'
import { observables } from '@/core/hubs/observables'
import { sameId } from '@/core/common/ids'
import { os } from '@/platform/os'
import type { QuestionRecord } from '@/records/assessment'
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

function ClassroomAssessment({ classroom, draftedAssessment }: Params) {
  const [draft, setDraft] = useState(draftedAssessment as AssessmentRecord | undefined)
  /** With those that colleagues have added meanwhile. */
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
    stored(questions) {
      const isOther = ({ questionID }: QuestionRecord) =>
        !questions.some((known) => sameId(known.questionID, questionID))
      observables.triggerAssessmentObservable({
        delete: false,
        questionaire: { ...draft, questions: [...questions, ...all.current.filter(isOther)] },
      })
    },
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
  if (!draftedAssessment || !learningPath || courseId === undefined) return null
  const { id } = draftedAssessment
  const store: QuestionStore = {
    addressOf: (question) =>
      courseQuestionAddress(courseId, learningPath.id, id, isFromContentsPage, question),
    all: async () => (await storedItem(courseId, isFromContentsPage, id))?.questions ?? [],
    // The course's editor has a copy of the assessment.
    stored(questions) {
      const item = learningPath.contents?.find((one) => sameId(one.id, id))
      if (item)
        observables.triggerLearningPathContentObservable({
          delete: false,
          content: { ...item, questions: [...questions] },
          learningPathId: learningPath.id,
        })
    },
  }
  return <QuestionSection title="Assessment" assessment={draftedAssessment} store={store} />
}
