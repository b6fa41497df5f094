/*
 * Lays out a resource for a list: picture, title and date in one pressable area, the caller's
 * controls beside it and the description below. It decides nothing about opening or rights;
 * callers such as CourseResourceItem and ResourceItem pass these in as onPress and end.
 */
import type { ReactNode } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { ResourceType } from '@/core/common/enums'
import { getDateAndTime } from '@/core/common/times'
import type { ResourceRecord } from '@/records/work'
import { colors, space, text } from '@/ui/design'
import { Touchable } from '@/ui/Touchable'
import { ViewMoreText } from '@/ui/ViewMoreText'
import { ResourcePicture } from './ResourcePicture'

interface Props {
  resource: ResourceRecord
  thumbnail?: string
  /**
   * Without it the row is disabled, not hidden, as for a folder in StudyMaterial.
   */
  onPress?(): void
  /** What can be done with it, at the row's end. */
  end?: ReactNode
  /** Leaves the description out. */
  brief?: boolean
}

/** One resource in a list. */
export function ResourceRow({ resource, thumbnail, onPress, end, brief }: Props) {
  const { type, title, description, time } = resource
  // Folders are created, all else is published. The line is left out altogether when the resource
  // has no time.
  const made = type === ResourceType.FOLDER ? 'Created On' : 'Published On'
  // The end controls and the description are siblings of the Touchable, not children, so a press
  // on a menu or on the text that unfolds doesn't open the resource as well.
  return (
    <View style={styles.row}>
      <View style={styles.line}>
        <Touchable style={styles.main} pressed="shade" onPress={onPress} disabled={!onPress}>
          <ResourcePicture resource={resource} thumbnail={thumbnail} />
          <View style={styles.texts}>
            <Text style={styles.title} numberOfLines={2}>
              {title}
            </Text>
            {!!time && <Text style={text.note}>{`${made} : ${getDateAndTime(time)}`}</Text>}
          </View>
        </Touchable>
        {end}
      </View>
      {!brief && !!description && (
        <View style={styles.description}>
          <ViewMoreText text={description} numberOfLines={2} textStyle={text.small} />
        </View>
      )}
    </View>
  )
}

/**
 * The pressable part takes the width that the end controls leave over, and the texts take what the
 * picture leaves, so long titles wrap within the row.
 */
const styles = StyleSheet.create({
  row: { paddingVertical: space.s, backgroundColor: colors.surface },
  line: { flexDirection: 'row', alignItems: 'center', paddingRight: space.xs },
  main: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    paddingVertical: space.xs,
    paddingLeft: space.m,
  },
  texts: { flex: 1, gap: 2 },
  title: { fontSize: 15, lineHeight: 20, fontWeight: '600', color: colors.ink },
  description: { paddingHorizontal: space.m, paddingTop: space.xs },
})
