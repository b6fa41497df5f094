/*
 * Supplies the menu entries that change or remove the cover and the icon of a recorded course,
 * with a busy flag for each picture. A change gets a form from `pictureForm` and uploads it, while
 * a removal asks for confirmation first. Results for the cover are written straight into the
 * course record; those for the icon make the course load again.
 */
import { useState } from 'react'
import {
  removeCourseCoverPhotoApi,
  removeCourseIconApi,
  updateCourseCoverPicApi,
  updateCourseIconApi,
} from '@/api/coursePage'
import { saysOk } from '@/core/services/failure'
import { tellCourse } from '@/courses/tellCourse'
import { keyOf, loadAgain } from '@/core/kept/cache'
import { useWords } from '@/core/user/me'
import type { FileRefRecord } from '@/records/common'
import type { CourseRecord } from '@/records/course'
import { useAsk } from '@/ui/ask'
import { useAction } from '@/ui/data/useAction'
import { pictureForm } from '@/ui/files/pictureForm'
import type { MenuEntry } from '@/ui/Menu'

const size = { width: 315, height: 150 }

/** Changes and removes the cover and the icon of a recorded course. */
export function useCoursePictures(course: CourseRecord) {
  const { id, icon, coverPhoto } = course
  const { course: word, course_small } = useWords()
  const ask = useAsk()
  // Set by the callback given to `pictureForm`, not by the press, so a picture does not count as
  // busy before that callback runs.
  const [isSending, setIsSending] = useState<'cover' | 'icon'>()
  const ended = () => setIsSending(undefined)
  const show = (coverPhoto: FileRefRecord | undefined) => tellCourse(course, { coverPhoto })

  const cover = useAction(
    async () => {
      // Without a form nothing is uploaded, and the empty result keeps `saved` from overwriting
      // the present cover.
      const form = await pictureForm(size, 'coverPhoto ', () => setIsSending('cover'))
      return form && updateCourseCoverPicApi(id, form)
    },
    { saved: (stored) => stored && show(stored), done: ended, undo: ended },
  )
  // The icon's action hands back no stored picture, unlike the cover's, so the new state has to
  // come from loading the course.
  const reload = () => loadAgain(keyOf('course', id))
  const newIcon = useAction(
    async () => {
      const form = await pictureForm(size, 'courseBanner', () => setIsSending('icon'))
      if (form) await updateCourseIconApi(id, form)
    },
    { saved: reload, done: ended, undo: ended },
  )
  const coverRemoval = useAction(() => removeCourseCoverPhotoApi(id), {
    good: (reply) => saysOk(reply, 'removed', 'contains'),
    saved: () => show(undefined),
  })
  const iconRemoval = useAction(() => removeCourseIconApi(id), { saved: reload })

  const remove = (what: string, noun: string, start: () => void): MenuEntry => ({
    text: `Remove ${what}`,
    icon: 'trash-outline',
    async onPress() {
      const yes = await ask({
        title: `Remove ${what}`,
        text: `Are you sure you want to remove ${noun}?`,
        icon: 'trash',
        tone: 'danger',
        yes: 'Remove',
        no: 'Cancel',
      })
      // Any answer but a yes ends here, before a request is made.
      if (yes) start()
    },
  })
  // A removal is offered only while the picture has a thumbnail. Otherwise its place holds
  // `false`, which whoever shows the entries has to skip.
  const entries: (MenuEntry | false)[] = [
    { text: 'Change Cover Photo', icon: 'image-outline', onPress: () => cover.start() },
    { text: `Change ${word} Icon`, icon: 'albums-outline', onPress: () => newIcon.start() },
    !!coverPhoto?.thumbnail && remove('Cover Photo', 'cover photo', coverRemoval.start),
    !!icon?.thumbnail && remove(`${word} Icon`, `${course_small} icon`, iconRemoval.start),
  ]
  return {
    entries,
    isCoverBusy: isSending === 'cover' || coverRemoval.busy,
    isIconBusy: isSending === 'icon' || iconRemoval.busy,
  }
}
