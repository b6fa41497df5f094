/*
 * Turns the trail of modules into a sideways scrolling strip with one entry for each module. A
 * press reports the position in the trail, and the parent decides what to open. The last entry is
 * the open module, so it is coloured differently and cannot be pressed.
 */
import { useRef } from 'react'
import { ScrollView, StyleSheet, Text } from 'react-native'
import { CourseRole } from '@/core/common/enums'
import { variables } from '@/core/common/theme'
import type { CourseRecord } from '@/records/course'
import type { LearningPathItemRecord } from '@/records/learningPath'
import { colors, space, touch } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { Touchable } from '@/ui/Touchable'

interface Props {
  trail: readonly LearningPathItemRecord[]
  role: CourseRecord['role']
  /**
   * Receives the index in the trail, where 0 is the root. The index of the last entry is never
   * reported, as that entry is disabled.
   */
  onNavItemPressed(at: number): void
}

/**
 * Splits by code points, so a cut cannot fall inside a surrogate pair and leave half an emoji.
 * 'Introduction' has 12 letters and becomes 'Introducti...', while a name of exactly 10 stays
 * whole.
 */
const short = (name: string) => {
  const letters = Array.from(name)
  return letters.length > 10 ? `${letters.slice(0, 10).join('')}...` : name
}

/** The modules from the root down to the open one. */
export function Breadcrumb({ trail, role, onNavItemPressed }: Props) {
  // Needed to scroll to the end whenever the content changes its width, so that a newly opened
  // deep module comes into view.
  const strip = useRef<ScrollView>(null)
  return (
    <ScrollView
      ref={strip}
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.strip}
      contentContainerStyle={styles.row}
      onContentSizeChange={() => strip.current?.scrollToEnd()}
    >
      {trail.map(({ id, name }, at) => {
        // An entry without a name gets the home icon, and a text beside it just when it is also
        // the last. Deeper down, the icon stands alone and saves room for the names.
        const isLast = at === trail.length - 1
        const color = isLast ? colors.warning : variables.primaryPalette1
        return (
          <Touchable
            key={id}
            style={styles.entry}
            disabled={isLast}
            onPress={() => onNavItemPressed(at)}
            accessibilityLabel={name || 'Home'}
          >
            <Icon name={name ? 'chevron-forward' : 'home'} size={18} color={color} />
            {(!!name || isLast) && (
              <Text style={[styles.name, { color }]}>
                {name ? short(name) : role === CourseRole.ANALYST ? 'Home' : 'Add Learning Path'}
              </Text>
            )}
          </Touchable>
        )
      })}
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  strip: { flexGrow: 0, backgroundColor: colors.surface },
  row: { paddingHorizontal: space.m },
  entry: { flexDirection: 'row', alignItems: 'center', gap: 4, minHeight: touch, paddingHorizontal: 4 },
  name: { fontSize: 15, fontWeight: '600' },
})
