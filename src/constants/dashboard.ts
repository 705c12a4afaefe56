/** The sort orders of the revenue dashboard. */
export const FILTERDASHBOARD = [
  { order: 'revnew_desc', name: 'Doanh thu KH mới: Cao -> Thấp', color: '#00A3FF' },
  { order: 'revnew', name: 'Doanh thu KH mới: Thấp -> Cao', color: '#8C6C1F' },
  { order: 'rev_desc', name: 'Doanh thu phát sinh thực đạt: Cao -> Thấp', color: '#FBB243' },
  { order: 'rev', name: 'Doanh thu phát sinh thực đạt: Thấp -> Cao', color: '#EB5757' },
  { order: 'rsr', name: 'Tỷ lệ hoàn thành: Thấp -> Cao', color: '#EB5757' },
  { order: 'rsr_desc', name: 'Tỷ lệ hoàn thành: Cao -> Thấp', color: '#EB5757' },
];
