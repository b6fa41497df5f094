import { useEffect, useRef } from 'react'
import type { PagedListView } from '@/ui/data/usePagedList'
import { useMoves } from '@/ui/navigation/useMoves'

/** A page whose last row goes closes itself; one that loads and finds nothing says so. */
export function useCloseWhenEmptied({
  rows,
  refreshing,
  generation,
}: Pick<PagedListView<unknown>, 'rows' | 'refreshing' | 'generation'>) {
  const moves = useMoves()
  const filled = useRef<number>(undefined)
  const isEmpty = !rows.length
  useEffect(() => {
    if (!isEmpty) filled.current = generation
    else if (!refreshing && filled.current === generation) moves.close()
  }, [isEmpty, refreshing, generation, moves])
}
