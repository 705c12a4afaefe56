export { approvals } from './approvals';
export { checkIn } from './checkIn';
export { password } from './password';
export { profile } from './profile';
export { requests } from './requests';
export { shifts } from './shifts';
export { tabs } from './tabs';
