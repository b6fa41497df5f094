import type { NativeStackNavigationOptions } from '@react-navigation/native-stack'
import { variables } from '@/core/theme'

/** The header that the pages of a signed-in user share. */
export const stackHeaderOptions: NativeStackNavigationOptions = {
  headerStyle: { backgroundColor: variables.primaryColor },
  headerTintColor: '#fff',
  headerTitleStyle: { fontSize: 17, fontWeight: '600' },
  headerBackButtonDisplayMode: 'minimal',
  contentStyle: { backgroundColor: '#fff' },
}
