/*
 * Draws two parts of the course form: the start and end days of its semesters, and the share of
 * the grade that each part of the work carries. Neither component keeps state of its own. They
 * read from the form's values and write back through it, by row key for a single row and through
 * form.set for the weightage switch. The checks on scores come from the weightage module and are
 * shown here as messages.
 */
import { parseISO } from 'date-fns/parseISO'
import { StyleSheet, Text, View } from 'react-native'
import { useWords } from '@/core/user/me'
import { FieldMessage } from '@/ui/Field'
import { DateField } from '@/ui/dates/DateField'
import { space, text } from '@/ui/design'
import { FormField } from '@/ui/FormField'
import { Pair } from '@/ui/Pair'
import { Problem } from '@/ui/Problem'
import { Tick } from '@/ui/Tick'
import type { CourseForm } from './AboutSection'
import { RowHead } from './RowHead'
import { isScore, sharesOf, weightLabels, weightProblem } from './weightage'

/** When the semesters of a course are. */
export function Semesters({ form }: { form: CourseForm }) {
  const words = useWords()
  // Picking a start later than the end also empties the end in the same change, so the two never
  // stand in the wrong order after it. The days are compared as ISO text, which sorts like the
  // calendar: with an end of 2030-05-01, a start of 2030-05-10 clears it and a start of 2030-05-01
  // keeps it. The end field is disabled until there is a start, which then is its earliest day.
  const rows = form.rows('semesters')
  return (
    <>
      <View>
        <Text style={text.strong}>Semester</Text>
        <Text style={text.note}>Add {words.course_small} semester details.</Text>
      </View>
      {form.values.semesters.map(({ key, name, start, end }, at) => (
        <View key={key} style={styles.group}>
          <RowHead index={at} title={name} />
          <Pair>
            <DateField
              label="Start Date"
              placeholder="Select"
              value={start}
              onChange={(day) => rows.set(key, { start: day, ...(end && day > end && { end: '' }) })}
            />
            <DateField
              label="End Date"
              placeholder="Select"
              value={end}
              disabled={!start}
              earliest={start ? parseISO(start) : undefined}
              onChange={(day) => rows.set(key, { end: day })}
            />
          </Pair>
        </View>
      ))}
    </>
  )
}

/** How much each part counts in the grade of a student. */
export function Weightage({ form }: { form: CourseForm }) {
  // Ticking Weightage on fills the rows again from the stored course, so scores typed before it
  // was ticked off are not brought back. Ticking it off leaves the rows in the form and just hides
  // them.
  const { weighted, weights, stored } = form.values
  const rows = form.rows('weights')
  // This looks at the rows together and is shown below them, while isScore marks a single row
  // whose own score is not valid.
  const problem = weightProblem(weights)
  return (
    <>
      <View>
        <Tick
          label="Weightage"
          checked={weighted}
          onPress={() =>
            form.set({ weighted: !weighted, ...(!weighted && { weights: sharesOf(stored?.weightage) }) })
          }
          note="Define weightage to calculate students grade properly on the basis of attendance, exam, assignments and student Participation."
        />
      </View>
      {weighted && (
        <>
          <FieldMessage value={problem}>
            {weights.map(({ key, title, score }) => (
              <View key={key} style={styles.weight}>
                <Text style={[text.body, styles.half]}>{weightLabels[title]}</Text>
                <View style={styles.score}>
                  <FormField
                    placeholder="0"
                    keyboard="decimal"
                    max={5}
                    value={String(score)}
                    onChange={(typed) => rows.set(key, { score: typed })}
                    message={isScore(score) ? undefined : 'Invalid score'}
                  />
                </View>
              </View>
            ))}
          </FieldMessage>
          <Problem>{problem}</Problem>
        </>
      )}
    </>
  )
}

const styles = StyleSheet.create({
  group: { gap: space.s },
  half: { flex: 1 },
  weight: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  score: { width: 110 },
})
