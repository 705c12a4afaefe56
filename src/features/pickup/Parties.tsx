/*
 * Shows the sender and the receiver of a pickup as two cards bound to the draft form. The sender's
 * name and address are read from the order and can't be typed over; the phone can, if the kind
 * allows it. What is typed for the receiver runs through the kind's filter before it reaches the
 * draft. Errors on the sender's side appear only while at least one of the receiver's fields has
 * an error.
 */
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';

import { Frame } from '@/components/fields/Frame';
import { LabelledInput } from '@/components/fields/LabelledInput';
import { looks } from '@/components/fields/looks';
import { Feather } from '@/components/icons/Feather';
import { IconClearInput } from '@/components/icons/IconClearInput';
import { Text } from '@/components/text';
import { COLORS } from '@/constants/tokens';
import { required } from '@/utils/rules';
import { originOf, type DraftForm, type PickupOrder } from './draft';
import { TitledCard } from './TitledCard';

/**
 * These are keys of the draft and also the source of `ReceiverField`, so a name added here must
 * exist in the draft and can then have a filter.
 */
const receiverFields = ['receiver', 'receiverContact', 'receiverAddress'] as const;

type ReceiverField = (typeof receiverFields)[number];

export type PartiesKind = {
  /**
   * When false, the sender's phone is still shown but can't be changed.
   */
  editsSenderPhone: boolean;
  /** Whether the receiver's fields have a mark that empties them. */
  clearable?: boolean;
  /** What a field keeps of what is typed into it. */
  filters: Partial<Record<ReceiverField, (typed: string) => string>>;
};

type Props = { order: PickupOrder; draft: DraftForm; kind: PartiesKind };

/** Who sends and who receives. */
export function Parties({ order, draft: { form, field, change, errorOf }, kind }: Props) {
  // What the sender lacks stops nothing; it is pointed out along with the receiver's gaps.
  const isChecked = receiverFields.some((name) => errorOf(name).isError);
  // `isError` is the same for all of the sender's fields, so the text from `required` has to tell
  // which one is empty. For the phone it is spread after `field('senderContact')` and overrides
  // what the form says there.
  const gap = (value?: string) => ({ isError: isChecked, textError: required(value) });
  const ofReceiver = (name: ReceiverField) => ({
    ...field(name),
    clearMark: kind.clearable && <IconClearInput />,
    // Replaces the handler that came with `field(name)`. Without a filter the text goes in as
    // typed; a filter that returns '' does empty the field, since `??` falls back only on null and
    // undefined.
    onChangeText: (typed: string) => change({ [name]: kind.filters[name]?.(typed) ?? typed }),
  });

  return (
    <>
      <TitledCard title="Người gửi">
        <Settled icon="user" name="Tên người gửi" value={order.Sender} {...gap(order.Sender)} />
        <IconBadgeInput
          icon="phone"
          placeholder="Số điện thoại người gửi"
          keyboardType="number-pad"
          editable={kind.editsSenderPhone}
          {...field('senderContact')}
          {...gap(form.senderContact)}
        />
        <Settled icon="map-pin" name="Địa chỉ người gửi" value={originOf(order)} {...gap(order.SenderAddress)} />
      </TitledCard>
      <TitledCard title="Người nhận">
        <IconBadgeInput icon="user" placeholder="Nhập tên người nhận" {...long} {...ofReceiver('receiver')} />
        <IconBadgeInput
          icon="phone"
          placeholder="Nhập số điện thoại người nhận"
          keyboardType="number-pad"
          {...ofReceiver('receiverContact')}
        />
        <IconBadgeInput
          icon="map-pin"
          placeholder="Nhập địa chỉ người nhận"
          {...long}
          {...ofReceiver('receiverAddress')}
        />
      </TitledCard>
    </>
  );
}

/** Names of companies and addresses may take two lines; Return ends them all the same. */
const long = { numberOfLines: 2, growsWithText: true, blurOnSubmit: true };

/**
 * Follows the names `Feather` accepts, so the two cannot drift apart.
 */
type Icon = { icon: ComponentProps<typeof Feather>['name'] };

const Badge = ({ icon }: Icon) => (
  <View style={styles.badge}>
    <Feather name={icon} size={16} color={COLORS.primary} />
  </View>
);

/**
 * `field` is spread last, so a `leading` given by a caller would take the badge's place.
 */
const IconBadgeInput = ({ icon, ...field }: ComponentProps<typeof LabelledInput> & Icon) => (
  <LabelledInput leading={<Badge icon={icon} />} {...field} />
);

/**
 * `name` labels the value for screen readers and is shown in its place when the value is empty or
 * missing. An error needs both `isError` and a text, so a filled address stays plain even while
 * gaps elsewhere are marked.
 */
type SettledProps = Icon & { name: string; value?: string; isError: boolean; textError?: string };

/** What the order says, however long it is. */
const Settled = ({ icon, name, value, isError, textError }: SettledProps) => (
  <Frame look="form" isReadOnly isError={isError && !!textError} textError={textError}>
    <Badge icon={icon} />
    <Text aria-label={`${name}: ${value ?? ''}`} style={[looks.form.text, styles.settled]}>
      {value || name}
    </Text>
  </Frame>
);

const styles = StyleSheet.create({
  settled: { flex: 1 },
  badge: {
    width: 38,
    height: 38,
    marginLeft: 3,
    marginVertical: 3,
    alignSelf: 'flex-start', // beside the first line
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    backgroundColor: COLORS.primaryLight,
  },
});
