/*
 * Draws a question's options read-only, comparing each position with the right answer and with the
 * given one. A line above them says so if there is no given answer at all.
 */
import { Text } from 'react-native'
import { OptionBox } from '@/assessments/questions/OptionBox'
import type { GivenAnswerRecord, QuestionRecord } from '@/records/assessment'
import { colors } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { notAttended } from './notAttended'

interface Props {
  question: QuestionRecord
  given: GivenAnswerRecord | undefined
}

/** The options of a question: the right one, and the one that was chosen. */
export const ViewAnswer = ({ question: { options, answer }, given }: Props) => (
  <>
    {!given && <Text style={notAttended}>Not Attended</Text>}
    {options.map((option, at) => {
      // Answers are positions counted from 0. With answer 2 and a given 0, option 2 is toned right
      // and option 0 wrong; if both are 2, only the right tone appears.
      const isChosen = given?.answer === at
      return (
        <OptionBox
          key={option.id}
          small
          option={option}
          isChosen={isChosen}
          tone={at === answer ? 'right' : isChosen ? 'wrong' : undefined}
          mark={
            <Icon
              name={isChosen ? 'radio-button-on' : 'radio-button-off'}
              color={isChosen ? colors.ink : colors.faint}
            />
          }
        />
      )
    })}
  </>
)
