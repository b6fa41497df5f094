/*
 * Holds the duration and the mandatory tick of an assessment in a learning path and stores both
 * with one call. The hook returns `form`, which is spread into the component below it, and
 * `submit`, which checks the duration before it starts the action. When the answer carries an id,
 * the stored item is announced to the learning path's listeners and goes to `done`. Untouched
 * fields stay undefined in the state, so that they can follow newer values.
 */
import { useState } from 'react'
import { editLearingPathAssessmentApi } from '@/api/learningPaths'
import { observables } from '@/core/hubs/observables'
import { useWords } from '@/core/user/me'
import type { Id } from '@/records/common'
import type { LearningPathItemRecord } from '@/records/learningPath'
import { storedItem } from '@/ui/data/pathItems'
import { useAction } from '@/ui/data/useAction'
import { Tick } from '@/ui/Tick'
import { secondsOf, tooShort, type Duration } from './duration'
import { DurationFields } from './DurationFields'

interface Options {
  courseId?: Id
  learningPathId?: Id
  isFromContentsPage?: boolean
  assessment: { id: Id; mandatoryToAttend?: boolean }
  /** What the field begins with. */
  start: Duration
  done(stored: LearningPathItemRecord): void
}

/** How long an assessment of a recorded course may take and whether students must take it: as typed, and its saving. */
export function useLearningPathDuration(options: Options) {
  const { courseId, learningPathId, isFromContentsPage, assessment, done } = options
  // What the user leaves alone stays as it now stands: a colleague may change it meanwhile.
  const [typed, setTyped] = useState<Duration>()
  // Undefined means that the user hasn't touched the tick. That differs from false, which is a
  // choice and must win over the stored value.
  const [chosen, choose] = useState<boolean>()
  // Falls back on `options.start` at each render, so a start that arrives late still shows until
  // something is typed.
  const value = typed ?? options.start
  const isMandatory = chosen ?? !!assessment.mandatoryToAttend
  const [message, setMessage] = useState('')
  const { busy, start } = useAction(
    async () => {
      // The call always sends both values, so an untouched tick would overwrite a colleague's
      // change with the one this page was opened with. The stored item is read just before saving
      // to prevent that. Once the user has chosen, nothing is fetched, `newest` is false and the
      // choice is sent; it also falls back on the shown value if no item is found.
      const newest = chosen === undefined && (await storedItem(courseId!, isFromContentsPage, assessment.id))
      return editLearingPathAssessmentApi(
        courseId!,
        learningPathId!,
        assessment.id,
        {
          duration: secondsOf(value),
          mandatoryToAttend: newest ? !!newest.mandatoryToAttend : isMandatory,
        },
        isFromContentsPage,
      )
    },
    {
      // An answer without an id doesn't count as stored, which is why `content!` can be relied on
      // below.
      good: (stored) => !!stored?.id,
      saved: (content) =>
        observables.triggerLearningPathContentObservable({
          delete: false,
          content: content!,
          learningPathId: learningPathId!,
        }),
      done,
    },
  )
  return {
    busy,
    form: {
      value,
      isMandatory,
      message,
      busy,
      onChange(changed: Duration) {
        setTyped(changed)
        setMessage('')
      },
      onToggle: () => choose(!isMandatory),
    },
    /** Saves it, unless it leaves no time for the films and sounds in the questions. */
    submit(atLeast: number, say = (wrong: string, _typed: Duration) => wrong) {
      // With `atLeast` 150, "2" minutes gives 120 seconds and is refused, while "3" gives 180 and
      // passes. An empty field, "0" and "1.5" are refused whatever the minimum is.
      const wrong = tooShort(value, atLeast)
      // `say` lets the caller word the problem differently; it is called only when there is one,
      // and an empty `wrong` clears the last message.
      setMessage(wrong && say(wrong, value))
      if (!wrong) start()
    },
  }
}

type Props = ReturnType<typeof useLearningPathDuration>['form']

export const LearningPathDurationForm = (props: Props) => {
  const words = useWords()
  return (
    <>
      <DurationFields
        label="Duration"
        placeholder="Duration"
        value={props.value}
        onChange={props.onChange}
        message={props.message}
        disabled={props.busy}
      />
      <Tick
        label="Do you want to make this assessment mandatory?"
        note={`Students will no longer be able to watch the following video or complete the ${words.course_small} without completing a mandatory assessment.`}
        checked={props.isMandatory}
        disabled={props.busy}
        onPress={props.onToggle}
      />
    </>
  )
}
