/** The district by its name and the ward by its code, both as the bill service writes them. */
type PostOfficeRow = { district: string; ward: string; buucuc: string };

const serves = (buucuc: string, district: string, wards: string[]) => wards.map((ward) => ({ district, ward, buucuc }));

/** Which post office delivers where; the first row that fits counts. These rows are samples: the company's go here. */
export const buucudata: PostOfficeRow[] = [
  ...serves('Phú Nhuận', 'Quận Phú Nhuận', ['27058', '27061', '27070']),
  ...serves('Bình Thạnh', 'Quận Bình Thạnh', ['26932', '26920']),
  ...serves('Tân Cảng', 'Quận Bình Thạnh', ['26956']),
];
