/*
 * Shows the part of the course form that covers name, description, language, type, highlights,
 * category and the limit on students. All values live in the form that is passed in, so this
 * section keeps no copy and writes through form.set or form.field. A change of type is handed to
 * the parent, because it affects more than this section. Highlights are drawn by a component of
 * their own, which edits rows of the same form.
 */
import { useRef } from 'react'
import { StyleSheet, Text, View, type TextInput } from 'react-native'
import { CourseTypes } from '@/core/common/enums'
import { useInstitution, useWords } from '@/core/user/me'
import { Button } from '@/ui/Button'
import { CircularLoader } from '@/ui/CircularLoader'
import { colors, radius, space, text, touch } from '@/ui/design'
import { Field } from '@/ui/Field'
import type { FormParts } from '@/ui/form/useForm'
import { FormField } from '@/ui/FormField'
import { Icon } from '@/ui/Icon'
import { MarkedText } from '@/ui/MarkedText'
import { RNPicker, RNPickerItem } from '@/ui/RNPicker'
import { markedRuns } from '@/ui/textMarkup'
import { Tick } from '@/ui/Tick'
import { Touchable } from '@/ui/Touchable'
import { FormatHelp } from './FormatHelp'
import { blankLine, type CourseValues } from './courseForm'

export type CourseForm = FormParts<CourseValues>

interface Props {
  form: CourseForm
  /**
   * A stored course can't change its type any more: the choice is drawn pale and presses do
   * nothing.
   */
  isStored: boolean
  /** None until they are known. */
  categories?: readonly string[]
  /**
   * Called when the other type is pressed, not for the one already chosen, so a stray press
   * doesn't reset anything.
   */
  onSwitch(courseType: number): void
}

/** What a course is called and what it is about. */
export function AboutSection({ form, isStored, categories, onSwitch }: Props) {
  const institution = useInstitution()
  const { values, messages } = form
  const { description, courseType, category } = values
  const { course, course_small } = useWords()
  // Lets the keyboard's next key jump from the name to the description.
  const next = useRef<TextInput>(null)
  const isRecorded = courseType === CourseTypes.RECORDED
  // The preview appears once at least one run of the description carries a mark; plain text would
  // look the same in it.
  const isFormatted = markedRuns(description).some(({ mark }) => mark)
  // Recorded courses have highlights in any case, live ones if the institution's theme asks for
  // them. The setting is compared as text, so both 1 and "1" count.
  const hasHighlights = isRecorded || String(institution.theme?.courseInfoPage) === '1'
  // The next key moves on from a filled name and otherwise shows a message under it. The category
  // picker adds the course's own category to those on offer, so a stored one that is no longer
  // listed can still be shown: "Art" and "Music" with a stored "Yoga" give three items, with a
  // stored "Art" two. Choosing a category empties the custom name, which is asked for under
  // "Other" alone. Until the categories are known a loader takes the picker's place.
  return (
    <>
      <FormField
        label="Name"
        placeholder={`${course} name`}
        max={60}
        {...form.field('name')}
        onNext={() =>
          values.name ? next.current?.focus() : form.say({ name: `Enter ${course_small} name` })
        }
      />
      <FormField
        label="Description"
        placeholder={`Write something about this ${course_small}`}
        lines={4}
        {...form.field('description')}
        ref={next}
      />
      <FormatHelp />
      {isFormatted && (
        <View style={styles.preview}>
          <Text style={text.note}>Formatted text will be displayed like:</Text>
          <Text style={text.body}>
            <MarkedText text={description} />
          </Text>
        </View>
      )}
      <FormField label="Language" placeholder="Enter your teaching language" {...form.field('language')} />
      <Field label={`${course} Type`}>
        <View style={[styles.row, isStored && styles.locked]}>
          <Tick
            radio
            label="Live/Interactive"
            checked={!isRecorded}
            onPress={() => !isStored && isRecorded && onSwitch(CourseTypes.LIVE)}
          />
          <Tick
            radio
            label="Recorded"
            checked={isRecorded}
            onPress={() => !isStored && !isRecorded && onSwitch(CourseTypes.RECORDED)}
          />
        </View>
      </Field>
      {hasHighlights && <Highlights form={form} />}
      <Field label="Category" hint={`Select category of your ${course_small}.`}>
        {categories ? (
          <RNPicker
            title="Category"
            value={category}
            onValueChange={(chosen) => form.set({ category: chosen, customCategory: '' })}
          >
            {[...new Set([...categories, ...(category ? [category] : [])])].map((name) => (
              <RNPickerItem key={name} label={name} value={name} />
            ))}
          </RNPicker>
        ) : (
          <CircularLoader />
        )}
      </Field>
      {category === 'Other' && (
        <FormField
          label="Enter your category name"
          placeholder="Category name"
          autoCapitalize="words"
          {...form.field('customCategory')}
        />
      )}
      <View style={styles.group}>
        <Tick
          label="Limit Number of Students"
          checked={values.limited}
          onPress={() => form.set({ limited: !values.limited }, 'most')}
          note={`Select how many students want to join this ${course_small}.`}
        />
        {values.limited && (
          <FormField
            label="Maximum Students"
            placeholder="Enter"
            keyboard="digits"
            max={3}
            value={values.most}
            onChange={(most) => form.set({ most })}
            message={messages.most}
          />
        )}
      </View>
    </>
  )
}

/**
 * Edits the highlights as a list of rows, each with a key of its own. Ticking the box starts with
 * one blank row and unticking it drops them all, so ticking it again doesn't bring the old lines
 * back. The text above the rows is left as it was.
 */
function Highlights({ form }: { form: CourseForm }) {
  const { highlighted, highlights, highlightText } = form.values
  const { course, course_small } = useWords()
  // Changes single rows by key, so that an edit doesn't depend on where the row stands.
  const rows = form.rows('highlights')
  // The message shown over the rows belongs to highlightText, so a change to a row has to clear it
  // by hand.
  const touched = () => form.say({ highlightText: '' })
  // Rows are keyed by their own key and not by position. When the third of four is removed, the
  // fourth keeps its input and is merely renumbered to "Highlight 3". The first two rows have no
  // remove button, since it is drawn from index 2 on.
  return (
    <View style={styles.group}>
      <Tick
        label={`${course} Highlights`}
        checked={highlighted}
        onPress={() =>
          form.set(
            { highlighted: !highlighted, highlights: highlighted ? [] : [blankLine()] },
            'highlightText',
          )
        }
        note={`Add highlights of your ${course_small}.`}
      />
      {highlighted && (
        <>
          <FormField
            label="Description"
            placeholder="Description"
            lines={2}
            max={150}
            value={highlightText}
            onChange={(typed) => form.set({ highlightText: typed })}
          />
          <Field label="Highlights" message={form.messages.highlightText}>
            <View style={styles.group}>
              {highlights.map(({ key, text: line }, at) => (
                <View key={key} style={styles.line}>
                  <View style={styles.wide}>
                    <FormField
                      placeholder={`Highlight ${at + 1}`}
                      max={150}
                      value={line}
                      onChange={(typed) => {
                        // The row is updated before the message is cleared; the two are separate
                        // calls, as they concern different fields.
                        rows.set(key, { text: typed })
                        touched()
                      }}
                    />
                  </View>
                  {at > 1 && (
                    <Touchable
                      style={styles.remove}
                      accessibilityLabel={`Remove highlight ${at + 1}`}
                      onPress={() => {
                        // The key finds the row even if rows before it have gone since it was
                        // added.
                        rows.remove(key)
                        touched()
                      }}
                    >
                      <Icon name="close" size={20} color={colors.soft} />
                    </Touchable>
                  )}
                </View>
              ))}
              <Button
                small
                kind="outline"
                icon="add"
                title="Add More"
                onPress={() => rows.add(blankLine())}
              />
            </View>
          </Field>
        </>
      )}
    </View>
  )
}

/**
 * The locked style just fades the choice of type; the presses are stopped by the isStored tests
 * above.
 */
const styles = StyleSheet.create({
  preview: { gap: 4, padding: space.m, borderRadius: radius.m, backgroundColor: colors.ground },
  row: { flexDirection: 'row', flexWrap: 'wrap', columnGap: space.xl },
  locked: { opacity: 0.6 },
  group: { gap: space.s },
  line: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  wide: { flex: 1 },
  remove: { width: touch, height: touch, alignItems: 'center', justifyContent: 'center' },
})
