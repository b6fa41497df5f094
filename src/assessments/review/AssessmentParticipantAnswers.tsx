/*
 * Shows the answers of one participant, either with fields to score them or as a result to read.
 * The rows put what is typed into a map that this page holds; Submit looks for the first invalid
 * score and, when there is none, sends the map's entries for the questions to be scored. Answers
 * can be replaced or scored elsewhere meanwhile, so the participant's record is compared with the
 * one on the screen both when the hub brings news and when marks are submitted. A saved evaluation
 * is announced on the same hub, and the page closes.
 */
import { useRef, useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { evaluateDescAnswersApi, getAssessmentParticipantsApi } from '@/api/assessments'
import { QuestionList } from '@/assessments/questions/QuestionList'
import { useDeleted } from '@/assessments/useDeleted'
import { failureText, unsent } from '@/core/services/failure'
import { sameId } from '@/core/common/ids'
import { showToast } from '@/core/common/toast'
import { useObservable } from '@/core/hubs/hub'
import { observables } from '@/core/hubs/observables'
import { hideKeyboard } from '@/platform/keyboard'
import type { AssessmentParticipantRecord, QuestionRecord } from '@/records/assessment'
import { AppStatusBar } from '@/ui/AppStatusBar'
import { Button } from '@/ui/Button'
import { useAction } from '@/ui/data/useAction'
import { colors, radius, space, text } from '@/ui/design'
import { Header } from '@/ui/Header'
import { useMoves } from '@/ui/navigation/useMoves'
import { useUnsavedWork } from '@/ui/navigation/useUnsavedWork'
import { useStable } from '@/ui/useStable'
import { useBack } from '@/ui/navigation/back'
import type { ScreenProps } from '@/ui/navigation/routes'
import { fullName } from '@/ui/people/PersonRow'
import { Screen } from '@/ui/Screen'
import { AnsweredQuestion } from './AnsweredQuestion'
import { answerTo, isAnsweredAnew, isToScore, isWrong, type Score } from './givenAnswer'

/** What a participant answered: to be scored by the staff, or read as a result. */
export function AssessmentParticipantAnswers({ route }: ScreenProps<'AssessmentParticipantAnswers'>) {
  const moves = useMoves()
  const { assessment, participant, userResult } = route.params
  const { id, channelID, title, total, questions = [] } = assessment
  const { user, evaluated, score } = participant
  // Each question draws its own, so that a key costs the same however many there are.
  const [scores] = useState(() => new Map<QuestionRecord['questionID'], Score>())
  // Set by the first edit of a score or note, and from then on the page counts as unsaved work.
  const [isBegun, setBegun] = useState(false)
  // `at` is an index into `questions`. Each failed Submit sets a new object, so React sees a
  // change even when the same question is still wrong.
  const [wrong, setWrong] = useState<{ at: number }>()
  const isScoring = !evaluated && !userResult
  // Holds the very objects of `questions`, which is why `includes` can tell further down whether a
  // question is to be scored.
  const toScore = isScoring
    ? questions.filter((question) => isToScore(question, answerTo(question, participant)))
    : []
  const close = () => moves.close()

  /** Whether marks can be given for what stands on the page: it says why not, and closes. */
  function isStill(now: AssessmentParticipantRecord) {
    // What is typed here belongs to the answers on the screen, and to nothing that takes their place.
    if (!now.evaluated && !isAnsweredAnew(participant, now)) return true
    showToast(now.evaluated ? 'Already evaluated.' : `${fullName(user)} may submit this assessment again`)
    close()
    return false
  }
  // True while marks are being sent. The hub also brings the news of this page's own evaluation;
  // without the flag that would be taken for someone else's, with a message and a second close.
  const isSending = useRef(false)
  // The scores are read from the map when the request is made, not when the page was drawn, so the
  // last key typed is in it.
  const evaluation = useAction(
    () =>
      evaluateDescAnswersApi(
        channelID!,
        id,
        user.id,
        toScore.map(({ questionID }) => ({ questionID, ...scores.get(questionID)! })),
      ),
    {
      async after() {
        isSending.current = true
        // Looks the participant up among the first 1000 records. When there is none to compare
        // with, sending goes on; when the answers changed, isStill has said so and closed the
        // page, and `unsent` is thrown to stop the action.
        const { body } = await getAssessmentParticipantsApi(channelID!, id, 0, 1000)
        const now = body.find((one) => sameId(one.user?.id, user.id))
        if (now && !isStill(now)) throw unsent
      },
      failed: failureText,
      // Listens to the hub again after a failure. The message is compared word for word: if the
      // answers turn out to be evaluated already, nothing is left to do here.
      undo: ({ message }) => {
        isSending.current = false
        if (message === 'Already evaluated.') close()
      },
      saved: (changed) =>
        observables.triggerAssessmentParticipantsObservable({ questionaireID: id, participant: changed }),
      done: close,
    },
  )
  useDeleted(isScoring ? id : undefined)
  useObservable(observables.getAssessmentParticipantsObservable, ({ questionaireID, participant: now }) => {
    if (!isScoring || isSending.current) return
    if (!sameId(questionaireID, id) || !sameId(now.user?.id, user.id)) return
    isStill(now)
  })
  // What is on its way is not left by accident.
  useBack(() => evaluation.busy)
  useUnsavedWork(isBegun)

  // Searches `questions` rather than `toScore`, because the rows compare `wrong.at` with their
  // place in the full list. If questions 1 and 2 are to be scored and the latter is wrong, `at` is
  // 2, not 1.
  function evaluateQuestions() {
    const at = questions.findIndex(
      (question) => toScore.includes(question) && isWrong(question, scores.get(question.questionID)),
    )
    setWrong(at < 0 ? undefined : { at })
    if (at < 0) return evaluation.start()
    hideKeyboard()
  }
  const enter = useStable((question: QuestionRecord, value: Score) => {
    const { questionID } = question
    // Has to run before the map is overwritten, as it compares the new score with the old. An edit
    // of the note leaves the error standing. A question without an entry counts as '', the score a
    // row starts with.
    if (value.score !== (scores.get(questionID)?.score ?? '') && wrong && questions[wrong.at] === question)
      setWrong(undefined)
    scores.set(questionID, value)
    setBegun(true)
  })

  const regNo = user?.regNo ? ` (${user.regNo})` : ''
  return (
    <View style={styles.page}>
      <AppStatusBar />
      <Header
        onBackPress={close}
        middleComponent={{ text: userResult ? (title ?? '') : `${fullName(user)}${regNo}` }}
      />
      <Screen ground={colors.ground}>
        <QuestionList
          questions={questions}
          reveal={wrong}
          head={
            <View style={styles.head}>
              <Text style={text.title}>{evaluated ? 'Result' : 'Evaluate'}</Text>
              {evaluated && (
                <Text style={styles.badge}>
                  {score} / {total}
                </Text>
              )}
            </View>
          }
          row={(question, index) => (
            <AnsweredQuestion
              question={question}
              index={index}
              given={answerTo(question, participant)}
              isWaiting={!evaluated && userResult}
              isToScore={toScore.includes(question)}
              entered={scores.get(question.questionID)}
              enter={enter}
              message={wrong?.at === index ? 'Enter a valid score' : ''}
            />
          )}
          foot={isScoring && <Button title="Submit" busy={evaluation.busy} onPress={evaluateQuestions} />}
        />
      </Screen>
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  badge: {
    ...text.strong,
    paddingHorizontal: space.m,
    paddingVertical: space.xs,
    borderRadius: radius.m,
    overflow: 'hidden',
    color: '#fff',
    backgroundColor: colors.accent,
  },
})
