/*
 * Lists the parent's account and those of the children, and signs in with the one that is tapped.
 * The parent's own goes straight to appLogin with the data that came with the route, while a
 * child's needs a session of its own first, fetched with the parent's token. The busy id lets only
 * one choice run at a time, and an abort signal tells a late reply that the page has gone. Going
 * back ends the parent's token.
 */
import { showFailure } from '@/core/common/toast'
import { somethingWrong } from '@/core/services/failure'
import { useEffect, useRef, useState } from 'react'
import { ActivityIndicator, ScrollView, StyleSheet, Text, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { endToken } from '@/api/sessionTokens'
import { useObservable } from '@/core/hubs/hub'
import { sameId } from '@/core/common/ids'
import { setParentData } from '@/core/user/session'
import { variables } from '@/core/common/theme'
import { os } from '@/platform/os'
import type { Id } from '@/records/common'
import type { UserRecord } from '@/records/user'
import { Avatar } from '@/ui/Avatar'
import { colors, column, space, text, touch } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { useMoves } from '@/ui/navigation/useMoves'
import type { ScreenProps } from '@/ui/navigation/routes'
import { Touchable } from '@/ui/Touchable'
import { accountsOf } from './accountsOf'
import { appLogin } from './appLogin'
import { childSession } from './childSession'
import { chooseAccountObservables } from './chooseAccountObservables'
import { StatusRoom } from './StatusRoom'

/** A parent goes on as the own account or as a child's. Nothing is stored before the chosen account is in hand. */
export function ChooseAccount({ route }: ScreenProps<'ChooseAccount'>) {
  const moves = useMoves()
  const { parentData, routeParams } = route.params
  const { left, right, bottom } = useSafeAreaInsets()
  // The id of the account being signed in, undefined while the rows are free. It also decides
  // which row shows the spinner.
  const [busy, setBusy] = useState<Id>()
  const open = useRef(new AbortController())
  useEffect(() => {
    // A fresh controller for each run of the effect. If React runs the effect again after its
    // cleanup, the old one is already aborted and every child's session would be thrown away.
    open.current = new AbortController()
    return () => open.current.abort()
  }, [])
  // After handing over to appLogin, choose leaves busy set; this signal is what frees the rows
  // again.
  useObservable(chooseAccountObservables.getUserItemLoaderObservable, () => setBusy(undefined))

  const choose = async (account: UserRecord) => {
    // Compared with undefined, so that an id of 0 would block a second tap too.
    if (busy !== undefined) return
    setBusy(account.id)
    // The parent's data goes in twice: as the account to enter and as the parent behind it.
    if (sameId(account.id, parentData.user.id)) return appLogin(parentData, routeParams, parentData)
    setParentData(parentData) // the request takes the parent's token from here
    // Taken before the wait, because open.current may hold another controller by the time the
    // reply comes.
    const { signal } = open.current
    const reply = await childSession(account.id!, signal)
    // The page closed during the request. Nobody will use the new session, so its token is ended
    // instead of staying open.
    if (signal.aborted) return reply && endToken(reply.auth)
    if (reply) return appLogin(reply, routeParams, parentData)
    // No reply means that the session could not be had. The rows are freed so that the user can
    // try again.
    setBusy(undefined)
    showFailure(somethingWrong)
  }
  // Also clears the parent data that choose may have set. Closing the page aborts the signal, so a
  // child's session still on its way is ended when it arrives.
  const back = () => {
    endToken(parentData.auth)
    setParentData(undefined)
    moves.close()
  }

  // The first row is marked as the parent's by its position alone, so accountsOf must put the
  // parent first.
  return (
    <View style={[styles.page, { paddingLeft: left, paddingRight: right }]}>
      <StatusRoom />
      <Touchable style={styles.back} onPress={back} accessibilityLabel="Back">
        <Icon
          name={os === 'ios' ? 'chevron-back' : 'arrow-back'}
          size={os === 'ios' ? 33 : 30}
          color="#000"
        />
      </Touchable>
      <Text style={styles.title} accessibilityRole="header">
        Choose Account
      </Text>
      <ScrollView contentContainerStyle={[styles.list, { paddingBottom: bottom + space.l }]}>
        {accountsOf(parentData.user).map((account, place) => (
          <UserItem
            key={account.id}
            user={account}
            isParent={place === 0}
            loading={sameId(busy, account.id)}
            onPress={() => void choose(account)}
          />
        ))}
      </ScrollView>
    </View>
  )
}

/**
 * What a row needs to draw itself; it keeps no state, and the page decides what a press does.
 */
interface ItemProps {
  user: UserRecord
  isParent: boolean
  loading: boolean
  onPress(): void
}

/**
 * The row can still be pressed while loading. It is the check at the start of choose that ignores
 * further taps.
 */
function UserItem({ user, isParent, loading, onPress }: ItemProps) {
  // A missing name becomes empty text, where the template would otherwise print "undefined".
  const name = `${user.firstName ?? ''} ${user.lastName ?? ''}${isParent ? '(You)' : ''}`
  return (
    <Touchable
      style={styles.row}
      pressed="shade"
      android_ripple={{ color: variables.primaryColor }}
      onPress={onPress}
      accessibilityState={{ busy: loading }}
    >
      <Avatar uri={user.profilePic?.thumbnail} size={45} />
      <View style={styles.words}>
        <Text style={text.strong} numberOfLines={1}>
          {name}
        </Text>
        {user.username && <Line icon="mail-outline" value={user.username} />}
        {user.phone && <Line icon="call-outline" value={user.phone} />}
      </View>
      {loading ? (
        <ActivityIndicator size="small" color={colors.primary} />
      ) : (
        <Icon name="chevron-forward" color={colors.faint} />
      )}
    </Touchable>
  )
}

/**
 * One way to reach the person, cut off after a single line. The row draws it only for a value that
 * exists.
 */
const Line = ({ icon, value }: { icon: 'mail-outline' | 'call-outline'; value: string }) => (
  <View style={styles.line}>
    <Icon name={icon} size={14} color={colors.soft} />
    <Text style={[text.small, styles.value]} numberOfLines={1}>
      {value}
    </Text>
  </View>
)

/**
 * The list is centred and stops growing at the column width on wide screens. In a row the words
 * take what room is left, so a long name is shortened and does not push the arrow out.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#fff' },
  back: { width: touch + 8, height: touch + 8, alignItems: 'center', justifyContent: 'center' },
  title: { ...text.title, paddingHorizontal: space.l, paddingVertical: space.m },
  list: { width: '100%', maxWidth: column, alignSelf: 'center' },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    minHeight: 76,
    paddingHorizontal: space.l,
    paddingVertical: space.m,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.line,
  },
  words: { flex: 1, gap: 2 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  value: { flex: 1 },
})
