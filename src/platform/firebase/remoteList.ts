import { parseObject } from '@/utils/json';
import { remoteConfig } from '@/platform/firebase';

/** A list of the remote configuration as it was last loaded, which reads {"data": [...]}. Nothing without the key. */
export function remoteList(key: 'roleDsb' | 'userIven' | 'usercheckin'): unknown[] | undefined {
  const remote = parseObject<{ data?: unknown }>(remoteConfig.text(key));
  return remote && (Array.isArray(remote.data) ? remote.data : []);
}
