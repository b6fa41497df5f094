import { useState, type ComponentProps } from 'react'
import { StyleSheet, Text } from 'react-native'
import { FoldHead } from '@/payments/FoldHead'
import type { FeeBlock } from '@/payments/road/breakdown'
import { FeeBlocks } from '@/payments/road/FeeBlocks'
import { colors, text } from '@/ui/design'
import { PartChoice } from './PartChoice'

interface Props extends ComponentProps<typeof PartChoice> {
  block: FeeBlock
  /** It is the rest of an earlier payment. */
  isBalance?: boolean
}

/** A fee beside the tuition fee, and how much of it is taken. What is wrong with it is never folded away. */
export function CategoryFee({ block: { title = '', ...block }, isBalance, ...choice }: Props) {
  const [isOpen, setIsOpen] = useState(true)
  const isShown = isOpen || !!choice.message
  return (
    <>
      <FoldHead title={title} isOpen={isShown} onToggle={() => setIsOpen(!isShown)} />
      {isShown && (
        <>
          {isBalance && <Text style={styles.due}>Balance Fee to Pay</Text>}
          <FeeBlocks blocks={[block]} />
          <PartChoice {...choice} />
        </>
      )}
    </>
  )
}

const styles = StyleSheet.create({ due: { ...text.strong, color: colors.danger } })
