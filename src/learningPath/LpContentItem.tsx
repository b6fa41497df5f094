import { useState, type ReactNode } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { ItemPicture } from './ItemPicture'
import { ItemResources } from './ItemResources'
import { ItemMark, ItemWords } from './ItemWords'
import { isModule, isModuleWise, isVideo } from './modules'
import { useRecord } from '@/core/kept/cache'
import { convertDuration } from '@/core/common/durations'
import { LearningPathType } from '@/core/common/enums'
import { useHeld, useObservable } from '@/core/hubs/hub'
import { observables } from '@/core/hubs/observables'
import { sameId } from '@/core/common/ids'
import { variables } from '@/core/common/theme'
import type { LearningPathItemRecord } from '@/records/learningPath'
import { colors, radius, shadow, space, text } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { Touchable } from '@/ui/Touchable'
import type { ContentsMode } from './contentsMode'
import { holds, isAssessment, isDone, isWatched } from './contents'
import { isOpenToStudent } from './isOpen'
import { BuyBar, PriceLine } from './ItemPrice'
import { PaidAmount, TakenChips, WatchedStrip } from './ItemProgress'
import { NowPlayingAnimation } from './NowPlayingAnimation'

interface Props {
  content: LearningPathItemRecord
  /** What holds the item has been bought. */
  isPurchased: boolean
  mode: ContentsMode
  /** What a module holds. */
  children?: ReactNode
}

/** One item of a recorded course; a module unfolds into its own. */
export function LpContentItem({ content, isPurchased, mode, children }: Props) {
  const { courseId, isAdmin = false, showProgressInDetails: tellsProgress = false } = mode
  const { id, type, resources, result, total, paid, free, watchDuration } = content
  const course = useRecord('course', courseId)
  const { id: currentId } = useHeld(observables.getCurrentLearningPathContentObservable)
  const [isExpanded, setIsExpanded] = useState(() => holds(content, currentId))
  // The module of what plays opens, and the others close.
  useObservable(observables.getCurrentLearningPathContentObservable, (item) =>
    setIsExpanded(holds(content, item.id)),
  )

  const [isFolder, isFilm, isTest] = [isModule(content), isVideo(content), isAssessment(content)]
  const isCurrent = sameId(id, currentId)
  const isFiles = type === LearningPathType.RESOURCES
  const isOpen =
    isAdmin ||
    (isFolder || isFiles
      ? isPurchased || !!paid
      : isOpenToStudent(content, mode.learningPathContentList ?? [], currentId))
  const canDownload = isAdmin || (isFiles ? isPurchased : !!watchDuration || isCurrent)
  const hasPrices = !!course && isModuleWise(course)
  const isDoneNow = isDone(content)
  const share = Math.min(100, Math.floor((Number(watchDuration ?? 0) / Number(content.duration || 1)) * 100))
  const press = isFolder ? () => setIsExpanded(!isExpanded) : () => mode.onItemPressed(content)
  return (
    <View style={[styles.item, isCurrent && !tellsProgress && styles.current]}>
      <Touchable
        style={[styles.row, !isOpen && styles.locked]}
        pressed="shade"
        disabled={isFiles || (!isFolder && !isOpen)}
        onPress={press}
        accessibilityState={{ expanded: isFolder ? isExpanded : undefined, selected: isCurrent || undefined }}
      >
        <ItemPicture item={content}>
          {isFilm && mode.showProgressInThumbnail && !!watchDuration && (isCurrent || isWatched(content)) && (
            <View style={[styles.share, { width: `${share}%` }]} />
          )}
        </ItemPicture>
        <ItemWords
          item={content}
          detail={isFilm ? convertDuration(content.duration) : undefined}
          beside={
            <>
              {isTest && !tellsProgress && result && (
                <Text style={text.note}>
                  {isAdmin ? '' : 'Your '}Score : {result.score}/{total}
                </Text>
              )}
              {isAdmin && free && <ItemMark word="FREE" />}
              {tellsProgress && hasPrices && <PaidAmount item={content} />}
            </>
          }
        >
          {tellsProgress && isTest && <TakenChips item={content} />}
          {mode.showPriceDetails && hasPrices && <PriceLine item={content} />}
        </ItemWords>
        <View style={styles.signs}>
          {!isAdmin && !isFiles && (
            <View accessible accessibilityRole="image" accessibilityLabel={isDoneNow ? 'Done' : 'Not done'}>
              <Icon
                name="checkmark-circle"
                size={20}
                color={isDoneNow ? variables.primaryColor : '#d4d4d4'}
              />
            </View>
          )}
          {isFilm && isCurrent && mode.isPlaying && !tellsProgress && <NowPlayingAnimation />}
          {isFolder && (
            <Icon
              name={isExpanded ? 'chevron-up' : 'chevron-down'}
              size={20}
              color={variables.primaryPalette1}
            />
          )}
        </View>
      </Touchable>
      {tellsProgress && isFilm && <WatchedStrip share={share} />}
      {tellsProgress && hasPrices && isFolder && !paid && <Text style={styles.unpaid}>Not Purchased</Text>}
      {!isAdmin && hasPrices && isFolder && !paid && <BuyBar item={content} courseId={courseId} />}
      {!tellsProgress && !isFolder && (
        <View style={styles.files}>
          <ItemResources files={resources} canDownload={canDownload} />
        </View>
      )}
      {isFolder && isExpanded && <View style={styles.children}>{children}</View>}
    </View>
  )
}

const styles = StyleSheet.create({
  item: { borderRadius: radius.m, backgroundColor: colors.surface },
  current: { ...shadow.card, boxShadow: '0 1px 6px rgba(26,35,41,0.22)' },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    minHeight: 76,
    padding: space.s,
    borderRadius: radius.m,
  },
  locked: { opacity: 0.6 },
  share: { position: 'absolute', left: 0, bottom: 0, height: 2, backgroundColor: 'red' },
  signs: { alignItems: 'center', gap: space.s, minWidth: 24 },
  unpaid: { paddingBottom: space.s, textAlign: 'center', fontWeight: '700', color: colors.danger },
  files: { paddingHorizontal: space.s },
  children: {
    marginLeft: space.m,
    marginBottom: space.s,
    paddingHorizontal: space.s,
    borderLeftWidth: 2,
    borderLeftColor: colors.line,
  },
})
