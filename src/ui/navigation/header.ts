import type { NativeStackNavigationOptions } from '@react-navigation/native-stack'
import { variables } from '@/core/common/theme'
import { isWeb } from '@/platform/os'

/** The header that the pages of a signed-in user share. */
export const stackHeaderOptions: NativeStackNavigationOptions = {
  // As high as the bars that pages draw themselves, and as Android's.
  headerStyle: { backgroundColor: variables.primaryColor, ...(isWeb ? { height: 56 } : {}) },
  headerTintColor: '#fff',
  // Thinner letters are too faint on this colour.
  headerTitleStyle: { fontSize: 19, fontWeight: 'bold', ...(isWeb ? { fontFamily: 'System' } : {}) },
  headerBackButtonDisplayMode: 'minimal',
  contentStyle: { backgroundColor: '#fff' },
}
