import { createNavigatorFactory, StackRouter, useNavigationBuilder, useTheme } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

/**
 * The same routes with no more than a browser needs: the headers and transitions of the phone's stack would make up a
 * tenth of what it loads at the start.
 */
function Stack(options: { initialRouteName?: string; children: ReactNode }) {
  const { state, descriptors, render } = useNavigationBuilder(StackRouter, options);
  const { background } = useTheme().colors;

  return render(
    state.routes.map(({ key }, index) => {
      const isInFront = index === state.index;
      return (
        <View
          key={key}
          aria-hidden={!isInFront}
          style={[styles.screen, { backgroundColor: background }, !isInFront && styles.beneath]}
        >
          {descriptors[key]!.render()}
        </View>
      );
    }),
  );
}

export const createStack = createNavigatorFactory(Stack);

const styles = StyleSheet.create({
  screen: StyleSheet.absoluteFill,
  beneath: { display: 'none' },
});
