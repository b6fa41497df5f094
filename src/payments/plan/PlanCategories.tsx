/*
 * Lists the fee categories held in the plan form and writes the edits of a card back to the row
 * with the same key. Opening one by hand folds the one opened before, while a row with a message
 * opens by itself, so a failed check brings the wrong fields into view.
 */
import { useState } from 'react'
import { Text } from 'react-native'
import type { CourseRecord } from '@/records/course'
import { text } from '@/ui/design'
import { OtherFeeItem } from './OtherFeeItem'
import type { PlanForm } from './planForm'

interface Props {
  form: PlanForm
  course: CourseRecord
  /** The name. */
  student: string
}

/** The course's other fees, as they apply to one student. */
export function PlanCategories({ form, course, student }: Props) {
  const { values, messages } = form
  const [openCategory, setOpenCategory] = useState<number>()
  return (
    <>
      <Text style={text.heading}>Fee Categories</Text>
      {values.categories.map((category, at) => {
        // Messages go by the row's key, not its place: for key 3 the date's message is at
        // "categories.3.collectFeeFrom".
        const message = (field: string) => messages[`categories.${category.key}.${field}`]
        // The closing dot matters: without it, key 1 would also match the messages of key 12.
        const isWrong = Object.keys(messages).some((path) => path.startsWith(`categories.${category.key}.`))
        const isOpen = isWrong || openCategory === category.key
        return (
          <OtherFeeItem
            key={category.key}
            category={category}
            index={at}
            course={course}
            currency={values.currency}
            student={student}
            message={message}
            isOpen={isOpen}
            onToggle={() => setOpenCategory(isOpen ? undefined : category.key)}
            onChange={(patch) => form.rows('categories').set(category.key, patch)}
          />
        )
      })}
    </>
  )
}
