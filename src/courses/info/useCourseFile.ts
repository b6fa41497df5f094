/*
 * Joins opening, picking, uploading and deleting one file of a course, for whichever kind it is
 * given. Each successful change ends in tellCourse, which passes the new field on so that readers
 * of the course see it. The copy on the device is tied to the file's address and is dropped when
 * the file is replaced or deleted.
 */
import { removeFile } from '@/core/kept/deviceFiles'
import { safeFileName, shorten } from '@/core/kept/safeFileName'
import { requestAndroidStoragePermissionGranted } from '@/core/kept/storagePermission'
import { showToast } from '@/core/common/toast'
import { tellCourse } from '@/courses/tellCourse'
import { savedFilesFolder } from '@/platform/folder'
import { endingOf, typeOfName } from '@/platform/mimeTypes'
import type { CourseFileRecord, CourseRecord } from '@/records/course'
import { useAsk } from '@/ui/ask'
import { useAction } from '@/ui/data/useAction'
import { getFileIDFromUrl } from '@/ui/files/fileIds'
import { stillOf } from '@/ui/files/fileFields'
import { measureMedia } from '@/ui/files/measureMedia'
import { useOpenFile } from '@/ui/files/useOpenFile'
import { usePickFiles } from '@/ui/files/usePickFiles'
import { useUpload } from '@/ui/files/useUpload'
import type { CourseFileKind } from './fileKinds'

/**
 * Where the device keeps a document of a course. A new document has another address, and so another place: however
 * long the course's name is, the rest stays whole.
 */
const placeOf = ({ name }: CourseRecord, { field }: CourseFileKind, { originalFile }: CourseFileRecord) =>
  `${savedFilesFolder()}/${safeFileName(
    `${shorten(name ?? '', 100)}_${field}_${getFileIDFromUrl(originalFile).replace('msword', 'doc')}`,
  )}`

/**
 * Used as the `prepare` step for kept documents, and returns whether storing is allowed. A refusal
 * is told to the reader here.
 */
async function mayStore() {
  const isGranted = await requestAndroidStoragePermissionGranted()
  if (!isGranted) showToast('Permission Denied')
  return isGranted
}

/** One file of a course, and what its readers and administrators can do with it. */
export function useCourseFile(course: CourseRecord, kind: CourseFileKind) {
  const { field, title, noun, types, rules, refusal, address, part, question, remove, isKept } = kind
  const { id, name } = course
  // An entry without an originalFile counts as no file, so the code below needs just one test.
  const file: CourseFileRecord | undefined = course[field]?.originalFile ? course[field] : undefined
  // Undefined for a kind that isn't kept, such as the video, and while there is no file.
  const place = isKept && file ? placeOf(course, kind, file) : undefined
  // Does nothing without a place. A failed removal is ignored, since a document that was never
  // opened may have no copy to remove.
  const forget = () => place && void removeFile(place).catch(() => undefined)
  const ask = useAsk()

  const fileName = file?.fileID ?? getFileIDFromUrl(file?.originalFile)
  // A document's type is derived from the ending of its file name, and a video is opened as
  // 'video/mp4'. Only a kept file gets a place on the device and the permission step.
  const opening = useOpenFile(
    {
      uri: file?.originalFile ?? '',
      type: isKept ? typeOfName(`document.${endingOf(fileName)}`) : 'video/mp4',
      title: `${name} ${title}`,
    },
    place ? { place, fromDevice: true, prepare: mayStore } : {},
  )

  const picking = usePickFiles({
    types,
    ...rules,
    // A refusal with a heading interrupts with a dialog; one without it passes as a toast.
    refuse(why) {
      const { title: heading, text } = refusal(why)
      if (heading) void ask({ title: heading, text, icon: 'warning-outline', yes: 'OK' })
      else showToast(text)
    },
  })
  const upload = useUpload(`${noun.toLowerCase()} of ${name}`)
  async function change() {
    const [picked] = await picking.pick()
    // Picking may yield nothing, and then neither the kept copy nor the course is touched.
    if (!picked) return
    // `place` still belongs to the old file at this point, so it is the old copy that goes.
    forget()
    // Measures the picked file first and sends a still as 'thumbnail' if there is one; otherwise
    // the form holds the file alone.
    const stored = await upload.run(async ({ send }) => {
      const still = stillOf(await measureMedia(picked))
      return send<CourseFileRecord>(address(id), [
        { name: part, file: picked },
        ...(still ? [{ name: 'thumbnail', file: still }] : []),
      ])
    })
    // Without a stored record the course keeps its present file and no success is announced.
    if (!stored) return
    tellCourse(course, { [field]: stored })
    showToast(`${noun} uploaded`)
  }

  // The copy and the course's field are cleared only in `saved`, so a failed request leaves both
  // in place.
  const deletion = useAction(() => remove(id), {
    said: `${noun} deleted`,
    saved() {
      forget()
      tellCourse(course, { [field]: undefined })
    },
  })
  async function askToDelete() {
    const yes = await ask({ ...question(), icon: 'trash', tone: 'danger', yes: 'Delete', no: 'Cancel' })
    if (yes) deletion.start()
  }
  // Both actions are wrapped to return nothing, so they can serve directly as press handlers.
  return {
    file,
    opening,
    picking,
    upload,
    change: () => void change(),
    askToDelete: () => void askToDelete(),
  }
}
