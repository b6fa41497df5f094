import type { FunctionComponent, SVGProps } from 'react'
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native'

// A browser draws these by itself, which spares the first page a library.

type Props = Omit<SVGProps<SVGSVGElement>, 'style'> & { style?: StyleProp<ViewStyle> }

export const Svg = ({ style, ...rest }: Props) => (
  <svg {...rest} style={StyleSheet.flatten(style) as object} />
)
export const Path = 'path' as unknown as FunctionComponent<SVGProps<SVGPathElement>>
export const Circle = 'circle' as unknown as FunctionComponent<SVGProps<SVGCircleElement>>
