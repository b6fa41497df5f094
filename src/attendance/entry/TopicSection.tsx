/*
 * Shows how many topics are chosen and opens the dialog in which module and topics are picked. The
 * choice itself belongs to the form above, which passes it in and gets a new one through onChange.
 * Only whether the dialog is open is kept here, so closing it without submitting leaves the form
 * as it was.
 */
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import type { Id } from '@/records/common'
import { ModuleAndTopics, type CoveredTopic } from '@/schedules'
import { colors, space, text, touch } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { Touchable } from '@/ui/Touchable'
import type { EntryForm } from './entryForm'

/**
 * The two fields are taken from EntryForm, so their types follow the form's when those change.
 */
interface Props extends Pick<EntryForm, 'module' | 'topics'> {
  classroomID: Id
  syllabusID: Id
  /**
   * Hands over module and topics in one call, so that the form never holds topics next to the
   * module of an earlier choice.
   */
  onChange(module: EntryForm['module'], topics: CoveredTopic[]): void
}

/** What the class covered of the classroom's lesson plan. */
export function TopicSection({ classroomID, syllabusID, module, topics, onChange }: Props) {
  // The dialog stays mounted and is merely shown or hidden by this flag.
  const [isOpen, setIsOpen] = useState(false)
  return (
    <View style={styles.row}>
      <View style={styles.texts}>
        <Text style={text.strong}>Topic</Text>
        <Text style={text.small}>Select the topics covered and update them in the lesson plan</Text>
        {topics.length > 0 && (
          <Text style={[text.small, styles.chosen]}>
            {topics.length} {topics.length === 1 ? 'topic is' : 'topics are'} selected
          </Text>
        )}
      </View>
      <Touchable style={styles.button} onPress={() => setIsOpen(true)} accessibilityLabel="Select Topic">
        <Icon name={module ? 'pencil' : 'add'} color="#fff" />
      </Touchable>
      <ModuleAndTopics
        visible={isOpen}
        classroomID={classroomID}
        syllabusID={syllabusID}
        selectedModule={module}
        selectedTopics={topics}
        onRequestClose={() => setIsOpen(false)}
        onSubmitSelectedTopics={(...chosen) => {
          // Passes both arguments on in the order in which the dialog gives them, module first,
          // then topics.
          onChange(...chosen)
          setIsOpen(false)
        }}
      />
    </View>
  )
}

/**
 * Half the width as radius makes the button a circle.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  texts: { flex: 1, gap: 2 },
  chosen: { fontWeight: 'bold', color: colors.accent },
  button: {
    width: touch,
    height: touch,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: touch / 2,
    backgroundColor: colors.primary,
  },
})
