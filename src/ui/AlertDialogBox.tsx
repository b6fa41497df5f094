/*
 * Lays a card with a title, a scrolling message and one or two buttons over a dimmed screen. It
 * keeps no state: each press only calls the owner's handler, and the dialog stays until the owner
 * turns `visible` off. Cancelling has up to three ways in, the cancel button, the backdrop and a
 * forced close, and all share one handler; `firm` cuts off the last two.
 */
import type { ReactNode } from 'react'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { Backdrop } from './Backdrop'
import { colors, radius, shadow, space, touch } from './design'
import { Modal } from './Modal'
import { Touchable } from './Touchable'

interface Props {
  /**
   * Left out, it counts as false, so the dialog has to be asked for.
   */
  visible?: boolean
  /**
   * Cut to one line on the card. It also names the dialog for screen readers, with `subTitle1` in
   * its place when it is empty.
   */
  title?: string
  subTitle1?: string
  subTitle2?: string
  /**
   * Stands to the left of the texts and turns them from centred to left-aligned.
   */
  icon?: ReactNode
  /**
   * Without it there is no cancel button, and the confirming one stands alone.
   */
  cancelButtonTitle?: string
  okButtonTitle?: string
  /**
   * Fades the confirming button and stops its presses; cancelling still works.
   */
  disableBtn2?: boolean
  /** The confirming button loses something: it is red. */
  isLoss?: boolean
  /** Also what a tap beside the dialog and a forced close do: give it to a lone "OK" too. */
  onCancelButtonPressed?: () => void
  /**
   * Doesn't run `onCancelButtonPressed` as well, so it has to hide the dialog itself where that is
   * wanted.
   */
  onOkButtonPressed?: () => void
  /** Only the buttons close it. */
  firm?: boolean
}

/** The one dialog for confirmations, warnings and notices. Its owner hides it. */
export function AlertDialogBox(props: Props) {
  const { visible = false, title, subTitle1, subTitle2, icon, onCancelButtonPressed } = props
  // Serves as the key of the button row: when either text changes, React builds new buttons
  // instead of reusing the old ones. A change of `subTitle2` or of the button titles alone keeps
  // them, so "Delete?" followed by the same "Delete?" counts as one question.
  const question = `${title} ${subTitle1}`
  // `as const` keeps the type at 'left' or 'center', since a plain string isn't accepted as
  // `textAlign`.
  const align = { textAlign: icon ? 'left' : 'center' } as const
  return (
    <Modal
      visible={visible}
      transparent
      animationType="fade"
      statusBarTranslucent
      navigationBarTranslucent
      supportedOrientations={['portrait', 'landscape']}
      onForceCloseModal={props.firm ? undefined : onCancelButtonPressed}
      aria-label={title || subTitle1}
      question={question}
    >
      <View style={styles.screen}>
        <Backdrop onPress={props.firm ? undefined : onCancelButtonPressed} />
        <View style={styles.card}>
          {title ? (
            <Text style={styles.title} numberOfLines={1} accessibilityRole="header">
              {title}
            </Text>
          ) : null}
          <ScrollView style={styles.scroll} contentContainerStyle={styles.message}>
            {icon}
            <View style={styles.texts}>
              {subTitle1 ? <Text style={[styles.first, align]}>{subTitle1}</Text> : null}
              {subTitle2 ? <Text style={[styles.second, align]}>{subTitle2}</Text> : null}
            </View>
          </ScrollView>
          {/* The next question has buttons of its own: a double tap answers only one. */}
          <View key={question} style={styles.buttons}>
            {props.cancelButtonTitle ? (
              <Touchable style={styles.button} onPress={onCancelButtonPressed}>
                <Text style={[styles.caption, styles.cancel]}>{props.cancelButtonTitle}</Text>
              </Touchable>
            ) : null}
            <Touchable style={styles.button} disabled={props.disableBtn2} onPress={props.onOkButtonPressed}>
              <Text
                style={[styles.caption, props.isLoss && styles.red, props.disableBtn2 && styles.disabled]}
              >
                {props.okButtonTitle}
              </Text>
            </Touchable>
          </View>
        </View>
      </View>
    </Modal>
  )
}

/**
 * The card grows to the height of the screen at most. Of its parts only `scroll` may shrink, so a
 * long message scrolls while the title and the buttons stay in sight. `buttons` wraps, which puts
 * long captions below each other.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: space.l },
  card: {
    width: 320,
    maxWidth: '100%',
    maxHeight: '100%',
    paddingTop: space.l,
    borderRadius: radius.l,
    backgroundColor: '#f8f9fa',
    ...shadow.raised,
  },
  title: {
    paddingHorizontal: space.l,
    paddingBottom: space.s,
    fontSize: 18,
    fontWeight: 'bold',
    textAlign: 'center',
    color: colors.ink,
  },
  scroll: { flexGrow: 0, flexShrink: 1 },
  message: { flexDirection: 'row', alignItems: 'flex-start', gap: space.m, paddingHorizontal: space.l },
  texts: { flex: 1, gap: space.xs },
  first: { fontSize: 15, lineHeight: 21, fontWeight: '500', color: colors.ink },
  second: { fontSize: 14, lineHeight: 20, color: colors.soft },
  buttons: { flexDirection: 'row', justifyContent: 'flex-end', flexWrap: 'wrap', padding: space.s },
  button: {
    minWidth: 60,
    maxWidth: '100%',
    minHeight: touch,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: space.m,
    borderRadius: radius.s,
  },
  caption: { fontSize: 17, fontWeight: '600', textAlign: 'center', color: colors.accent },
  cancel: { color: colors.soft },
  red: { color: colors.danger },
  disabled: { opacity: 0.4 },
})
