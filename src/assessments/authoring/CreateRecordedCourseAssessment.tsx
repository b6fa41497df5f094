import { useEffect, useRef, useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import {
  addLearingPathAssessmentApi,
  courseQuestionAddress,
  courseQuestionSheetAddress,
  editLearingPathAssessmentApi,
} from '@/api/learningPaths'
import { DurationFields } from '@/assessments/publishing/DurationFields'
import { secondsOf } from '@/assessments/publishing/duration'
import { asFailure, failureText, isOffline, somethingWrong } from '@/core/services/failure'
import { observables } from '@/core/hubs/observables'
import { LearningPathType } from '@/core/common/enums'
import { sameId } from '@/core/common/ids'
import { showFailure } from '@/core/common/toast'
import { useWords } from '@/core/user/me'
import { newItem, storedItem } from '@/ui/data/pathItems'
import type { QuestionRecord } from '@/records/assessment'
import type { LearningPathItemRecord } from '@/records/learningPath'
import { Button } from '@/ui/Button'
import { space, text } from '@/ui/design'
import { useMaker } from '@/ui/data/useMaker'
import { useUpload, type Uploading } from '@/ui/files/useUpload'
import { useForm } from '@/ui/form/useForm'
import { FormField } from '@/ui/FormField'
import { useMoves } from '@/ui/navigation/useMoves'
import type { ScreenProps } from '@/ui/navigation/routes'
import { Screen } from '@/ui/Screen'
import { Tick } from '@/ui/Tick'
import { copyQuestions, keepTo, nothingMade } from './copyQuestions'
import { infoChecks, newInfo } from './info'
import { QuestionSourceFields } from './QuestionSourceFields'
import { useQuestionSource } from './useQuestionSource'

/** Adds an assessment to a module of a recorded course. */
export function CreateRecordedCourseAssessment({ route }: ScreenProps<'CreateRecordedCourseAssessment'>) {
  const words = useWords()
  const moves = useMoves()
  const { courseId, lpID, isFromContentsPage } = route.params
  const form = useForm(newInfo, infoChecks)
  const { duration, isMandatory } = form.values
  const source = useQuestionSource({
    importUrl: courseQuestionSheetAddress(courseId, isFromContentsPage),
    atLeast: 1,
    choose: (ask) => moves.push('PreviousCourseAssessments', { ask }),
  })
  const [made] = useState(() => nothingMade<LearningPathItemRecord>())
  const isCopying = useRef(false)
  const upload = useUpload(`assessment "${form.values.title}"`, (error) =>
    isCopying.current ? 'Error in saving previous questions ' : failureText(error),
  )
  const isOpen = useRef(true)
  useEffect(() => {
    isOpen.current = true
    return () => void (isOpen.current = false)
  }, [])

  const once = useMaker()
  const allQuestions = async () =>
    (await storedItem(courseId, isFromContentsPage, made.assessment!.id))?.questions ?? []
  const isNew = ({ questionID }: QuestionRecord) =>
    !made.questions.some((known) => sameId(known.questionID, questionID))

  /** While the network is away, the same question is sent again every second, unless only its answer got lost. */
  const patient =
    (send: Uploading['send']): Uploading['send'] =>
    async (...form) => {
      for (let tried = 0; ; tried++) {
        try {
          const there = tried ? (await allQuestions()).find(isNew) : undefined
          return (there as never) ?? (await send(...form))
        } catch (error) {
          if (!isOffline(error) || !isOpen.current) throw error
          if (!tried) showFailure(failureText(error))
          await new Promise((done) => setTimeout(done, 1000))
        }
      }
    }

  /** The editor shows at each moment what the server has. */
  const tell = (content: LearningPathItemRecord) =>
    observables.triggerLearningPathContentObservable({
      delete: false,
      content,
      learningPathId: lpID,
      isNew: true,
    })

  async function create() {
    const checked = form.check()
    const isChosen = source.check()
    if (!checked || !isChosen) return
    const { title } = checked
    const assessment = { duration: String(secondsOf(duration)), mandatoryToAttend: isMandatory, title }
    isCopying.current = false
    const wanted = source.ticked ? source.questions : []
    keepTo(wanted, made)
    const content = await upload.run(async ({ send }) => {
      const item = (made.assessment = made.assessment ? await update(made.assessment) : await add(assessment))
      tell({ ...item, questions: [...made.questions] })
      isCopying.current = true
      if (!wanted.length) return item
      const url = courseQuestionAddress(courseId, lpID, item.id, isFromContentsPage)
      // Recorded courses keep the types of files as they are.
      const questions = await copyQuestions(
        patient(send),
        url,
        wanted,
        made,
        (stored) => tell({ ...item, questions: stored }),
        { typeOf: (type) => type, all: allQuestions },
      )
      return { ...item, questions }
    })
    if (!content) return
    tell(content)
    moves.close()
  }
  /** An earlier press has added it; its questions failed, and the form may have changed since. */
  async function update(item: LearningPathItemRecord): Promise<LearningPathItemRecord> {
    const change = { duration: secondsOf(duration), mandatoryToAttend: isMandatory }
    if (Number(item.duration) === change.duration && !!item.mandatoryToAttend === isMandatory) return item
    await editLearingPathAssessmentApi(courseId, lpID, item.id, change, isFromContentsPage)
    return { ...item, ...change }
  }
  async function add(assessment: Parameters<typeof addLearingPathAssessmentApi>[2]) {
    const isThis = ({ type, title }: LearningPathItemRecord) =>
      type === LearningPathType.ASSESSMENT && title === assessment.title
    const item = await once(
      addLearingPathAssessmentApi(courseId, lpID, assessment, isFromContentsPage),
      newItem(courseId, isFromContentsPage, lpID, isThis),
    ).catch((error: unknown) => {
      throw asFailure(error).isOwn ? error : { message: somethingWrong }
    })
    if (!item?.id) throw { message: `${somethingWrong}.` }
    return item
  }

  return (
    <Screen
      scroll
      title="Create Assessment"
      footer={<Button title="Create Assessment" busy={upload.running} onPress={() => void create()} />}
    >
      <Text style={text.heading}>Create New Assessment</Text>
      <FormField
        label="Title"
        placeholder="Assessment Title"
        autoCapitalize="sentences"
        lines={2}
        max={65}
        // After a failure the next press goes on with the assessment that exists, which keeps its title.
        disabled={!!made.assessment}
        {...form.field('title')}
      />
      <DurationFields
        label="Duration"
        placeholder="Enter duration"
        value={duration}
        onChange={(changed) => form.set({ duration: changed })}
        message={form.messages.duration}
      />
      <QuestionSourceFields source={source} />
      <View>
        <Tick
          label="Do you want to make this assessment mandatory?"
          checked={isMandatory}
          onPress={() => form.set({ isMandatory: !isMandatory })}
        />
        <Text style={[text.small, styles.hint]}>
          Students will no longer be able to watch the following video or complete the {words.course_small}{' '}
          without completing a mandatory assessment.
        </Text>
      </View>
    </Screen>
  )
}

const styles = StyleSheet.create({ hint: { paddingLeft: 24 + space.s } })
