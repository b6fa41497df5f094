/*
 * Lets the author write the questions of an assessment, save them and, in a classroom, publish
 * them. `QuestionSection` waits for the stored questions and fixes the list to start from;
 * `Questions` hands that list to `useQuestions` and works on the result, `writing`. Later
 * versions, from a reload or from the observable, go through `writing.follow` instead of replacing
 * the start. Saving and publishing both call `writing.finish` first and stay on the page when it
 * gives nothing back. The formula keyboard lies over the page and writes into the field that
 * `formulaFor` names.
 */
import { useIsFocused } from '@react-navigation/native'
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { StyleSheet, Text, View, type ScrollView } from 'react-native'
import { usePublishing } from '@/assessments/publishing/usePublishing'
import { failureText } from '@/core/services/failure'
import { sameId } from '@/core/common/ids'
import { useObservable } from '@/core/hubs/hub'
import { observables } from '@/core/hubs/observables'
import { showToast } from '@/core/common/toast'
import type { QuestionRecord } from '@/records/assessment'
import type { Id } from '@/records/common'
import type { AssessmentRecord } from '@/records/work'
import { Button } from '@/ui/Button'
import { colors, space, text, touch } from '@/ui/design'
import { MathKeyboard } from '@/ui/files/MathKeyboard'
import { UploadProgress } from '@/ui/files/UploadProgress'
import { useLoad } from '@/ui/data/useLoad'
import { Icon, type IconName } from '@/ui/Icon'
import { confirmLoss } from '@/ui/navigation/useUnsavedWork'
import { useLeaveGuard } from '@/ui/navigation/useLeaveGuard'
import { Screen } from '@/ui/Screen'
import { Touchable } from '@/ui/Touchable'
import { useMoves } from '@/ui/navigation/useMoves'
import { ConfirmAssessmentExit } from './ConfirmAssessmentExit'
import { QuestionFields } from './QuestionFields'
import { useQuestions, type QuestionStore } from './useQuestions'

interface Props {
  title?: string
  assessment: Pick<AssessmentRecord, 'id' | 'title' | 'duration'> & { questions?: QuestionRecord[] }
  store: QuestionStore
  /** Where it can be published; none for a part of a learning path. */
  classroomId?: Id
}

/** Writes the questions of an assessment, one at a time. It begins with those that the service has. */
export function QuestionSection(props: Props) {
  const { title, assessment, store } = props
  const [start, begin] = useState<readonly QuestionRecord[]>()
  const load = useLoad(['questions', assessment.id], store.all, { fresh: !start })
  // Set while rendering, and just once: afterwards `start` is an array, and even an empty one is
  // truthy, so a later load doesn't begin again. When the service has no questions, those handed
  // over with the assessment are used.
  if (!start && load.data) begin(load.data.length ? load.data : (assessment.questions ?? []))
  return start ? (
    <Questions {...props} start={start} newest={load.data ?? start} />
  ) : (
    <Screen title={title} until={load}>
      {null}
    </Screen>
  )
}

interface QuestionsProps extends Props {
  start: readonly QuestionRecord[]
  /** They are read again after a lost connection. */
  newest: readonly QuestionRecord[]
}

function Questions({ title, assessment, store, classroomId, start, newest }: QuestionsProps) {
  const moves = useMoves()
  const inClassroom = classroomId !== undefined
  const writing = useQuestions(start, store)
  const { question, at, count, isLast, upload } = writing
  // False for the question shown first, so opening the page doesn't take the cursor there; after
  // the first step, an empty question does take it.
  const [moved, setMoved] = useState(false)
  // An object, because there are three cases: undefined is a closed keyboard, `{ option: undefined
  // }` writes into the question, and `{ option: 7 }` writes into the option whose key is 7.
  const [formulaFor, setFormulaFor] = useState<{ option?: number }>()
  const [isLeaving, setIsLeaving] = useState(false)
  const scroll = useRef<ScrollView>(null)
  const leave = () => moves.close()
  // As an effect event it sees the current `writing`, so the effect depends on `newest` alone and
  // doesn't run again for each typed letter.
  const followNewest = useEffectEvent(() => writing.follow(newest))
  useEffect(() => followNewest(), [newest])
  // A ref is enough, as it is read just when the closing message is chosen. It stays false until
  // an update for this assessment brings a status other than 'draft'.
  const isPublished = useRef(false)
  useObservable(observables.getAssessmentObservable, ({ delete: gone, questionaire }) => {
    // Updates about a deletion or about another assessment must not touch what is being written
    // here; outside a classroom they are all passed over.
    if (!inClassroom || gone || !sameId(questionaire.id, assessment.id)) return
    writing.follow(questionaire.questions ?? [])
    isPublished.current = !!questionaire.status && questionaire.status !== 'draft'
  })
  // The number of the question and what is wrong with it stand there.
  const showTop = () => scroll.current?.scrollTo({ y: 0, animated: true })
  const isInFront = useIsFocused()
  // What lies on top closes first: with the formula keyboard open, going back shuts just that, and
  // the next time the exit dialog opens.
  useLeaveGuard(true, () => {
    // Whatever closes it from another page asks there.
    if (!isInFront) void confirmLoss().then((yes) => yes && leave())
    else if (formulaFor) setFormulaFor(undefined)
    else setIsLeaving(true)
  })

  const publishing = usePublishing(classroomId, {
    cover: true,
    durationSaid: 'Assessment duration updated',
    failed: failureText,
    // The page closes whatever the status is; two of them also get a message.
    done({ status }) {
      if (status === 'publish') showToast('Assessment published')
      if (status === 'schedule') showToast('Assessment scheduled')
      leave()
    },
  })
  // Leaving waits for `finish`, and when that gives nothing back the page stays open with what was
  // written. The message is for classrooms alone; elsewhere the page closes without one.
  async function saveAndExit() {
    if (!(await writing.finish())) return showTop()
    if (inClassroom)
      showToast(isPublished.current ? 'Assessment is already published' : 'Assessment saved to drafts')
    leave()
  }
  // Publishes the list that `finish` returns, not `assessment.questions`, which was handed in
  // before the author began to write.
  async function publish() {
    const questions = await writing.finish()
    if (!questions) return showTop()
    publishing.start({ ...assessment, questions: [...questions] })
  }
  // `setMoved` has to come before `run`, because `QuestionFields` reads `focus` once, when it
  // mounts for the next question. Scrolling waits until the step is over, and doesn't happen if
  // the step throws.
  const move = (run: () => Promise<void>) => async () => {
    setMoved(true)
    await run()
    showTop()
  }
  function insert(formula: string) {
    const { option } = formulaFor ?? {}
    // The formula goes to the end of the text, not to the cursor: 'Area' and 'F' give 'Area F '.
    // The spaces keep it apart from the words before it and from what is typed next.
    const after = (typed: string) => `${typed} ${formula} `
    // Compared with undefined instead of tested for truth, so that a key of 0 would still count as
    // an option.
    if (option === undefined) writing.change({ question: after(question.question) })
    else
      writing.change({
        options: question.options.map((one) =>
          one.key === option ? { ...one, text: after(one.text) } : one,
        ),
      })
    setFormulaFor(undefined)
  }

  return (
    <View style={styles.page}>
      <View style={styles.page} aria-hidden={!!formulaFor}>
        <Screen
          scroll
          scrollRef={scroll}
          title={title}
          footer={
            <View style={styles.buttons}>
              {inClassroom && (
                <Button
                  kind="outline"
                  title="Save and Exit"
                  style={styles.button}
                  disabled={upload.running}
                  onPress={() => void saveAndExit()}
                />
              )}
              <Button
                title={inClassroom ? 'Publish' : 'Save and Exit'}
                style={styles.button}
                disabled={upload.running}
                onPress={() => void (inClassroom ? publish() : saveAndExit())}
              />
            </View>
          }
        >
          <View style={styles.head}>
            {at > 0 && <Step icon="arrow-back" label="Previous question" onPress={move(writing.previous)} />}
            <Text style={[text.title, styles.title]}>
              Question {at + 1} <Text style={text.small}>of</Text> {count}
            </Text>
            {isLast ? (
              <Step key="add" main icon="add" label="Add question" onPress={move(writing.add)} />
            ) : (
              <Step icon="arrow-forward" label="Next question" onPress={move(writing.next)} />
            )}
          </View>
          <QuestionFields
            key={question.key}
            question={question}
            problems={writing.problems}
            change={writing.change}
            focus={moved}
            onFormula={(option) => setFormulaFor({ option })}
            hasType={inClassroom}
          />
          {publishing.sheets}
          <ConfirmAssessmentExit
            visible={isLeaving}
            onRequestClose={() => setIsLeaving(false)}
            onDiscardChanges={leave}
            onSaveAndExit={() => {
              // Closed before saving, so that the dialog isn't in the way when `finish` gives
              // nothing back and the page has to show what is wrong.
              setIsLeaving(false)
              void saveAndExit()
            }}
          />
          <UploadProgress
            upload={{ running: upload.running, percent: upload.percent }}
            title="Saving. Please wait... :"
            note="This action may take a while if you have attached files with your question/options."
          />
        </Screen>
      </View>
      {formulaFor && (
        <View style={styles.formula}>
          <MathKeyboard hideMathkeyBoard={insert} />
        </View>
      )}
    </View>
  )
}

interface StepProps {
  icon: IconName
  label: string
  main?: boolean
  onPress(): Promise<void>
}

/**
 * An icon alone says nothing to a screen reader, so the label is given to the touchable. The
 * promise of `onPress` isn't awaited here.
 */
const Step = ({ icon, label, main, onPress }: StepProps) => (
  <Touchable
    style={[styles.step, main && styles.main]}
    onPress={() => void onPress()}
    accessibilityLabel={label}
  >
    <Icon name={icon} size={24} color={main ? '#fff' : colors.accent} />
  </Touchable>
)

/**
 * `formula` is laid over the page instead of taking its place, so the question fields stay
 * mounted, with their state, while a formula is written.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  formula: { ...StyleSheet.absoluteFill, backgroundColor: colors.ground },
  head: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  title: { flex: 1 },
  step: {
    width: touch,
    height: touch,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: colors.edge,
    borderRadius: touch / 2,
  },
  main: { borderWidth: 0, backgroundColor: colors.primary },
  buttons: { flexDirection: 'row', gap: space.m },
  button: { flex: 1 },
})
