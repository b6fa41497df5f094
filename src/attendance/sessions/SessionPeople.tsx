/*
 * Draws a numbered list of students and, for those allowed to correct it, an edit mode in which
 * some can be ticked and sent off with one button. The caller supplies the people, the button's
 * title and a function that turns the ticked ones into an AttendanceEdit. The reply is the
 * corrected report; it is published through attendanceObservable, from where pages holding that
 * report take it, and new people then come down as props. This component never changes the list
 * itself.
 */
import { useIsFocused } from '@react-navigation/native'
import { useState, type ReactNode } from 'react'
import { FlatList, StyleSheet, Text, View } from 'react-native'
import { editLiveClassAttendanceApi, type AttendanceEdit } from '@/api/attendance'
import { attendanceObservable } from '@/attendance/attendanceObservable'
import { studentName } from '@/attendance/reports/entryTexts'
import { sameId } from '@/core/common/ids'
import type { SessionAttendanceReportRecord } from '@/records/attendance'
import type { ClassroomRecord } from '@/records/classroom'
import type { Id } from '@/records/common'
import { Button } from '@/ui/Button'
import { CheckBox } from '@/ui/CheckBox'
import { useAction } from '@/ui/data/useAction'
import { colors, inColumn, space, text, touch } from '@/ui/design'
import { useFoot } from '@/ui/navigation/foot'
import { Notice } from '@/ui/Notice'
import { useChosen } from '@/ui/people/useChosen'
import { RoomForFloating } from '@/ui/RoomForFloating'
import { Tick } from '@/ui/Tick'
import { Touchable } from '@/ui/Touchable'
import { mayCorrect } from './corrections'

export interface SessionListProps {
  report: SessionAttendanceReportRecord
  /** The reader's, where the list can be corrected. */
  role?: ClassroomRecord['role']
}

interface Person {
  /**
   * Row keys and the check whether a ticked student is still listed go by this, so it must be
   * unique within a list.
   */
  id: Id
  firstName?: string
  lastName?: string
  regNo?: string
}

interface Props<T extends Person> extends SessionListProps {
  people: readonly T[]
  empty: string
  /** What can be done with those who are ticked. */
  action: string
  /**
   * Gets only those ticked students who are still in people when the correction is sent.
   */
  correction(chosen: readonly T[]): AttendanceEdit
  /**
   * Called after a successful correction, once the ticks are cleared and the edit mode has ended.
   */
  corrected?(): void
  /** Further lines of a row. */
  more?(person: T, isChosen: boolean): ReactNode
}

/** Those who came to a class, or those who didn't; for a day its staff can move them to the other list. */
export function SessionPeople<T extends Person>(props: Props<T>) {
  const { report, role, people, empty, action, correction, more } = props
  // Decided once, when the list is mounted, so the edit tick doesn't vanish under the reader's
  // hand when the day runs out.
  const [isCorrectable] = useState(() => mayCorrect(report, role, new Date()))
  const [isEditing, setIsEditing] = useState(false)
  const { chosen: ticked, has, toggle, add, clear } = useChosen<T>()
  // A colleague may have moved some of them meanwhile.
  const chosen = ticked.filter(({ id }) => people.some((one) => sameId(one.id, id)))
  /** Choosing all of them begins anew, also with what was said about single ones. */
  const [round, setRound] = useState(0)
  // Ticks are dropped on the way in as well as on the way out, so no choice from an earlier round
  // of editing can be sent.
  const edit = (isOn: boolean) => {
    clear()
    setIsEditing(isOn)
  }
  const isFocused = useIsFocused()
  // Leaving the page with nothing ticked ends the edit mode, while ticks keep it open. Setting
  // state during rendering works here because the condition is false on the next pass and can't
  // loop.
  if (!isFocused && isEditing && !chosen.length) setIsEditing(false)
  const { busy, start } = useAction(() => editLiveClassAttendanceApi(report.id, correction(chosen)), {
    // Each reply is the whole report: one that comes late would undo the other list's correction on the screen.
    key: `attendance ${report.id}`,
    // A reply without an id holds no report, so nothing is published and the edit mode stays,
    // ticks included.
    saved: (corrected) => {
      if (corrected?.id) attendanceObservable.triggerAttendanceSingleObservable(corrected)
    },
    done: (corrected) => {
      if (!corrected?.id) return
      edit(false)
      props.corrected?.()
    },
  })
  // Comparing counts is enough because chosen was already cut down to those in people. Two empty
  // lists would also match, but the box isn't drawn then.
  const isAll = chosen.length === people.length
  const hasFoot = isEditing && people.length > 0
  const foot = useFoot(hasFoot)
  return (
    <View style={styles.page}>
      {isCorrectable && people.length > 0 && (
        <View style={styles.head}>
          <Text style={styles.number}>Sl No.</Text>
          {isEditing && (
            <Touchable
              style={styles.all}
              onPress={() => {
                // The number is the key of each row's further lines: a new one mounts them afresh,
                // so state held inside them is forgotten.
                setRound(round + 1)
                if (isAll) clear()
                else add(people)
              }}
              accessibilityRole="checkbox"
              accessibilityLabel="Select all"
              accessibilityState={{ checked: isAll }}
            >
              <CheckBox checked={isAll} />
            </Touchable>
          )}
          <Text style={[text.small, styles.name]}>Name</Text>
          <Tick label="Edit" checked={isEditing} onPress={() => edit(!isEditing)} />
        </View>
      )}
      <FlatList
        ListFooterComponent={RoomForFloating}
        data={people}
        extraData={[chosen, round]}
        keyExtractor={({ id }) => String(id)}
        contentContainerStyle={styles.rows}
        ListEmptyComponent={<Notice text={empty} />}
        renderItem={({ item, index }) => {
          const isChosen = has(item)
          const line = (
            <>
              <Text style={styles.number}>{index + 1}. </Text>
              {isEditing && (
                <View style={styles.all}>
                  <CheckBox checked={isChosen} />
                </View>
              )}
              <Text style={[text.strong, styles.name]}>{studentName(item)}</Text>
            </>
          )
          // The further lines stand beside the pressable part, not inside it, so touching
          // something there doesn't toggle the tick.
          return (
            <View style={styles.row}>
              {isEditing ? (
                <Touchable
                  style={styles.line}
                  pressed="shade"
                  disabled={busy}
                  onPress={() => toggle(item)}
                  accessibilityRole="checkbox"
                  accessibilityState={{ checked: isChosen }}
                >
                  {line}
                </Touchable>
              ) : (
                <View style={styles.line}>{line}</View>
              )}
              <View key={round} style={styles.more}>
                {more?.(item, isChosen)}
              </View>
            </View>
          )
        }}
      />
      {hasFoot && (
        <View style={styles.foot} onLayout={foot}>
          <Button title={action} disabled={!chosen.length} busy={busy} onPress={start} />
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  head: {
    ...inColumn,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: space.l,
    backgroundColor: colors.ground,
  },
  number: { ...text.small, width: 48 },
  all: { width: 36, minHeight: touch, justifyContent: 'center' },
  name: { flex: 1 },
  rows: { ...inColumn, flexGrow: 1, paddingBottom: space.l },
  row: {
    paddingVertical: space.xs,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.line,
  },
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 36,
    paddingHorizontal: space.l,
    paddingVertical: 7,
  },
  more: { paddingLeft: space.l + 48, paddingRight: space.l },
  foot: {
    ...inColumn,
    padding: space.m,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.line,
  },
})
