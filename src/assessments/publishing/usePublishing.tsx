/*
 * Leads a draft through at most two sheets and then publishes it. `start` picks the first sheet by
 * comparing the playing time of the files with the duration; a stored longer duration moves on to
 * the schedule sheet, and the request from there starts the publication. The one state `open`
 * holds both the sheet and the draft, so they can't disagree. Each stored change is also announced
 * to the listeners of assessments.
 */
import { useState } from 'react'
import { publishDraftAssessmentApi, updateAssessmentDurationApi } from '@/api/assessments'
import { assessmentFunctions } from '@/core/common/assessmentFunctions'
import { observables } from '@/core/hubs/observables'
import type { Id } from '@/records/common'
import type { AssessmentRecord } from '@/records/work'
import { useAction, type ActionOptions } from '@/ui/data/useAction'
import { ScheduleAssessment, type ScheduleRequestRecord } from './ScheduleAssessment'
import { UpdateAssessmentDuration } from './UpdateAssessmentDuration'

type Args = [assessment: AssessmentRecord, request: ScheduleRequestRecord]
interface Host extends Pick<ActionOptions<Args, AssessmentRecord>, 'cover' | 'failed' | 'done'> {
  /** What is said when a longer duration has been stored. */
  durationSaid?: string
}

const tell = (questionaire: AssessmentRecord) =>
  observables.triggerAssessmentObservable({ delete: false, questionaire })

/**
 * Publishes a draft, now or later: `start(draft)` first asks for a longer duration where its files need one. The page
 * draws `sheets`.
 */
export function usePublishing(classroomId: Id | undefined, { durationSaid, ...host }: Host = {}) {
  // Undefined when no sheet is open. The draft is a copy that picks up the new duration on its way
  // from one sheet to the next.
  const [open, setOpen] = useState<{ sheet: 'duration' | 'schedule'; draft: AssessmentRecord }>()
  const close = () => setOpen(undefined)

  const lengthening = useAction(
    (draft: AssessmentRecord, seconds: number) =>
      updateAssessmentDurationApi(classroomId ?? '', draft.id, seconds),
    {
      said: durationSaid,
      // Only the duration is taken from the answer, and the other fields come from the draft, so
      // listeners get a full assessment even if the answer holds less.
      saved: ({ duration }, draft) => tell({ ...draft, duration }),
      // Replaces the duration sheet by the schedule sheet in one step, without passing through a
      // closed state.
      done: ({ duration }, draft) => setOpen({ sheet: 'schedule', draft: { ...draft, duration } }),
    },
  )
  // The host's `cover`, `failed` and `done` apply to the publication only, not to the lengthening
  // before it.
  const publication = useAction(
    (...[{ id }, request]: Args) => publishDraftAssessmentApi(classroomId ?? '', id, request),
    { ...host, saved: tell },
  )

  const { sheet, draft } = open ?? {}
  const total = draft ? assessmentFunctions.getTotalFileDuration(draft) : 0
  return {
    busy: publication.busy,
    start(next: AssessmentRecord) {
      // A draft without a duration counts as 0, so files with any playing time ask for one first.
      // Files of 150 seconds against a duration of 120 open the duration sheet; against 150 they
      // go straight to the schedule, as equal is enough.
      const isShort = assessmentFunctions.getTotalFileDuration(next) > (next.duration ?? 0)
      setOpen({ sheet: isShort ? 'duration' : 'schedule', draft: next })
    },
    sheets: draft && (
      <>
        {sheet === 'duration' && (
          <UpdateAssessmentDuration
            visible
            assessmentToUpdate={draft}
            totalFileDuration={total}
            updateDurationLoader={lengthening.busy}
            onRequestClose={close}
            onPressUpdateDuration={(seconds) => lengthening.start(draft, seconds)}
          />
        )}
        {sheet === 'schedule' && (
          <ScheduleAssessment
            visible
            onRequestClose={close}
            onPublishAssessment={(request) => {
              // `draft` belongs to this render, so it is still at hand after the state has been
              // cleared. The sheet is gone while the request runs; `busy` then tells the page
              // about it.
              close()
              publication.start(draft, request)
            }}
          />
        )}
      </>
    ),
  }
}
