/*
 * Draws the live class row of a classroom that meets at an outside address, and starts or stops
 * it. Readers without the right to teach get a row that only tells the state and perhaps lets them
 * join. Teachers move through three rows: add an address, start, then join or stop. Start and stop
 * pass their result to tellClassroom, and the changed record coming back as a prop moves the row
 * on.
 */
import { mayInClassroom } from '@/core/user/rights'
import { useState } from 'react'
import { liveThirdpartyStartApi, liveThirdpartyStopApi } from '@/api/liveClass'
import { useWords } from '@/core/user/me'
import { openLink } from '@/platform/links'
import type { ClassroomRecord } from '@/records/classroom'
import { Button } from '@/ui/Button'
import { useAction } from '@/ui/data/useAction'
import { AddThirdPartyClassLink } from './AddThirdPartyClassLink'
import { LiveRow } from './LiveRow'
import { tellClassroom } from './tellClassroom'

/** The live class of a classroom that meets at an address outside the app. */
export function ThirdPartyClass({ classroom }: { classroom: ClassroomRecord }) {
  const { id, role, broadcasting, liveClassUrl } = classroom
  const words = useWords()
  const [isAdding, setIsAdding] = useState(false)
  const open = () => void openLink(liveClassUrl ?? '')
  // Starting also opens the address as its last step, so the teacher needn't press Join
  // afterwards.
  const start = useAction(() => liveThirdpartyStartApi(id), {
    saved: () => tellClassroom(classroom, { broadcasting: true }),
    done: open,
  })
  const stop = useAction(() => liveThirdpartyStopApi(id), {
    saved: () => tellClassroom(classroom, { broadcasting: false }),
  })

  // Stands below the hooks because React needs them called in the same order at every drawing,
  // even when the role changes in between.
  if (!mayInClassroom(role, 'teach')) {
    return (
      <LiveRow
        isState
        title={broadcasting ? 'Join Live Class' : 'Live Class'}
        words={
          broadcasting
            ? `${words.classroom} is live now`
            : 'Please wait for the tutor to start the live class'
        }
      >
        {!!liveClassUrl && broadcasting && <Button small title="Join" onPress={open} />}
      </LiveRow>
    )
  }
  // Picks the teacher's row apart from the sheet, so that a change of row leaves an open sheet
  // mounted with what was typed in it.
  const row = () => {
    // Comes first, since without an address there is nothing to open: even a classroom marked as
    // broadcasting shows Add URL here.
    if (!liveClassUrl) {
      return (
        <LiveRow title="Add Live Class URL">
          <Button small title="Add URL" onPress={() => setIsAdding(true)} />
        </LiveRow>
      )
    }
    // While the start is still busy the row stays, even if broadcasting has already turned true;
    // Join and Stop come only once the action has ended.
    if (!broadcasting || start.busy) {
      return (
        <LiveRow
          title="Start Live Class"
          words={`Click on the start button to set this ${words.classroom_small} as live`}
        >
          <Button small title="Start" busy={start.busy} onPress={() => start.start()} />
        </LiveRow>
      )
    }
    return (
      <LiveRow
        title="Live Class"
        words={`${words.classroom} is live now. Students can join to the live session by clicking on the join button on their screen`}
      >
        <Button small title="Join" disabled={stop.busy} onPress={open} />
        <Button small kind="danger" title="Stop" busy={stop.busy} onPress={() => stop.start()} />
      </LiveRow>
    )
  }
  // The sheet stays when a colleague saves an address meanwhile.
  return (
    <>
      {row()}
      {isAdding && (
        <AddThirdPartyClassLink
          visible
          liveClassUrl={liveClassUrl ?? ''}
          classroom={classroom}
          onRequestClose={() => setIsAdding(false)}
        />
      )}
    </>
  )
}
