import { useState } from 'react'
import { maker } from '@/core/services/maker'

/** For a form that makes a record: what got no answer isn't made again, nor left as it was before the form changed. */
export const useMaker = () => useState(maker)[0]
