import { useNavigation } from '@react-navigation/native'
import { StyleSheet, Text } from 'react-native'
import { loadDepartmentsApi } from '@/api/departments'
import { saveRecord } from '@/core/cache'
import { departmentObservable } from '@/core/hubs/departmentObservable'
import { orgAvatar } from '@/images'
import type { DepartmentRecord } from '@/records/college'
import { Avatar } from '@/ui/Avatar'
import { useMerge } from '@/ui/data/useMerge'
import { usePagedList, wholeList } from '@/ui/data/usePagedList'
import { colors, radius, space, text } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { goTo } from '@/ui/navigation/moves'
import type { AppNavigation } from '@/ui/navigation/routes'
import { PagedFlatList } from '@/ui/PagedFlatList'
import { Screen } from '@/ui/Screen'
import { Touchable } from '@/ui/Touchable'

/** The departments of a college. */
export function Departments() {
  const list = usePagedList<DepartmentRecord>({ key: [], load: loadDepartmentsApi, size: wholeList })
  useMerge(list, departmentObservable.getDepartmentObservable, {
    record: ({ department }) => department,
    known: (old, next) => ({ ...old, ...next }),
  })
  return (
    <Screen title="Departments">
      <PagedFlatList
        list={list}
        row={(department) => <DepartmentItem department={department} />}
        empty="No Departments"
      />
    </Screen>
  )
}

function DepartmentItem({ department }: { department: DepartmentRecord }) {
  const navigation = useNavigation<AppNavigation>()
  const { id, name, logo } = department
  const open = () => {
    saveRecord('department', id, department)
    goTo(navigation, 'DepartmentSingleView', { departmentId: id })
  }
  return (
    <Touchable pressed="shade" style={styles.row} onPress={open} accessibilityLabel={name}>
      <Avatar uri={logo?.thumbnail} instead={orgAvatar} size={40} corner={radius.s} />
      <Text style={[text.strong, styles.name]} numberOfLines={2}>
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
    minHeight: 64,
    paddingHorizontal: space.l,
    paddingVertical: space.s,
  },
  name: { flex: 1 },
})
