/*
 * Lays out a trip as a list of stop cards under its head, with banner, sheets and footer around
 * them. Data, busy state and the pending question come from run, the kind decides what each card
 * shows and which buttons it has, and actions holds what those buttons do. A press goes from the
 * card to the handler with its stop. Skipping is handled here instead: the stop's id is kept,
 * SkipSheet asks for the reason, and run takes the step.
 */
import { useEffect, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Id } from '@/api/client/engine';
import type { TripStop } from '@/api/transport/trips';
import { PressBase } from '@/components/buttons/PressBase';
import { PagedList } from '@/components/data/PagedList';
import { Screen } from '@/components/screen/Screen';
import { Text } from '@/components/text';
import { ColorPalette } from '@/constants/tokens';
import { navigate } from '@/navigation/ref';
import { ActionButton, ButtonsRow, navy } from '../shared/ActionButton';
import { stationState, stopName } from '../shared/stops';
import { Facts, stopTimes } from './Facts';
import { countText } from './figures';
import { EnteredNote } from './OdoSealFields';
import { SkipSheet } from './SkipSheet';
import { sendEntered } from './steps';
import { canSkip, currentStop, stopActions, type StopAction } from './stopButtons';
import { StopCard } from './StopCard';
import { TripBanner } from './TripBanner';
import { TripHead } from './TripHead';
import type { TripKind } from './tripKinds';
import { useRowInSight } from './useRowInSight';
import type { Run } from './useTrip';

type Props = {
  run: Run;
  kind: TripKind;
  /**
   * Partial, so a kind may list a button that has no handler here; it shows, and pressing it does
   * nothing.
   */
  actions: Partial<Record<StopAction, (stop: TripStop) => void>>;
  /** What a press on the odometer and seal of a stop does, where it does something. */
  editorOf?: (stop: TripStop) => (() => void) | undefined;
  headButton?: ReactNode;
  /** Stands in the footer until the trip is completed. */
  footButton: ReactNode;
  /** Sheets. */
  children: ReactNode;
};

/** A trip of either kind, stop by stop. */
export function TripView({ run, kind, actions, editorOf, headButton, footButton, children }: Props) {
  // While there is a problem, the odometer and seal cannot be edited, skipping is disabled, and so
  // is each stop button but finalScan.
  const { trip, stops, problem } = run;
  const [skipId, setSkipId] = useState<Id>();
  const current = currentStop(trip);
  // Looked up by id on each render instead of keeping the stop itself. After a reload the sheet
  // thus works with the new record, and it disappears once that stop can no longer be skipped.
  const skipped = stops.find((stop) => stop.id === skipId && canSkip(trip, stop));
  const inSight = useRowInSight<TripStop>(trip);
  // Runs for each newly loaded trip and again when run stops being busy, so figures kept back
  // during a step are sent after it. A failure is only logged and does not disturb the driver.
  useEffect(() => {
    if (!run.isBusy) sendEntered(trip).catch(console.warn); // the next load tries again
  }, [trip, run.isBusy]);

  const card = (stop: TripStop, index: number) => {
    // A key decides whether the button exists, its value whether it can be pressed: false gives a
    // greyed button, a missing key none. Object.entries widens keys to string, so the cast
    // restores the action type.
    const buttons = Object.entries(kind.buttons(trip, stop)) as [StopAction, boolean][];
    return (
      <StopCard
        name={stopName(stop)}
        remark={kind.remark(stop)}
        address={kind.address(stop)}
        state={stationState(stops, index)}
      >
        <Facts facts={stopTimes(stop)} />
        <Facts facts={kind.weights(stop)} />
        <Facts
          facts={[
            { label: 'Số ODO', value: countText(stop.odo_number) },
            { label: 'Số SEAL', value: countText(stop.seal_number) },
          ]}
          onPress={problem ? undefined : editorOf?.(stop)}
        />
        <EnteredNote stop={stop} />
        {buttons.length > 0 && (
          <ButtonsRow>
            {buttons.map(([action, isOffered]) => (
              <ActionButton
                key={action}
                {...stopActions[action]}
                disabled={!isOffered || (!!problem && action !== 'finalScan')}
                onPress={() => actions[action]?.(stop)}
              />
            ))}
          </ButtonsRow>
        )}
        {canSkip(trip, stop) && (
          <PressBase disabled={!!problem} style={styles.skip} onPress={() => setSkipId(stop.id)}>
            <Text style={{ color: problem ? '#8B8B8B' : ColorPalette.badDeep }}>Bỏ qua trạm</Text>
          </PressBase>
        )}
      </StopCard>
    );
  };

  // Footer and head wait for isLoaded, since both read the trip. The row in sight is found by
  // identity, so currentStop has to return the very object held in stops; for other rows false is
  // spread, which adds nothing. An empty list shows the refusal if there is one.
  return (
    <Screen
      title="Chi tiết chuyến xe"
      background={ColorPalette.background}
      busy={run.isBusy}
      footerBackground={navy}
      footer={run.isLoaded && <Footer run={run}>{footButton}</Footer>}
    >
      <View {...inSight.frame}>
        <PagedList
          {...inSight.list}
          list={{ items: stops, isLoading: false, reload: run.reload, retry: run.retry }}
          empty={run.refusal || 'Không có dữ liệu'}
          keyExtractor={({ id }) => String(id)}
          ListHeaderComponent={
            run.isLoaded ? (
              <View {...inSight.head}>
                <TripHead trip={trip} kind={kind}>
                  {headButton}
                </TripHead>
              </View>
            ) : null
          }
          renderItem={(stop, index) => <View {...(stop === current && inSight.row)}>{card(stop, index)}</View>}
        />
      </View>
      {run.incurredCount > 0 && (
        <TripBanner
          news={`(${run.incurredCount}) Báo tải phát sinh mới`}
          action="Xem chi tiết"
          onPress={() => navigate('IncurredTransportTrips')}
        />
      )}
      {skipped && <SkipSheet run={run} stop={skipped} onClose={() => setSkipId(undefined)} />}
      {children}
      {run.question}
    </Screen>
  );
}

/**
 * In status 'C' the button for the trip's costs takes the place of the one passed in. The list of
 * codes can be opened in either case.
 */
const Footer = ({ run: { trip }, children }: { run: Run; children: ReactNode }) => (
  <>
    {trip.status === 'C' ? (
      <ActionButton title="Chi phí CX" icon="cash" onPress={() => navigate('TripCostDriver', { id: trip.id })} />
    ) : (
      children
    )}
    <ActionButton
      title="Danh sách mã"
      icon="file-document-outline"
      tone="grey"
      onPress={() => navigate('ListCodeXNK', { id: trip.id })}
    />
  </>
);

/**
 * The link keeps a touch height of 44, and its negative margins let it overlap its surroundings by
 * 8 above and below.
 */
const styles = StyleSheet.create({
  skip: { alignSelf: 'flex-end', justifyContent: 'center', minHeight: 44, marginVertical: -8, paddingHorizontal: 8 },
});
