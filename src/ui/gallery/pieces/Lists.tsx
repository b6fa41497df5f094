/*
 * Drives the paged list with people made up on the spot, in one of six situations chosen by a
 * button. The choice travels through the list's key and loader into one function, which delays,
 * fails or cuts a page to fit.
 */
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { networkFailed } from '@/core/services/failure'
import { Avatar } from '@/ui/Avatar'
import { Button } from '@/ui/Button'
import { usePagedList } from '@/ui/data/usePagedList'
import { space, text } from '@/ui/design'
import { PagedFlatList } from '@/ui/PagedFlatList'

interface Person {
  id: number
  name: string
}
/**
 * The Kind type is derived from this array, and the buttons follow its order.
 */
const kinds = ['paged', 'thousand', 'loading', 'empty', 'failed', 'offline'] as const
type Kind = (typeof kinds)[number]

const wait = (ms: number) => new Promise((done) => setTimeout(done, ms))
const total = 1000

async function loadPeople(kind: Kind, index: number, size: number) {
  // About eleven and a half days, so the loading state lasts. Larger values are risky: browser
  // timers overflow above 2,147,483,647 ms and fire at once.
  await wait(kind === 'loading' ? 1e9 : 400)
  if (kind === 'failed') throw { status: 403 }
  if (kind === 'offline') throw { message: networkFailed }
  const length = kind === 'empty' ? 0 : total
  // Pages count from zero. With size 50, index 19 leaves 1000 - 950 = 50 people, numbered 951 to
  // 1000; index 20 leaves none. The lower bound keeps the count from going negative further on.
  const count = Math.max(0, Math.min(size, length - index * size))
  const body = Array.from({ length: count }, (_, at): Person => {
    const id = index * size + at + 1
    return { id, name: `Student ${id}` }
  })
  return { body, length }
}

function People({ kind }: { kind: Kind }) {
  // For "thousand" the first page already holds everybody.
  const size = kind === 'thousand' ? total : 50
  const list = usePagedList({ key: ['gallery', kind], load: (i, n) => loadPeople(kind, i, n), size })
  return (
    <PagedFlatList
      list={list}
      empty="No students yet"
      row={(person) => (
        <View style={styles.row}>
          <Avatar size={44} />
          <View>
            <Text style={text.strong}>{person.name}</Text>
            <Text style={text.small}>{person.name.toLowerCase().replace(' ', '.')}@example.org</Text>
          </View>
        </View>
      )}
    />
  )
}

/**
 * The kind is also the React key of the list below, so a switch mounts a new list instead of
 * carrying state over.
 */
export function Lists() {
  const [kind, setKind] = useState<Kind>('paged')
  return (
    <View style={styles.page}>
      <View style={styles.kinds}>
        {kinds.map((other) => (
          <Button
            key={other}
            small
            kind="plain"
            title={other}
            style={styles.kind}
            onPress={() => setKind(other)}
          />
        ))}
      </View>
      <People key={kind} kind={kind} />
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  kinds: { flexDirection: 'row', flexWrap: 'wrap' },
  kind: { paddingHorizontal: space.m },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    paddingHorizontal: space.l,
    minHeight: 72,
  },
})
