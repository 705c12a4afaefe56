import { useEffect, useEffectEvent } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import type { Options } from '@/components/data/useOptions';
import { EmptyListView } from '@/components/rows/EmptyListView';
import { NoAnswerView } from '@/components/rows/NoAnswerView';
import { ColorPalette } from '@/constants/tokens';
import { commonFailure, failureText } from '@/utils/messages';

type Props = {
  options: Options<unknown>;
  /** A search may leave none of them. */
  isEmpty?: boolean;
  empty?: string;
};

/** Stands below a list to choose from: it is on its way, has not come, or holds nothing. Each opening asks again. */
export function OptionsState({
  options: { items, isLoading, error, reload, isAsked = true },
  isEmpty,
  empty = isAsked ? 'Không có dữ liệu' : 'Vui lòng chọn mục phía trên trước',
}: Props) {
  const recover = useEffectEvent(() => error && reload?.());
  useEffect(() => void recover(), []);

  if (isLoading) return <ActivityIndicator size="large" color={ColorPalette.kavora} style={styles.state} />;
  if (!error) return (isEmpty ?? items.length === 0) && <EmptyListView title={empty} isLoading={false} />;
  return (
    <View style={styles.state}>
      <NoAnswerView reason={failureText(error) || commonFailure} onRetry={() => reload?.()} />
    </View>
  );
}

const styles = StyleSheet.create({ state: { paddingVertical: 16 } });
