import { StyleSheet } from 'react-native'
import { variables } from '@/core/common/theme'
import { Button } from '@/ui/Button'

interface Props {
  title: string
  onPress(): void
  busy?: boolean
  icon?: 'mail-outline' | 'call-outline'
}

/** The main button on the coloured panel: the edition's own colour, set off by a fine edge. */
export const PanelButton = (props: Props) => <Button {...props} large style={styles.button} />

const styles = StyleSheet.create({
  button: {
    borderRadius: 5,
    borderWidth: 1,
    borderColor: 'rgba(255,255,255,0.35)',
    backgroundColor: variables.buttonColor,
  },
})
