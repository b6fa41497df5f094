import { fileSelected } from '@/core/hubs/fileSelected'
import type { AssessmentRecord } from '@/records/work'
import { variables } from './theme'

type Test = (type: string) => boolean
const oneOf =
  (...types: string[]): Test =>
  (type) =>
    types.includes(type)
const containing =
  (...parts: string[]): Test =>
  (type) =>
    parts.some((part) => type.includes(part))

/** The first test that a type passes decides. */
const icons = [
  [
    oneOf(
      'application/msword',
      'application/vnd.openxmlformats-officedocument.wordprocessingml.document',
      'application/docx',
      'application/doc',
    ),
    'file-word',
    '#3BAFDA',
  ],
  [oneOf('application/pdf'), 'file-pdf', '#BF263C'],
  [containing('image'), 'file-image', variables.primaryPalette4],
  [
    oneOf(
      'application/vnd.ms-powerpoint',
      'application/vnd.openxmlformats-officedocument.presentationml.presentation',
      'application/pptx',
      'application/ppt',
    ),
    'file-powerpoint',
    '#E8573F',
  ],
  [oneOf('text/plain'), 'file-alt', variables.primaryPalette1],
  [containing('xls', '.sheet', 'excel'), 'file-excel', '#E0684A'],
  [containing('video'), 'file-video', 'rgba(255,8,0,0.7)'],
  [containing('audio'), 'file-audio', 'rgba(255,138,0,0.7)'],
] as const satisfies readonly (readonly [test: Test, name: string, color: string])[]

/** The icon of an attached file, by its MIME type. */
function getIconData(type?: string | null) {
  const [, name, color] = icons.find(([test]) => test(type ?? '')) ?? ([null, 'file', '#264653'] as const)
  return { name, color }
}

type Questions = Pick<AssessmentRecord, 'questions'>

/** How many seconds the sounds and films of all questions play; a file that doesn't say adds nothing. */
function getTotalFileDuration({ questions = [] }: Questions): number {
  const files = questions.flatMap(({ questionFile, options }) => [
    questionFile,
    ...options.map(({ file }) => file),
  ])
  return files.reduce((sum, file) => (file ? sum + (Number(file.duration) || 0) : sum), 0)
}

/** How many questions carry a file, themselves or with an option. */
const getFileCount = ({ questions = [] }: Questions): number =>
  questions.filter(({ questionFile, options }) => questionFile ?? options.some(({ file }) => file)).length

export const assessmentFunctions = { getIconData, getTotalFileDuration, getFileCount, ...fileSelected }
