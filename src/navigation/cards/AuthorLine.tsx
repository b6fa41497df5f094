/*
 * Draws an author's name on one line, with a small avatar before it if the author asks for one.
 */
import { StyleSheet, Text, View, type StyleProp, type TextStyle } from 'react-native'
import { orgAvatar } from '@/images'
import { Avatar } from '@/ui/Avatar'
import type { Author } from './author'
import { useKeptPicture } from './useKeptPicture'

interface Props {
  author: Author
  size?: number
  textStyle?: StyleProp<TextStyle>
}

/** Who stands behind a classroom or course, in one line. */
export function AuthorLine({ author, size = 11, textStyle }: Props) {
  // The hook must stay above the early return, because React needs the same hooks in each render.
  const picture = useKeptPicture(author.profilePic?.thumbnail)
  if (!author.authorName) return null
  // Avatar and line height follow the font: size 11 gives 15 and 16.
  return (
    <View style={styles.row}>
      {author.showProfilePic && (
        <Avatar uri={picture} instead={author.isOrganization ? orgAvatar : undefined} size={size + 4} />
      )}
      <Text style={[styles.name, { fontSize: size, lineHeight: size + 5 }, textStyle]} numberOfLines={1}>
        {author.authorName}
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  name: { flexShrink: 1, fontWeight: 'bold', color: '#000' },
})
