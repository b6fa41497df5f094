/*
 * Loads the bundled pictures and exports each under a fixed name, so that screens import a
 * constant and not a path. Each one goes through the same small cast, which gives bitmaps and SVG
 * files one type.
 */
import type { ImageRequireSource } from 'react-native'

/**
 * The cast works for the type checker only; nothing is checked or converted at run time.
 */
const picture = (source: unknown) => source as ImageRequireSource

/** The pictures that screens show by role. */
export const appIcon = picture(require('./img/icon.png'))
/**
 * Metro collects these files while bundling, so each path has to be written out as a literal and
 * cannot be put together from variables.
 */
export const userAvatar = picture(require('./img/user-default.jpg'))
export const grpDefault = picture(require('./img/grp-default.png'))
export const invaliduserCover = picture(require('./img/invalid_user_cover.png'))
export const orgAvatar = picture(require('./img/org-default.png'))
export const classRoomIcon = picture(require('./svg/classroom.svg'))
export const fileDefault = picture(require('./img/file.png'))
/**
 * The pictures for file types are separate constants; matching an extension to one of them is left
 * to the importer.
 */
export const textFile = picture(require('./img/txt_file.png'))
export const pptFile = picture(require('./img/ppt_file.png'))
export const pngFile = picture(require('./img/png_file.png'))
export const pdfFile = picture(require('./img/pdf_file.png'))
export const jpegFile = picture(require('./img/jpeg_file.png'))
export const gifFile = picture(require('./img/gif_file.png'))
export const docFile = picture(require('./img/doc_file.png'))
export const mp3File = picture(require('./img/audio_file.png'))
/**
 * The path has to keep the spelling of the file on disk, or the bundle cannot be built.
 */
export const exampleExcelImage = picture(require('./img/exported_questionaire.png'))
export const noInternetImage = picture(require('./img/no_internet.png'))
export const presenter = picture(require('./svg/presenter_black.svg'))
export const serverError = picture(require('./img/server_error.png'))
export const recordedCourseCover = picture(require('./img/recorded-course-cover-default.png'))
export const addPhoneEmail = picture(require('./img/add-phone-email.png'))
