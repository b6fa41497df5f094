/*
 * Offers a form that adds a website to a classroom's or course's resources, or edits the title and
 * description of one already stored. The address in the field goes through useWebsite, which
 * answers with a wait, a message, a preview or the news that it is a video. The preview is both
 * what the screen shows and what the button hands to the save, so nothing can be saved without
 * one. For an edit the lookup is switched off and the preview is built from the stored record.
 * After a save the lists of this home are told and the screen closes.
 */
import { StyleSheet, Text } from 'react-native'
import { urlInfoApi } from '@/api/account'
import { updateResourceFileApi } from '@/api/classroomResources'
import { isOffline, networkFailed } from '@/core/services/failure'
import type { UrlInfoRecord } from '@/records/chat'
import type { ResourceRecord } from '@/records/work'
import { newResource, requestsOf, tellChange } from '@/resources/home'
import { videoIdOf } from '@/ui/videoSite/videoLinks'
import { Button } from '@/ui/Button'
import { linksIn } from '@/ui/chat/linksIn'
import { useAction } from '@/ui/data/useAction'
import { useMaker } from '@/ui/data/useMaker'
import { useLoad } from '@/ui/data/useLoad'
import { colors, text } from '@/ui/design'
import { FormField } from '@/ui/FormField'
import { useMoves } from '@/ui/navigation/useMoves'
import type { ScreenProps } from '@/ui/navigation/routes'
import { Screen } from '@/ui/Screen'
import { PostWebsiteUrl } from './PostWebsiteUrl'
import { useResourceForm } from './useResourceForm'
import { useSettledText } from '@/ui/data/useSettledText'

/** What is known of the website whose address stands in the field. */
function useWebsite(typed: string) {
  // Lags behind the field while somebody types; the lookup uses this value, so half-typed
  // addresses aren't each asked for.
  const settled = useSettledText(typed)
  const isVideo = !!videoIdOf(settled)
  // Of several links in the text the last one counts. With none this is undefined, which also
  // keeps the load below from starting.
  const url = isVideo ? undefined : linksIn(settled).at(-1)
  // A website that can't be found isn't asked for again by itself.
  const load = useLoad(['urlInfo', url], () => urlInfoApi({ url: url! }), { when: !!url, final: () => true })
  if (!typed) return {}
  // Must come before the verdicts below: until the text has settled, isVideo and url still belong
  // to the earlier text, and a message about them would be wrong.
  if (typed !== settled || (url && load.loading)) return { isWaiting: true }
  if (isVideo) return { isVideo }
  if (!url) return { message: 'Enter a valid url' }
  const { data, failed } = load
  // A page without a title, or with an empty one, counts as not found even if the request
  // succeeded.
  if (data?.title) return { preview: { url, info: data } }
  return { message: isOffline(failed) ? networkFailed : 'Website not found' }
}

/**
 * Gives a stored link the same shape as a looked-up preview, so the screen needs one path for
 * both. The address stands in as the description shown in the preview.
 */
const aboutStored = ({ title, file, webInfo }: ResourceRecord) => ({
  url: webInfo?.url ?? '',
  info: { title, image: file?.originalFile, description: webInfo?.url } as UrlInfoRecord,
})

/** Adds a website to the resources, or changes what is said about one. */
export function UploadWebsiteLink({ route }: ScreenProps<'UploadWebsiteLink'>) {
  const moves = useMoves()
  const { classroomId, fromCourse = false, resourceId } = route.params
  // Compared with undefined rather than tested for truth, so an id of 0 would still mean an edit.
  const isForEdit = resourceId !== undefined
  const home = { id: classroomId, fromCourse }
  const form = useResourceForm({ ...home, folderId: route.params.folderId, resourceId }, (resource) => ({
    url: resource?.webInfo?.url ?? '',
    title: resource?.title ?? '',
    description: resource?.description ?? '',
  }))
  const urlText = form.values.url
  // Taken from the form and not from the route, because the form follows the folder when it is
  // deleted while the screen is open.
  const { folderId } = form
  // A stored link keeps what was found when it was added.
  const website = useWebsite(isForEdit ? '' : urlText)
  const stored = form.record && aboutStored(form.record)

  const once = useMaker()
  // Pairs the request with a way to find its result in the folder's list, where the new resource
  // is recognised by having exactly this url. Missing details of the page become empty strings.
  const add = (
    description: string,
    url: string,
    { title = '', image = '', hostName = '', ...info }: UrlInfoRecord,
  ) =>
    once(
      requestsOf(home).addWebsite(
        classroomId,
        { description, webDescription: info.description ?? '', hostName, image, title, url },
        folderId,
      ),
      newResource(home, folderId, ({ webInfo }) => webInfo?.url === url),
    )
  // The preview arrives as the argument of saving.start. An edit sends just the words from the
  // form and leaves the address alone; adding takes title, image and host from the page and only
  // the description from the form.
  const saving = useAction(
    ({ url, info }: { url: string; info: UrlInfoRecord }) =>
      form.save(({ title, description }) =>
        isForEdit
          ? updateResourceFileApi(resourceId, { description, downloadAndShare: false, title }, fromCourse)
          : add(description, url, info),
      ),
    {
      said: isForEdit ? 'Saved successfully' : undefined,
      saved: (resource) => tellChange(home, resource),
      done: () => moves.close(),
    },
  )
  // For an edit the website is an empty object, so preview falls back to the stored link and the
  // button works as soon as the record is there.
  const { isWaiting = false, isVideo, message, preview = stored } = website
  return (
    <Screen
      title={`${isForEdit ? 'Edit' : 'Add'} Website Link`}
      until={form.until}
      scroll
      footer={
        <Button
          title={isForEdit ? 'Save' : 'Add To Resource'}
          disabled={!preview}
          busy={saving.busy}
          onPress={() => preview && saving.start(preview)}
        />
      }
    >
      <FormField
        label="Website URL"
        placeholder="Enter url"
        keyboard="link"
        {...form.field('url')}
        message={message}
        disabled={isForEdit || saving.busy}
        autoFocus={!isForEdit}
      />
      {isVideo ? (
        <Text style={text.body}>
          To upload youtube video to resources,{' '}
          <Text
            style={styles.link}
            accessibilityRole="link"
            onPress={() =>
              // Both forms would close together.
              moves.replace('UploadYoutubeLink', {
                classroomId,
                folderId,
                fromCourse,
                urlText,
                description: form.values.description,
              })
            }
          >
            Click here...
          </Text>
        </Text>
      ) : (
        (isWaiting || preview) && <PostWebsiteUrl urlInfo={preview?.info} showLoader={isWaiting} />
      )}
      <FormField
        label="Description"
        placeholder="Type something..."
        {...form.field('description')}
        lines={4}
        disabled={saving.busy}
      />
    </Screen>
  )
}

const styles = StyleSheet.create({
  link: { fontWeight: 'bold', fontStyle: 'italic', color: colors.danger },
})
