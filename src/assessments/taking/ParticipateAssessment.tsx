/*
 * Runs one attempt at an assessment on a page: it shows the question at `at`, sends each edit as a
 * step to `useAttempt`, and renders whatever attempt comes back. Moving on and handing in go
 * through `isFormValid`, while running out of time goes round it. The order in the handlers
 * matters: files have to be attached before the answer is checked or sent. The page closes itself
 * whenever the stage becomes 'closed', and shows the result panel when it becomes 'submitted'.
 */
import { useEffect, useRef, useState } from 'react'
import { StyleSheet, Text, View, type ScrollView } from 'react-native'
import { useObservable } from '@/core/hubs/hub'
import { observables } from '@/core/hubs/observables'
import { sameId } from '@/core/common/ids'
import { auth } from '@/core/user/session'
import { showToast } from '@/core/common/toast'
import type { QuizAnswerRecord } from '@/records/assessment'
import { Button } from '@/ui/Button'
import { FormScroll } from '@/ui/FormScroll'
import { Notice } from '@/ui/Notice'
import { Screen } from '@/ui/Screen'
import { useAsk } from '@/ui/ask'
import { column, space, text } from '@/ui/design'
import { MathKeyboard } from '@/ui/files/MathKeyboard'
import { UploadProgress } from '@/ui/files/UploadProgress'
import { PipModule } from '@/ui/media/PipModule'
import { useMoves } from '@/ui/navigation/useMoves'
import type { ScreenProps } from '@/ui/navigation/routes'
import { useLeaveGuard } from '@/ui/navigation/useLeaveGuard'
import { audioRecordObservables } from '@/ui/recorder/audioRecordObservables'
import { useIsSettled } from '@/ui/useIsSettled'
import { useStable } from '@/ui/useStable'
import { AnswerStepper } from './AnswerStepper'
import { QuestionView } from './QuestionView'
import { ResultPanel } from './ResultPanel'
import { Timer } from './Timer'
import { missing } from './answers'
import { useAnswerFiles } from './useAnswerFiles'
import { useAttempt } from './useAttempt'

/** A student takes an assessment: question by question, against the clock. */
export function ParticipateAssessment({ route }: ScreenProps<'ParticipateAssessment'>) {
  const moves = useMoves()
  const { assessment, classroom, isClassroomAssessment, courseName, courseId, learningPathId } = route.params
  const { questions = [], title } = assessment
  const ask = useAsk()
  const scroll = useRef<ScrollView>(null)
  const [isTyping, setIsTyping] = useState(false)
  // Read once on mounting, so the attempt keeps its owner while the page is open even if the
  // session changes. It presumes that somebody is signed in.
  const [userID] = useState(() => auth.id!)
  // `cID` is the classroom's id or the course's, so the route has to bring `classroom` for a
  // classroom assessment and `courseId` otherwise; `lpId` is set for courses only.
  const { attempt, upload, newest, step, moveTo, expire, submit, drop } = useAttempt(route.params, {
    userID,
    cID: isClassroomAssessment ? classroom!.id : courseId!,
    quizID: assessment.id,
    isClassroomAssessment,
    ...(isClassroomAssessment ? {} : { lpId: learningPathId }),
  })
  // A file goes to the question that is on the screen when the callback runs, not to the one it
  // was picked for; that is why moving is blocked while `isBusy`.
  const attachments = useAnswerFiles((file) => step({ type: 'attach', file }), classroom?.id)
  useEffect(() => void PipModule.closePipVideoPlayerActivity(), [])

  const { answers, stage, taken } = attempt
  const { at } = answers
  // Undefined when there are no questions; the page then shows a notice and can be left without
  // being asked.
  const question = questions[at]
  const isLast = at === questions.length - 1
  const isBusy = attachments.loading || attachments.isRecording
  // 'known' closes the attempt and never reaches the panel; excluding it here also narrows `taken`
  // to the evaluated record.
  const reply = stage === 'submitted' && taken !== 'known' ? taken : undefined
  // Overwrites the named fields whatever they held. An edit that builds on the old text, like the
  // formula below, passes its own function.
  const change = (patch: Partial<QuizAnswerRecord>) => void step({ type: 'answer', edit: () => patch })

  useEffect(() => {
    if (at) setTimeout(() => scroll.current?.scrollTo({ y: 0, animated: true }), 100)
  }, [at])
  // While this is false, the `still` style keeps touches from the question and its button.
  const isSettled = useIsSettled(question)
  // Every way out ends here: sent on leaving, known to the service already, deleted, or failed
  // after the time.
  useEffect(() => {
    if (stage === 'closed') moves.close(true)
  }, [stage, moves])
  // Nobody takes the answers any more, and without that the page can't be left.
  useObservable(observables.getAssessmentObservable, ({ delete: gone, questionaire }) => {
    // A result that is already on the screen stays there, even if the assessment is deleted
    // afterwards.
    if (!gone || !isClassroomAssessment || reply || !sameId(questionaire.id, assessment.id)) return
    showToast('Assessment deleted')
    drop()
  })

  /** Says what is still to be done on this question. */
  function isFormValid(jumps = false): boolean {
    // Asks for the newest answers instead of this render's, because `onLeave` waits for files
    // first and a file attached meanwhile counts as an answer.
    const { given } = newest().answers
    const toDo = question && missing(question, given[at]!, { isLast, jumps })
    if (toDo) void ask({ title: 'Alert', text: toDo, icon: 'warning', tone: 'warning', yes: 'OK' })
    return !toDo
  }
  // For the stepper's tabs. It applies the same check as the button, but words the message for
  // going back.
  const jump = useStable((to: number) => {
    if (!isBusy && isFormValid(true)) moveTo(to)
  })

  async function onPressBtn() {
    if (!isFormValid()) return
    if (!isLast) return moveTo(at + 1)
    // Stays on the page but enters the answer: the step puts the question's id and type on it,
    // also if the dialog is then declined.
    moveTo(at)
    // For a course the left side is already true, so no dialog opens and the answers go at once.
    const yes =
      !isClassroomAssessment ||
      (await ask({
        title: 'Submit Assessment',
        text: 'Are you sure you want to submit?',
        icon: 'book',
        yes: 'Continue',
        no: 'Cancel',
      }))
    if (yes) await submit(false, attachments.attached)
  }

  async function onLeave() {
    // With the formula editor open, leaving closes only the editor.
    if (isTyping) return setIsTyping(false)
    audioRecordObservables.triggerStopAudioRecordingObservable()
    const yes = await ask({
      title: 'Alert',
      text: 'Are you sure to exit from this page?',
      yes: 'Submit and Leave',
      no: "Don't leave",
    })
    if (!yes) return
    // Has to come before the check: a file may be the only answer, and `missing` doesn't see it
    // until it is attached.
    await attachments.attached()
    // An unanswered question keeps the student on the page, with the dialog saying what to do.
    if (isFormValid()) await submit(true, attachments.attached)
  }
  // Once the attempt is submitted or closed the guard is off, otherwise `moves.close` would run
  // into the same question.
  useLeaveGuard(!!question && (stage === 'open' || stage === 'sending'), () => void onLeave())

  async function onTimeout() {
    // Comes before the dialog, so that the answer on the screen is entered as it stands even if
    // nobody ever presses OK.
    expire()
    // Called before the dialog as well, and its promise is handed to `submit`, so the wait for
    // files runs while the dialog is open.
    const ready = attachments.attached()
    await ask({
      title: "Time's Up",
      text: 'Your allotted time is up!',
      icon: 'warning',
      tone: 'danger',
      yes: 'OK',
      firm: true,
      urgent: true,
    })
    setIsTyping(false)
    // No check here: an empty answer is handed in too. With `true` the page closes after sending
    // instead of showing a result.
    await submit(true, () => ready)
  }

  return (
    <Screen title={isClassroomAssessment ? title : courseName}>
      {isTyping && (
        <MathKeyboard
          hideMathkeyBoard={(formula) => {
            // Appends to the text as it is at that moment, with spaces around the formula: "a" and
            // "b" become "a b ".
            step({
              type: 'answer',
              edit: ({ descriptiveAnswer }) => ({ descriptiveAnswer: `${descriptiveAnswer} ${formula} ` }),
            })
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
          switchAnswerTab={jump}
        />
        {reply ? (
          <ResultPanel
            reply={reply}
            answers={answers}
            isDescQuestionFound={questions.some(({ questionType }) => questionType === 'descriptive')}
            onClose={() => moves.close(true)}
          />
        ) : !question ? (
          <Notice text="This assessment has no questions." />
        ) : (
          <>
            <View style={styles.head}>
              <Text style={[text.heading, styles.count]}>
                Question {at + 1} <Text style={text.small}>of</Text> {questions.length}
              </Text>
              <Timer attempt={attempt} onTimeout={() => void onTimeout()} />
            </View>
            <FormScroll ref={scroll} contentContainerStyle={styles.content}>
              <View style={[styles.question, !isSettled && styles.still]}>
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
              </View>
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

/**
 * `hidden` leaves the page mounted, so the fields and the countdown aren't set up anew when the
 * editor closes.
 */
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
    padding: space.l,
    paddingBottom: space.xxl,
  },
  question: { gap: space.l },
  still: { pointerEvents: 'none' },
})
