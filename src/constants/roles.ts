type Role = { id: number; name: string };

/** The heads of operations. */
export const dataRoleTPVH: Role[] = [
  { id: 1000025, name: 'Trưởng phòng Vận hành' },
  { id: 1000150, name: 'Trưởng phòng Vận hành' },
  { id: 1000148, name: 'Trưởng phòng Vận hành' },
];

/** Who checks the fees of far deliveries. */
export const dataRoleBangkeTraxa: Role[] = [{ id: 1000024, name: 'Điều độ' }, ...dataRoleTPVH];

export const dataRoleHR: Role[] = [
  { id: 1000091, name: 'Giám đốc Nhân sự' },
  { id: 1000145, name: 'Nhân Sự Tổng hợp' },
  { id: 1000110, name: 'Kavora Admin Nhân Sự' },
  { id: 1000089, name: 'Kavora Trưởng Phòng Nhân Sự' },
  { id: 1000021, name: 'Kavora Phòng Nhân Sự' },
];
