import { StyleSheet, Text } from 'react-native'

/** What an icon or a colour tells, for those who hear the screen. On phones it is read with what is `accessible` around it. */
export const Spoken = ({ children }: { children: string }) => <Text style={styles.spoken}>{children}</Text>

const styles = StyleSheet.create({
  spoken: {
    position: 'absolute',
    width: 1,
    height: 1,
    overflow: 'hidden',
    color: 'transparent',
    userSelect: 'none',
  },
})
