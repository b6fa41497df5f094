/*
 * Gathers numbered uploads from 0 up to the first gap: with files[0] and files[2] present, only
 * files[0] is taken, and without files[0] the list is empty. A missing or zero duration becomes
 * undefined.
 */
import type { Call } from '../kernel/call'
import { fileRef } from '../kernel/chat'
import type { WorkFile } from '../seed/assignments'

/** The files of a form: "files[0].file" with its length and still picture. */
export function attachedFiles(call: Call): WorkFile[] {
  const found: WorkFile[] = []
  for (let at = 0; call.files.has(`files[${at}].file`); at++) {
    const upload = call.file(`files[${at}].file`)
    found.push({
      id: call.world.newId(),
      fileName: upload.name,
      contentType: upload.type,
      duration: Number(call.note(`files[${at}].duration`)) || undefined,
      file: fileRef(call.world, upload, call.files.get(`files[${at}].thumbnail`)),
    })
  }
  return found
}
