import { DistrictCodes } from './DistrictCodes';
import { districtName, districtsOf, isAreaCode, provinceName, wardName, wardsOf } from './lookup';
import { ProvinceAreaCodes } from './ProvinceAreaCodes';
import { WardCodes } from './WardCodes';

test('every place has a key of its own and a parent', () => {
  const areaCodes = new Set(ProvinceAreaCodes.map((province) => province.areacode));
  const districtIds = new Set(DistrictCodes.map((district) => district.id));

  expect(areaCodes.size).toBe(ProvinceAreaCodes.length);
  expect(districtIds.size).toBe(DistrictCodes.length);
  expect(new Set(WardCodes.map((ward) => ward.post_code)).size).toBe(WardCodes.length);
  expect(new Set(WardCodes.map((ward) => ward.ward_id)).size).toBe(WardCodes.length);
  expect(DistrictCodes.filter((district) => !areaCodes.has(district.province_id))).toEqual([]);
  expect(WardCodes.filter((ward) => !districtIds.has(ward.district_id))).toEqual([]);
  expect([...areaCodes].filter((code) => districtsOf(code).length === 0)).toEqual([]);
});

test('a place is found from the top down, and named by its code', () => {
  const [district] = districtsOf('50');
  const [ward] = wardsOf(district!.id);

  expect([provinceName('50'), districtName(district!.id), wardName(ward!.post_code)]).toEqual([
    '50 - TP. Hồ Chí Minh',
    'Quận 1',
    'Phường Bến Nghé',
  ]);
});

test('an island district has no wards', () => {
  const [island] = DistrictCodes.filter((district) => district.name === 'Huyện Côn Đảo');
  expect(wardsOf(island!.id)).toEqual([]);
});

test('an unknown code names nothing', () => {
  expect([isAreaCode('29'), isAreaCode('13'), isAreaCode('')]).toEqual([true, false, false]);
  expect(provinceName('13')).toBeUndefined();
});
