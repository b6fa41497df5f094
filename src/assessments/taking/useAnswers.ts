import { useRef, useState } from 'react'
import { noAnswers, type Answers } from './answers'

/** The answers of a running attempt. `newest` also has what came while a dialog was open. */
export function useAnswers() {
  const [answers, setAnswers] = useState(noAnswers)
  const held = useRef(noAnswers)
  return {
    answers,
    newest: () => held.current,
    update(change: (old: Answers) => Answers): Answers {
      held.current = change(held.current)
      setAnswers(held.current)
      return held.current
    },
  }
}
