import { useRef, useState } from 'react'
import { Text } from 'react-native'
import {
  createOfflineAssessmentApi,
  draftQuestionAddress,
  loadAssessmentsApi,
  newAssessmentAddress,
  questionSheetAddress,
  updateAssessmentDurationApi,
} from '@/api/assessments'
import { DurationFields } from '@/assessments/publishing/DurationFields'
import { secondsOf } from '@/assessments/publishing/duration'
import { observables } from '@/core/hubs/observables'
import { clockText, dayText } from '@/core/common/times'
import type { ClassroomRecord } from '@/records/classroom'
import type { AssessmentRecord, AssessmentStatus } from '@/records/work'
import { Button } from '@/ui/Button'
import { Ticks } from '@/ui/Ticks'
import { useAction } from '@/ui/data/useAction'
import { useMaker } from '@/ui/data/useMaker'
import { DateField } from '@/ui/dates/DateField'
import { text } from '@/ui/design'
import { Field } from '@/ui/Field'
import { useUpload } from '@/ui/files/useUpload'
import { useForm } from '@/ui/form/useForm'
import { FormField } from '@/ui/FormField'
import { Pair } from '@/ui/Pair'
import { Screen } from '@/ui/Screen'
import { Tick } from '@/ui/Tick'
import { useMoves } from '@/ui/navigation/useMoves'
import { copyQuestions, keepTo, nothingMade } from './copyQuestions'
import { infoChecks, newInfo } from './info'
import { QuestionSourceFields } from './QuestionSourceFields'
import { storedQuestions } from './storedQuestions'
import { useQuestionSource } from './useQuestionSource'

interface Props {
  classroom: ClassroomRecord
  /** The draft is on the server; its questions are written next. */
  onDraft(draft: AssessmentRecord): void
}

const tell = (questionaire: AssessmentRecord) =>
  observables.triggerAssessmentObservable({ delete: false, questionaire })

/** What a new assessment is, before its questions. */
export function InfoSection({ classroom, onDraft }: Props) {
  const moves = useMoves()
  const form = useForm(newInfo, infoChecks)
  const { isOnline, isExam, duration } = form.values
  const source = useQuestionSource({
    importUrl: questionSheetAddress(classroom.id),
    atLeast: 500,
    choose: (ask) => moves.push('PreviousAssessments', { ask }),
  })
  const [made] = useState(() => nothingMade<AssessmentRecord>())
  const once = useMaker()
  const isCopying = useRef(false)
  const upload = useUpload(`assessment "${form.values.title}"`, ({ status, error = '', message = '' }) =>
    isCopying.current && status
      ? `Error in saving previous questions to draft. Status - ${status}`
      : `${error} ${message}`.trim(),
  )
  const among = (status: AssessmentStatus) => () => loadAssessmentsApi(classroom.id, 0, 10, status)
  const offline = useAction(
    () => {
      const { title, totalScore, day, time } = form.current()
      const type = form.current().isExam ? 1 : 0
      return once(
        createOfflineAssessmentApi(classroom.id, { title, totalScore, pTime: `${day}T${time}`, type }),
        {
          list: among('publish'),
          find: (made) => made.find((there) => there.external && there.title?.trim() === title.trim()),
        },
      )
    },
    {
      saved: tell,
      done: (assessment) => moves.replace('ManageOfflineMarks', { assessment, classroom }),
    },
  )

  // After a failure the next press goes on with the draft, which keeps its title and type.
  const isMade = isOnline && !!made.assessment

  async function createDraft() {
    const { title } = form.current()
    const seconds = secondsOf(duration)
    const fields = [
      { name: 'duration', text: String(seconds) },
      { name: 'title', text: title },
      { name: 'type', text: isExam ? '1' : '0' },
    ]
    isCopying.current = false
    keepTo(source.questions, made)
    const draft = await upload.run(async ({ send, make }) => {
      const url = newAssessmentAddress(classroom.id)
      const empty = (made.assessment ??= await once(make<AssessmentRecord>(url, fields), {
        list: among('draft'),
        find: (made) => made.find((there) => there.title?.trim() === title.trim()),
      }))
      if (empty.duration && empty.duration !== seconds) {
        await updateAssessmentDurationApi(classroom.id, empty.id, seconds)
        empty.duration = seconds
      }
      tell({ ...empty, questions: [...made.questions] })
      isCopying.current = true
      const questions = await copyQuestions(
        send,
        draftQuestionAddress(classroom.id, empty.id),
        source.questions,
        made,
        (questions) => tell({ ...empty, questions }),
        { all: () => storedQuestions(classroom.id, empty.id) },
      )
      return { ...empty, questions }
    })
    if (draft) onDraft(draft)
  }

  function next() {
    const checked = form.check()
    const isChosen = !isOnline || source.check()
    if (!checked || !isChosen) return
    if (isOnline) void createDraft()
    else offline.start()
  }

  const chooseOffline = () => {
    const now = new Date()
    form.set({ isOnline: false, day: dayText(now), time: clockText(now) }, 'duration', 'totalScore')
  }
  return (
    <Screen
      scroll
      title="Create Assessment"
      footer={
        <Button
          title={isOnline ? 'Next' : 'Create'}
          busy={upload.running || offline.busy}
          disabled={source.isReading}
          onPress={next}
        />
      }
    >
      <Text style={text.heading}>Create New Assessment</Text>
      <FormField
        label="Title"
        placeholder="Assessment Title"
        autoCapitalize="sentences"
        lines={2}
        max={65}
        disabled={isMade}
        {...form.field('title')}
      />
      <Field label="Assessment Mode">
        <Ticks>
          <Tick
            radio
            label="Online"
            checked={isOnline}
            onPress={() => !isOnline && form.set({ isOnline: true }, 'duration', 'totalScore')}
          />
          <Tick radio label="Offline" checked={!isOnline} onPress={() => isOnline && chooseOffline()} />
        </Ticks>
      </Field>
      <Field label="Assessment Type">
        <Ticks>
          <Tick
            radio
            label="Class Test"
            checked={!isExam}
            disabled={isMade}
            onPress={() => form.set({ isExam: false })}
          />
          <Tick
            radio
            label="Internal Exam"
            checked={isExam}
            disabled={isMade}
            onPress={() => form.set({ isExam: true })}
          />
        </Ticks>
      </Field>
      {isOnline ? (
        <>
          <DurationFields
            label="Duration"
            placeholder="Enter duration"
            value={duration}
            onChange={(changed) => form.set({ duration: changed })}
            message={form.messages.duration}
          />
          <QuestionSourceFields source={source} />
        </>
      ) : (
        <>
          <FormField
            label="Total Score"
            placeholder="Score"
            keyboard="digits"
            max={3}
            {...form.field('totalScore')}
          />
          <Field label="Counducted On">
            <Pair>
              <DateField placeholder="Select" {...form.field('day')} />
              <DateField mode="time" placeholder="Select" {...form.field('time')} />
            </Pair>
          </Field>
        </>
      )}
    </Screen>
  )
}
