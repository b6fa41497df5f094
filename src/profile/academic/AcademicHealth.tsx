/*
 * Shows a student's result in one course, with a picker for the whole course or one semester, and
 * offers it as a PDF. One load feeds everything: the chart, the count cards and the body that is
 * posted for the report. The chosen category stays in this component and only selects from the
 * data already loaded, so switching it asks the server for nothing.
 */
import { useState } from 'react'
import {
  getUserPerformanceApi,
  getUserPerformanceForAdminApi,
  performanceReportAddress,
} from '@/api/performance'
import { failureText } from '@/core/services/failure'
import { useLoad } from '@/ui/data/useLoad'
import { colors } from '@/ui/design'
import { FileLoaderIndicator } from '@/ui/files/FileLoaderIndicator'
import { useReport } from '@/ui/files/useReport'
import { HeaderButton } from '@/ui/HeaderButton'
import { Loaded } from '@/ui/Loaded'
import type { ScreenProps } from '@/ui/navigation/routes'
import { Notice } from '@/ui/Notice'
import { RNPicker, RNPickerItem } from '@/ui/RNPicker'
import { Screen } from '@/ui/Screen'
import { CountCards } from './CountCards'
import { PerformanceChart } from './PerformanceChart'

/** How a student does in one course, and in each of its semesters. */
export function AcademicHealth({ route }: ScreenProps<'AcademicHealth'>) {
  const { screenName, userId, courseId } = route.params
  // This alone decides the source: the user's own result is asked for without a user id, anyone
  // else's with it.
  const isOwn = screenName === 'profile'
  // The key names the course and whose result it is, so one student's data isn't taken for
  // another's. It must change with whatever the request depends on.
  const load = useLoad(['performance', courseId, isOwn ? 'own' : userId], () =>
    isOwn ? getUserPerformanceApi(courseId) : getUserPerformanceForAdminApi(courseId, userId),
  )
  const report = useReport()
  // Empty for the whole course.
  const [category, setCategory] = useState('')
  const { data } = load
  // Sends back all that was loaded, whatever category is chosen. The file is named after the
  // course in the data, such as AcademicReport-12.pdf, or else after the id from the route. The
  // button stays disabled until there is data.
  const save = () =>
    void report.get({
      url: performanceReportAddress(),
      name: `AcademicReport-${data?.course?.id ?? courseId}.pdf`,
      post: data,
      refused: failureText,
    })
  return (
    <Screen
      title="Academic Health"
      scroll
      ground={colors.ground}
      right={<HeaderButton label="Download report" icon="download-outline" disabled={!data} onPress={save} />}
    >
      <Loaded load={load}>
        {({ course, overallPerformance, semesterWisePerformance = {} }) => {
          // `Object.values` puts integer-like keys first, in ascending order, and this is the
          // order in the picker.
          const semesters = Object.values(semesterWisePerformance)
          // Picker values are strings, so an id of 7 is compared as '7'. The empty category
          // matches no id; `semester` is then undefined, which means the whole course. A semester
          // that is gone after a reload falls back the same way.
          const semester = semesters.find(({ id }) => String(id) === category)
          // With no weightage the count cards all drop out, as a missing weight counts as 0 there.
          const weightage = course?.weightage ?? {}
          // Without an overall result the notice replaces chart and cards, even when there are
          // semesters to pick. The cards belong to the whole course and go away while a semester
          // is chosen.
          return (
            <>
              {semesters.length > 0 && (
                <RNPicker title="Category" value={category} onValueChange={setCategory}>
                  <RNPickerItem label="Overall Performance" value="" />
                  {semesters.map(({ id, name = '' }) => (
                    <RNPickerItem key={id} label={name} value={String(id)} />
                  ))}
                </RNPicker>
              )}
              {overallPerformance && (
                <PerformanceChart
                  performance={semester ? semester.overallPerformance : overallPerformance}
                  weightage={weightage}
                />
              )}
              {!overallPerformance && <Notice text="No Data Found" />}
              {overallPerformance && !semester && (
                <CountCards performance={overallPerformance} weightage={weightage} />
              )}
            </>
          )
        }}
      </Loaded>
      {report.busy && <FileLoaderIndicator type="download" onForceCloseModal={report.hide} />}
    </Screen>
  )
}
