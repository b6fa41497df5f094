import { StyleSheet, Text, View } from 'react-native'
import { formatBytes } from '@/core/common/formatBytes'
import { space } from '@/ui/design'
import { ZoomedPhoto } from '@/ui/files/camera/ZoomedPhoto'
import { FileIcon } from '@/ui/files/FileIcon'
import { VideoPlayer } from '@/ui/media/VideoPlayer'
import type { AttachmentKind } from './kinds'
import { MusicPlayer } from './MusicPlayer'
import type { Attachment } from './useAttachments'

/** The file that is about to be sent. */
export function AttachmentPreview({ kind, file }: { kind: AttachmentKind; file: Attachment }) {
  switch (kind) {
    case 'photos':
      return <ZoomedPhoto key={file.uri} path={file.uri} />
    case 'video':
      return <VideoPlayer source={{ uri: file.uri }} fromMessageDocument />
    case 'audio':
      return <MusicPlayer source={file.uri} />
    case 'document':
      return (
        <View style={styles.document}>
          <FileIcon type={file.type} size={110} />
          <Text style={styles.name} numberOfLines={2}>
            {file.name}
          </Text>
          <Text style={styles.size}>{formatBytes(file.size ?? 0)}</Text>
        </View>
      )
  }
}

const styles = StyleSheet.create({
  document: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: space.m, padding: space.xl },
  name: { fontSize: 18, lineHeight: 24, fontWeight: '600', textAlign: 'center', color: '#fff' },
  size: { fontSize: 14, color: 'rgba(255,255,255,0.75)' },
})
