import { lazy, Suspense } from 'react'
import { arriving } from '@/platform/arriving'
import { CircularLoader } from '@/ui/CircularLoader'

const UserProfilePage = lazy(() =>
  arriving(() => import('@/profile')).then((m) => ({ default: m.UserProfilePage })),
)

/** The home of students and parents: their own profile page. */
export function UserProfileScreen() {
  return (
    <Suspense fallback={<CircularLoader size="large" style={{ flex: 1 }} />}>
      <UserProfilePage />
    </Suspense>
  )
}
