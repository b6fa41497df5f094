/*
 * Loads one organisation and shows its picture, description, menu, courses and team. The outer
 * component handles loading, a missing organisation and the loss of membership; once there is a
 * record, the inner one draws it and offers the changes that the viewer's rights allow. Changes
 * are not written to local state: they go out through the organisation observable, and the
 * deletion of the viewer's own organisation also updates the session. Courses and team appear as
 * tabs or behind buttons, depending on the shape of the window.
 */
import { useEffect, useEffectEvent, useState } from 'react'
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import {
  deleteEnterpriseOrganizationsApi,
  deleteOrganizationPicApi,
  getOrganizationByIdApi,
  updateOrganizationPicApi,
} from '@/api/organizations'
import { RoundBack } from '@/classroom'
import { UserRole } from '@/core/common/enums'
import { getOrganization } from '@/core/kept/cache'
import { saysOk } from '@/core/services/failure'
import { useObservable } from '@/core/hubs/hub'
import { observables } from '@/core/hubs/observables'
import { sameId } from '@/core/common/ids'
import { changeUser, isSignedIn } from '@/core/user/session'
import { useMe, useWords } from '@/core/user/me'
import { orgAvatar } from '@/images'
import type { ApiErrorRecord, FileRefRecord } from '@/records/common'
import type { OrganizationRecord } from '@/records/enterprise'
import { AnimatingDots } from '@/ui/AnimatingDots'
import { AppStatusBar } from '@/ui/AppStatusBar'
import { Button } from '@/ui/Button'
import { ChangeableIcon } from '@/ui/ChangeableIcon'
import { CircularLoader } from '@/ui/CircularLoader'
import { useLoad } from '@/ui/data/useLoad'
import { colors, column, radius, space, text } from '@/ui/design'
import { InfoBand } from '@/ui/InfoBand'
import { Loaded } from '@/ui/Loaded'
import { Menu } from '@/ui/Menu'
import type { ScreenProps } from '@/ui/navigation/routes'
import { Screen } from '@/ui/Screen'
import { Sheet } from '@/ui/Sheet'
import { TabPages } from '@/ui/TabPages'
import { useMoves } from '@/ui/navigation/useMoves'
import { useSecretDeletion } from '@/ui/useSecretDeletion'
import { ViewMoreText } from '@/ui/ViewMoreText'
import { CoursesOf } from './OrganizationCourses'
import { OrganizationTeam } from './OrgManageTeam'
import { rightsIn, useOrganizationEntries } from './useOrganizationEntries'
import { usePayoutAccount } from './usePayoutAccount'

const pictureSize = { width: 800, height: 800 }
/**
 * Roles that have no place on this page; a team event that brings one of them for this
 * organisation closes it.
 */
const outsiders: (string | undefined)[] = [UserRole.COURSE_ADMIN, UserRole.USER]

const isGone = ({ status }: ApiErrorRecord) => status === 404

/** One organisation of the institution: what it is, what it teaches and who works there. */
export function OrganizationInfo(props: ScreenProps<'OrganizationInfo'>) {
  const { route } = props
  const moves = useMoves()
  const { organizationId } = route.params
  // Marks a 404 as final, since asking again would not bring the organisation back.
  const load = useLoad(['organization', organizationId], () => getOrganizationByIdApi(organizationId), {
    final: isGone,
  })
  const leave = () => moves.close()
  const { organizationID: former } = useMe()
  // An event that names no organisation is taken to mean the viewer's present one. If that is 7,
  // an event with just the role of a plain user closes the page of 7 but not that of 8.
  useObservable(observables.getTeamMemberObservable, ({ organizationID = former, role }) => {
    if (sameId(organizationID, organizationId) && outsiders.includes(role)) leave()
  })
  // Kept as a boolean so that the effect below runs when the state turns, not for each new error
  // object.
  const wasMissing = !!load.failed && isGone(load.failed)
  // As an effect event it reads the current organizationId without being a dependency. It tells
  // listeners to drop the organisation, and they get nothing but the id, because there is no
  // record to send.
  const drop = useEffectEvent(() =>
    observables.triggerOrganizationObservable({ organization: { id: organizationId }, delete: true }),
  )
  useEffect(() => {
    if (wasMissing) drop()
  }, [wasMissing])
  // The back button stands outside Loaded, so it also works while loading and after a failure.
  return (
    <View style={styles.page}>
      <AppStatusBar />
      <RoundBack onPress={leave} />
      <Loaded load={load} missing="Organization Not Found" skeleton={<Opening />}>
        {(organization) => <Info {...props} organization={organization} />}
      </Loaded>
    </View>
  )
}

const Opening = () => (
  <View style={styles.opening}>
    <CircularLoader />
    <View style={styles.line}>
      <Text style={text.small}>Loading</Text>
      <AnimatingDots animationDelay={150} />
    </View>
  </View>
)

function Info({ organization }: ScreenProps<'OrganizationInfo'> & { organization: OrganizationRecord }) {
  const me = useMe()
  const moves = useMoves()
  const { name, time, description, profilePic } = organization
  const id = organization.id!
  const { courses, classroom_small } = useWords()
  const { top, right } = useSafeAreaInsets()
  const { width, height } = useWindowDimensions()
  const rights = rightsIn(me, organization)
  const [isReading, setIsReading] = useState(false)
  const account = usePayoutAccount(id, rights.edits)
  // Has to come before the menu entries, which receive its ask function. The dialog itself is
  // drawn as deletion.view at the end of the screen; without that the menu entry would have
  // nothing to show.
  const deletion = useSecretDeletion({
    title: 'Delete Organization',
    text: `Deleting an organization will also delete all the ${courses} and ${classroom_small}s under this organization, This action cannot be undone. \nAre you sure you want to delete organization '${name}' ?`,
    send: (password) => deleteEnterpriseOrganizationsApi(id, password),
    done() {
      // Deleting one's own organisation ends the membership, so the session loses the id and falls
      // back to the plain user role. Deleting another one leaves the session alone.
      if (sameId(me.organizationID, id))
        changeUser((old) => ({ ...old, organizationID: undefined, role: UserRole.USER }))
      observables.triggerOrganizationObservable({ organization, delete: true })
    },
  })
  const entries = useOrganizationEntries(organization, deletion.ask)
  // Later spreads win: the record from the props comes first, then the kept one, then the new
  // picture. If the page was drawn with the name 'North' and the kept record says 'South',
  // listeners get 'South' with the new picture. Without a kept record the props stand.
  const publish = (picture: Partial<FileRefRecord>) =>
    observables.triggerOrganizationObservable({
      // Others may have renamed it while the picture was on its way.
      organization: { ...organization, ...getOrganization(id), profilePic: picture },
      delete: false,
    })
  // A visitor has no pages to go on to.
  const hasTabs = width < height || !isSignedIn()
  // A window of 390 by 844 gets tabs; 844 by 390 gets buttons if the viewer is signed in. With
  // tabs the screen itself does not scroll, because the course and team lists inside them do. The
  // bank prompt needs account data of exactly null; undefined, as before an answer, shows nothing,
  // so the prompt does not flash up too early.
  return (
    <Screen scroll={!hasTabs} toEdges={!hasTabs} contentStyle={styles.contents}>
      <InfoBand
        name={name}
        time={time}
        icon={
          <ChangeableIcon
            icon={profilePic as FileRefRecord | undefined}
            instead={orgAvatar}
            canChange={rights.edits}
            title="Organization Icon"
            crop={pictureSize}
            part="photo"
            send={async (form) => publish(await updateOrganizationPicApi(id, form))}
            sure="Are you sure you want to remove profile photo ?"
            remove={async () => {
              // A refusal can come as an ordinary reply, so it is thrown to reach the icon's
              // failure handling, and the picture is not published as removed.
              const reply = await deleteOrganizationPicApi(id)
              if (!saysOk(reply, 'Profile picture removed successfully')) throw reply
              // Replaces the whole picture with one whose fields are all undefined, so no old
              // address or thumbnail stays behind in the published record.
              publish({ originalFile: undefined, originalFileSize: undefined, thumbnail: undefined })
            }}
          />
        }
      />
      <View style={[styles.menu, { top: top + space.s, right: right + space.xs }]}>
        <Menu entries={entries} />
      </View>
      <View style={styles.about}>
        <ViewMoreText
          text={description}
          numberOfLines={2}
          textStyle={text.small}
          onViewMorePressed={() => setIsReading(true)}
        />
        {rights.edits && account.data === null && (
          <View style={styles.bank}>
            <View style={styles.wide}>
              <Text style={text.strong}>Add Bank Account</Text>
              <Text style={text.small}>Add bank account of your organization</Text>
            </View>
            <Button
              small
              title="Add"
              onPress={() =>
                moves.goTo('AddBankAccount', {
                  isForEdit: false,
                  screenName: 'organization',
                  organizationId: id,
                })
              }
            />
          </View>
        )}
      </View>
      {hasTabs ? (
        <TabPages
          place="top"
          tabs={[
            { route: 'OrganizationCourses', label: courses, draw: () => <CoursesOf id={id} /> },
            {
              route: 'OrgManageTeam',
              label: 'Manage Team',
              draw: () => <OrganizationTeam id={id} />,
              when: rights.changesTeam,
            },
          ]}
        />
      ) : (
        <View style={styles.buttons}>
          <Button
            kind="outline"
            style={styles.wide}
            title={`View ${courses}`}
            onPress={() => moves.goTo('OrganizationCourses', { id })}
          />
          {rights.seesTeam && (
            <Button
              kind="outline"
              style={styles.wide}
              title="Manage Team"
              onPress={() => moves.goTo('OrgManageTeam', { id })}
            />
          )}
        </View>
      )}
      <Sheet visible={isReading} title="About" onClose={() => setIsReading(false)}>
        <Text style={text.body}>{description}</Text>
      </Sheet>
      {deletion.view}
    </Screen>
  )
}

/**
 * contents takes away the screen's padding, gap and width limit so that the band can reach the
 * edges. The sections below it therefore bring their own padding and centre themselves within the
 * column width. The menu floats above the band and gets its offsets from the safe area when drawn.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.surface },
  opening: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: space.s },
  line: { flexDirection: 'row', alignItems: 'center' },
  contents: { padding: 0, gap: 0, maxWidth: '100%' },
  menu: { position: 'absolute' },
  about: {
    width: '100%',
    maxWidth: column,
    alignSelf: 'center',
    gap: space.m,
    padding: space.l,
    paddingBottom: space.s,
  },
  bank: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    padding: space.m,
    borderRadius: radius.m,
    backgroundColor: colors.tint,
  },
  wide: { flex: 1 },
  buttons: {
    flexDirection: 'row',
    width: '100%',
    maxWidth: column,
    alignSelf: 'center',
    gap: space.m,
    padding: space.l,
  },
})
