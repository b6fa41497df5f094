/*
 * Decides by a single right how complaints are shown. With answerComplaints there are two tabs,
 * for new and for resolved ones; without it, the user's own complaints stand under a row that
 * opens the form for another. Each list gets its loader and the event that changes it from here,
 * so the same list component serves all three.
 */
import { useState } from 'react'
import {
  getAllComplaintsSubscriberApi,
  getAllNewComplaintsApi,
  getAllReslovedComplaintsApi,
} from '@/api/complaints'
import { observables } from '@/core/hubs/observables'
import { useMe } from '@/core/user/me'
import { mayInInstitution } from '@/core/user/rights'
import { AddRow } from '@/ui/AddRow'
import { space } from '@/ui/design'
import { Screen } from '@/ui/Screen'
import { TabPages } from '@/ui/TabPages'
import { useMoves } from '@/ui/navigation/useMoves'
import { ComplaintList } from './ComplaintList'

/** Staff get everybody's complaints, the others their own. */
export function Complaints() {
  const moves = useMoves()
  const isStaff = mayInInstitution(useMe(), 'answerComplaints')
  // The title is fixed at the first drawing, while the body below follows the right as it is now.
  const [title] = useState(isStaff ? 'Manage Complaints' : 'My Complaints')
  return (
    <Screen title={title}>
      {isStaff ? (
        <TabPages
          place="top"
          tabs={[
            {
              route: 'NewComplaints',
              label: 'New',
              // Resolving a complaint is what takes it out of this list, hence gone together with
              // the event for resolved ones.
              draw: () => (
                <ComplaintList
                  staff
                  name="new"
                  load={getAllNewComplaintsApi}
                  changes={observables.getResolvedComplaintObservable}
                  gone
                  empty="No data found"
                />
              ),
            },
            {
              route: 'ReslovedComplaints',
              label: 'Resloved',
              // The same event without gone adds the record here, so a resolved complaint moves
              // from one tab to the other.
              draw: () => (
                <ComplaintList
                  staff
                  name="resolved"
                  load={getAllReslovedComplaintsApi}
                  changes={observables.getResolvedComplaintObservable}
                  empty="No data found"
                />
              ),
            },
          ]}
        />
      ) : (
        <>
          <AddRow
            verb="Register"
            noun="Complaint"
            style={{ paddingHorizontal: space.l }}
            onPress={() => moves.goTo('RegisterComplaint')}
          />
          <ComplaintList
            name="own"
            load={getAllComplaintsSubscriberApi}
            changes={observables.getUserComplaintObservable}
            empty="No Complaints Found"
          />
        </>
      )}
    </Screen>
  )
}
