/*
 * Draws the card of one item in the module being edited, whether it is a module, a video, an
 * assessment or a set of resources. The kind of item, the role and whether the page edits
 * published contents decide together which picture, texts and buttons appear. Deleting happens
 * here and is announced through an observable, while editing mostly leads to other screens, with
 * the ids gathered in one place object. A video can exist without its file or link, and the card
 * then offers to add it in place of a picture.
 */
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { deleteLearningPathItemApi } from '@/api/learningPaths'
import { isAssessment } from '@/learningPath/contents'
import { ItemPicture } from '@/learningPath/ItemPicture'
import { ItemResources } from '@/learningPath/ItemResources'
import { isModule, isPublished, isVideo } from '@/learningPath/modules'
import { openVideo } from '@/learningPath/openVideo'
import { assessmentFunctions } from '@/core/common/assessmentFunctions'
import { convertDuration, getLpAssessmentDuration } from '@/core/common/durations'
import { CourseRole, LearningPathType } from '@/core/common/enums'
import { saysOk } from '@/core/services/failure'
import { observables } from '@/core/hubs/observables'
import { useWords } from '@/core/user/me'
import type { CourseRecord } from '@/records/course'
import type { LearningPathItemRecord } from '@/records/learningPath'
import { useAsk } from '@/ui/ask'
import { useAction } from '@/ui/data/useAction'
import { colors, radius, shadow, space, text } from '@/ui/design'
import { FileLoaderIndicator } from '@/ui/files/FileLoaderIndicator'
import { PlayLength } from '@/ui/files/PlayLength'
import { Icon } from '@/ui/Icon'
import type { RowMoves } from '@/ui/gestures'
import { Touchable } from '@/ui/Touchable'
import { ViewMoreText } from '@/ui/ViewMoreText'
import { useMoves } from '@/ui/navigation/useMoves'
import { CardButton } from './CardButton'
import { mayDelete, mayEdit, publicationText } from './cardRules'
import { UpdateLpAssessmentDuration } from './UpdateLpAssessmentDuration'
import { useVideoPick } from './useVideoPick'

interface Props {
  item: LearningPathItemRecord
  course: CourseRecord
  /** The module that holds it. */
  learningPath: LearningPathItemRecord
  isFromContentsPage: boolean
  /**
   * Must end up on an element that can receive them. They go to the picture when it can be pressed
   * or when the item is a set of resources, and otherwise to the heading.
   */
  rowMoves: RowMoves
  onModuleItemPressed(): void
  onEditModulePressed(): void
}

/** One item of the module that is being edited, with all that can be done to it. */
export function LearningPathItem({ item, course, learningPath, isFromContentsPage, rowMoves, ...on }: Props) {
  const words = useWords()
  // The lists default to empty, so the counts and the resource list below need no checks.
  const { id, type, name, title, description, duration, free, resources = [], contents = [], file } = item
  const { id: courseId, role } = course
  const moves = useMoves()
  const ask = useAsk()
  const picking = useVideoPick()
  // The dialog for the duration is mounted while this is true, so it starts with fresh state each
  // time it opens.
  const [isTiming, setIsTiming] = useState(false)
  const [isFilm, isFolder, isTest] = [isVideo(item), isModule(item), isAssessment(item)]
  const isOfSite = type === LearningPathType.YOUTUBE_VIDEO
  // The thumbnail decides whether a video counts as filled. Until it is there, the card shows the
  // placeholder and offers neither playing nor editing.
  const isFilled = !!file?.thumbnail
  const isAnalyst = role === CourseRole.ANALYST
  // The ids that the video screens expect as their parameters. Adding and editing spread the same
  // object, so both address the same item in the same module.
  const place = { courseId, learningPathID: learningPath.id, videoID: id, isFromContentsPage }
  // Empty outside the contents page, and an empty text leaves the band out.
  const band = isFromContentsPage ? publicationText(item) : ''

  // The busy state of this action drives the whole row of buttons: Delete shows a loader, and the
  // others are disabled so that nothing opens an item that is being removed.
  const deleting = useAction(
    () => deleteLearningPathItemApi(courseId, learningPath.id, id, isFromContentsPage),
    {
      // The outcome is judged by the message in the reply, as a deletion gives back no item whose
      // id could be checked.
      good: (reply) => saysOk(reply, 'Item deleted successfully'),
      said: 'Deleted Successfully!',
      // Announced after the deletion has succeeded, with the id of the holding module, so that
      // listeners know where to take the item out.
      saved: () =>
        observables.triggerLearningPathContentObservable({
          delete: true,
          content: item,
          learningPathId: learningPath.id,
        }),
    },
  )
  // Waits for the answer and starts the deletion on a yes alone. On the contents page, the
  // question is preceded by a warning about existing students, as they may already be watching
  // these contents.
  async function askToDelete() {
    const sure = 'Are you sure you want to delete this item?'
    const warning = `Deleting an item from the ${words.course_small} contents will affect the viewing experience of the existing students. This action cannot be undone. So please make sure that you are deleting the right content.`
    const yes = await ask({
      title: 'Delete',
      text: isFromContentsPage ? `${warning}\n${sure}` : sure,
      icon: 'trash',
      tone: 'danger',
      yes: 'Delete',
      no: 'Cancel',
    })
    if (yes) deleting.start()
  }
  // Takes the first picked file. When picking ends without one, document is undefined and the page
  // stays where it is.
  async function addVideoFile() {
    const [document] = await picking.pick()
    if (document) moves.goTo('AddLearningPathVideo', { ...place, document })
  }
  // Differs from adding by isForEdit, which makes the screen for linked videos fill in the stored
  // address and lock its field.
  const editVideo = () =>
    moves.goTo(isOfSite ? 'AddLearningPathYoutubeVideo' : 'AddLearningPathVideo', {
      ...place,
      isForEdit: true,
    })
  // Governs the edit buttons of videos and modules. Those of an assessment follow a rule of their
  // own further down, which hides them for analysts and for published items on the contents page.
  const canEdit = mayEdit(role, item, isFromContentsPage)
  const isBusy = deleting.busy
  const questions = item.questions ?? []
  // True when the time allowed for an assessment is less than the total length of the files in it.
  // With files of 90 in all, a duration of 60 or a missing one, counted as 0, is short, while 90
  // is enough. The Edit button then turns red with a warning icon.
  const isShort = isTest && Number(duration ?? 0) < assessmentFunctions.getTotalFileDuration(item)
  // Modules open, and filled videos play. Assessments, resources and empty videos get undefined,
  // and the card then draws the picture without a touchable around it.
  const press = isFolder
    ? on.onModuleItemPressed
    : isFilm && isFilled
      ? () => openVideo(moves, item)
      : undefined
  const isFiles = type === LearningPathType.RESOURCES
  // Assessments carry their text in title and the others in name. Resources get none, so their
  // picture is labelled for screen readers instead.
  const heading = isTest ? title : isFiles ? '' : name

  // An empty video gets a tinted placeholder, with a button to add the link or file unless the
  // viewer is an analyst. Everything else gets its own picture, and videos also show their length
  // on it.
  const picture =
    isFilm && !isFilled ? (
      <View style={[styles.picture, isOfSite ? styles.site : styles.film]}>
        <Icon
          name={isOfSite ? 'logo-youtube' : 'videocam'}
          size={40}
          color={isOfSite ? '#fe0000' : colors.warning}
        />
        {!isAnalyst && (
          <CardButton
            title={isOfSite ? 'Add Youtube Video' : 'Add Video File'}
            icon="add"
            onPress={() =>
              isOfSite ? moves.goTo('AddLearningPathYoutubeVideo', place) : void addVideoFile()
            }
          />
        )}
      </View>
    ) : (
      <ItemPicture item={item} size={44} style={styles.picture}>
        {isFilm && <PlayLength text={convertDuration(duration)} />}
      </ItemPicture>
    )

  // The picture comes first, then the band, the texts and the buttons. The dialog and the file
  // loader are mounted last, each just while it is needed.
  return (
    <View style={styles.card}>
      {press ? (
        <Touchable onPress={press} accessibilityLabel={`Open ${heading || 'item'}`} {...rowMoves}>
          {picture}
        </Touchable>
      ) : isFiles ? (
        // They have neither a name nor a button that could hold the moves.
        <View accessible accessibilityLabel="Resources" {...rowMoves}>
          {picture}
        </View>
      ) : (
        picture
      )}
      {!!band && <Text style={styles.band}>{band}</Text>}
      <View style={styles.body}>
        {!!heading && (
          <Text style={text.strong} {...(press ? undefined : rowMoves)}>
            {heading}
          </Text>
        )}
        {isFilm && !isFilled && isAnalyst && <Text style={text.small}>No Video Available</Text>}
        {isFilm && isFilled && (
          <>
            {isFromContentsPage && free && <Text style={styles.mark}>Free</Text>}
            {description ? (
              <ViewMoreText text={description} numberOfLines={2} textStyle={text.small} />
            ) : (
              <Text style={styles.missing}>No description available</Text>
            )}
          </>
        )}
        {isFolder && <Text style={text.small}>Contents : {contents.length}</Text>}
        {isTest && (
          <View style={styles.line}>
            <Icon name="list" size={16} color={colors.soft} />
            <Text style={text.small}>{questions.length}</Text>
            <Icon name="time-outline" size={16} color={colors.soft} />
            <Text style={text.small}>{getLpAssessmentDuration(duration)}</Text>
            {isFromContentsPage && item.mandatoryToAttend && <Text style={styles.mark}>Mandatory</Text>}
          </View>
        )}
        <ItemResources files={resources} canDownload startsOpen={!isFilm} counted={isFiles} />
      </View>
      <View style={styles.actions}>
        {mayDelete(role, isFromContentsPage) && (
          <CardButton
            title="Delete"
            icon="trash-outline"
            isRed
            busy={isBusy}
            onPress={() => void askToDelete()}
          />
        )}
        <View style={styles.gap} />
        {isTest && !isAnalyst && !(isFromContentsPage && isPublished(item)) && (
          <>
            <CardButton
              title="Questions"
              icon={questions.length ? 'create-outline' : 'add'}
              disabled={isBusy}
              onPress={() =>
                moves.goTo('CreateAssessment', {
                  courseId,
                  isFromContentsPage,
                  learningPath,
                  draftedAssessment: item,
                  isForLearningPath: true,
                })
              }
            />
            <CardButton
              title="Edit"
              icon={isShort ? 'warning' : 'pencil'}
              isRed={isShort}
              disabled={isBusy}
              onPress={() => setIsTiming(true)}
            />
          </>
        )}
        {canEdit && isFilm && isFilled && (
          <CardButton title="Edit" icon="pencil" disabled={isBusy} onPress={editVideo} />
        )}
        {canEdit && isFolder && (
          <CardButton title="Edit Name" icon="pencil" disabled={isBusy} onPress={on.onEditModulePressed} />
        )}
      </View>
      {isTiming && (
        <UpdateLpAssessmentDuration
          courseId={courseId}
          isFromContentsPage={isFromContentsPage}
          assessmentToUpdate={{
            assessment: item,
            lpId: learningPath.id,
            lpName: learningPath.name || 'home',
            lpPosition: 1,
          }}
          isFromItemClick
          onRequestClose={() => setIsTiming(false)}
        />
      )}
      {picking.loading && <FileLoaderIndicator type="filePick" onForceCloseModal={picking.hide} />}
    </View>
  )
}

/**
 * The gap takes up the free width of the button row, so Delete stays at the left and the rest at
 * the right; it is drawn without Delete too, which keeps the others in place. The picture rounds
 * its top corners alone, to match the card above the body.
 */
const styles = StyleSheet.create({
  card: { borderRadius: radius.l, backgroundColor: colors.surface, ...shadow.card },
  picture: {
    width: '100%',
    height: 100,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 0,
    borderTopLeftRadius: radius.l,
    borderTopRightRadius: radius.l,
  },
  film: { backgroundColor: 'rgba(244,162,97,0.25)' },
  site: { backgroundColor: 'rgba(254,0,0,0.12)' },
  band: {
    paddingVertical: 2,
    textAlign: 'center',
    fontSize: 12,
    lineHeight: 18,
    fontWeight: '700',
    color: '#fff',
    backgroundColor: colors.danger,
  },
  body: { gap: space.xs, paddingHorizontal: space.l, paddingTop: space.m },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 6 },
  mark: { fontSize: 12, lineHeight: 16, fontWeight: '700', color: colors.warning },
  missing: { ...text.small, fontStyle: 'italic' },
  actions: { flexDirection: 'row', alignItems: 'center', minHeight: space.m, paddingHorizontal: space.s },
  gap: { flex: 1 },
})
