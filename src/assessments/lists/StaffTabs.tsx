/*
 * Gives staff four tabs, each a list of the assessments with one status. The published and
 * completed lists are loaded by StaffTabs itself because their counts are added up for the
 * classroom's total; schedules and drafts are loaded by their own components. All four use
 * useStatusList, which follows announced changes, so an assessment that changes status can move
 * between tabs without a reload here.
 */
import { useEffect } from 'react'
import { setTotalAssessments } from '@/core/kept/classroomTotals'
import type { ClassroomRecord } from '@/records/classroom'
import { TabPages } from '@/ui/TabPages'
import { AssessmentList } from './AssessmentList'
import { DraftItem } from './DraftItem'
import { PublishedItem } from './PublishedItem'
import { ScheduleItem } from './ScheduleItem'
import { useStatusList } from './useStatusList'

export type StaffTab =
  | 'AssessmentPublished'
  | 'AssessmentCompleted'
  | 'AssessmentSchedules'
  | 'AssessmentDrafts'

/** The assessments of a classroom for its staff, a tab for each state. */
export function StaffTabs({ classroom }: { classroom: ClassroomRecord }) {
  const { id } = classroom
  // Held above the tabs, so both counts are known whichever tab is in view.
  const published = useStatusList(id, 'publish')
  const completed = useStatusList(id, 'completed')
  // The classroom's page counts what students have been given.
  const total = published.loaded && completed.loaded ? published.count + completed.count : undefined
  // Nothing is stored until both lists have loaded. With 12 published and the completed ones still
  // on their way, total is undefined, so 12 is never kept as the sum; once 3 completed arrive, 15
  // is. A total of 0 is a real value and is stored too.
  useEffect(() => {
    if (total !== undefined) setTotalAssessments(id, total)
  }, [id, total])
  return (
    <TabPages<StaffTab>
      place="top"
      tabs={[
        {
          route: 'AssessmentPublished',
          label: 'Published',
          draw: () => (
            <AssessmentList
              list={published}
              row={(assessment) => <PublishedItem assessment={assessment} classroom={classroom} />}
              empty="No Assessments"
            />
          ),
        },
        {
          route: 'AssessmentCompleted',
          label: 'Completed',
          draw: () => (
            <AssessmentList
              list={completed}
              row={(assessment) => <PublishedItem completed assessment={assessment} classroom={classroom} />}
              empty="No Assessments"
            />
          ),
        },
        {
          route: 'AssessmentSchedules',
          label: 'Schedules',
          // Returns an element instead of calling the list hook here, so the hook belongs to
          // AssessmentSchedules and not to whatever calls draw.
          draw: () => <AssessmentSchedules classroom={classroom} />,
        },
        {
          route: 'AssessmentDrafts',
          label: 'Drafts',
          draw: () => <AssessmentDrafts classroom={classroom} />,
        },
      ]}
    />
  )
}

/**
 * The hook stands inside the markup but runs unconditionally on each render, as hooks must.
 * Putting it behind a condition would break that.
 */
const AssessmentSchedules = ({ classroom }: { classroom: ClassroomRecord }) => (
  <AssessmentList
    list={useStatusList(classroom.id, 'schedule')}
    row={(assessment) => <ScheduleItem assessment={assessment} classroom={classroom} />}
    empty="No Schedules"
    threshold={0.2}
  />
)

const AssessmentDrafts = ({ classroom }: { classroom: ClassroomRecord }) => (
  <AssessmentList
    list={useStatusList(classroom.id, 'draft')}
    row={(assessment) => <DraftItem assessment={assessment} classroom={classroom} />}
    empty="No Drafts"
  />
)
