/*
 * Shows the link of a class held outside the app, with ways to open, add, update or delete it.
 * Adding and updating share one form, AddThirdPartyClassLink, while deleting asks first and then
 * calls the API. After a removal tellClassroom passes on the empty link, and this view follows
 * once its classroom prop carries it.
 */
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { removeLiveClassUrlApi } from '@/api/liveClass'
import { AddThirdPartyClassLink } from '@/classroom/live/AddThirdPartyClassLink'
import { tellClassroom } from '@/classroom/live/tellClassroom'
import { saysOk } from '@/core/services/failure'
import { useWords } from '@/core/user/me'
import { openLink } from '@/platform/links'
import type { ClassroomRecord } from '@/records/classroom'
import { useAsk } from '@/ui/ask'
import { Button } from '@/ui/Button'
import { useAction } from '@/ui/data/useAction'
import { colors, radius, space, text } from '@/ui/design'

/** The address at which a classroom meets outside the app, for those who hold its classes. */
export function LiveClassUrlInfo({ classroom }: { classroom: ClassroomRecord }) {
  const words = useWords()
  const { id, liveClassUrl } = classroom
  const ask = useAsk()
  // The form is mounted only while this is true, so each opening starts from the link as it is at
  // that moment and not from what was typed before.
  const [isOpen, setIsOpen] = useState(false)
  const removal = useAction(() => removeLiveClassUrlApi(id), {
    // The outcome is judged by the message in the reply, so a changed wording on the server would
    // make a removal count as failed.
    good: (reply) => saysOk(reply, 'Live class url removed successfully', 'contains'),
    // An empty string stands for no link. The view tests for a falsy value, so it treats "" like
    // undefined and offers Add again.
    saved: () => tellClassroom(classroom, { liveClassUrl: '' }),
  })
  // Waits for the answer to the question, and a refusal ends here without a request. The Delete
  // button calls this and not removal.start, which would skip the question.
  async function remove() {
    const yes = await ask({
      title: 'Remove URL',
      text: `Are you sure you want to remove the live class url of this ${words.classroom_small}?`,
      icon: 'warning-outline',
      tone: 'danger',
      yes: 'Remove',
      no: 'Cancel',
    })
    if (yes) removal.start()
  }
  // While a removal runs, Delete is busy and Update is disabled, so the form cannot be opened on a
  // link that is about to go.
  return (
    <View style={styles.box}>
      <View style={styles.head}>
        <Text style={[text.strong, styles.title]}>Live Class URL</Text>
        {!liveClassUrl && (
          <Button small kind="outline" icon="add" title="Add" onPress={() => setIsOpen(true)} />
        )}
      </View>
      {!!liveClassUrl && (
        <>
          <Text
            style={styles.link}
            numberOfLines={2}
            accessibilityRole="link"
            onPress={() => void openLink(liveClassUrl)}
          >
            {liveClassUrl}
          </Text>
          <View style={styles.buttons}>
            <Button small kind="refuse" title="Delete" busy={removal.busy} onPress={() => void remove()} />
            <Button
              small
              kind="outline"
              title="Update"
              disabled={removal.busy}
              onPress={() => setIsOpen(true)}
            />
          </View>
        </>
      )}
      {isOpen && (
        <AddThirdPartyClassLink
          visible
          liveClassUrl={liveClassUrl ?? ''}
          classroom={classroom}
          onRequestClose={() => setIsOpen(false)}
        />
      )}
    </View>
  )
}

/**
 * The title takes the free width, which pushes the Add button to the far end of the row.
 */
const styles = StyleSheet.create({
  box: { gap: space.s, padding: space.l, borderRadius: radius.l, backgroundColor: colors.surface },
  head: { flexDirection: 'row', alignItems: 'center' },
  title: { flex: 1 },
  link: { ...text.body, color: colors.accent },
  buttons: { flexDirection: 'row', gap: space.m },
})
