import approve from '@/assets/animations/approve.json';
import postpone from '@/assets/animations/postpone.json';
import refuse from '@/assets/animations/refuse.json';
import reopen from '@/assets/animations/reopen.json';
import start from '@/assets/animations/start.json';

/** The statuses that a task can be moved to, and how the user is asked about each. */
const moves = [
  { target: 1, icon: 'restore', note: 'có chắc muốn mở lại', name: 'Mới', colour: '#39BE75', animation: reopen },
  { target: 2, icon: 'play', note: 'đang xử lý', name: 'Chuyển sang xử lý', colour: '#4570A2', animation: start },
  {
    target: 3,
    icon: 'check-bold',
    note: 'có chắc muốn hoàn tất',
    name: 'Hoàn tất',
    colour: '#59ACD4',
    animation: approve,
  },
  { target: 4, icon: 'timer-sand', note: 'có chắc muốn hoãn', name: 'Hoãn', colour: '#8638D4', animation: postpone },
  { target: 6, icon: 'close', note: 'có chắc muốn hủy', name: 'Hủy', colour: 'red', animation: refuse },
] as const;

export type Move = Omit<(typeof moves)[number], 'icon'> & { icon: (typeof moves)[number]['icon'] };

/** A task that waits for approval can only be let through. A cancelled one stays so, as does one in an unknown status. */
export function movesFrom(status?: number): Move[] {
  if (status === 5) return [{ ...moves[1], icon: 'check-bold' }];
  const isOpen = status !== 6 && moves.some(({ target }) => target === status);
  return isOpen ? moves.filter(({ target }) => target !== status) : [];
}
