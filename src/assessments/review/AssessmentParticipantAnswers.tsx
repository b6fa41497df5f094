import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { evaluateDescAnswersApi } from '@/api/assessments'
import { failureText } from '@/core/services/failure'
import { observables } from '@/core/hubs/observables'
import { hideKeyboard } from '@/platform/keyboard'
import type { QuestionRecord } from '@/records/assessment'
import { AppStatusBar } from '@/ui/AppStatusBar'
import { Button } from '@/ui/Button'
import { useAction } from '@/ui/data/useAction'
import { colors, radius, space, text } from '@/ui/design'
import { useAnchors } from '@/ui/form/useAnchors'
import { Header } from '@/ui/Header'
import { useBack } from '@/ui/navigation/back'
import { closePage } from '@/ui/navigation/moves'
import type { ScreenProps } from '@/ui/navigation/routes'
import { fullName } from '@/ui/people/PersonRow'
import { Screen } from '@/ui/Screen'
import { AnsweredQuestion } from './AnsweredQuestion'
import { answerTo, isToScore, isWrong, type Score } from './givenAnswer'

/** What a participant answered: to be scored by the staff, or read as a result. */
export function AssessmentParticipantAnswers({
  navigation,
  route,
}: ScreenProps<'AssessmentParticipantAnswers'>) {
  const { assessment, participant, userResult } = route.params
  const { id, channelID, title, total, questions = [] } = assessment
  const { user, evaluated, score } = participant
  const anchors = useAnchors()
  const [scores, setScores] = useState<Record<string, Score>>({})
  const [wrong, setWrong] = useState<QuestionRecord['questionID']>()
  const isScoring = !evaluated && !userResult
  const toScore = isScoring
    ? questions.filter((question) => isToScore(question, answerTo(question, participant)))
    : []
  const close = () => closePage(navigation, route.key)

  const evaluation = useAction(
    () =>
      evaluateDescAnswersApi(
        channelID!,
        id,
        user.id,
        toScore.map(({ questionID }) => ({ questionID, ...scores[questionID]! })),
      ),
    {
      failed: failureText,
      undo: ({ message }) => {
        if (message === 'Already evaluated.') close()
      },
      saved: (changed) =>
        observables.triggerAssessmentParticipantsObservable({ questionaireID: id, participant: changed }),
      done: close,
    },
  )
  // What is on its way is not left by accident.
  useBack(() => evaluation.busy)

  function evaluateQuestions() {
    const first = toScore.find((question) => isWrong(question, scores[question.questionID]))
    setWrong(first?.questionID)
    if (!first) return evaluation.start()
    hideKeyboard()
    anchors.scrollTo(String(first.questionID))
  }

  const regNo = user?.regNo ? ` (${user.regNo})` : ''
  return (
    <View style={styles.page}>
      <AppStatusBar />
      <Header
        onBackPress={close}
        middleComponent={{ text: userResult ? (title ?? '') : `${fullName(user)}${regNo}` }}
      />
      <Screen scroll scrollRef={anchors.scroll} ground={colors.ground}>
        <View style={styles.head}>
          <Text style={text.title}>{evaluated ? 'Result' : 'Evaluate'}</Text>
          {evaluated && (
            <Text style={styles.badge}>
              {score} / {total}
            </Text>
          )}
        </View>
        {questions.map((question, index) => {
          const { questionID } = question
          return (
            <View key={questionID} style={styles.card} {...anchors.at(String(questionID))}>
              <AnsweredQuestion
                question={question}
                index={index}
                given={answerTo(question, participant)}
                isWaiting={!evaluated && userResult}
                entry={
                  toScore.includes(question)
                    ? {
                        value: scores[questionID] ?? { score: '' },
                        change(value) {
                          if (value.score !== (scores[questionID]?.score ?? '') && wrong === questionID)
                            setWrong(undefined)
                          setScores({ ...scores, [questionID]: value })
                        },
                        message: wrong === questionID ? 'Enter a valid score' : '',
                      }
                    : undefined
                }
              />
            </View>
          )
        })}
        {isScoring && <Button title="Submit" busy={evaluation.busy} onPress={evaluateQuestions} />}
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
    backgroundColor: colors.primary,
  },
  card: { padding: space.l, borderRadius: radius.l, backgroundColor: colors.surface },
})
