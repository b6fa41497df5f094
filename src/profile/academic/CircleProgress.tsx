/*
 * Draws a percentage as a ring with the grade in its middle, and opens a table of all grades on a
 * press. The press measures where the ring stands in the window, stores the middle of its lower
 * edge as `foot` and only then shows the table, which places itself from that point. Ring and
 * table read the same grade table, so the grade shown is one the table explains.
 */
import { useRef, useState } from 'react'
import { ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native'
import { Circle, Svg } from '@/platform/drawing'
import { useInstitution } from '@/core/user/me'
import type { GradeTable } from '@/records/enterprise'
import { Backdrop } from '@/ui/Backdrop'
import { colors, radius, shadow, space, text } from '@/ui/design'
import { Modal } from '@/ui/Modal'
import { Touchable } from '@/ui/Touchable'
import { getGradeByObtainedTotalMark, gradeTableOf } from './grades'

const circleRadius = 76
const strokeWidth = 15
/**
 * Half of the stroke lies outside the radius on each side, so the full width is 2 * 76 + 15 = 167.
 * A smaller box would cut the ring's edge.
 */
const size = 2 * circleRadius + strokeWidth
/**
 * The ring's circumference, about 477.5; the dash that draws the arc is measured against it.
 */
const length = 2 * Math.PI * circleRadius

/** Of the table of grades. */
const width = 220
/**
 * Both the style of a row and the reckoning of the table's height, so rows must keep to it.
 */
const rowHeight = 40

/** The whole result with its grade; a press shows what the grades mean. */
export function AcademicHealthCircleProgress({ totalPercentage = 0 }: { totalPercentage?: number }) {
  const table = gradeTableOf(useInstitution())
  const total = Math.round(totalPercentage)
  // A missing total, 0 or anything that rounds to 0 has no grade.
  const grade = total > 0 ? getGradeByObtainedTotalMark(total, table) : 'No Data'
  // Shared by track and arc, so that one lies exactly on the other.
  const circle = { cx: size / 2, cy: size / 2, r: circleRadius, strokeWidth, fill: 'none' }
  const box = useRef<View>(null)
  const [foot, setFoot] = useState({ x: 0, y: 0 })
  const [isOpen, setIsOpen] = useState(false)
  // Measured anew at each press, as the page may have scrolled. The answer comes in a callback,
  // and the table opens only there, when its place is known.
  const open = () =>
    box.current?.measureInWindow((x, y) => {
      // A ring at x 20, y 100 gives 20 + 83.5 = 103.5 and 100 + 167 = 267.
      setFoot({ x: x + size / 2, y: y + size })
      setIsOpen(true)
    })
  // `collapsable={false}` keeps the native view on Android, without which there is nothing to
  // measure. The arc is one dash as long as the ring, shifted back by the part not reached: 75%
  // shifts it by a quarter, about 119.4. The share is held between 1 and 100, so 0 still shows a
  // dot and more than 100 a full ring. The turn by -90 degrees starts it at the top.
  return (
    <View ref={box} collapsable={false}>
      <Touchable
        style={styles.circle}
        onPress={open}
        accessibilityLabel={[grade, totalPercentage > 0 && `${total}%`].filter(Boolean).join(', ')}
        accessibilityHint="Shows the grades"
      >
        <Svg width={size} height={size} style={[StyleSheet.absoluteFill]}>
          <Circle {...circle} stroke="#fff" />
          <Circle
            {...circle}
            stroke="#f4a261"
            strokeLinecap="round"
            strokeDasharray={length}
            strokeDashoffset={length * (1 - Math.min(100, Math.max(1, totalPercentage)) / 100)}
            transform={`rotate(-90 ${size / 2} ${size / 2})`}
          />
        </Svg>
        <Text style={[styles.grade, !total && styles.none]}>{grade}</Text>
        {totalPercentage > 0 && <Text style={styles.total}>{total}%</Text>}
      </Touchable>
      <Grades table={table} foot={foot} visible={isOpen} onClose={() => setIsOpen(false)} />
    </View>
  )
}

interface GradesProps {
  table: GradeTable
  /** Of the circle. */
  foot: { x: number; y: number }
  visible: boolean
  onClose(): void
}

function Grades({ table, foot, visible, onClose }: GradesProps) {
  const window = useWindowDimensions()
  // The table's own order is the order of the rows.
  const rows = Object.entries(table)
  // Where it has no room below the circle, it lies over it.
  const lowest = window.height - rowHeight * (rows.length + 1) - space.l
  // One row is added for the heading. In a window 800 high, nine grades need 400, so `lowest` is
  // 400 less `space.l`; a foot at 267 stays below the ring, one at 600 is pulled up. In a low
  // window `space.s` wins and the list scrolls within `maxHeight`.
  const top = Math.max(space.s, Math.min(foot.y + space.s, lowest))
  // Centred under the ring, then kept inside the window: a foot at 103.5 would start at -6.5 and
  // is moved to `space.s`.
  const left = Math.max(space.s, Math.min(foot.x - width / 2, window.width - width - space.s))
  // The backdrop comes before the table and so lies under it: a press beside the table closes it,
  // one on the table doesn't.
  return (
    <Modal
      visible={visible}
      transparent
      animationType="fade"
      supportedOrientations={['portrait', 'landscape']}
      onRequestClose={onClose}
      onForceCloseModal={onClose}
    >
      <Backdrop style={styles.clear} onPress={onClose} />
      <ScrollView style={[styles.grades, { top, left, maxHeight: window.height - top - space.s }]}>
        <View style={styles.row}>
          <Text style={styles.head}>Percentage</Text>
          <Text style={styles.head}>Grade</Text>
        </View>
        {rows.map(([name, { from, to }]) => (
          <View key={name} style={styles.row}>
            <Text style={text.body}>{`${from} - ${to}%`}</Text>
            <Text style={text.strong}>{name}</Text>
          </View>
        ))}
      </ScrollView>
    </Modal>
  )
}

/**
 * `none` makes the letters smaller, since "No Data" has to fit within the ring where a grade is
 * short.
 */
const styles = StyleSheet.create({
  circle: { width: size, height: size, alignItems: 'center', justifyContent: 'center' },
  grade: { fontSize: 40, lineHeight: 46, fontWeight: '700', color: '#fff' },
  none: { fontSize: 20, lineHeight: 26 },
  total: { fontSize: 18, lineHeight: 24, fontWeight: '600', color: '#fff' },
  clear: { backgroundColor: 'transparent' },
  grades: {
    position: 'absolute',
    width,
    paddingHorizontal: space.l,
    borderRadius: radius.m,
    backgroundColor: colors.surface,
    ...shadow.raised,
  },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', height: rowHeight },
  head: { ...text.small, fontWeight: '700' },
})
