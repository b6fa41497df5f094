import { useIsFocused } from '@react-navigation/native'
import { useState } from 'react'
import { downloading, SpinnerLine } from './FileLoaderIndicator'
import { WaitingBox } from './WaitingBox'

interface Props {
  percent: number | undefined
  /** Says only that a file is being downloaded. */
  plain?: boolean
}

/** Covers the page that waits for a file, but no other. Closed by force, it lets the file come. */
export function WaitingForFile({ percent, plain }: Props) {
  return percent === undefined ? null : <Waiting text={plain ? downloading : `Loading.. : ${percent}%`} />
}

function Waiting({ text }: { text: string }) {
  const isFocused = useIsFocused()
  const [isHidden, setIsHidden] = useState(false)
  if (!isFocused || isHidden) return null
  return (
    <WaitingBox onForceCloseModal={() => setIsHidden(true)}>
      <SpinnerLine text={text} />
    </WaitingBox>
  )
}
