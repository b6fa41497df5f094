/*
 * Edits one participant's score, absence and note in a sheet. Until something is entered, the
 * fields show what the participant record holds; from then on the local state wins. The Update
 * button runs the score check first and starts the request only if it passes, otherwise a message
 * appears at the score field. The changed record goes out through the participants observable, so
 * lists elsewhere can follow, and the sheet is closed by the same callback that Cancel uses.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { updateExternalAssessmentParticipantScoreApi } from '@/api/assessments'
import { observables } from '@/core/hubs/observables'
import { isExactScore } from '@/core/common/scores'
import type { AssessmentParticipantRecord } from '@/records/assessment'
import type { AssessmentRecord } from '@/records/work'
import { Button } from '@/ui/Button'
import { useAction } from '@/ui/data/useAction'
import { space } from '@/ui/design'
import { FormField } from '@/ui/FormField'
import { useUnsavedWork } from '@/ui/navigation/useUnsavedWork'
import { PersonRow } from '@/ui/people/PersonRow'
import { Sheet } from '@/ui/Sheet'
import { Tick } from '@/ui/Tick'

interface Props {
  assessment: AssessmentRecord
  participant: AssessmentParticipantRecord
  close(): void
}

/** Changes a mark of an assessment that was held offline. */
export function ScoreSheet({ assessment: { id, total }, participant, close }: Props) {
  const { user } = participant
  // What isn't typed here follows the participant: a colleague may correct the same mark.
  const [mark, setMark] = useState<{ score: string; isAbsent: boolean }>()
  const [typedNotes, setNotes] = useState<string>()
  // Score and absence are kept as one value, so entering either one stops both from following the
  // participant. A stored 0 shows as "0", while a missing score shows as an empty field.
  const { score, isAbsent } = mark ?? {
    score: String(participant.score ?? ''),
    isAbsent: !!participant.absent,
  }
  const notes = typedNotes ?? participant.notes ?? ''
  const [message, setMessage] = useState('')
  // Compared as text with the participant as it is now: typing 7 and then going back to the stored
  // 5 counts as unchanged, but "5.0" against a stored 5 counts as changed.
  const isChanged = score !== String(participant.score ?? '') || notes !== (participant.notes ?? '')
  useUnsavedWork(isChanged, { asks: false })
  // An emptied score field is sent as the number 0, anything else as the typed text.
  const update = useAction(
    () =>
      updateExternalAssessmentParticipantScoreApi(id, user.id, {
        absent: isAbsent,
        score: score || 0,
        notes,
      }),
    {
      // A reply counts as success only if the record in it is marked as evaluated.
      good: ({ evaluated }) => !!evaluated,
      said: 'Score updated',
      saved: (changed) =>
        observables.triggerAssessmentParticipantsObservable({ questionaireID: id, participant: changed }),
      done: close,
    },
  )
  // Typing leaves the absence as it is. The tick passes "0" in both directions, so taking it off
  // again doesn't bring back an earlier score.
  const put = (typed: string, absent = isAbsent) => {
    setMark({ score: typed, isAbsent: absent })
    setMessage('')
  }
  // An empty field is checked as "0", in line with what is sent. With a total of 20, "20.5" stops
  // here and no request is made.
  const save = () => (isExactScore(score || '0', total) ? update.start() : setMessage('Enter a valid score'))
  return (
    <Sheet visible title="Edit Score" onClose={close} busy={update.busy}>
      <PersonRow person={{ ...user, email: undefined, phone: undefined }} registerNumber={user.regNo} />
      <View style={styles.pair}>
        <View style={styles.half}>
          <FormField
            label="Score"
            placeholder="0"
            keyboard="decimal"
            value={score}
            onChange={(typed) => put(typed)}
            message={message}
            disabled={isAbsent}
          />
        </View>
        <View style={[styles.half, styles.tick]}>
          <Tick label="Mark As Absent" checked={isAbsent} onPress={() => put('0', !isAbsent)} />
        </View>
      </View>
      <FormField
        label="Note"
        placeholder="Note..."
        autoCapitalize="sentences"
        lines={3}
        value={notes}
        onChange={setNotes}
      />
      <View style={styles.pair}>
        <Button kind="outline" title="Cancel" style={styles.half} disabled={update.busy} onPress={close} />
        <Button title="Update" style={styles.half} busy={update.busy} onPress={save} />
      </View>
    </Sheet>
  )
}

const styles = StyleSheet.create({
  pair: { flexDirection: 'row', gap: space.m },
  half: { flex: 1 },
  tick: { paddingTop: 29 },
})
