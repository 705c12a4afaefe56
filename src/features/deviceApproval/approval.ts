import { ImeiAppORVICheck, LoginApi } from '@/api/common/logins';
import { CHECKKEY } from '@/constants/settings';
import { device, uniqueId } from '@/platform/device';
import { isExempt } from '@/store/useCourier';
import { Refusal } from '@/utils/refusal';

const courierApp = { AppName: 'RareVivi', BuildNumber: '2.1.3' };

/** Asks who a login key belongs to. A key that is new to this phone then waits for HR's approval. */
export const loginWithKey = async (AndroidKey: string, app = courierApp) =>
  LoginApi({
    AndroidKey,
    ...app,
    DeviceName: `${device.brand} ${device.model}`,
    Imei: await uniqueId(),
  });

/** One key opens one phone, but for builds that don't check it and the one key that may roam. */
export const needsApproval = (androidKey: string) => CHECKKEY !== false && !isExempt(androidKey);

/** Whether HR has approved this phone for the key; undefined when the service leaves it open. */
export async function askApproval(AndroidKey: string): Promise<{ isApproved?: boolean; reason?: string }> {
  try {
    const { Data } = await ImeiAppORVICheck({ AndroidKey, Imei: await uniqueId() });
    return { isApproved: Data?.length ? Data[0]?.Imei === 'Y' : undefined };
  } catch (error) {
    // A service that is out of order has not said no.
    if (error instanceof Refusal && error.reply.status === 200) return { isApproved: false, reason: error.message };
    throw error;
  }
}
