import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { StyleSheet, Text, View, type TextInput } from 'react-native'
import {
  createEnterpriseOrganizationApi,
  getEnterpriseOrganizationsApi,
  updateEnterpriseOrganizationApi,
} from '@/api/organizations'
import { saveOrganization, useRecord } from '@/core/kept/cache'
import { UserRole } from '@/core/common/enums'
import { useObservable } from '@/core/hubs/hub'
import { observables } from '@/core/hubs/observables'
import { sameId } from '@/core/common/ids'
import { changeUser } from '@/core/user/session'
import { getDayV1 } from '@/core/common/times'
import { showToast } from '@/core/common/toast'
import { useInstitution } from '@/core/user/me'
import { orgAvatar } from '@/images'
import { organizationObservables } from '@/institution/team/organizationObservables'
import { getRole } from '@/institution/team/roles'
import type { OrganizationRecord } from '@/records/enterprise'
import type { TeamMemberRecord } from '@/records/work'
import { AppStatusBar } from '@/ui/AppStatusBar'
import { Avatar } from '@/ui/Avatar'
import { Button } from '@/ui/Button'
import { useAction } from '@/ui/data/useAction'
import { useMaker } from '@/ui/data/useMaker'
import { colors, space, text, touch } from '@/ui/design'
import { useForm } from '@/ui/form/useForm'
import { FormField } from '@/ui/FormField'
import { Header } from '@/ui/Header'
import { Icon } from '@/ui/Icon'
import { useMoves } from '@/ui/navigation/useMoves'
import type { ScreenProps } from '@/ui/navigation/routes'
import { PersonRow } from '@/ui/people/PersonRow'
import { Screen } from '@/ui/Screen'
import { Touchable } from '@/ui/Touchable'
import { nameCheck, organizationChecks } from './organizationChecks'

/** Creates an organisation with its first people, or changes the name and description of one. */
export function CreateOrganization({ route }: ScreenProps<'CreateOrganization'>) {
  const moves = useMoves()
  const edited = route.params?.organization
  const form = useForm(
    { name: edited?.name ?? '', description: edited?.description ?? '' },
    organizationChecks,
  )
  // What a colleague has changed meanwhile must not be undone.
  const newest = useRecord('organization', edited?.id)
  const follow = useEffectEvent(() => {
    if (newest) form.fill({ name: newest.name ?? '', description: newest.description ?? '' })
  })
  useEffect(() => follow(), [newest])
  const description = useRef<TextInput>(null)
  /** The platform's own institution, where every organisation is one of a customer's. */
  const isPlatform = useInstitution().enterpriseID === 'TAVRIN'
  const [members, setMembers] = useState<readonly TeamMemberRecord[]>([])
  useObservable(organizationObservables.getOrgTeamSelectedMemberObservable, ({ selectedRole, member }) => {
    if (members.some(({ id }) => sameId(id, member.id))) showToast('Already added')
    else setMembers([...members, { ...member, role: selectedRole }])
  })
  const chosen = members.map(({ role = '', id }) => ({ role, userID: id }))

  const once = useMaker()
  const saving = useAction(
    (values: { description: string; name: string }) =>
      edited
        ? updateEnterpriseOrganizationApi(edited.id!, values)
        : once(
            () => createEnterpriseOrganizationApi({ ...values, teamMembers: chosen }),
            () => getEnterpriseOrganizationsApi(0, 50),
            (made) => made.find(({ name }) => name === values.name),
          ),
    {
      said: edited ? 'Updated successfully' : 'Organization added successfully',
      saved(organization) {
        if (edited || !isPlatform) {
          return observables.triggerOrganizationObservable({ organization, delete: false })
        }
        // On the platform itself, whoever adds an organisation runs it from then on.
        changeUser((old) => ({ ...old, organizationID: organization.id, role: UserRole.ADMIN }))
        saveOrganization({ ...organization, id: organization.id! })
      },
      done({ id }) {
        if (edited || !isPlatform) moves.close()
        else moves.replace('OrganizationInfo', { organizationId: id! })
      },
    },
  )
  const save = () => {
    const values = form.check()
    if (values) saving.start({ description: values.description.trim(), name: values.name.trim() })
  }
  return (
    <View style={styles.page}>
      <AppStatusBar />
      <Header
        onBackPress={() => moves.back()}
        middleComponent={
          edited
            ? { text: edited.name ?? '', note: `Created on - ${getDayV1(edited.time)}` }
            : { text: 'Create Organization' }
        }
        image={edited && <Picture organization={edited} />}
      />
      <Screen scroll footer={<Button title={edited ? 'Save' : 'Create'} busy={saving.busy} onPress={save} />}>
        <FormField
          label="Organization Name"
          placeholder="Name"
          max={60}
          autoCapitalize="words"
          onNext={() => {
            if (form.check([nameCheck])) description.current?.focus()
          }}
          {...form.field('name')}
        />
        <FormField
          ref={description}
          label="Description"
          placeholder="Write something about this organization"
          lines={4}
          autoCapitalize="sentences"
          {...form.field('description')}
        />
        {!edited && (
          <View>
            <View style={styles.head}>
              <View style={styles.wide}>
                <Text style={text.strong}>
                  Team Members<Text style={styles.optional}> (Optional)</Text>
                </Text>
                <Text style={text.small}>Add team members to this organization</Text>
              </View>
              <Touchable
                style={styles.plus}
                onPress={() => moves.goTo('ManageTeam', { orgInfo: { addedMembers: chosen } })}
                accessibilityLabel="Add team members"
              >
                <Icon name="add" size={26} color="#fff" />
              </Touchable>
            </View>
            <View style={styles.members}>
              {members.map((member) => (
                <PersonRow
                  key={member.id}
                  person={{ ...member, email: undefined, phone: undefined }}
                  notes={<Text style={text.small}>{getRole(member.role)}</Text>}
                  end={
                    <Button
                      small
                      kind="refuse"
                      title="Remove"
                      disabled={saving.busy}
                      onPress={() => setMembers(members.filter((one) => one !== member))}
                    />
                  }
                />
              ))}
            </View>
          </View>
        )}
      </Screen>
    </View>
  )
}

const Picture = ({ organization: { profilePic } }: { organization: OrganizationRecord }) => (
  <Avatar uri={profilePic?.originalFile} instead={orgAvatar} size={36} />
)

const styles = StyleSheet.create({
  page: { flex: 1 },
  head: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  wide: { flex: 1 },
  /** The rows bring the page's margins with them. */
  members: { marginHorizontal: -space.l },
  optional: { fontWeight: 'normal', fontStyle: 'italic', color: colors.soft },
  plus: {
    width: touch,
    height: touch,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: touch / 2,
    backgroundColor: colors.primary,
  },
})
