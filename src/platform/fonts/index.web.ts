import { BeVietnamPro_400Regular } from '@expo-google-fonts/be-vietnam-pro/400Regular';
import { BeVietnamPro_500Medium } from '@expo-google-fonts/be-vietnam-pro/500Medium';
import { BeVietnamPro_600SemiBold } from '@expo-google-fonts/be-vietnam-pro/600SemiBold';
import { BeVietnamPro_700Bold } from '@expo-google-fonts/be-vietnam-pro/700Bold';

export const face = 'Be Vietnam Pro';

const files = {
  400: BeVietnamPro_400Regular,
  500: BeVietnamPro_500Medium,
  600: BeVietnamPro_600SemiBold,
  700: BeVietnamPro_700Bold,
};

// The browser fetches a file when the first text needs it, and shows the text in another face meanwhile.
for (const [weight, file] of Object.entries(files)) {
  document.fonts.add(new FontFace(face, `url(${file})`, { weight, display: 'swap' }));
}
