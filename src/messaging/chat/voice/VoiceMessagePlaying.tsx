import { useEffect } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { convertDuration } from '@/core/common/durations'
import { sameId } from '@/core/common/ids'
import { auth } from '@/core/user/session'
import { variables } from '@/core/common/theme'
import type { ContentProps } from '@/messaging/chat/row/MsgContent'
import { useTap } from '@/messaging/chat/useTap'
import { Audio } from '@/platform/audio'
import { keepAwake } from '@/platform/keepAwake'
import { formOf } from '@/ui/chat/formOf'
import { useContentWidth } from '@/ui/chat/useBubbleWidth'
import { CircularLoader } from '@/ui/CircularLoader'
import { colors, space, text, touch } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { PipModule } from '@/ui/media/PipModule'
import { playOnly } from '@/ui/media/playOnly'
import { SeekBar } from '@/ui/media/SeekBar'
import { useMedia } from '@/ui/media/useMedia'
import { Touchable } from '@/ui/Touchable'
import { useSoundFile } from './useSoundFile'

/** A recorded message, or an audio file: it plays from the device's own copy. */
export function VoiceMessagePlaying({ message, onPress, onLongPress, isSelected }: ContentProps) {
  const width = useContentWidth()
  const tap = useTap(onPress)
  const { path, failed, reload } = useSoundFile(message)
  const media = useMedia({ uri: path, autoplay: false })
  const { paused, ended, seek, setPaused } = media
  const position = ended ? 0 : media.position
  const isMine = sameId(message.author?.id, auth.id)

  useEffect(() => (paused ? undefined : keepAwake()), [paused])

  function toggle() {
    void PipModule.closePipVideoPlayerActivity()
    media.toggle()
    if (!paused) return
    playOnly({
      id: `message_${message.messageID}`,
      stop() {
        setPaused(true)
        seek(0)
      },
    })
  }
  return (
    <View style={[styles.row, { width }]}>
      {path && <Audio {...media.player} />}
      <View
        style={[styles.badge, isSelected && isMine && { backgroundColor: variables.primaryColorOpacity }]}
      >
        <Icon name={formOf(message) === 'audio' ? 'headset' : 'mic'} size={20} color="#fff" />
      </View>
      {path ? (
        <Touchable
          style={styles.control}
          onPress={tap(toggle)}
          onLongPress={onLongPress}
          accessibilityLabel={paused ? 'Play' : 'Pause'}
        >
          <Icon name={paused ? 'play' : 'pause'} size={26} color={colors.ink} />
        </Touchable>
      ) : failed ? (
        <Touchable
          style={styles.control}
          onPress={tap(reload)}
          onLongPress={onLongPress}
          accessibilityLabel="Try again"
        >
          <Icon name="refresh" size={24} color={colors.ink} />
        </Touchable>
      ) : (
        <View style={styles.control}>
          <CircularLoader size="small" />
        </View>
      )}
      <View style={styles.place}>
        <SeekBar
          media={{ ...media, position }}
          colors={[colors.accent, 'rgba(26,35,41,0.25)', colors.accent]}
        />
        <View style={styles.times}>
          <Text style={styles.time}>{position > 0 && convertDuration(position)}</Text>
          <Text style={styles.time}>{convertDuration(message.body?.duration)}</Text>
        </View>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingLeft: 5, paddingRight: space.s, height: 60 },
  badge: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
    backgroundColor: colors.primary,
  },
  control: { width: touch, height: touch, alignItems: 'center', justifyContent: 'center' },
  place: { flex: 1, height: touch },
  times: {
    position: 'absolute',
    left: 7,
    right: 7,
    bottom: -4,
    flexDirection: 'row',
    justifyContent: 'space-between',
  },
  time: { ...text.note, fontSize: 11, lineHeight: 14, fontVariant: ['tabular-nums'] },
})
