import { StyleSheet, Text, View } from 'react-native'
import { letterTile } from '@/core/common/letterTile'
import { colors, radius, space, text } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { Touchable } from '@/ui/Touchable'

interface Props {
  name?: string
  time?: string
  onPress(): void
}

/** A section or one of its subjects: its initial on a colour of its own, and its name. */
export function TileRow({ name, time, onPress }: Props) {
  const { letter, color } = letterTile(name, time)
  return (
    <Touchable pressed="shade" style={styles.row} onPress={onPress} accessibilityLabel={name}>
      <View style={[styles.tile, { backgroundColor: color }]}>
        <Text style={styles.letter} allowFontScaling={false}>
          {letter}
        </Text>
      </View>
      <Text style={[text.strong, styles.name]} numberOfLines={1}>
        {name}
      </Text>
      <Icon name="chevron-forward" size={20} color={colors.faint} />
    </Touchable>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    height: 60,
    paddingRight: space.m,
    borderRadius: radius.m,
    overflow: 'hidden',
    backgroundColor: colors.ground,
  },
  tile: { width: 70, alignSelf: 'stretch', alignItems: 'center', justifyContent: 'center' },
  letter: { fontSize: 24, fontWeight: 'bold', color: '#fff' },
  name: { flex: 1 },
})
