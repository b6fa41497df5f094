import { useNavigation } from '@react-navigation/native'
import { useState } from 'react'
import { View } from 'react-native'
import { getEnterprise, user, useSession } from '@/core/user/session'
import { variables } from '@/core/common/theme'
import { getLanguage } from '@/core/common/words'
import { ActionSheet } from '@/ui/ActionSheet'
import { colors } from '@/ui/design'
import { goTo } from '@/ui/navigation/moves'
import type { AppNavigation } from '@/ui/navigation/routes'
import { AddRow } from '@/ui/AddRow'
import { CountLine } from './CountLine'
import { useEdges } from './Grid'
import { headerAction, showCreateOption, showJoinOption } from './listRights'

const verbs = { choose: 'Create/Join', create: 'Create', join: 'Join' }

/** Stands over a list of classrooms or courses: what the user may add to it, and how many there are. */
export function ListHeader({ course: isCourse, count }: { course: boolean; count: number }) {
  const navigation = useNavigation<AppNavigation>()
  const [words] = useState(getLanguage)
  const [showMoreOption, setShowMoreOption] = useState(false)
  const me = useSession(() => user)
  const enterprise = useSession(getEnterprise)
  const edges = useEdges()
  const action = headerAction(
    showCreateOption(me, enterprise),
    showJoinOption(me, enterprise, isCourse),
    isCourse,
  )
  const createCourse = () => goTo(navigation, 'CreateCourse', { organizationID: me.organizationID })
  const join = () => goTo(navigation, 'JoinCourse', {})
  const createClassroom = () =>
    goTo(navigation, 'CreateEnterpriseClassroom', { classroomID: null, selectedCourse: null })
  const onPress = {
    choose: () => setShowMoreOption(true),
    create: isCourse ? createCourse : createClassroom,
    join,
  }
  const closing = (run: () => void) => () => {
    setShowMoreOption(false)
    run()
  }

  const noun = action !== 'join' && !isCourse ? words.classroom : words.course
  const [one, many] = isCourse
    ? [words.course_small, words.courses_small]
    : [words.classroom_small, `${words.classroom_small}s`]
  if (!action && !count) return null
  return (
    <View style={[edges, { backgroundColor: colors.ground }]}>
      {action && <AddRow verb={verbs[action]} noun={noun} onPress={onPress[action]} />}
      <CountLine count={count} one={one} many={many} />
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
