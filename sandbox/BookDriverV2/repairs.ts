// What garages repair, and what they use for it.

export const repairRules = [
  ['Thay nhớt và lọc nhớt', 'Động cơ'],
  ['Thay má phanh', 'Hệ thống phanh'],
  ['Thay lốp', 'Lốp và mâm'],
  ['Thay bình ắc quy', 'Hệ thống điện'],
  ['Nạp ga máy lạnh', 'Điều hòa'],
  ['Thay dây curoa', 'Truyền động'],
].map(([name, category], n) => ({ id: n + 1, repair_rule_name: name!, repair_category_name: category! }));

/** Each belongs to the rule with its id, and comes with what such a repair usually takes. */
export const supplies = (
  [
    ['Nhớt động cơ 15W-40', 'Lít', 'Dùng cho máy dầu, thay mỗi 10.000 km', 12, 95_000],
    ['Má phanh trước', 'Bộ', 'Một bộ cho hai bánh', 2, 850_000],
    ['Lốp 8.25R16', 'Cái', 'Lốp bố thép, kèm săm và yếm', 2, 3_450_000],
    ['Ắc quy 12V 100Ah', 'Bình', 'Bảo hành 12 tháng', 1, 2_300_000],
    ['Ga lạnh R134a', 'Kg', 'Gồm công hút chân không', 1, 420_000],
    ['Dây curoa tổng', 'Sợi', 'Thay mỗi 60.000 km', 1, 380_000],
  ] as const
).map(([name, unit, description, qty, unit_price], n) => ({
  supply: { id: n + 1, repair_supply_code: `VT00${n + 1}`, repair_supply_name: name, unit, description },
  usual: { qty, unit_price },
}));
