/** How the person to call in an emergency is related to the employee. */
export const MOIQUANHE = [
  { id: 0, name: 'Cha' },
  { id: 1, name: 'Mẹ' },
  { id: 2, name: 'Anh' },
  { id: 3, name: 'Chị' },
  { id: 4, name: 'Em' },
  { id: 5, name: 'Chú' },
  { id: 6, name: 'Bác' },
  { id: 7, name: 'Dì' },
  { id: 8, name: 'Cậu' },
  { id: 9, name: 'Đồng nghiệp' },
  { id: 10, name: 'Bạn' },
  { id: 11, name: 'Khác' },
];

/** Who issues identity cards. */
export const NOICAPCCCD = [
  { id: 'Cục C.Sát QLHC về Trật tự Xã Hội', name: 'Cục C.Sát QLHC về Trật tự Xã Hội' },
  { id: 'Cục C.Sát ĐKQL Cư trú và DLQG về dân cư', name: 'Cục C.Sát ĐKQL Cư trú và DLQG về dân cư' },
];
