import type { NativeStackNavigationOptions } from '@react-navigation/native-stack'
import { StyleSheet, View } from 'react-native'
import { variables } from '@/core/common/theme'
import { titleFont } from '@/platform/titleFont'
import { AnnouncementsButton, MenuButton, SearchButton } from './actions'

/** The navigator's own header, seen until the home has drawn one. */
export const tabPageScreenOptions: NativeStackNavigationOptions = {
  headerStyle: { backgroundColor: variables.primaryColor },
  headerTintColor: '#fff',
  headerTitleStyle: { fontFamily: titleFont },
}

export const tabsPageHeader = (title: string, unseenNotices: number): NativeStackNavigationOptions => ({
  title,
  headerLeft: () => <MenuButton />,
  headerRight: () => (
    <View style={styles.right}>
      <AnnouncementsButton count={unseenNotices} />
      <SearchButton />
    </View>
  ),
})

const styles = StyleSheet.create({ right: { flexDirection: 'row' } })
