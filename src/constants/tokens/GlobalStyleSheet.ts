import { FONTS, SIZES } from './ThemeConstants';
import { styleTable } from './styleTable';

const formControl = {
  borderRadius: SIZES.radius,
  borderWidth: 1,
  borderColor: 'transparent',
  height: 44,
  marginBottom: 10,
  justifyContent: 'center',
} as const;

const column = (width: `${number}%`) => ({ width, paddingHorizontal: 5 });

/** Form boxes, parts of dialogs and a grid of columns, in the fixed sizes of the theme. */
export const GlobalStyleSheet = {
  ...styleTable({
    modalHeader: {
      paddingHorizontal: 20,
      paddingBottom: 20,
      paddingTop: 10,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
    },
    modalBody: { padding: 20 },
    modalFooter: { padding: 20, borderTopLeftRadius: 20, borderTopRightRadius: 20 },

    formControl,
    formControlerror: { ...formControl, borderColor: 'red' },
    Input: { paddingHorizontal: 18, borderRadius: SIZES.radius, height: 44, ...FONTS.font, fontWeight: '500' },

    // The columns of a row keep a gap of 10 and line up with the edges of its container.
    row: { flexDirection: 'row', flexWrap: 'wrap', marginHorizontal: -5 },
    col30: column('30%'),
    col33: column('33.33%'),
    col40: column('40%'),
    col50: column('50%'),
    col60: column('60%'),
    col70: column('70%'),

    container: { padding: 15 },
    card: { padding: 15, borderRadius: SIZES.radius, marginBottom: 15 },
    shadow: {
      shadowColor: 'rgba(0,0,0,.4)',
      shadowOffset: { width: 0, height: 4 },
      shadowOpacity: 0.3,
      shadowRadius: 4.65,
      elevation: 8,
    },
    shadowDark: {
      shadowColor: '#bea1f3',
      shadowOffset: { width: 0, height: 30 },
      shadowOpacity: 0.1,
      shadowRadius: 1,
      elevation: 20,
    },
  }),
  gradient: ['rgba(255,255,255,.12)', 'rgba(255,255,255,.18)', 'rgba(255,255,255,.12)'] as const,
};
