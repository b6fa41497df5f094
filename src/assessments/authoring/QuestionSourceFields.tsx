/*
 * Draws the choice between copying earlier questions and importing a sheet, and keeps no state of
 * its own. `QuestionSourceFields` reads everything from `source` and passes its methods on as
 * callbacks, while `Choice` draws either row from plain props. Ticking a box opens the part below
 * it, with the chosen name, the Select button and the message; unticking hides that part again.
 */
import { StyleSheet, Text, View } from 'react-native'
import { Button } from '@/ui/Button'
import { CheckBox } from '@/ui/CheckBox'
import { colors, space, text, touch } from '@/ui/design'
import { FileLoaderIndicator } from '@/ui/files/FileLoaderIndicator'
import { Icon } from '@/ui/Icon'
import { useMoves } from '@/ui/navigation/useMoves'
import { Problem } from '@/ui/Problem'
import { Touchable } from '@/ui/Touchable'
import type { QuestionSource } from './useQuestionSource'

/** The two boxes that fill a new assessment with questions. */
export function QuestionSourceFields({ source }: { source: QuestionSource }) {
  const moves = useMoves()
  // `ticked` holds a single value, so the two boxes can't both be checked. An earlier assessment
  // with an empty title appears as 'Assessment', so that the author still sees that one is chosen.
  const { ticked, earlier, sheet, messages, picking } = source
  return (
    <View>
      <Choice
        label="Copy questions from previous assessments"
        checked={ticked === 'copy'}
        onToggle={source.toggleCopy}
        chosen={earlier && (earlier.title || 'Assessment')}
        message={messages.copy}
        onSelect={source.selectEarlier}
      />
      <Choice
        label="Import questions from excel file"
        checked={ticked === 'import'}
        onToggle={source.toggleImport}
        onHelp={() => moves.goTo('ImportQuestionHelp')}
        chosen={sheet?.name}
        message={messages.import}
        busy={source.isReading}
        onSelect={source.selectSheet}
      />
      {picking.loading && <FileLoaderIndicator type="filePick" onForceCloseModal={picking.hide} />}
    </View>
  )
}

interface ChoiceProps {
  label: string
  checked: boolean
  onToggle(): void
  /**
   * Without it no help button is drawn; the copy box leaves it out.
   */
  onHelp?(): void
  /** The name of what has been chosen. */
  chosen?: string
  /**
   * Drawn just while the box is checked, so a message that belongs to an unticked box stays out of
   * sight.
   */
  message: string
  /**
   * Set for the import box while `source.isReading` holds; the copy box doesn't use it.
   */
  busy?: boolean
  onSelect(): void
}

/**
 * The box and the help button are separate touchables, so asking for help doesn't toggle the
 * choice. With nothing chosen, the Select button stretches over the row; once there is a name, the
 * name stretches instead, cut to one line, and the button keeps its own size.
 */
const Choice = ({ label, checked, onToggle, onHelp, chosen, message, busy, onSelect }: ChoiceProps) => (
  <View>
    <View style={styles.row}>
      <Touchable
        style={[styles.row, styles.tick]}
        pressed="shade"
        onPress={onToggle}
        accessibilityRole="checkbox"
        accessibilityState={{ checked }}
      >
        <CheckBox checked={checked} />
        <Text style={[text.body, styles.label]}>{label}</Text>
      </Touchable>
      {onHelp && (
        <Touchable style={styles.help} onPress={onHelp} accessibilityLabel="How to import questions">
          <Icon name="help-circle" color={colors.accent} />
        </Touchable>
      )}
    </View>
    {checked && (
      <View style={styles.row}>
        {chosen && (
          <Text style={[text.strong, styles.wide]} numberOfLines={1}>
            {chosen}
          </Text>
        )}
        <Button
          small
          kind="outline"
          title="Select"
          busy={busy}
          style={!chosen && styles.wide}
          onPress={onSelect}
        />
      </View>
    )}
    {checked && <Problem style={styles.message}>{message}</Problem>}
  </View>
)

/**
 * `minHeight` keeps a row at least `touch` high, even where it holds nothing but a small button.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.m, minHeight: touch },
  wide: { flex: 1 },
  tick: { flex: 1, gap: space.s },
  label: { flexShrink: 1 },
  help: { width: touch, height: touch, alignItems: 'center', justifyContent: 'center' },
  message: { paddingTop: space.xs },
})
