import { useEffect, useRef } from 'react'
import type { PagedListView } from '@/ui/data/usePagedList'
import { closePage } from '@/ui/navigation/moves'
import type { AppNavigation } from '@/ui/navigation/routes'

/** A page whose last row goes closes itself; one that loads and finds nothing says so. */
export function useCloseWhenEmptied(
  navigation: AppNavigation,
  key: string,
  { rows, refreshing, generation }: Pick<PagedListView<unknown>, 'rows' | 'refreshing' | 'generation'>,
) {
  const filled = useRef<number>(undefined)
  const isEmpty = !rows.length
  useEffect(() => {
    if (!isEmpty) filled.current = generation
    else if (!refreshing && filled.current === generation) closePage(navigation, key)
  }, [isEmpty, refreshing, generation, navigation, key])
}
