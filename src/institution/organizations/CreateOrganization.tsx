/*
 * One form serves two tasks, told apart by whether the route brings an organizationId. Editing
 * loads the record and sends back name and description; creating also collects team members, who
 * arrive one by one through an observable while the member screen is open. Both go through the
 * same save action, which publishes the result to the organisation observable. On the platform's
 * own institution a creation also changes the signed-in user and leads on to the new
 * organisation's page.
 */
import { useRef, useState } from 'react'
import { StyleSheet, Text, View, type TextInput } from 'react-native'
import {
  createEnterpriseOrganizationApi,
  getEnterpriseOrganizationsApi,
  getOrganizationByIdApi,
  updateEnterpriseOrganizationApi,
} from '@/api/organizations'
import { UserRole } from '@/core/common/enums'
import { useObservable } from '@/core/hubs/hub'
import { observables } from '@/core/hubs/observables'
import { sameId } from '@/core/common/ids'
import { changeUser, user } from '@/core/user/session'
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
import { useRecordForm } from '@/ui/form/useRecordForm'
import { FormField } from '@/ui/FormField'
import { Header } from '@/ui/Header'
import { Icon } from '@/ui/Icon'
import { useMoves } from '@/ui/navigation/useMoves'
import type { ScreenProps } from '@/ui/navigation/routes'
import { PersonRow } from '@/ui/people/PersonRow'
import { Screen } from '@/ui/Screen'
import { Touchable } from '@/ui/Touchable'
import { nameCheck, organizationChecks } from './organizationChecks'

/** Newcomers of the platform may not list the others'. */
async function ownOrganization() {
  // Wrapped in an array, or empty without an own organisation, so that the caller can search it
  // just like the full list.
  const own = user.organizationID && (await getOrganizationByIdApi(user.organizationID))
  return own ? [own] : []
}

/** Creates an organisation with its first people, or changes the name and description of one. */
export function CreateOrganization({ route }: ScreenProps<'CreateOrganization'>) {
  const moves = useMoves()
  const { organizationId } = route.params ?? {}
  const isEdit = organizationId !== undefined
  // The key is null when creating, as there is no record to read. The assertion on organizationId
  // in the loader counts on that.
  const form = useRecordForm(
    isEdit ? ['organization', organizationId] : null,
    () => getOrganizationByIdApi(organizationId!),
    {
      // Absent fields become empty strings, so the inputs and the trimming on save have text to
      // work with in both modes.
      read: ({ name = '', description = '' }: OrganizationRecord = {}) => ({ name, description }),
      checks: organizationChecks,
    },
  )
  const edited = form.record
  const description = useRef<TextInput>(null)
  /** The platform's own institution, where every organisation is one of a customer's. */
  const isPlatform = useInstitution().enterpriseID === 'TAVRIN'
  const [members, setMembers] = useState<readonly TeamMemberRecord[]>([])
  // The member screen sends each choice as an event with the role that was picked there. Somebody
  // already in the list is refused, even with a different role: to change the role, remove the row
  // and add the person again.
  useObservable(organizationObservables.getOrgTeamSelectedMemberObservable, ({ selectedRole, member }) => {
    if (members.some(({ id }) => sameId(id, member.id))) showToast('Already added')
    else setMembers([...members, { ...member, role: selectedRole }])
  })
  // The short form of the members, used twice: as teamMembers of the creation request and as
  // addedMembers for the member screen, which thereby learns who is already chosen. A missing role
  // becomes an empty string.
  const chosen = members.map(({ role = '', id }) => ({ role, userID: id }))

  const once = useMaker()
  const saving = useAction(
    () =>
      form.save((typed) => {
        // Trimmed before anything else happens, because the lookup below compares names exactly:
        // typed as ' North ', the organisation is sent and searched for as 'North'.
        const values = { description: typed.description.trim(), name: typed.name.trim() }
        // Changes go out directly. Only a creation passes through once, together with a way to
        // find an organisation that has been made already.
        if (isEdit) return updateEnterpriseOrganizationApi(organizationId, values)
        return once(createEnterpriseOrganizationApi({ ...values, teamMembers: chosen }), {
          // On the platform the search covers the user's own organisation alone; elsewhere it
          // covers the first 50 of the institution.
          list: () => (isPlatform ? ownOrganization() : getEnterpriseOrganizationsApi(0, 50)),
          find: (made) => made.find(({ name }) => name === values.name),
        })
      }),
    {
      said: isEdit ? 'Updated successfully' : 'Organization added successfully',
      saved(organization) {
        // Lists and pages that listen to this observable take the new or changed record from here.
        observables.triggerOrganizationObservable({ organization, delete: false })
        // On the platform itself, whoever adds an organisation runs it from then on.
        if (isPlatform && !isEdit)
          changeUser((old) => ({ ...old, organizationID: organization.id, role: UserRole.ADMIN }))
      },
      done({ id }) {
        // replace takes the form off the stack, so going back from the new organisation's page
        // does not return to a filled form. In the other cases the user goes back to where the
        // form was opened.
        if (isEdit || !isPlatform) moves.close()
        else moves.replace('OrganizationInfo', { organizationId: id! })
      },
    },
  )
  // Until the record has loaded, an edit shows an empty title without note or picture. The member
  // section is drawn only when creating, since an update sends no members. Its rows blank out
  // email and phone and show the role instead, and they cannot be removed while saving, so that
  // the list on screen stays the one that was sent.
  return (
    <View style={styles.page}>
      <AppStatusBar />
      <Header
        onBackPress={() => moves.back()}
        middleComponent={
          isEdit
            ? { text: edited?.name ?? '', note: edited && `Created on - ${getDayV1(edited.time)}` }
            : { text: 'Create Organization' }
        }
        image={edited && <Picture organization={edited} />}
      />
      <Screen
        scroll
        until={form.until}
        footer={
          <Button title={isEdit ? 'Save' : 'Create'} busy={saving.busy} onPress={() => saving.start()} />
        }
      >
        <FormField
          label="Organization Name"
          placeholder="Name"
          max={60}
          autoCapitalize="words"
          onNext={() => {
            // The keyboard's next key moves on to the description only once the name passes its
            // check.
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
        {!isEdit && (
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
                  action={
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

/**
 * An organisation without a picture gets the stock avatar.
 */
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
