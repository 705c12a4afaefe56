import { ButtonCustom } from './ButtonCustom';

/** Asks again for what did not come. */
export const RetryButton = ({ onPress }: { onPress: () => unknown }) => (
  <ButtonCustom title="Thử lại" type="ghost" onPress={onPress} />
);
