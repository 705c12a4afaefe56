/*
 * Wraps IconTextInput with a preset of icon, keyboard and secrecy for each kind of login field.
 * The preset is spread before the caller's props, so a caller can override any part of it.
 */
import KeyRound from 'lucide-react-native/icons/key-round';
import LockKeyhole from 'lucide-react-native/icons/lock-keyhole';
import User from 'lucide-react-native/icons/user';
import type { ComponentProps } from 'react';

import { IconTextInput } from '@/components/fields/IconTextInput';
import { ColorPalette } from '@/constants/tokens';

type Field = ComponentProps<typeof IconTextInput>;

const icon = { size: 22, color: ColorPalette.Neutral_2_2, style: { marginLeft: 14 } };

/**
 * `satisfies` checks each preset against the input's props but keeps the exact keys, from which
 * `LoginFieldProps` takes the allowed kinds.
 */
const kinds = {
  email: { icon: <User {...icon} />, keyboardType: 'email-address' },
  user: { icon: <User {...icon} /> },
  password: { icon: <KeyRound {...icon} />, secure: true },
  courierKey: { icon: <LockKeyhole {...icon} />, secure: true },
  scanKey: { icon: <KeyRound {...icon} size={25} color="#FE9923" fill="#FCBF29" />, secure: true },
} satisfies Record<string, Field>;

export type LoginFieldProps = Field & { kind: keyof typeof kinds };

/**
 * A `style` from the caller replaces the full width here instead of adding to it.
 */
export const LoginField = ({ kind, ...field }: LoginFieldProps) => (
  <IconTextInput style={{ width: '100%' }} {...kinds[kind]} {...field} />
);
