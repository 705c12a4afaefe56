import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';

import { LabelledInput } from '@/components/fields/LabelledInput';
import { Feather } from '@/components/icons/Feather';
import { IconClearInput } from '@/components/icons/IconClearInput';
import { COLORS } from '@/constants/tokens';
import { required } from '@/utils/rules';
import { originOf, type DraftForm, type PickupOrder } from './draft';
import { TitledCard } from './TitledCard';

const receiverFields = ['receiver', 'receiverContact', 'receiverAddress'] as const;

type ReceiverField = (typeof receiverFields)[number];

export type PartiesKind = {
  editsSenderPhone: boolean;
  /** A mark empties each of the receiver's fields. */
  clearable?: boolean;
  /** What is kept of the receiver's name and address. */
  filters: Partial<Record<ReceiverField, (typed: string) => string>>;
};

type Props = { order: PickupOrder; draft: DraftForm; kind: PartiesKind };

/** Who sends and who receives. */
export function Parties({ order, draft: { form, field, change, errorOf }, kind }: Props) {
  // What the sender lacks stops nothing; it is pointed out along with the receiver's gaps.
  const isChecked = receiverFields.some((name) => errorOf(name).isError);
  const gap = (value?: string) => ({ isError: isChecked, textError: required(value) });
  const ofReceiver = (name: ReceiverField) => ({
    ...field(name),
    clearMark: kind.clearable && <IconClearInput />,
    onChangeText: (typed: string) => change({ [name]: kind.filters[name]?.(typed) ?? typed }),
  });

  return (
    <>
      <TitledCard title="Người gửi">
        <IconBadgeInput
          icon="user"
          placeholder="Tên người gửi"
          editable={false}
          value={order.Sender}
          {...gap(order.Sender)}
        />
        <IconBadgeInput
          icon="phone"
          placeholder="Số điện thoại người gửi"
          keyboardType="number-pad"
          editable={kind.editsSenderPhone}
          {...field('senderContact')}
          {...gap(form.senderContact)}
        />
        <IconBadgeInput
          icon="map-pin"
          placeholder="Địa chỉ người gửi"
          editable={false}
          numberOfLines={3}
          value={originOf(order)}
          {...gap(order.SenderAddress)}
        />
      </TitledCard>
      <TitledCard title="Người nhận">
        <IconBadgeInput icon="user" placeholder="Nhập tên người nhận" {...ofReceiver('receiver')} />
        <IconBadgeInput
          icon="phone"
          placeholder="Nhập số điện thoại người nhận"
          keyboardType="number-pad"
          {...ofReceiver('receiverContact')}
        />
        <IconBadgeInput icon="map-pin" placeholder="Nhập địa chỉ người nhận" {...ofReceiver('receiverAddress')} />
      </TitledCard>
    </>
  );
}

type InputProps = ComponentProps<typeof LabelledInput> & { icon: ComponentProps<typeof Feather>['name'] };

function IconBadgeInput({ icon, ...field }: InputProps) {
  const badge = (
    <View style={styles.badge}>
      <Feather name={icon} size={16} color={COLORS.primary} />
    </View>
  );
  return <LabelledInput leading={badge} {...field} />;
}

const styles = StyleSheet.create({
  badge: {
    width: 38,
    height: 38,
    marginLeft: 3,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    backgroundColor: COLORS.primaryLight,
  },
});
