import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { StyleSheet, Text, View, type ScrollView } from 'react-native'
import { useObservable } from '@/core/hubs/hub'
import { observables } from '@/core/hubs/observables'
import { sameId } from '@/core/common/ids'
import { auth } from '@/core/user/session'
import { showToast } from '@/core/common/toast'
import { listenToAppState } from '@/platform/appState'
import type { QuizAnswerRecord, QuizAttemptRecord } from '@/records/assessment'
import type { AssessmentRecord } from '@/records/work'
import { Button } from '@/ui/Button'
import { FormScroll } from '@/ui/FormScroll'
import { Notice } from '@/ui/Notice'
import { Screen } from '@/ui/Screen'
import { useAsk } from '@/ui/ask'
import { column, space, text } from '@/ui/design'
import { MathKeyboard } from '@/ui/files/MathKeyboard'
import { UploadProgress } from '@/ui/files/UploadProgress'
import { PipModule } from '@/ui/media/PipModule'
import { closePage } from '@/ui/navigation/moves'
import type { ScreenProps } from '@/ui/navigation/routes'
import { useLeaveGuard } from '@/ui/navigation/useLeaveGuard'
import { audioRecordObservables } from '@/ui/recorder/audioRecordObservables'
import { AnswerStepper } from './AnswerStepper'
import { QuestionView } from './QuestionView'
import { ResultPanel } from './ResultPanel'
import { Timer } from './Timer'
import { edited, entered, missing, movedTo, type Answers } from './answers'
import { useAnswerFiles } from './useAnswerFiles'
import { useAnswers } from './useAnswers'
import { useSubmission } from './useSubmission'

/** A student takes an assessment: question by question, against the clock. */
export function ParticipateAssessment({ navigation, route }: ScreenProps<'ParticipateAssessment'>) {
  const { assessment, classroom, isClassroomAssessment, courseName, courseId, learningPathId } = route.params
  const { questions = [], duration, title } = assessment
  const ask = useAsk()
  const scroll = useRef<ScrollView>(null)
  const [userID] = useState(() => auth.id!)
  const { answers, newest, update } = useAnswers()
  const [isTyping, setIsTyping] = useState(false)
  const [isTimeStopped, setIsTimeStopped] = useState(false)
  const [reply, setReply] = useState<AssessmentRecord>()
  const { upload, keep, drop, submit } = useSubmission()
  const attachments = useAnswerFiles(
    (file) =>
      update((old) =>
        edited(old, ({ descriptiveAnswerFiles }) => ({
          descriptiveAnswerFiles: [file, ...descriptiveAnswerFiles],
        })),
      ),
    classroom?.id,
  )
  useEffect(() => void PipModule.closePipVideoPlayerActivity(), [])

  const { at } = answers
  const question = questions[at]
  const isLast = at === questions.length - 1
  const isBusy = attachments.loading || attachments.isRecording
  const change = (patch: Partial<QuizAnswerRecord>) => void update((old) => edited(old, () => patch))

  const attemptOf = ({ given }: Answers): QuizAttemptRecord => ({
    answerReqArray: [...given],
    userID,
    cID: isClassroomAssessment ? classroom!.id : courseId!,
    quizID: assessment.id,
    isClassroomAssessment,
    ...(isClassroomAssessment ? {} : { lpId: learningPathId }),
  })
  /** A dialog or a second press may be older than the question on the screen. */
  const enter = (old: Answers) => entered(old, questions[old.at]!)
  /** Enters the answer on the screen, and shows another question. */
  function moveTo(to: number) {
    const moved = update((old) => movedTo(to, enter(old)))
    void keep(attemptOf(moved))
    if (to !== at) setTimeout(() => scroll.current?.scrollTo({ y: 0, animated: true }), 100)
  }
  const onAppState = useEffectEvent((state: string) => {
    const now = newest()
    const isKept = now.given.some(({ questionType }) => questionType)
    // Should the system end the app now, what is kept is handed in: with the answer on the screen, too.
    if (state !== 'active' && question && isKept && !missing(question, now.given[at]!, { isLast }))
      void keep(attemptOf(enter(now)))
  })
  useEffect(() => listenToAppState((state) => onAppState(state)), [])

  /** Says what is still to be done on this question. */
  function isFormValid(jumps = false): boolean {
    const { given } = newest()
    const toDo = question && missing(question, given[at]!, { isLast, jumps })
    if (toDo) void ask({ title: 'Alert', text: toDo, icon: 'warning', tone: 'warning', yes: 'OK' })
    return !toDo
  }

  function publish(result: AssessmentRecord) {
    if (isClassroomAssessment) observables.triggerAssessmentSubmitObservable(result)
    else observables.triggerLearningPathAssessmentParticipatedObservable(result)
  }
  const leave = () => closePage(navigation, route.key, true)
  // Nobody takes the answers any more, and without that the page can't be left.
  useObservable(observables.getAssessmentObservable, ({ delete: gone, questionaire }) => {
    if (!gone || !isClassroomAssessment || reply || !sameId(questionaire.id, assessment.id)) return
    showToast('Assessment deleted')
    void drop(attemptOf(newest()))
    leave()
  })
  async function submitAssessment(isLeaving: boolean) {
    setIsTimeStopped(true)
    await attachments.attached()
    const outcome = await submit(attemptOf(update(enter)))
    if (!outcome) return
    if (outcome !== 'known' && !isLeaving) return setReply(outcome)
    if (outcome !== 'known') publish(outcome)
    leave()
  }

  async function onPressBtn() {
    if (!isFormValid()) return
    if (!isLast) return moveTo(at + 1)
    moveTo(at)
    const yes =
      !isClassroomAssessment ||
      (await ask({
        title: 'Submit Assessment',
        text: 'Are you sure you want to submit?',
        icon: 'book',
        yes: 'Continue',
        no: 'Cancel',
      }))
    if (yes) await submitAssessment(false)
  }

  async function onLeave() {
    if (isTyping) return setIsTyping(false)
    audioRecordObservables.triggerStopAudioRecordingObservable()
    const yes = await ask({
      title: 'Alert',
      text: 'Are you sure to exit from this page?',
      yes: 'Submit and Leave',
      no: "Don't leave",
    })
    if (yes && isFormValid()) await submitAssessment(true)
  }
  useLeaveGuard(!!question && !reply, () => void onLeave())

  async function onTimeout() {
    await ask({
      title: "Time's Up",
      text: 'Your allotted time is up!',
      icon: 'warning',
      tone: 'danger',
      yes: 'OK',
      firm: true,
    })
    setIsTyping(false)
    await submitAssessment(true)
  }

  return (
    <Screen title={isClassroomAssessment ? title : courseName}>
      {isTyping && (
        <MathKeyboard
          hideMathkeyBoard={(formula) => {
            update((old) =>
              edited(old, ({ descriptiveAnswer }) => ({
                descriptiveAnswer: `${descriptiveAnswer} ${formula} `,
              })),
            )
            setIsTyping(false)
          }}
        />
      )}
      {/* Under the formula editor the time goes on. */}
      <View style={[styles.page, isTyping && styles.hidden]}>
        <AnswerStepper
          steps={questions.length}
          answerLength={answers.given.length + (reply ? 1 : 0)}
          currentTab={at + 1}
          showPublishDialog={!!reply}
          switchAnswerTab={(to) => {
            if (!isBusy && isFormValid(true)) moveTo(to)
          }}
        />
        {reply ? (
          <ResultPanel
            reply={reply}
            answers={answers}
            isDescQuestionFound={questions.some(({ questionType }) => questionType === 'descriptive')}
            onClose={() => {
              publish(reply)
              leave()
            }}
          />
        ) : !question ? (
          <Notice text="This assessment has no questions." />
        ) : (
          <>
            <View style={styles.head}>
              <Text style={[text.heading, styles.count]}>
                Question {at + 1} <Text style={text.small}>of</Text> {questions.length}
              </Text>
              <Timer duration={duration} stopped={isTimeStopped} onTimeout={() => void onTimeout()} />
            </View>
            <FormScroll ref={scroll} contentContainerStyle={styles.content}>
              <QuestionView
                key={question.questionID}
                question={question}
                given={answers.given[at]!}
                change={change}
                attachments={attachments}
                onFormula={() => setIsTyping(true)}
              />
              <Button
                title={isLast ? 'Submit' : 'Next'}
                disabled={isBusy}
                onPress={() => void onPressBtn()}
              />
            </FormScroll>
          </>
        )}
      </View>
      <UploadProgress
        upload={upload}
        title="Saving. Please Wait... :"
        note={
          isClassroomAssessment
            ? 'This action may take a while if you have attached files with your answer.'
            : undefined
        }
      />
    </Screen>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  hidden: { display: 'none' },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    width: '100%',
    maxWidth: column,
    alignSelf: 'center',
    minHeight: 44,
    paddingHorizontal: space.l,
  },
  count: { flex: 1 },
  content: {
    width: '100%',
    maxWidth: column,
    alignSelf: 'center',
    gap: space.l,
    padding: space.l,
    paddingBottom: space.xxl,
  },
})
