/*
 * Serves employee profiles and phone book lookups from in-memory sandbox data. A profile is built
 * from the cast on its first read and then kept in a map, where later reads and saved edits
 * replace it. Uploaded photos reach it indirectly: the upload listener only queues them, and the
 * next read of that employee's profile moves them in. The place and phone book answers are
 * stateless; each narrower list is selected by an id or code that a wider one handed out.
 */
import { UploadImageBill } from '../../src/api/common/uploads';
import {
  createHookHRM,
  fetchDistrictHRM,
  fetchProvinceHRM,
  fetchWardsHRM,
  getEmpByCode,
  type EmployeeProfileRecord,
} from '../../src/api/hr/employees';
import { fetchEmpHrm, fetchOrgHrm, fetchPostHrm } from '../../src/api/hr/phoneBook';
import { districtsOf, wardsOf } from '../../src/constants/places/lookup';
import { ProvinceAreaCodes } from '../../src/constants/places/ProvinceAreaCodes';
import { NOICAPCCCD } from '../../src/constants/profile';
import { branches, branchOf, people, personOf, postOffices, staff, type Person } from '../cast';
import type { Answers } from '../frame';

/**
 * The code travels inside the profile because a saved profile is filed under it.
 */
type Profile = EmployeeProfileRecord & { emp_code?: string };

/** Whoever has told all can no longer change it. */
const complete: Profile = {
  address_of_residence: '789 Phan Đình Phùng',
  province_of_temporary: 'Đồng Nai',
  province_of_temporary_id: '60',
  district_of_temporary: 'TP. Biên Hòa',
  district_of_temporary_id: '731',
  ward_of_temporary: 'Phường Trung Dũng',
  ward_of_temporary_id: '26014',
  house_number_temporary: '12',
  street_temporary: 'Cách Mạng Tháng Tám',
  address_of_temporary: '12 Cách Mạng Tháng Tám',
  emergency_address_01: '25 Trần Phú, Đà Nẵng',
  emergency_name_02: 'Lê Quốc Việt',
  emergency_phone_02: '0987654321',
  emergency_address_02: '789 Phan Đình Phùng, TP. Hồ Chí Minh',
  emergency_related_02: 'Chồng',
  emergency_related_id_02: 3,
  avatar: 'hrm/NV0789-avatar.jpg',
  identity_back: 'hrm/NV0789-back.jpg',
  vneid_image: 'hrm/NV0789-vneid.jpg',
  cic_image: 'hrm/NV0789-cic.jpg',
  is_lock_update: 'Y',
};

/**
 * The card number is a fixed prefix plus the id padded to six digits, so id 789 gives
 * 079090000789. The last spread decides the lock: the director, matched by object identity, gets
 * the finished set with 'Y', and others get 'N' and lack those extra fields.
 */
const profileOf = (person: Person): Profile => ({
  emp_code: person.code,
  full_name: person.name,
  phone: person.phone,
  identity_card: `079090${String(person.id).padStart(6, '0')}`,
  date_of_identity_card: '2021-06-22',
  place_of_identity_card: NOICAPCCCD[0]!.name,
  date_of_birth: '1990-08-17',
  date_of_entry: '2019-03-04',
  cic_point: 640,
  province_of_residence: 'TP. Hồ Chí Minh',
  province_of_residence_id: '50',
  district_of_residence: 'Quận Phú Nhuận',
  district_of_residence_id: '768',
  ward_of_residence: 'Phường 2',
  ward_of_residence_id: '27061',
  house_number_residence: String(person.id),
  street_residence: 'Phan Đình Phùng',
  emergency_name_01: 'Nguyễn Thị Hoa',
  emergency_phone_01: '0912345678',
  emergency_related_01: 'Mẹ',
  emergency_related_id_01: 1,
  identity_front: `hrm/${person.code}-front.jpg`,
  ...(person === people.director ? complete : { is_lock_update: 'N' }),
});

/** What HR shows to couriers: their own profile, and the phone book. */
export function profiles({ answer, listen }: Answers) {
  // Holds a profile only once it has been read or saved; until then it is derived from the cast.
  const updated = new Map<string | undefined, Profile>();
  /** Photos wait in a queue, and join a profile when it is next read. */
  let queue: Record<string, unknown>[] = [];

  // Uploads for other sections are ignored here.
  listen(UploadImageBill, ({ section, data }) => void (section === 'image_hrm_queue' && queue.push(data)));

  // An unknown code is refused before the queue is touched, so its photos stay queued.
  answer(getEmpByCode, (_, code) => {
    const person = personOf(code);
    if (!person) return { success: false };
    // Each photo becomes a field name and a path. If two have the same type, the later upload wins
    // in Object.fromEntries.
    const photos = queue
      .filter(({ emp_code }) => emp_code === code)
      .map(({ type, file_name }) => [type, `hrm/${file_name}`]);
    // Photos taken now leave the queue, or the next read would lay them over a newer save.
    queue = queue.filter(({ emp_code }) => emp_code !== code);
    // Photos go last so that they replace the stored paths, and the result is stored because they
    // are no longer in the queue.
    updated.set(code, { ...(updated.get(code) ?? profileOf(person)), ...Object.fromEntries(photos) });
    return { success: true, data: updated.get(code) };
  });

  // The saved profile replaces the stored one whole; a field left out of it is gone at the next
  // read.
  answer(createHookHRM, (profile) => {
    updated.set((profile as Profile).emp_code, profile);
    return { success: true, message: 'Cập nhật thông tin thành công' };
  });

  const list = <Row>(data: Row[]) => ({ success: true, data });

  // Strips a leading number and dash, so "12 - Name" becomes "Name"; a name without them stays as
  // it is.
  answer(fetchProvinceHRM, () =>
    list(ProvinceAreaCodes.map(({ areacode, name }) => ({ id: areacode, province_name: name.replace(/^\d+ - /, '') }))),
  );
  answer(fetchDistrictHRM, ({ province_id }) =>
    list(districtsOf(String(province_id)).map(({ id, name }) => ({ id, district_name: name }))),
  );
  // A ward is identified by its post code, unlike a district, which keeps its own id.
  answer(fetchWardsHRM, ({ district_id }) =>
    list(wardsOf(String(district_id)).map(({ post_code, name }) => ({ id: post_code, ward_name: name }))),
  );

  answer(fetchOrgHrm, () => list(branches.map(({ id, code, name }) => ({ id, org_code: code, org_name: name }))));
  // Offices refer to their branch by code, so the org_code given out above is what must come back
  // here.
  answer(fetchPostHrm, ({ org_code }) =>
    list(postOffices.filter(({ branch }) => branch === org_code).map(({ id, name }) => ({ id, post_name: name }))),
  );
  answer(fetchEmpHrm, ({ org_code, post_office_id }) =>
    list(
      staff.flatMap(({ id, name, title, phone, email, branch, postOffice }) => {
        // Staff hold the office code while the request holds the office id, so the office is
        // looked up to compare ids.
        const office = postOffices.find(({ code }) => code === postOffice);
        // An empty list makes flatMap drop the person. Without an office id the whole branch is
        // listed.
        if (branch !== org_code || (post_office_id && Number(post_office_id) !== office?.id)) return [];
        // Ids divisible by three have an avatar and ids above 1000 have no email, so both filled
        // and blank entries occur.
        return {
          avatar: id % 3 ? '' : `hrm/${id}.jpg`,
          full_name: name,
          position_name: title,
          phone,
          email: id > 1000 ? '' : email,
          org_name: branchOf(branch).name,
          post_office_name: office?.name,
        };
      }),
    ),
  );

  // The live map, so the caller sees later edits too.
  return updated;
}
