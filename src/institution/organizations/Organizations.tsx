/*
 * Lists organisations page by page and offers a way to add one to those who may. usePagedList
 * fetches ten at a time through getEnterpriseOrganizationsApi, and useMerge connects the same list
 * to the organisation observable, so records can reach it from elsewhere in the app too. Each row
 * is an OrganizationItem, which opens OrganizationInfo with the id of its record.
 */
import { StyleSheet, Text, View } from 'react-native'
import { getEnterpriseOrganizationsApi } from '@/api/organizations'
import { observables } from '@/core/hubs/observables'
import { useMe } from '@/core/user/me'
import { mayInInstitution } from '@/core/user/rights'
import { orgAvatar } from '@/images'
import type { OrganizationRecord } from '@/records/enterprise'
import { AddRow } from '@/ui/AddRow'
import { Avatar } from '@/ui/Avatar'
import { useMerge } from '@/ui/data/useMerge'
import { usePagedList } from '@/ui/data/usePagedList'
import { colors, radius, shadow, space, text } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { useMoves } from '@/ui/navigation/useMoves'
import { Notice } from '@/ui/Notice'
import { PagedFlatList } from '@/ui/PagedFlatList'
import { Screen } from '@/ui/Screen'
import { Touchable } from '@/ui/Touchable'

/** The institutions under this one, each with courses, people and an account of its own. */
export function Organizations() {
  const moves = useMoves()
  // The right is asked of the institution and not of one organisation, as adding concerns none of
  // those listed. Without it only the AddRow is left out; the list is loaded and shown all the
  // same.
  const mayAdd = mayInInstitution(useMe(), 'run')
  const list = usePagedList<OrganizationRecord>({
    key: ['organizations'],
    kind: 'organization',
    load: getEnterpriseOrganizationsApi,
    size: 10,
  })
  // An event carries its record under `organization`, so it is taken out here to give useMerge the
  // same type of record as the rows of the list.
  useMerge(list, observables.getOrganizationObservable, { record: ({ organization }) => organization })
  return (
    <Screen title="Organizations" ground={colors.ground}>
      {mayAdd && (
        <AddRow
          verb="Add"
          noun="Organization"
          style={styles.add}
          onPress={() => moves.goTo('CreateOrganization')}
        />
      )}
      <PagedFlatList
        list={list}
        row={(organization) => <OrganizationItem organization={organization} />}
        empty={<Notice icon="business-outline" text="No Organizations Found" />}
        threshold={0.2}
        gap={space.m}
        contentStyle={styles.list}
      />
    </Screen>
  )
}

function OrganizationItem({ organization }: { organization: OrganizationRecord }) {
  const moves = useMoves()
  const { id = '', name, description, profilePic } = organization
  return (
    <Touchable style={styles.row} onPress={() => moves.goTo('OrganizationInfo', { organizationId: id })}>
      <Avatar uri={profilePic?.originalFile} instead={orgAvatar} size={72} corner={radius.m} />
      <View style={styles.texts}>
        <Text style={text.strong} numberOfLines={1}>
          {name}
        </Text>
        <Text style={text.small} numberOfLines={2}>
          {description}
        </Text>
      </View>
      <Icon name="chevron-forward" size={20} color={colors.faint} />
    </Touchable>
  )
}

/**
 * In a row, `texts` takes the width that the avatar and the chevron leave. Together with the line
 * limits on name and description, this cuts long texts short instead of pushing the chevron out.
 */
const styles = StyleSheet.create({
  add: { paddingHorizontal: space.l },
  list: { padding: space.l },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    padding: space.m,
    borderRadius: radius.m,
    backgroundColor: colors.surface,
    ...shadow.card,
  },
  texts: { flex: 1, gap: 2 },
})
