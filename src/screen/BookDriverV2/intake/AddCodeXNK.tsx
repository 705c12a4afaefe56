/*
 * Turns a typed number or a scanned record into a code for the goods list, and sends the accepted
 * codes to one stop. The route name and `isFinal` select one set of rules, which governs the
 * refusals, the texts and the body that is sent. `Intake` runs the list and calls `find` and
 * `send`.
 */
import { useRoute } from '@react-navigation/native';

import { GetExportCode } from '@/api/transport/tripCodes';
import { useMake } from '@/components/data/records/make';
import type { ScreenProps } from '@/navigation/params';
import { Refusal } from '@/utils/refusal';
import { bodyOf, codeKinds, isExport, objectionTo, readRecord, takenCode } from './exportCodes';
import { Intake } from './Intake';
import { newCodes } from './records';
import { codesAt } from './unsent';
import { totalsOf } from './useIntake';

/** Takes the codes of a warehouse at a stop. Its three routes differ by their row in `codeKinds`. */
export default function AddCodeXNK({ route: { params: stop } }: ScreenProps<keyof typeof codeKinds>) {
  const kind = codeKinds[useRoute().name as keyof typeof codeKinds][stop.isFinal ? 'final' : 'usual'];
  const idTrip = stop.idTrip ?? stop.details?.id;
  const make = useMake(newCodes(idTrip));

  // A scanned text carries the record itself, so nothing is asked; a typed one is looked up as a
  // number and the first row counts. An empty reply leaves `code` undefined and ends as not found.
  // Refusals are thrown, so only a code that passed gets returned.
  async function find(text: string, isRead: boolean) {
    const code = isRead ? readRecord(text) : (await GetExportCode({ export_code: Number(text) })).data[0];
    const objection = code ? objectionTo(code, stop, kind, isRead) : 'Không tìm thấy dữ liệu';
    if (!code || objection) throw new Refusal(objection ?? '');
    return takenCode(code, stop, kind);
  }

  // The key starts a fresh list for another stop, and the draft name keeps the final intake of a
  // stop apart from its usual one. An empty free load label hides the row, yet the weight still
  // limits the load.
  return (
    <Intake
      key={stop.id}
      draft={`${codesAt(stop.id)}${stop.isFinal ? ', final' : ''}`}
      idTrip={idTrip}
      find={find}
      readsRecords
      attached={kind.attached}
      texts={{ ...kind, question: 'Bạn có chắc muốn thêm danh sách mã xuất kho vào điểm dừng ?' }}
      facts={[
        { label: 'Kho đến:', value: (code) => code.to_wh_name || kind.noDestination },
        { label: kind.typeLabel, value: (code) => code.operation_type_name },
      ]}
      freeLoad={{ label: kind.freeLoad || undefined, weight: stop.free_weight }}
      isLoaded={isExport}
      showsGrams={kind.showsGrams}
      objection={(codes) =>
        kind.exportsOnly && totalsOf(codes).weight < 0 ? 'Khối lượng nhận không được nhỏ hơn 0' : undefined
      }
      send={(codes) => make([stop.id, bodyOf(codes, stop, kind)])}
    />
  );
}
