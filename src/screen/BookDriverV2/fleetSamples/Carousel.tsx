/*
 * Shows the sample slides in a horizontal pager with a row of dots over its lower edge. Scrolling
 * writes the horizontal offset into one animated value, and each dot derives its width from it.
 * The dots therefore follow the finger without a render of the component.
 */
import { useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';

import { MaterialCommunityIcons } from '@/components/icons/MaterialCommunityIcons';
import { RowContent } from '@/components/rows/RowContent';
import { Text } from '@/components/text';
import { ColorPalette, deviceWidth } from '@/constants/tokens';
import { navy } from '../shared/ActionButton';
import { SAMPLE_SLIDES } from './samples';

export function Carousel() {
  // The initializer runs once, so the scroll view and the dots share the same value across
  // renders.
  const [x] = useState(() => new Animated.Value(0));
  const width = deviceWidth();
  // A dot is 100 wide at its own page offset and 30 at its neighbours'. With a width of 400, dot 1
  // has the inputs 0, 400 and 800, so an offset of 200 makes it 65 wide. Clamping holds it at 30
  // further away; without it the width would go on shrinking below zero.
  const dotWidth = (index: number) =>
    x.interpolate({
      inputRange: [index - 1, index, index + 1].map((page) => page * width),
      outputRange: [30, 100, 30],
      extrapolate: 'clamp',
    });

  // The native driver stays off because it cannot animate a layout property such as width. Slides
  // are 20 narrower than the device, which matches the padding of 10 on each side of the dashboard
  // page.
  return (
    <View>
      <Animated.ScrollView
        horizontal
        pagingEnabled
        tabIndex={0}
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={1}
        onScroll={Animated.event([{ nativeEvent: { contentOffset: { x } } }], { useNativeDriver: false })}
      >
        {SAMPLE_SLIDES.map(({ title, picture, rows }) => (
          <View key={title} style={[styles.slide, { width: width - 20 }]}>
            <MaterialCommunityIcons name={picture} size={140} color="#1B2F42" style={styles.picture} />
            <Text style={styles.figure}>{title}</Text>
            {Object.entries(rows).map(([label, value]) => (
              <RowContent
                key={label}
                leftValue={label}
                rightValue={value}
                containerStyle={styles.row}
                leftTextStyle={styles.label}
                rightTextStyle={styles.figure}
              />
            ))}
          </View>
        ))}
      </Animated.ScrollView>
      <View style={styles.dots}>
        {SAMPLE_SLIDES.map(({ title }, index) => (
          <Animated.View key={title} style={[styles.dot, { width: dotWidth(index) }]} />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  slide: { height: 243, gap: 6, padding: 16, borderRadius: 12, backgroundColor: navy },
  picture: { position: 'absolute', top: 45, right: 10 },
  row: { flexGrow: 0, alignItems: 'center' },
  label: { color: 'white' },
  figure: { fontSize: 19, fontWeight: '700', color: 'white' },
  dots: { position: 'absolute', bottom: 14, alignSelf: 'center', flexDirection: 'row', gap: 8 },
  dot: { height: 8, borderRadius: 4, backgroundColor: ColorPalette.kavora },
});
