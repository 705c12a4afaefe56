import { customColours } from './customColours';

/** The colours of the two brands, with their neutral and accent scales. */
export const BrandColors = {
  // Neutral scales
  neutral_1_1: '#000000',
  neutral_1_2: '#333333',
  neutral_1_3: '#8B8B8B',
  neutral_1_4: '#CCCCCC',
  neutral_2_1: '#001529',
  neutral_2_2: '#40505F',
  neutral_2_3: '#808A94',
  neutral_2_4: '#BFC4C9',

  // Brand scales
  primary_1_1: '#00428D',
  primary_1_2: '#4071AA',
  primary_1_3: '#80A1C6',
  primary_1_4: '#BFCFE2',
  primary_2_1: '#FDD800',
  primary_2_2: '#FEE240',
  primary_2_3: '#FEEC80',
  primary_2_4: '#FFFCF3',

  // Accent scales
  accent_2_1: '#197742',
  accent_2_2: '#38C173',
  accent_2_3: '#74D99F',
  accent_2_4: '#A9EEC1',
  accent_3_4: '#FDF4D7',
  accent_4_1: '#891B1A',
  accent_4_2: '#DC3030',
  accent_4_3: '#E46463',
  accent_4_4: '#F5A9A9',

  // Brand
  kavora: '#ffdc19',
  qox: '#00428D',
  yellow: '#FDD800',
  mainbutton: '#FFD700',

  // Surfaces, lines and text
  white: '#FFf',
  black: '#000',
  blackDeep: '#16110D',
  background: '#F2F2F2',
  backgroundApp: '#F7F7FB',
  line: '#F7F7FB',
  statusbar: '#f9f9f9',
  title: '#1D1E2C',
  placeholder: '#8B8B8B',
  border: '#808A94',
  borderColor: '#C7C7C7',
  lightGrayBorder: '#d7d7d7',
  divider: '#EDEFF2',
  brow: '#999999',
  gray0: '#7D8699',
  bgBook: '#FFFCF3',
  ticketbg: '#FDF4D7',

  // Signal colours
  red: '#FF001F',
  orangeLight: '#FE9870',
  textTabBar: '#0EAD69',
  link: '#00A3FF',
  checkinxanh: '#38C173',
  xam: '#E0E0E0',
  cam: '#FF633A',
  xanhdam: '#2F80ED',
  nau: '#8C6C1F',

  // Dark partners
  dwhite: '#001529',
  deepwhite: '#000810',
  dblue: '#00428D',
  dblack: '#FFFFFF',
  dborderColor: '#00428D',
  dlinklist: '#00A3FF',

  ...customColours,
  custom1_s: '#DADADA',
  custom2_s: '#373A3C',
  custom3_s: '#FEBD2E',
} as const;
