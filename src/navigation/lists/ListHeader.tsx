/*
 * Works out from the user's rights which single action to offer over the list, then draws it above
 * the count. Create and join lead straight to their pages, while choose opens a sheet with both.
 * The sheet's buttons reuse the same functions as the direct ones, so each way ends on the same
 * page.
 */
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { variables } from '@/core/common/theme'
import { useInstitution, useMe, useWords } from '@/core/user/me'
import { ActionSheet } from '@/ui/ActionSheet'
import { colors, space, text } from '@/ui/design'
import { useMoves } from '@/ui/navigation/useMoves'
import { AddRow } from '@/ui/AddRow'
import { CountLine } from './CountLine'
import { useEdges } from './Grid'
import { headerAction, showCreateOption, showJoinOption } from './listRights'

/**
 * The keys are the possible actions and must match those of onPress, as both are looked up by the
 * same value.
 */
const verbs = { choose: 'Create/Join', create: 'Create', join: 'Join' }

interface Props {
  course: boolean
  count: number
  /** The rows are those that were kept on the device: there may be more of them by now. */
  isOld: boolean
}

/** Stands over a list of classrooms or courses: what the user may add to it, and how many there are. */
export function ListHeader({ course: isCourse, count, isOld }: Props) {
  const moves = useMoves()
  const words = useWords()
  const [showMoreOption, setShowMoreOption] = useState(false)
  const me = useMe()
  const enterprise = useInstitution()
  const edges = useEdges()
  // Gives one of the three actions, or nothing if the user may do neither.
  const action = headerAction(
    showCreateOption(me, enterprise),
    showJoinOption(me, enterprise, isCourse),
    isCourse,
  )
  const createCourse = () => moves.goTo('CreateCourse', { organizationID: me.organizationID })
  const join = () => moves.goTo('JoinCourse', {})
  const createClassroom = () =>
    moves.goTo('CreateEnterpriseClassroom', { classroomID: null, selectedCourse: null })
  const onPress = {
    choose: () => setShowMoreOption(true),
    create: isCourse ? createCourse : createClassroom,
    join,
  }
  // Closes the sheet before moving on, so that it isn't still open when the user comes back.
  const closing = (run: () => void) => () => {
    setShowMoreOption(false)
    run()
  }

  // Joining leads to the course page even from a list of classrooms, so the row then names a
  // course. A classroom is named there just for the other actions.
  const noun = action !== 'join' && !isCourse ? words.classroom : words.course
  // The classroom's plural is its word with an s, so a count of 12 can read "12 classrooms".
  const [one, many] = isCourse
    ? [words.course_small, words.courses_small]
    : [words.classroom_small, `${words.classroom_small}s`]
  // With nothing to offer and nothing to count, not even the padding is drawn. Rows kept on the
  // device get the offline line instead of a count, which might be too low.
  if (!action && !count) return null
  return (
    <View style={[edges, { backgroundColor: colors.ground }]}>
      {action && <AddRow verb={verbs[action]} noun={noun} style={styles.add} onPress={onPress[action]} />}
      {isOld ? (
        <Text style={styles.old}>No Internet Connection</Text>
      ) : (
        <CountLine count={count} one={one} many={many} />
      )}
      <ActionSheet
        visible={showMoreOption}
        header={`Create/Join ${words.course}`}
        onRequestClose={() => setShowMoreOption(false)}
        actionButtons={[
          {
            title: `Create ${words.course}`,
            icon: { type: 'Ionicons', name: 'add-circle-outline', color: variables.primaryColor },
            onPress: closing(createCourse),
          },
          {
            title: `Join ${words.course}`,
            icon: { type: 'FontAwesome', name: 'sign-in', color: variables.primaryColor },
            onPress: closing(join),
          },
        ]}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  /** As wide as the cards. */
  add: { maxWidth: '100%' },
  old: { ...text.small, paddingVertical: space.s, textAlign: 'center', color: colors.danger },
})
