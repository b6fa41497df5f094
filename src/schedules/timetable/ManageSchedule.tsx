/*
 * Lays out a classroom's time table screen: a week tab and a tab with all schedules, both given
 * the classroom from the route. A user whose role allows running the classroom also gets a row
 * that leads to creating a schedule.
 */
import { mayInClassroom } from '@/core/user/rights'
import { StyleSheet } from 'react-native'
import { useRecord } from '@/core/kept/cache'
import { AddRow } from '@/ui/AddRow'
import { space } from '@/ui/design'
import { useMoves } from '@/ui/navigation/useMoves'
import type { ScreenProps } from '@/ui/navigation/routes'
import { Screen } from '@/ui/Screen'
import { TabPages } from '@/ui/TabPages'
import { AllSchedules } from './AllSchedules'
import { WeekSchedules } from './WeekSchedules'

/** When a classroom has its classes: this week, and all that are planned. */
export function ManageSchedule({ route }: ScreenProps<'Schedule'>) {
  const moves = useMoves()
  const { classroomID } = route.params
  // Without a classroom record the role is undefined, and the right is asked with that.
  const isAdmin = mayInClassroom(useRecord('classroom', classroomID)?.role, 'run')
  return (
    <Screen title="Time Table">
      {isAdmin && (
        <AddRow
          verb="Create"
          noun="Schedule"
          style={styles.create}
          onPress={() => moves.goTo('CreateSchedule', { classroomID })}
        />
      )}
      <TabPages
        place="top"
        wide
        tabs={[
          {
            route: 'WeekSchedules',
            label: 'Week',
            draw: () => <WeekSchedules classroomID={classroomID} />,
          },
          {
            route: 'AllSchedules',
            label: 'All',
            // This tab is told of the right as well; the week tab offers no deletion and does
            // without it.
            draw: () => <AllSchedules classroomID={classroomID} isAdmin={isAdmin} />,
          },
        ]}
      />
    </Screen>
  )
}

const styles = StyleSheet.create({
  create: { maxWidth: '100%', paddingHorizontal: space.l },
})
