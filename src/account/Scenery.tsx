/*
 * Paints the still scenery behind the pages before signing in. Sky layers a tinted air, pale discs
 * of light, three hills and a dotted flight path with its plane; Rings lays faint circles over the
 * panel. Both fill their parent absolutely, let touches through and are hidden from screen
 * readers, so whatever is laid over them stays usable. VisitorPage gives Sky the logo's width and
 * overlaps the hills by the same corner that rounds the rings' layer here.
 */
import { StyleSheet, View } from 'react-native'
import { Circle, Path, Svg } from '@/platform/drawing'
import { variables } from '@/core/common/theme'

const { primaryColor, primaryColorOpacity, loginBackground } = variables
/**
 * Each drawing stretches to the View around it, so the sizes in the styles below decide, and the
 * viewBox only sets the units of the paths.
 */
const full = { width: '100%', height: '100%' }

/** A morning in the edition's colours: the logo stands over the hills like the sun. `logo`: its size. */
export const Sky = ({ logo }: { logo: number }) => (
  <View style={styles.behind} aria-hidden>
    <View style={[styles.behind, styles.air]} />
    {[2.3, 1.85, 1.42].map((times) => {
      // For a logo of 190 the discs measure 437, 351.5 and 269.8. The largest is painted first, so
      // the white adds up towards the middle. Each disc's corner sits at 50% / 50%, and the margin
      // of minus half its size pulls its centre there.
      const size = logo * times
      return (
        <View
          key={times}
          style={[styles.light, { width: size, height: size, borderRadius: size, margin: -size / 2 }]}
        />
      )
    })}
    <View style={styles.hills}>
      <Svg {...full} viewBox="0 0 390 120" preserveAspectRatio="none">
        <Path
          d="M0 62C48 30 92 22 140 44s92 34 142 6 78-30 108-14v84H0Z"
          fill={primaryColorOpacity}
          opacity={0.55}
        />
        <Path d="M0 84c40-26 84-30 128-8s88 20 132-6 92-22 130 8v42H0Z" fill={primaryColor} opacity={0.45} />
        <Path d="M0 98c52-18 96-14 150 0s150 8 240-14v36H0Z" fill={loginBackground} opacity={0.6} />
      </Svg>
    </View>
    <View style={styles.plane}>
      <Svg {...full} viewBox="0 0 92 64">
        <Path
          d="M2 60c18 2 30-6 34-16s-4-16-9-11 2 15 14 12 14-10 19-17"
          fill="none"
          stroke={primaryColor}
          strokeWidth={1.6}
          strokeDasharray="1 5"
          strokeLinecap="round"
        />
        <Path d="M90 4 56 22l11 5Z" fill={primaryColor} />
        <Path d="M90 4 67 27l12 7Z" fill={loginBackground} />
        <Path d="m67 27 1 11 5-7Z" fill={primaryColor} />
      </Svg>
    </View>
  </View>
)

/** The light around the logo goes on over the panel below, in rings that are hardly seen. */
export const Rings = () => (
  <View style={[styles.behind, styles.panel]} aria-hidden>
    <Svg {...full} viewBox="-195 0 390 560" preserveAspectRatio="xMidYMin slice">
      {[250, 340, 440, 550, 670].map((r) => (
        <Circle key={r} cx={0} cy={-130} r={r} fill={primaryColor} opacity={0.09} />
      ))}
    </Svg>
  </View>
)

/** How far the panel's round corners reach over the hills. */
export const corner = 28

/**
 * The components read these styles when they render, so they may stand above them; corner is read
 * while this object is built and has to be declared before it.
 */
const styles = StyleSheet.create({
  behind: { ...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'none' },
  air: { backgroundColor: primaryColorOpacity, opacity: 0.3 },
  light: { position: 'absolute', top: '50%', left: '50%', backgroundColor: 'rgba(255,255,255,0.45)' },
  hills: { position: 'absolute', left: 0, bottom: 0, width: '100%', height: '44%' },
  plane: { position: 'absolute', top: '9%', right: '4%', width: 76, height: 53 },
  panel: { borderTopLeftRadius: corner, borderTopRightRadius: corner },
})
